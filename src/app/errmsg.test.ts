import { expect, test } from 'vitest'
import { extraErrors, refusalText, type RefusalTexts } from './errmsg'
import { switchLang } from './i18n/global'
import type { ServiceReply } from './store/call'
import { switchToChinese } from '../../tests/switchToChinese'
// Loads the English texts before the tests begin, as that may take long on a busy machine.
import './i18n/en'

switchToChinese()

test.each<[string, ServiceReply | undefined, RefusalTexts | undefined, string]>([
  ['the text of a known code', { errmsg: 'NoAuth' }, undefined, '无权限 '],
  ['an unknown code as it is', { errmsg: 'Odd' }, undefined, 'Odd'],
  ['a code as it is, even if objects have a method of that name', { errmsg: 'constructor' }, undefined, 'constructor'],
  ['nothing without a reason', {}, undefined, ''],
  ['words alone', { errordetail: '手机号已被使用' }, { prefix: '修改失败 ', noCode: '修改失败' }, '修改失败 手机号已被使用'],
  ['words of the service instead of "Error"', { errmsg: 'Error', errordetail: '余额不足' }, { noCode: '充值失败！' }, '余额不足'],
  ['nothing without a reply', undefined, { prefix: '删除失败 ' }, ''],
  ['the prefix before the reason', { errmsg: 'NoAuth' }, { prefix: '删除失败 ' }, '删除失败 无权限 '],
  ['only the prefix without a reason', { errmsg: null }, { prefix: '删除失败 ' }, '删除失败 '],
  [
    'a text that only this screen has',
    { errmsg: 'FrequentOperation' },
    { extra: extraErrors.frequentOperation },
    '操作过于频繁 1分钟内只能操作一次',
  ],
  ['a text for water instead of the shared one', { errmsg: 'MeterExist' }, { extra: extraErrors.water }, '水表已存在 '],
  ['a code as it is if this screen omits its text', { errmsg: 'NoKmf' }, { omit: ['NoKmf'], prefix: '失败 ' }, '失败 NoKmf'],
  ['a fixed text for unknown codes', { errmsg: 'Odd' }, { unknownCode: '处理失败', prefix: 'x' }, '处理失败'],
  [
    'words after the reason',
    { errmsg: 'NoAuth', errordetail: 'code 51 余额不足' },
    { showDetail: 'afterReason' },
    '无权限  51 余额不足',
  ],
  ['only words of the bank', { errmsg: 'Error', errordetail: '余额不足' }, { showDetail: 'afterReason' }, '余额不足'],
  [
    'only "Error" if the words are in Latin letters',
    { errmsg: 'Error', errordetail: 'Refused' },
    { showDetail: 'afterReason' },
    'Error',
  ],
  [
    'words of the bank instead of the reason',
    { errmsg: 'NoAuth', errordetail: '余额不足' },
    { showDetail: 'insteadOfReason', prefix: '充值失败! ' },
    '充值失败! 余额不足',
  ],
  ['words that are numbers', { errmsg: 51, errordetail: 12 } as object, { showDetail: 'afterReason' }, '5112'],
  ['a given text without a reply', undefined, { noReply: '请求失败!' }, '请求失败!'],
])('shows %s', (_, reply, texts, expected) => expect(refusalText(reply, texts)).toBe(expected))

test.each<[string, ServiceReply, RefusalTexts, string]>([
  ['translates known words', { errordetail: '余额不足。' }, {}, 'There is not enough money on this card'],
  ['puts an introduction before other words', { errordetail: '卡已挂失' }, {}, 'The request was refused: 卡已挂失'],
  ['puts the prefix before other words', { errordetail: '卡已挂失' }, { prefix: '充值失败! ' }, 'Recharge failed. 卡已挂失'],
  ['shows English words as they are', { errordetail: 'Card is lost' }, {}, 'Card is lost'],
])('in English: %s', async (_, reply, texts, expected) => {
  await switchLang('en')
  expect(refusalText(reply, texts)).toBe(expected)
})
