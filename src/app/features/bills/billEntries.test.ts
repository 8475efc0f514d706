/*
 * Feeds service rows to the five converters for bills and compares the Chinese text of the
 * resulting entries. Each expected list holds the state, the meter and then one text per line,
 * with undefined where the entry has no state or meter. Tones, times and emphasis don't appear in
 * that text, so these tests don't cover them.
 */
import { expect, test } from 'vitest'
import type { BankMoneyRecord, MoneyRecord, OrderRecord } from '@/app/records/recharge'
import {
  alipayPaymentEntry,
  alipayReceiptEntry,
  cardPaymentEntry,
  cardReceiptEntry,
  type BillEntry,
  orderEntry,
} from './billEntries'

/** The Chinese text of an entry, line by line. A state beside a line follows "|". */
const describeEntry = ({ state, meter, lines }: BillEntry) => [
  state?.label,
  meter,
  ...lines.map(({ facts, state }) =>
    [
      facts.map(({ label = '', value, unit = '', words }) => label + (words?.join('') ?? value ?? '') + unit).join(' '),
      ...(state ? [state.label] : []),
    ].join('|'),
  ),
]

/**
 * Mixes numbers, numeric text, zero and null, as the converters must cope with each. The zero rent
 * and the null for other costs must not show up in a breakdown.
 */
const info = { meterno: '380', metername: 'A栋201', money: 85, apmoney: '8.5', mrent: 0, othermoney: null }
const meterinfo = JSON.stringify(info)

// An amount received appears just for flag 4. Without that flag and a description, the first line
// stays but is empty, as in the third case.
test.each<[MoneyRecord, unknown[]]>([
  [
    {
      metername: 'A栋201',
      meterno: '380',
      feetype: '0',
      money: 85,
      kwh: 100,
      transFlag: 4,
      transFlagDesc: '已到账',
      transFee: 85,
    },
    [undefined, 'A栋201:380', '收款金额：85元|已到账', '电费85元 电量100kWh'],
  ],
  [
    { meterno: '500', feetype: 2, money: '30', transFlag: 0, transFlagDesc: '处理中' },
    [undefined, '--:500', '|处理中', '水费：30元'],
  ],
  [{ meterno: '500', feetype: 4, money: 30 }, [undefined, '--:500', '']],
  [{ transFlag: 4, feetype: 0 }, [undefined, '--:', '收款金额：--元', '电费--元 电量--kWh']],
])('an Alipay receipt %j says %j', (row, lines) => expect(describeEntry(alipayReceiptEntry(row))).toEqual(lines))

// Fen become yuan after the fee is taken off: 1000 - 6 = 994 gives 9.94. Broken JSON costs the
// entry its meter, not the whole row.
test.each<[BankMoneyRecord, unknown[]]>([
  [
    { status: 2, txnamt: 1000, txnfee: 6, meterinfo, metername: 'A栋', uptrespmsg: '交易成功', respmsg: 'x' },
    ['成功', 'A栋:380', '收款金额：9.94元', '交易结果：交易成功'],
  ],
  [{ status: 3, txnamt: '1000', respmsg: '余额不足' }, ['失败', undefined, '收款金额：10.00元', '交易结果：余额不足']],
  [{ meterinfo: '{broken' }, [undefined, undefined, '收款金额：--元', '交易结果：']],
])('a receipt by card %j says %j', (row, lines) => expect(describeEntry(cardReceiptEntry(row))).toEqual(lines))

test.each<[number | null, string[]]>([
  [1, ['电费充值 A栋']],
  [2, ['充值金额：85']],
  [null, []],
])('in language %j, an Alipay payment shows what was paid as %j', (language, paidTexts) => {
  const row: MoneyRecord = { status: 3, feetype: 0, vendingtype: 7, subject: '电费充值 A栋', totalAmount: 85 }
  expect(describeEntry(alipayPaymentEntry(row, language))).toEqual([
    '付款失败',
    undefined,
    '电费',
    '付款渠道手机网站',
    ...paidTexts,
  ])
  // Status 1, fee type 4 and channel 8 have no text for payments, so what was paid is the one
  // thing left.
  expect(describeEntry(alipayPaymentEntry({ ...row, status: 1, feetype: 4, vendingtype: 8 }, language))).toEqual([
    undefined,
    undefined,
    ...paidTexts,
  ])
})

// The meter is "--:380" because its name comes from the row, not from `meterinfo`. A message about
// processing changes the state of an unpaid row, even with the status as text, but a failed
// payment stays failed.
test.each<[BankMoneyRecord, unknown[]]>([
  [
    { status: 0, txnamt: 9350, meterinfo, vendingtype: 6, uptrespcode: '00' },
    ['未付款', '--:380', '付款金额：93.5元', '电费：85元 公摊费：8.5元', '付款渠道APP', '详情：00'],
  ],
  [
    { txnamt: 100, meterinfo: '{"meterno":"380","money":0,"mrent":800,"othermoney":"5"}', respmsg: '' },
    [undefined, '--:380', '付款金额：1元', '电费：--元', '房租：800元 其他：5元', '详情：'],
  ],
  [{ txnamt: 1005, respmsg: '' }, [undefined, undefined, '付款金额：10.05元', '详情：']],
  [
    { status: '0', txnamt: 100, uptrespmsg: '交易处理中，请等待成功通知或稍后发起查询' },
    ['交易进行中', undefined, '付款金额：1元', '详情：交易处理中，请等待成功通知或稍后发起查询'],
  ],
  [{ status: 3, txnamt: 100, respmsg: '交易处理中' }, ['付款失败', undefined, '付款金额：1元', '详情：交易处理中']],
])('a payment by card %j says %j', (row, lines) => expect(describeEntry(cardPaymentEntry(row))).toEqual(lines))

// The second order has no `meterinfo`: its costs come from the row itself, where the rent is
// called `rent`.
test.each<[OrderRecord, unknown[]]>([
  [
    { status: 11, meterinfo, ordertype: 129, vendingtype: 0 },
    ['订单取消', 'A栋201:380', '电费：85元 公摊费：8.5元', '支付方式虚拟充值(固定消费)', '付款渠道未知'],
  ],
  [{ status: 1, ordertype: 3, vendingtype: 2, money: 5, rent: 800 }, [undefined, '--:', '电费：5元', '房租：800元']],
])('an order %j says %j', (row, lines) => expect(describeEntry(orderEntry(row))).toEqual(lines))
