import { expect, test } from 'vitest'
import { userEvent } from 'vitest/browser'
import { h } from 'vue'
import { mount } from '../../../../tests/mount'
import DotsMenu from './DotsMenu.vue'

const focused = () => document.activeElement!.getAttribute('aria-label') ?? document.activeElement!.textContent

test('the keyboard opens a menu and chooses from it; the focus is back on the dots then', async () => {
  const chosen: string[] = []
  const items = [{ text: 'edit' }, { text: 'delete' }]
  mount(() => h(DotsMenu<{ text: string }>, { label: 'more', items, onChoose: ({ text }) => chosen.push(text) }))
  const open = async () => {
    await userEvent.keyboard('{Enter}')
    await expect.poll(focused).toBe('edit')
  }
  await userEvent.tab()
  await open()
  await userEvent.keyboard('{Escape}')
  expect(focused()).toBe('more')
  await open()
  await userEvent.tab()
  await userEvent.keyboard('{Enter}')
  expect(chosen).toEqual(['delete'])
  expect(focused()).toBe('more')
})
