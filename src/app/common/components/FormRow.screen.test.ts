/*
 * Checks in a narrow row that a long word breaks instead of running over the edge.
 */
import { expect, onTestFinished, test } from 'vitest'
import { h } from 'vue'
import { mount } from '../../../../tests/mount'
import FormRow from './FormRow.vue'

test('keeps a long word inside its row, even on phones without `overflow-wrap: anywhere` (theme.css)', () => {
  // Imitates those phones: unlike `anywhere`, `break-word` doesn't reduce an element's minimum
  // width, so a flexible item could outgrow its row.
  const older = document.head.appendChild(document.createElement('style'))
  older.textContent = 'body { --long-words: break-word } body * { overflow-wrap: break-word !important }'
  onTestFinished(() => older.remove())
  const place = mount(() => h(FormRow, { label: '电价:', value: 'Haushaltsstromgrundversorgungstarif', onOpen: () => {} }))
  place.style.width = '300px'
  const row = place.querySelector('button')!

  // A range measures the text itself, which can stick out of its element's box.
  const word = document.createRange()
  word.selectNodeContents(row.querySelector('.value')!)
  expect(word.getBoundingClientRect().right).toBeLessThan(row.getBoundingClientRect().right)
})
