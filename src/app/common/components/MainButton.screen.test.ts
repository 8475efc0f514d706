import { expect, test, vi } from 'vitest'
import { userEvent } from 'vitest/browser'
import { h, ref } from 'vue'
import * as finger from '../../../../tests/finger'
import { mount } from '../../../../tests/mount'
import MainButton from './MainButton.vue'

test.each([
  ['a phone that counts taps', [1, 2], [50, 50], 1],
  ['a phone that does not', [1, 1], [150, 152], 1],
  ['two taps at different places', [1, 1], [250, 350], 2],
  ['the keyboard', [0, 0], [50, 50], 2],
])('a double tap sends once, though the answer came in between: %s', async (_, details, places, expectedCount) => {
  let submitCount = 0
  const onSubmit = (event: Event) => (event.preventDefault(), submitCount++)
  const page = mount(() =>
    h('form', { onSubmit }, [h(MainButton, { type: 'submit', onClick: () => void submitCount++ }, () => '确 定')]),
  )
  vi.advanceTimersByTime(10)
  const button = page.querySelector('button')!
  details.forEach((detail, tap) => finger.tap(button, { detail, x: places[tap] }))
  expect(submitCount).toBe(2 * expectedCount)

  // Whoever goes on with a mouse isn't held back by what his fingers did.
  await userEvent.click(button)
  expect(submitCount).toBe(2 * expectedCount + 2)
})

test('a button that rests while it sends gets the focus back', async () => {
  const busy = ref(false)
  const button = mount(() => h(MainButton, { busy: busy.value }, () => '确 定')).querySelector('button')!
  button.focus()
  busy.value = true
  await expect.poll(() => document.activeElement).toBe(document.body)
  busy.value = false
  await expect.poll(() => document.activeElement).toBe(button)
})
