/*
 * Operates the menu behind the dots by keyboard and by taps with chosen times, and collects the
 * chosen texts, so that a missing choice shows as well as an unwanted one.
 */
import { expect, test } from 'vitest'
import { userEvent } from 'vitest/browser'
import { h } from 'vue'
import * as finger from '../../../../tests/finger'
import { mount } from '../../../../tests/mount'
import DotsMenu from './DotsMenu.vue'

const focusedLabel = () => document.activeElement!.getAttribute('aria-label') ?? document.activeElement!.textContent

test('can be used by keyboard, and returns the focus to the dots', async () => {
  const chosen: string[] = []
  const items = [{ text: 'edit' }, { text: 'delete' }]
  mount(() => h(DotsMenu<{ text: string }>, { label: 'more', items, onChoose: ({ text }) => chosen.push(text) }))
  // Needs the focus on the dots, because Enter goes to the focused element. The menu takes the
  // focus only after it is rendered, hence the poll.
  const open = async () => {
    await userEvent.keyboard('{Enter}')
    await expect.poll(focusedLabel).toBe('edit')
  }
  await userEvent.tab()
  await open()
  await userEvent.keyboard('{Escape}')
  expect(focusedLabel()).toBe('more')
  await open()
  // One Tab leads from 'edit' to 'delete', so Enter must choose the second item.
  await userEvent.tab()
  await userEvent.keyboard('{Enter}')
  expect(chosen).toEqual(['delete'])
  expect(focusedLabel()).toBe('more')
})

test('ignores a second tap made before the menu is drawn', async () => {
  const chosen: string[] = []
  const menu = mount(() =>
    h(DotsMenu<{ text: string }>, { label: 'more', items: [{ text: 'delete' }], onChoose: ({ text }) => chosen.push(text) }),
  )
  const time = performance.now()
  const dots = menu.querySelector('[aria-label=more]')!
  finger.tap(dots, { time })
  const item = () => document.querySelector('[role=menuitem]')!
  await expect.poll(item).toBeTruthy()
  // The item is in the document by now, but times 1 and 2 ms after the first tap stand for a user
  // who can't have seen it yet. Neither tap may choose it; the one after drawing must.
  finger.tap(dots, { time: time + 1 })
  finger.tap(item(), { time: time + 2, x: 200 })
  await finger.waitUntilDrawn()
  expect(chosen).toEqual([])
  finger.tap(item(), { x: 100 })
  expect(chosen).toEqual(['delete'])
})
