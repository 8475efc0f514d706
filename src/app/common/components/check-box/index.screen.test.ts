import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { h, nextTick, reactive } from 'vue'
import { mount } from '../../../../../tests/mount'
import CheckRow from '../check-row/index.vue'
import type { CheckBoxProps, CheckBoxReport } from './checkBoxProps'
import CheckBox from './index.vue'

const box = page.getByRole('checkbox')
const isTicked = () => box.element().getAttribute('aria-checked') === 'true'

function show(props: CheckBoxProps) {
  const reports: CheckBoxReport[] = []
  mount(() => h(CheckBox, { ...props, onCheckBoxItemChecked: report => reports.push(report) }))
  return reports
}

test('ticks even if the page does not keep the state', async () => {
  const reports = show({ title: '记住密码', value: 'remember' })

  await box.click()
  expect(isTicked()).toBe(true)
  await box.click()

  expect(isTicked()).toBe(false)
  expect(reports).toEqual([
    { value: 'remember', checked: true },
    { value: 'remember', checked: false },
  ])
})

test('changes when the page changes `checked`, not when it changes the title', async () => {
  const props = reactive<CheckBoxProps>({ title: '同意', checked: false })
  show(props)
  await box.click()

  props.title = '同意并登录'
  await nextTick()
  expect(isTicked()).toBe(true)

  props.checked = true
  await nextTick()
  props.checked = false
  await nextTick()
  expect(isTicked()).toBe(false)
})

test('a disabled box ignores taps', async () => {
  const reports = show({ title: '记住密码', checked: true, disabled: true })
  await box.click({ force: true })

  expect(isTicked()).toBe(true)
  expect(reports).toEqual([])
  expect(box.element().getAttribute('aria-label')).toBe('记住密码,状态为已选中,不可更改')
})

test('shows a tick even when its picture cannot be loaded', async () => {
  show({ title: '记住密码', checked: true, config: { checkedIcon: 'no-such-picture.png' } })

  const tick = () => box.element().querySelector<HTMLImageElement>('img')!
  await expect.poll(() => tick().src).toContain('checked')
  await expect.poll(() => tick().naturalWidth).toBeGreaterThan(0)
})

test('reports the value of a row unchanged', async () => {
  const value = { id: 7 }
  const reports: CheckBoxReport[] = []
  mount(() => h(CheckRow, { title: '记住密码', value, onCheckBoxItemChecked: report => reports.push(report) }))

  await box.click()

  expect(reports[0]!.value).toBe(value)
})
