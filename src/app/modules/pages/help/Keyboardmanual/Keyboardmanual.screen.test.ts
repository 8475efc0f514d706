import { expect, test } from 'vitest'
import { go } from '@/app/router'
import { openScreen } from '../../../../../../tests/openScreen'

const groups = () => [...document.querySelectorAll('section')].map(group => group.querySelector('article')?.textContent ?? '')

test('opens each guide below the name of its meter, and shows them all closed at the next visit', async () => {
  const app = await openScreen('home')
  await go('keyboardmanual')
  await app.expectText('单相键盘表')
  expect(groups()).toEqual(['', '', ''])

  await app.tap('三相互感式键盘表')
  await app.tap('单相键盘表')
  await expect.poll(groups).toEqual([expect.stringContaining('图1-1'), '', expect.stringContaining('电流互感器')])
  await app.tap('单相键盘表')
  await expect.poll(groups).toEqual(['', '', expect.stringContaining('电流互感器')])

  app.raiseEvent('androidback')
  await app.expectPath('/home')
  await go('keyboardmanual')
  await app.expectText('单相键盘表')
  expect(groups()).toEqual(['', '', ''])
})
