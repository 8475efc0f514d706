import { expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { h, reactive } from 'vue'
import * as finger from '../../../../tests/finger'
import { mount } from '../../../../tests/mount'
import PickSheet from './PickSheet.vue'

const rows = Array.from({ length: 400 }, (_, index) => ({ title: `电价${index}`, value: index }))

function open(keepOpen = false) {
  const state = reactive({ show: true, chosen: 250 })
  const onPick = vi.fn()
  mount(() =>
    h(PickSheet<number>, {
      rows,
      keepOpen,
      show: state.show,
      modelValue: state.chosen,
      'onUpdate:show': (show: boolean) => (state.show = show),
      'onUpdate:modelValue': (value?: number) => (state.chosen = value!),
      onPick,
    }),
  )
  return { state, onPick }
}

test('opens at the chosen row, and closes when another is picked', async () => {
  const { state, onPick } = open()
  await expect.element(page.getByRole('radio', { checked: true })).toHaveTextContent('电价250')
  await expect.element(page.getByText('电价250')).toBeInViewport()

  await page.getByText('电价252').click()

  expect(onPick).toHaveBeenCalledExactlyOnceWith(rows[252])
  expect(state).toEqual({ show: false, chosen: 252 })
})

test.each(['{Tab}', '{ArrowDown}'])('can be used by keyboard, beginning with %s', async entryKey => {
  const { state } = open()
  await expect.element(page.getByRole('dialog')).toHaveFocus()
  await userEvent.keyboard(`${entryKey}{ArrowDown}{ArrowDown}{Enter}`)
  expect(state).toEqual({ show: false, chosen: 252 })
})

test('stays open after a choice if the page asks for more', async () => {
  const { state } = open(true)
  await page.getByText('电价251').click()
  expect(state).toEqual({ show: true, chosen: 251 })
})

test('closes on a tap beside it, and keeps the choice', async () => {
  const { state, onPick } = open()
  await expect.element(page.getByText('电价250')).toBeInViewport()
  await userEvent.click(document.querySelector('.shade')!, { position: { x: 20, y: 20 } })

  expect(state).toEqual({ show: false, chosen: 250 })
  expect(onPick).not.toHaveBeenCalled()
})

test.each([
  ['the rows could not be loaded', undefined, '数据加载失败'],
  ['there are no rows', [], '暂无数据'],
])('says that %s', async (_, loadedRows, expectedText) => {
  const state = reactive<{ rows?: typeof rows }>({})
  const loadRows = vi.fn(async () => void (state.rows = loadedRows))
  mount(() => h(PickSheet<number>, { rows: state.rows, show: true, onLoadChoices: loadRows }))
  await expect.element(page.getByText(expectedText)).toBeVisible()
  expect(loadRows).toHaveBeenCalledOnce()
})

test('ignores a tap on late rows that was meant to close the sheet', async () => {
  const state = reactive<{ rows?: typeof rows }>({})
  const onPick = vi.fn()
  mount(() => h(PickSheet<number>, { rows: state.rows, show: true, onPick }))
  await finger.waitUntilDrawn()
  const before = performance.now()
  state.rows = rows
  await finger.waitUntilDrawn()
  const row = page.getByText('电价3', { exact: true }).element()
  finger.tap(row, { time: before })
  expect(onPick).not.toHaveBeenCalled()
  finger.tap(row, finger.elsewhere)
  expect(onPick).toHaveBeenCalledOnce()
})
