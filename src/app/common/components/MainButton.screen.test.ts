import { expect, test, vi } from 'vitest'
import { userEvent } from 'vitest/browser'
import { h, ref } from 'vue'
import * as finger from '../../../../tests/finger'
import { mount } from '../../../../tests/mount'
import MainButton from './MainButton.vue'

test.each([
  ['once for a double tap, on a phone that counts taps', [1, 2], [50, 50], 1],
  ['once for a double tap, on a phone that does not count them', [1, 1], [150, 152], 1],
  ['twice for taps at different places', [1, 1], [250, 350], 2],
  ['twice for two clicks by keyboard', [0, 0], [50, 50], 2],
])('sends %s', async (_, details, places, expectedCount) => {
  const onClick = vi.fn()
  const onSubmit = vi.fn((event: Event) => event.preventDefault())
  const expectCounts = (count: number) => {
    expect(onClick).toHaveBeenCalledTimes(count)
    expect(onSubmit).toHaveBeenCalledTimes(count)
  }
  const page = mount(() => h('form', { onSubmit }, [h(MainButton, { type: 'submit', onClick }, () => '确 定')]))
  vi.advanceTimersByTime(10)
  const button = page.querySelector('button')!
  details.forEach((detail, tap) => finger.tap(button, { detail, x: places[tap] }))
  expectCounts(expectedCount)

  // Earlier taps don't block the click of a mouse.
  await userEvent.click(button)
  expectCounts(expectedCount + 1)
})

test('gets the focus back after it was disabled during a request', async () => {
  const busy = ref(false)
  const button = mount(() => h(MainButton, { busy: busy.value }, () => '确 定')).querySelector('button')!
  button.focus()
  busy.value = true
  await expect.poll(() => document.activeElement).toBe(document.body)
  busy.value = false
  await expect.poll(() => document.activeElement).toBe(button)
})
