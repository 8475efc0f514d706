/*
 * Takes a dialog, whose confirm button works only while its box is ticked, through one sequence of
 * ticking, cancelling, reopening and unticking.
 */
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { h, ref } from 'vue'
import { mount } from '../../../../tests/mount'
import ConfirmByTick from './ConfirmByTick.vue'

const confirm = page.getByRole('button', { name: '确定' })
const tick = page.getByRole('checkbox')

test('confirms only after the box is ticked, and keeps the tick when the dialog is closed', async () => {
  const show = ref(true)
  const onConfirm = vi.fn()
  mount(() =>
    h(ConfirmByTick, {
      show: show.value,
      content: '确认删除该电表',
      tickText: '确认删除该电表                ',
      onConfirm,
      onCancel: () => (show.value = false),
    }),
  )

  // `force` skips the wait for an enabled button, which would otherwise time out here.
  await confirm.click({ force: true })
  expect(onConfirm).not.toHaveBeenCalled()

  await tick.click()
  await page.getByRole('button', { name: '取消' }).click()
  await expect.element(tick).not.toBeInTheDocument()

  show.value = true
  // Nothing ticks the box again after reopening, so this succeeds only if the tick was kept.
  await confirm.click()
  expect(onConfirm).toHaveBeenCalledTimes(1)

  // This second click removes the tick, so the count has to stay at 1.
  await tick.click()
  await confirm.click({ force: true })
  expect(onConfirm).toHaveBeenCalledTimes(1)
})
