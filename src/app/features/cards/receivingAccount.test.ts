import { expect, test } from 'vitest'
import { isListed } from './checkOutcome'
import { receivingAccountCheck, receivingPage } from './receivingAccount'

const company = { type: 2, customernm: '某公司', acccardno: '4420', bankcode: '1055', recstatus: 1 }
const info = { realname: '某公司', cardnum: '4420', bankcode: '1055' }

test.each([
  [{ account: { type: 1, acccardno: '6222' } }, 'BankCardDetail', { type: 'person', bindinfo: { cardnum: '6222' } }],
  [{ account: { ...company, recstatus: '2' } }, 'BankCardDetail', { type: 'public', bindinfo: info }],
  [{ account: company }, 'CorporateCard', { hasCard: true, Info: info }],
  [{ account: { ...company, recstatus: 3 } }, 'CorporateCard', { hasCard: false, Info: info }],
  [{ payee: { certtype: '01', customernm: '陈建国' } }, 'BankCardAdd', { Info: { customernm: '陈建国' } }],
  [{ payee: { certtype: '02' } }, 'CorporateCard', { hasCard: false }],
])('%j leads to the page %s', (receiving, page, params) => expect(receivingPage(receiving)).toMatchObject([page, params]))

test('lets landlords who never received money choose the kind of account', () => expect(receivingPage({})).toBeUndefined())

test.each([
  [{ account: company }, true],
  [{ account: { ...company, acccardno: '4421' } }, false],
  // Refused by the bank. If it counted, a second try without a reply would be reported as a success.
  [{ account: { ...company, recstatus: 3 } }, false],
  [{}, false],
])('with %j, account 4420 counts as bound: %s', (value, expected) =>
  expect(receivingAccountCheck('4420')({ value })).toBe(expected),
)

test('finds a card even if the service sends card numbers as numbers instead of texts', () => {
  const acccardno = 4420 as never
  expect(isListed(acccardno, { listitem: [{ acccardno }] })).toBe(true)
  expect(receivingAccountCheck(acccardno)({ value: { account: { ...company, acccardno } } })).toBe(true)
})
