/*
 * Checks that the button drops the second half of a double tap but accepts separate presses, and
 * that it regains the focus after a busy time. The taps are synthetic, so each case can choose the
 * click count or the position.
 */
import { expect, test, vi } from 'vitest'
import { userEvent } from 'vitest/browser'
import { h, ref } from 'vue'
import * as finger from '../../../../tests/finger'
import { mount } from '../../../../tests/mount'
import MainButton from './MainButton.vue'

// `detail` is the browser's click count, which is 0 for the keyboard. Where it is missing, the
// distance decides: 2 pixels apart is a double tap, 100 pixels apart is two taps.
test.each([
  ['once for a double tap, on a phone that counts taps', [{ detail: 1 }, { detail: 2 }], 1],
  ['once for a double tap, on a phone that does not count them', [{ x: 150 }, { x: 152 }], 1],
  ['twice for taps at different places', [{ x: 250 }, { x: 350 }], 2],
  ['twice for two clicks by keyboard', [{ detail: 0 }, { detail: 0 }], 2],
])('sends %s', async (_, taps, expectedCount) => {
  const onClick = vi.fn()
  const onSubmit = vi.fn((event: Event) => event.preventDefault())
  // The button also submits the form, so a dropped tap must cause neither a click nor a submit.
  const expectCounts = (count: number) => {
    expect(onClick).toHaveBeenCalledTimes(count)
    expect(onSubmit).toHaveBeenCalledTimes(count)
  }
  const form = mount(() => h('form', { onSubmit }, [h(MainButton, { type: 'submit', onClick }, () => '确 定')]))
  vi.advanceTimersByTime(10)
  const button = form.querySelector('button')!
  for (const tap of taps) finger.tap(button, tap)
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
  // Disabling moves the focus to the body. Without waiting for this, the last check could pass
  // before the focus was ever lost.
  await expect.poll(() => document.activeElement).toBe(document.body)
  busy.value = false
  await expect.poll(() => document.activeElement).toBe(button)
})
