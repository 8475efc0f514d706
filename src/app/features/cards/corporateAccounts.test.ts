import { expect, test } from 'vitest'
import { validateCorporateAccount, toFenText, toWholeFen } from './corporateAccounts'

test.each([
  ['0.29', 29, '29'],
  ['4.35', 435, '435'],
  ['1', 100, '100'],
  ['100.00', undefined, undefined],
  ['100.01', 10001, '10001'],
  ['0', 0, '0'],
  ['12.345', undefined, '1234.5'],
  ['1.2345', undefined, '123.45'],
  ['01', undefined, '100'],
  ['.5', undefined, '50'],
  ['1.', undefined, '100'],
  [' 1', undefined, '100'],
  ['-1', undefined, '-100'],
  ['1,000', undefined, undefined],
  ['一', undefined, undefined],
  [' ', undefined, undefined],
])('converts %j yuan to %s fen, and to %s for the older check', (yuan, wholeFen, fenText) => {
  expect(toWholeFen(yuan)).toBe(wholeFen)
  expect(toFenText(yuan)).toBe(fenText)
})

test('reports the first empty field', () => {
  const account = { realname: '某公司', cardnum: ' ', bankcode: '' }
  expect(validateCorporateAccount(account)).toBe('联行号不能为空!')
  expect(validateCorporateAccount({ ...account, cardnum: '' })).toBe('对公账号不能为空!')
  expect(validateCorporateAccount({ ...account, realname: '' })).toBe('账户名不能为空!')
  expect(validateCorporateAccount({ ...account, bankcode: '1' })).toBeUndefined()
})
