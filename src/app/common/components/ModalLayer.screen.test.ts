/*
 * Checks what dialogs, panels and the loading mask have in common: where the focus goes, what is
 * blocked behind them, which of them "back" closes, and how repeated presses count. Each test
 * mounts a small page and holds the open state itself, since the components only report an answer
 * and the test then changes `show`. Focus and `inert` follow after rendering, so many checks poll
 * or wait for a tick first.
 */
import { expect, test } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { h, nextTick, ref } from 'vue'
import { runBackHandler } from '@/app/useBackHandler'
import * as finger from '../../../../tests/finger'
import { mount } from '../../../../tests/mount'
import AskDialog from './AskDialog.vue'
import InfoPanel from './InfoPanel.vue'
import LoadingMask from './LoadingMask.vue'

const focusedLabel = () => document.activeElement!.getAttribute('aria-label') ?? document.activeElement!.textContent

// At the end of the page, no element that can take the focus follows the panel, so Tab can leave
// the document there.
test.each(['between other elements', 'at the end of the page'])(
  'keeps the focus in a panel %s, and returns it on closing',
  async place => {
    const show = ref(false)
    mount(() =>
      h('main', [
        h('button', { onClick: () => (show.value = true) }, 'open'),
        h(InfoPanel, { show: show.value, title: 'notice', onClose: () => (show.value = false) }),
        place === 'between other elements' && h('button', 'behind'),
      ]),
    )
    await userEvent.click(page.getByText('open'))
    await expect.poll(focusedLabel).toBe('notice')
    await userEvent.tab()
    expect(focusedLabel()).toBe('关闭')
    // Tab may pass through the browser's own controls, during which the body is active. The next
    // element inside the page must be the close button again, not 'open' or 'behind'.
    do await userEvent.tab()
    while (document.activeElement === document.body)
    expect(focusedLabel()).toBe('关闭')

    await userEvent.keyboard('{Escape}')
    await expect.poll(focusedLabel).toBe('open')
    expect(show.value).toBe(false)
  },
)

test('keeps a dialog usable if the user switches tabs just as it opens', async () => {
  const shownTab = ref(0)
  const isDialogOpen = ref(true)
  mount(() =>
    h('main', [
      h(
        'section',
        { inert: shownTab.value !== 0 },
        h(AskDialog, { show: isDialogOpen.value, onCancel: () => (isDialogOpen.value = false) }),
      ),
      h('section', { inert: shownTab.value !== 1 }, h('button', 'behind')),
    ]),
  )
  // `inert` on any ancestor makes an element unreachable, so the whole chain of parents is
  // searched.
  const isReachable = (text: string) => !page.getByText(text).element().closest('[inert]')
  await expect.poll(() => [isReachable('取消'), isReachable('behind')]).toEqual([true, false])
  // The section that the dialog was declared in becomes inert, and the other one would become
  // usable. The dialog must stay reachable all the same, and 'behind' must stay blocked until it
  // closes.
  shownTab.value = 1
  await nextTick()
  await expect.poll(() => [isReachable('取消'), isReachable('behind')]).toEqual([true, false])
  await userEvent.click(page.getByText('取消'))
  await expect.poll(() => isReachable('behind')).toBe(true)
})

test('closes the top dialog on "back", not the one opened last, and none below a dialog that must stay', async () => {
  const closed: string[] = []
  const isLateOpen = ref(false)
  const isLastOpen = ref(false)
  // `onCancel` only notes the title and leaves the dialog open, so the same stack is there for the
  // second "back".
  const ask = (title: string, show = true, backLeavesPage = false) =>
    h(AskDialog, { show, title, backLeavesPage, onCancel: () => closed.push(title) })
  mount(() =>
    h('main', [ask('page', true, true), ask('late', isLateOpen.value), ask('early'), ask('last', isLastOpen.value, true)]),
  )
  // 'late' opens after 'early' but stands before it in the document, so 'early' is still on top
  // and gets closed.
  isLateOpen.value = true
  await nextTick()
  expect(runBackHandler()).toBe(true)
  expect(closed).toEqual(['early'])
  // 'last' is on top now, and `backLeavesPage` means that "back" can't close it. The result is
  // false, and 'early' below must not be closed in its place.
  isLastOpen.value = true
  await nextTick()
  expect(runBackHandler()).toBe(false)
  expect(closed).toEqual(['early'])
})

test('gives screen readers the question, and takes one answer for two presses of Enter', async () => {
  const show = ref(true)
  const answers: string[] = []
  mount(() =>
    h(AskDialog, {
      show: show.value,
      title: '确认信息！',
      content: '您本次的操作会导致设备断电！',
      onConfirm: () => {
        answers.push('yes')
        show.value = false
      },
    }),
  )
  const question = page.getByRole('dialog', { name: '确认信息！' })
  await expect.element(question).toHaveAccessibleDescription('您本次的操作会导致设备断电！')
  ;(page.getByText('确定').element() as HTMLElement).focus()
  // Both presses go out in one call, so the second can arrive before the closed dialog has left
  // the page.
  await userEvent.keyboard('{Enter}{Enter}')
  expect(answers).toEqual(['yes'])
})

test('counts a double tap as one answer, even if a refusal reopens the dialog in between', async () => {
  const show = ref(true)
  let answers = 0
  const confirm = () => {
    answers++
    show.value = false
  }
  mount(() => h(AskDialog, { show: show.value, title: 'question', onConfirm: confirm }))
  await finger.waitUntilDrawn()
  const first = performance.now()
  // The times count from the first tap, which makes the result independent of how long rendering
  // takes.
  const tap = (after: number) => finger.tap(page.getByText('确定').element(), { time: first + after })
  tap(0)
  await nextTick()
  // Reopens the dialog as a refused request would. The tap at 300 ms still belongs to the double
  // tap and is dropped, while the one at 1000 ms is a new answer.
  show.value = true
  await finger.waitUntilDrawn()
  tap(300)
  expect(answers).toBe(1)
  tap(1000)
  expect(answers).toBe(2)
})

test('ignores the Enter key on a blocked page, but not in the title bar', async () => {
  const clicked = ref<string[]>([])
  const button = (name: string) => h('button', { onClick: () => clicked.value.push(name) }, name)
  // The mask appears with the first click and lies in `main`, so it covers 'send' but not the
  // header.
  mount(() =>
    h('div', [h('header', [button('back')]), h('main', [button('send'), h(LoadingMask, { show: !!clicked.value.length })])]),
  )
  // The second 'send' is focused by script and gets Enter under the mask, where it must have no
  // effect. 'back' still works, which leaves two entries for three presses.
  for (const name of ['send', 'send', 'back']) {
    ;(page.getByText(name).element() as HTMLElement).focus()
    await userEvent.keyboard('{Enter}')
  }
  expect(clicked.value).toEqual(['send', 'back'])
})
