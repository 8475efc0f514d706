import { expect, test } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { h, ref } from 'vue'
import { mount } from '../../../../tests/mount'
import RemarkRow from './RemarkRow.vue'
import TextField from './TextField.vue'

test('reports every change, and once the end of editing', async () => {
  const card = ref('')
  const reportedTexts: string[] = []
  mount(() =>
    h(TextField, {
      label: '银行卡：',
      type: 'number',
      modelValue: card.value,
      'onUpdate:modelValue': text => (card.value = String(text).replace(/^(\d{4})(?=\d)/, '$1 ')),
      onDone: text => reportedTexts.push(text),
    }),
  )
  const field = page.getByLabelText('银行卡：')

  await field.click()
  await userEvent.keyboard('62258')
  expect(card.value).toBe('6225 8')
  expect(reportedTexts).toEqual([])
  await userEvent.keyboard('{Enter}')
  await field.click()
  await userEvent.tab()

  expect(reportedTexts).toEqual(['6225 8'])
})

test('takes a comma for a decimal point, unless it groups thousands', async () => {
  const price = ref('')
  const reportedTexts: string[] = []
  mount(() =>
    h(TextField, {
      type: 'number',
      modelValue: price.value,
      'onUpdate:modelValue': text => (price.value = text as string),
      onDone: text => reportedTexts.push(text),
    }),
  )
  await page.getByRole('textbox').click()
  await userEvent.keyboard('1,00')
  expect(price.value).toBe('1.00')
  await userEvent.keyboard('0')
  expect(price.value).toBe('1,000')
  await userEvent.keyboard('{Backspace}{Enter}')
  expect([price.value, reportedTexts]).toEqual(['1.00', ['1.00']])
})

test('keeps all digits of a pasted number with blanks and invisible marks', async () => {
  const number = ref('')
  mount(() =>
    h(TextField, {
      type: 'number',
      maxlength: 11,
      modelValue: number.value,
      'onUpdate:modelValue': text => (number.value = text as string),
    }),
  )
  const field = page.getByRole('textbox')
  await field.fill('\u202d4002 0009 999\u202c')
  await field.click()
  await userEvent.keyboard('{End}8')
  expect(number.value).toBe('40020009999')
  await expect.element(field).toHaveValue('40020009999')
})

test('changes a remark only after confirmation', async () => {
  const remark = ref('二楼')
  mount(() => h(RemarkRow, { modelValue: remark.value, 'onUpdate:modelValue': text => (remark.value = text!) }))
  const edit = async (text: string, answer: string) => {
    await page.getByText('备注：').first().click()
    await page.getByRole('textbox').fill(text)
    await page.getByRole('button', { name: answer, exact: true }).click()
  }

  await edit('三楼', '取消')
  expect(remark.value).toBe('二楼')
  await page.getByText('备注：').first().click()
  await expect.element(page.getByRole('textbox')).toHaveValue('二楼')
  await page.getByRole('button', { name: '取消' }).click()

  await edit('四楼', '确定')
  expect(remark.value).toBe('四楼')
})

test('shows a whole card number even with large text', () => {
  const style = { width: '320px', fontSize: '20px' }
  const element = mount(() => h(TextField, { label: '银行卡号', visibleDigits: 19, modelValue: '6222020200001234567', style }))
  const field = element.querySelector('input')!

  expect(field.scrollWidth).toBeLessThanOrEqual(field.clientWidth)
})
