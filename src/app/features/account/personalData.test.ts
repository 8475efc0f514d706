/*
 * Checks how an account record becomes form data, and which error the current form and the two
 * older checks give for it. Most cases start from one valid account and change a field or two, so
 * the error points to the change. They compare the text of an error, not its seconds.
 */
import { expect, test } from 'vitest'
import type { AccountRecord } from '@/app/records/account'
import { cleanNickname, validatePersonalData, toPersonalData, validateOlderData, validateOlderDataOnIOS } from './personalData'

/**
 * Valid for the current form: the missing area code becomes "+86", and an e-mail address is
 * optional there. The older checks would reject the null.
 */
const account = { mainid: 7, accountname: '陈建国', accountid: 'chen_1', phone: '13800000001', email: null }

test.each([
  [{}, undefined],
  [{ accountname: '' }, '请输入您的昵称'],
  [{ accountname: '陈（东区）' }, undefined],
  [{ accountname: '陈，李' }, '输入昵称有特殊字符!'],
  [{ accountname: 'José' }, '输入昵称有特殊字符!'],
  [{ accountid: 'a@b' }, '输入账户有特殊字符!'],
  [{ phone: null }, '请输入用户(手机号)'],
  [{ phone: '138 0000 0001' }, '用户(手机号)格式不正确'],
  [{ phone: '2380000001', areacode: '' }, '用户(手机号)格式不正确'],
  [{ phone: '2380000001', areacode: '+852' }, undefined],
  [{ accountname: 201, accountid: 7, phone: 13800000001, areacode: 86 }, undefined],
  [{ email: 'a.b|c@mail.example.cn' }, undefined],
  [{ email: 'a-b@example.cn' }, '邮箱格式错误!'],
])('%j gives the error %s', (change, error) => {
  expect(validatePersonalData(toPersonalData({ ...account, ...change } as AccountRecord))?.[0]).toBe(error)
})

test('does not check a login name that the form cannot change', () => {
  expect(validatePersonalData(toPersonalData({ ...account, accountid: 'a@b' }), false)).toBeUndefined()
})

test.each([
  ['a@b.cn', true],
  ['a_1@b.c.com', true],
  ['', false],
  ['a@b', false],
  ['a@b.info', false],
  ['a..b@c.cn', false],
  ['a.@c.cn', false],
  ['a@b.@c.cn', false],
  ['a@c_.cn', false],
  ['ä@b.cn', false],
  [`${'a.'.repeat(50_000)}@b.cn`, false],
  [`a@${'b.'.repeat(50_000)}`, false],
])('checks e-mail addresses on the older pages (%#)', (email, isAllowed) => {
  // Name and phone number are valid here, so just the address can fail. The two addresses of about
  // 100,000 characters would stall the test if the patterns backtracked heavily.
  const error = isAllowed ? undefined : '邮箱格式不正确!'
  expect(validateOlderData(toPersonalData({ ...account, email }))?.[0]).toBe(error)
  expect(validateOlderDataOnIOS(toPersonalData({ ...account, email }))?.[0]).toBe(error)
})

test('on iOS, the older page rejects an e-mail address with "|" and an unassigned phone number', () => {
  const bar = toPersonalData({ ...account, email: 'a|b@c.cn' })
  const unassigned = toPersonalData({ ...account, email: 'a@b.cn', phone: '15400000001' })
  expect([validateOlderData(bar), validateOlderDataOnIOS(bar)?.[0]]).toEqual([undefined, '邮箱格式不正确!'])
  expect([validateOlderData(unassigned), validateOlderDataOnIOS(unassigned)?.[0]]).toEqual([undefined, '用户(手机号)格式不正确'])
})

test('removes spaces and ASCII punctuation from a nickname', () => {
  // The tab, the full-width comma and "É" stay, because they lie outside the range from the space
  // to "~".
  expect(cleanNickname(' 陈 (东区)_A-1~，É\t')).toBe('陈东区A1，É\t')
})
