import { expect, test } from 'vitest'
import { extraErrors, refusalText, type RefusalTexts } from './errmsg'
import { switchLang } from './i18n/global'
import type { ServiceReply } from './store/call'
import { switchToChinese } from '../../tests/switchToChinese'
// On a busy machine the table takes longer than the app waits for it: it is there before.
import './i18n/en'

switchToChinese()

test.each<[string, ServiceReply | undefined, RefusalTexts | undefined, string]>([
  ['a known reason', { errmsg: 'NoAuth' }, undefined, '无权限 '],
  ['an unknown reason', { errmsg: 'Odd' }, undefined, 'Odd'],
  ['a code that is the name of a method of every object', { errmsg: 'constructor' }, undefined, 'constructor'],
  ['no reason', {}, undefined, ''],
  ['words alone', { errordetail: '手机号已被使用' }, { prefix: '修改失败 ', noCode: '修改失败' }, '修改失败 手机号已被使用'],
  ['a code that only points to the words', { errmsg: 'Error', errordetail: '余额不足' }, { noCode: '充值失败！' }, '余额不足'],
  ['no reply', undefined, { prefix: '删除失败 ' }, ''],
  ['a prefix', { errmsg: 'NoAuth' }, { prefix: '删除失败 ' }, '删除失败 无权限 '],
  ['a prefix alone', { errmsg: null }, { prefix: '删除失败 ' }, '删除失败 '],
  [
    'a reason of this screen',
    { errmsg: 'FrequentOperation' },
    { extra: extraErrors.frequentOperation },
    '操作过于频繁 1分钟内只能操作一次',
  ],
  ['water wording', { errmsg: 'MeterExist' }, { extra: extraErrors.water }, '水表已存在 '],
  ['a reason that this screen lacks', { errmsg: 'NoKmf' }, { omit: ['NoKmf'], prefix: '失败 ' }, '失败 NoKmf'],
  ['a fixed text for unknown reasons', { errmsg: 'Odd' }, { unknownCode: '处理失败', prefix: 'x' }, '处理失败'],
  ['the bank adds its words', { errmsg: 'NoAuth', errordetail: 'code 51 余额不足' }, { detail: 'after' }, '无权限  51 余额不足'],
  ['the bank has only words', { errmsg: 'Error', errordetail: '余额不足' }, { detail: 'after' }, '余额不足'],
  ['only Latin words, which are left out', { errmsg: 'Error', errordetail: 'Refused' }, { detail: 'after' }, 'Error'],
  [
    'words in place of the reason',
    { errmsg: 'NoAuth', errordetail: '余额不足' },
    { detail: 'instead', prefix: '充值失败! ' },
    '充值失败! 余额不足',
  ],
  ['words that are a number', { errmsg: 51, errordetail: 12 } as object, { detail: 'after' }, '5112'],
  ['a text for no reply', undefined, { noReply: '请求失败!' }, '请求失败!'],
])('%s', (_, reply, texts, expected) => expect(refusalText(reply, texts)).toBe(expected))

test.each<[string, ServiceReply, RefusalTexts, string]>([
  ['known words', { errordetail: '余额不足。' }, {}, 'There is not enough money on this card'],
  ['other words', { errordetail: '卡已挂失' }, {}, 'The request was refused: 卡已挂失'],
  ['other words after what failed', { errordetail: '卡已挂失' }, { prefix: '充值失败! ' }, 'Recharge failed. 卡已挂失'],
  ['words that can be read', { errordetail: 'Card is lost' }, {}, 'Card is lost'],
])('in English: %s', async (_, reply, texts, expected) => {
  await switchLang('en')
  expect(refusalText(reply, texts)).toBe(expected)
})
