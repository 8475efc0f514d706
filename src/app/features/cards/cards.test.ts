import { expect, test } from 'vitest'
import { toasts } from '@/app/toast'
import { switchLang } from '@/app/i18n/global'
import { cardRowOf, payCardInfo, toastBankRefusal } from './cards'

const bankinfo = JSON.stringify({ cardType: 'DC', bank: 'ICBC', bankname: '工商银行' })
const icbc = { name: '工商银行', kind: '储蓄卡', logo: expect.stringContaining('/bank_logo/ICBC.png') }

test.each([
  [{ type: 1, bankinfo, recstatus: 0 }, icbc],
  [
    { type: '1', bankinfo, recstatus: '2' },
    { ...icbc, mark: '收款卡' },
  ],
  [{ type: 1, bankinfo, recstatus: 1 }, icbc],
  [
    { type: 1, bankinfo, recstatus: 3 },
    { ...icbc, mark: '绑卡失败' },
  ],
  [
    { type: 1, bankinfo: '', recstatus: null },
    { name: '', kind: '' },
  ],
  [
    { type: 1, bankinfo: '{', recstatus: 2 },
    { name: '', kind: '', mark: '收款卡' },
  ],
  [
    { type: 2, customernm: '某公司', recstatus: 1 },
    { name: '某公司', kind: '对公账号', mark: '信息待验证' },
  ],
  [
    { type: 2, customernm: '某公司', recstatus: 3 },
    { name: '某公司', kind: '对公账号', mark: '绑卡失败' },
  ],
  [{ type: 3, customernm: '某公司' }, undefined],
])('%j is listed as %j', (card, row) => expect(cardRowOf(card)).toEqual(row))

test('marks only cards that receive money in a list to pay with', () => {
  const marks = [0, 1, 2, 3].map(recstatus => cardRowOf({ type: 1, recstatus }, true)!.mark)
  expect(marks).toEqual([undefined, undefined, '收款卡', undefined])
})

test('passes on a paying card even if its bank is unknown', () => {
  expect(payCardInfo({ acccardno: '6222', bankinfo: null, paystatus: 0 })).toMatchObject({
    cardnum: '6222',
    bankcode: '',
    bankinfo: '',
    cardstatus: 0,
  })
})

test.each([
  [{ success: 1, errordetail: 'OK' }, []],
  [{ success: 0, errmsg: 'Error', errordetail: '余额不足 (51)' }, ['解绑失败:余额不足 (51)']],
  [{ success: 0, errmsg: 'Error' }, ['解绑失败:']],
  [{ success: 0, errordetail: '' }, ['解绑失败:']],
  [undefined, ['解绑异常!']],
])('the reply %j shows the toasts %j', async (reply, expectedToasts) => {
  await switchLang('zh')
  toasts.length = 0
  toastBankRefusal(reply, { prefix: '解绑失败:', noReply: '解绑异常!' })
  expect(toasts.map(({ text }) => text)).toEqual(expectedToasts)
})
