/*
 * Checks that a form is locked from sending until the reply, for taps, typing and text that an
 * input method is still composing. `openForm` mounts a form whose request stays open until the
 * test calls `answer`, so each test decides what happens while it waits. The forms sent are
 * collected and compared at the end.
 */
import { expect, test } from 'vitest'
import { cdp, page, userEvent } from 'vitest/browser'
import { h, ref } from 'vue'
import { mount } from '../../../../tests/mount'
import ChipsRow from './ChipsRow.vue'
import FormPage from './FormPage.vue'
import RemarkRow from './RemarkRow.vue'
import TextField from './TextField.vue'

function openForm() {
  const [price, remark, monthly] = [ref('0.90'), ref('一楼'), ref(false)]
  const sentForms: unknown[] = []
  let answer!: () => void
  const onSend = () => {
    // Takes the values at the moment of sending, so later changes to the refs can't alter the
    // record.
    sentForms.push([price.value, remark.value, monthly.value])
    return new Promise<void>(resolve => (answer = resolve))
  }
  const choices = [true, false].map(value => ({ title: value ? '按月' : '按日', value }))
  mount(() =>
    h(FormPage, { buttonText: '确 定', onSend }, () => [
      h(TextField, { label: '金额', modelValue: price.value, 'onUpdate:modelValue': text => (price.value = String(text)) }),
      h(RemarkRow, { modelValue: remark.value, 'onUpdate:modelValue': text => (remark.value = text!) }),
      h(ChipsRow<boolean>, { choices, modelValue: monthly.value, 'onUpdate:modelValue': now => (monthly.value = now!) }),
    ]),
  )
  return {
    sentForms,
    // A wrapper, because the variable is empty until the first sending and gets a new function
    // with each one.
    answer: () => answer(),
    field: page.getByLabelText('金额'),
    button: page.getByRole('button', { name: '确 定' }),
  }
}

test('prevents changes until the reply, and keeps what was typed', async () => {
  const { sentForms, answer, field, button } = openForm()
  await button.click()
  // The locked form would make normal clicks wait until they time out. Forced ones are carried out
  // at once, as a user's taps would be.
  const force = { force: true }
  await field.click(force)
  await userEvent.keyboard('1')
  await page.getByText('按月').click(force)
  // Without the lock, this would open the dialog for the remark, which the next line rules out.
  await page.getByText('一楼').click(force)
  expect(page.getByRole('dialog').query()).toBeNull()
  answer()

  await field.fill('9.90')
  await page.getByText('按月').click()
  await button.click()
  // The first entry shows the values before the attempted changes, the second shows that the form
  // works again after the reply.
  expect(sentForms).toEqual([
    ['0.90', '一楼', false],
    ['9.90', '一楼', true],
  ])
})

test('sends the word that the keyboard is still composing, and adds nothing to it afterwards', async () => {
  const { sentForms, answer, field, button } = openForm()
  await field.fill('')
  await field.click()
  // Sends text over the browser's debugging protocol as an input method does: it appears in the
  // field but isn't committed yet.
  const compose = (text: string) =>
    cdp().send('Input.imeSetComposition', { text, selectionStart: text.length, selectionEnd: text.length })
  await compose('九毛')
  ;(button.element() as HTMLButtonElement).form!.requestSubmit()
  // The composition goes on while the request is open. The added character must reach neither the
  // form sent nor the field.
  await compose('九毛九')
  answer()
  expect(sentForms).toEqual([['九毛', '一楼', false]])
  expect(field.element()).toHaveProperty('value', '九毛')
})
