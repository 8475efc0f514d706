import { expect, test } from 'vitest'
import { hideMiddle, last4, starMiddle, toFormatBankCard, toFormatPhone, toFormatPhoneNum, toFormatRealName, top4 } from './masks'

const card = '6222020200001234567'
const id = '440307197503120013'

test.each([
  [hideMiddle(card), '4567'],
  [hideMiddle('12'), '12'],
  [hideMiddle(id, 10), '4403071975****0013'],
  [hideMiddle('', 10), '****'],
  [starMiddle(card, 4, 4), '6222***********4567'],
  [starMiddle('欧阳建国', 1, 1), '欧**国'],
  [starMiddle('李娜', 1, 1), '李娜'],
  [starMiddle('13800000001', 3, 3), '138*****001'],
  [toFormatBankCard(card), '6222************4567'],
  [toFormatPhoneNum('13800000001'), '138****0001'],
  [toFormatPhone('138000000012'), '138****00012'],
  [toFormatPhoneNum(13800000001), '138****0001'],
  [hideMiddle(6222020200001234), '1234'],
  [toFormatRealName('欧阳建国'), '欧*国'],
  [toFormatRealName('李娜'), '李*'],
  [toFormatRealName('李'), '李*'],
  [last4(card), '****4567'],
  [top4(card), '6222****'],
])('masks a value as %s', (masked, expected) => expect(masked).toBe(expected))

test('shows a missing text as an empty one', () => {
  const masks = [hideMiddle, toFormatBankCard, toFormatPhoneNum, toFormatPhone, toFormatRealName, last4, top4]
  for (const mask of [...masks, (text: null | undefined | '') => starMiddle(text, 1, 1)])
    for (const none of ['', null, undefined] as const) expect(mask(none)).toBe('')
})
