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

test('opens at the chosen row; a tap picks another and closes', async () => {
  const { state, onPick } = open()
  await expect.element(page.getByRole('radio', { checked: true })).toHaveTextContent('电价250')
  await expect.element(page.getByText('电价250')).toBeInViewport()

  await page.getByText('电价252').click()

  expect(onPick).toHaveBeenCalledExactlyOnceWith(rows[252])
  expect(state).toEqual({ show: false, chosen: 252 })
})

test.each(['{Tab}', '{ArrowDown}'])('is answered by keys, entered by %s', async entryKey => {
  const { state } = open()
  await expect.element(page.getByRole('dialog')).toHaveFocus()
  await userEvent.keyboard(`${entryKey}{ArrowDown}{ArrowDown}{Enter}`)
  expect(state).toEqual({ show: false, chosen: 252 })
})

test('stays open after a choice where the page has more to ask', async () => {
  const { state } = open(true)
  await page.getByText('电价251').click()
  expect(state).toEqual({ show: true, chosen: 251 })
})

test('a tap beside it closes it and changes nothing', async () => {
  const { state, onPick } = open()
  await expect.element(page.getByText('电价250')).toBeInViewport()
  await userEvent.click(document.querySelector('.shade')!, { position: { x: 20, y: 20 } })

  expect(state).toEqual({ show: false, chosen: 250 })
  expect(onPick).not.toHaveBeenCalled()
})

test.each([
  ['lost', undefined, '数据加载失败'],
  ['empty', [], '暂无数据'],
])('a list that is %s says so', async (_, loadedRows, expectedText) => {
  const state = reactive<{ rows?: typeof rows }>({})
  const loadRows = vi.fn(async () => void (state.rows = loadedRows))
  mount(() => h(PickSheet<number>, { rows: state.rows, show: true, onMissing: loadRows }))
  await expect.element(page.getByText(expectedText)).toBeVisible()
  expect(loadRows).toHaveBeenCalledOnce()
})

test('rows that come late take no tap that would have closed the sheet', async () => {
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
  finger.tap(row, { x: 200 })
  expect(onPick).toHaveBeenCalledOnce()
})
