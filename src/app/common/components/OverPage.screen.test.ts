import { expect, test } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { h, nextTick, ref } from 'vue'
import { closeTop } from '@/app/common/composables/closedByBack'
import { mount } from '../../../../tests/mount'
import AskDialog from './AskDialog.vue'
import InfoPanel from './InfoPanel.vue'

const focused = () => document.activeElement!.getAttribute('aria-label') ?? document.activeElement!.textContent

test.each(['beside others', 'as the last on the page'])(
  'the keyboard goes along into a panel %s, stays there, and comes back',
  async place => {
    const show = ref(false)
    mount(() =>
      h('main', [
        h('button', { onClick: () => (show.value = true) }, 'open'),
        h(InfoPanel, { show: show.value, title: 'notice', onClose: () => (show.value = false) }),
        place === 'beside others' && h('button', 'behind'),
      ]),
    )
    await userEvent.click(page.getByText('open'))
    await expect.poll(focused).toBe('notice')
    await userEvent.tab()
    expect(focused()).toBe('关闭')
    do await userEvent.tab()
    while (document.activeElement === document.body)
    expect(focused()).toBe('notice')

    await userEvent.keyboard('{Escape}')
    await expect.poll(focused).toBe('open')
    expect(show.value).toBe(false)
  },
)

test('"back" closes what lies on top, whatever opened last, and nothing beneath a question that stays', async () => {
  const closed: string[] = []
  const late = ref(false)
  const last = ref(false)
  const ask = (title: string, show = true, alone = false) =>
    h(AskDialog, { show, title, alone, onCancel: () => closed.push(title) })
  mount(() => h('main', [ask('page', true, true), ask('late', late.value), ask('early'), ask('last', last.value, true)]))
  late.value = true
  await nextTick()
  expect(closeTop()).toBe(true)
  expect(closed).toEqual(['early'])
  last.value = true
  await nextTick()
  expect(closeTop()).toBe(false)
  expect(closed).toEqual(['early'])
})
