// The recharge pages differ in this.
import { type RefusalTexts, moreErrors } from '@/app/errmsg'
import { lang } from '@/app/i18n/global'
import type { ApportionFeeRecord } from '@/app/records/apportion'
import type { ByRole, Id } from '@/app/records/common'
import type { MeterRecord } from '@/app/records/meter'
import type { RechargeReply, RechargeRequest } from '@/app/records/recharge'
import { Menutype } from '@/app/resources'
import type { StorageKey } from '@/app/storageHelper'
import { useStore } from '@/app/store'
import type { ListReply, ServiceReply, ValueReply } from '@/app/store/call'
import { tryNative } from '@/host'
import { type AmountCheck, leastFee } from './amounts'
import { type Records, electricityRecords, rentRecords, waterRecords } from './orders'

type AskFees = (pointid: Id) => Promise<ListReply<ApportionFeeRecord> | undefined>

export interface RechargeKind {
  picture: string
  /** What is told of the meter: labels and values. */
  lines: (meter: Partial<MeterRecord>) => [label: string, value: string][]
  readMeter: (query: ByRole & { pointid: Id }) => Promise<ValueReply<MeterRecord> | undefined>
  /** Asks for the shared costs that a meter owes, by role. */
  fees?: Partial<Record<number, AskFees>>
  /** More reasons, beside the usual ones, why the meter or its shared costs can't be read. */
  errors?: RefusalTexts['extra']
  /** Shared costs that come to less aren't paid along. */
  leastFee?: number

  hint: string
  amountPicture?: string
  /** The amount is put right when its field is left. */
  settles: boolean
  /** Rent and other money can be paid along. */
  extras?: boolean
  bought: { label: string; gap: string; unit: string }
  checks: AmountCheck[]
  /** Nothing is recharged during the nightly maintenance. */
  closedAtNight: boolean
  /** Whether this role may recharge only if the stored `canlandpay` allows it. */
  needsRight: (role: number) => boolean

  records: Records
  order: (request: RechargeRequest) => Promise<(ServiceReply & RechargeReply) | undefined>
  /** How long after an order no other is sent, ms. */
  pause: number
  /** Opens the phone's Alipay; false when the phone app can't. */
  openAlipay: (link: string) => boolean
  /** The user may choose between bank card and Alipay, and the phone tells when he is back from Alipay. */
  choice?: {
    /** Tells "back" and the card pages where the payment began. */
    hzmetertype: 1 | 2
    /** Keys of what the card pages have stored for the last payment and mustn't offer again. */
    forget: StorageKey[]
    /** The meter is named once more before the payment. */
    namesMeter: boolean
  }
  /** Reasons for which only orders are refused, by `success`. */
  reasons?: Record<number, string>
  refusal: RefusalTexts
  virtual: {
    asksFirst: boolean
    /** Said when the role can't be read. */
    unread: string
    /** A refusal gives its reason. */
    tellsWhy?: boolean
  }
  result: { price: [label: string, unit: string]; energy: [label: string, unit: string] }
}

/** Stands before the reason of a refusal, or alone if none is given. */
export const failed = '充值失败! '

const { frequentOperation } = moreErrors
const refusal: RefusalTexts = { prefix: failed, extra: moreErrors.recharge, detail: 'instead', noReply: failed }

const openAndReturn = (link: string) => tryNative(({ configwifi }) => configwifi!.jumpEventAliPay!(link))
const open = (order: string) => tryNative(({ alipay }) => alipay!.aliPay!(order))

const aboutElectricity = {
  picture: '1.png',
  lines: ({ price, enablevalue, monthrent }) => [
    ['电费单价', `${price ?? ''}${lang('元')}/kWh`],
    ['剩余电量', `${enablevalue ?? ''}kWh`],
    ['本月房租', `${monthrent ?? ''}${lang('元')}`],
  ],
  readMeter: query => useStore().AC_MeterDetail(query),
  order: request => useStore().AC_AppRecharge(request),
  result: { price: ['电价：', '元/度'], energy: ['缴纳电量（Kwh）：', 'kwh'] },
} satisfies Partial<RechargeKind>

const allUnpaid = { pageNum: 1, pageSize: 99999, paystatus: 0 } as const

export const electricity: RechargeKind = {
  ...aboutElectricity,
  fees: {
    [Menutype.Landlord]: pointid => useStore().AC_ApportionHistory({ ...allUnpaid, pointid }),
    [Menutype.Tenant]: pointid => useStore().AC_MeterApportionList({ ...allUnpaid, pointid }),
  },
  errors: frequentOperation,
  leastFee,
  hint: '请输入金额',
  amountPicture: 'Recharge_ele.png',
  settles: true,
  bought: { label: '充值电量：', gap: ' ', unit: 'kWh' },
  checks: ['entered', 'written', 'total', 'price', 'energy'],
  closedAtNight: true,
  needsRight: role => role === Menutype.Landlord,
  records: electricityRecords,
  pause: 10_000,
  openAlipay: openAndReturn,
  choice: {
    hzmetertype: 1,
    forget: ['realname', 'identitynum', 'cardnum', 'phonenum', 'smscode'],
    namesMeter: true,
  },
  reasons: { 22: '房东未绑定支付宝', 23: '由于您上一次交易未结束，请5分钟后再次充值' },
  refusal: {
    ...refusal,
    unknown: errmsg => (errmsg === 'FrequentOperation' ? lang(frequentOperation.FrequentOperation) : lang(failed) + errmsg),
  },
  virtual: { asksFirst: true, unread: '无法读取到电表当前状态  请稍后再试', tellsWhy: true },
}

export const water: RechargeKind = {
  picture: '2.png',
  lines: ({ price, enablevalue }) => [
    ['水费单价', `${price ?? ''}${lang('元')}/m³`],
    ['剩余水量', `${Number(enablevalue) ? enablevalue : '--'}m³`],
  ],
  readMeter: query => useStore().AC_WaterMeterDetail(query),
  hint: '请输入其他充值金额',
  settles: true,
  bought: { label: '充值水量：', gap: '   ', unit: 'm³' },
  checks: ['entered', 'written', 'positive', 'waterPrice'],
  closedAtNight: true,
  needsRight: () => true,
  records: waterRecords,
  order: request => useStore().AC_WaterAppRecharge(request),
  pause: 10_000,
  openAlipay: openAndReturn,
  choice: { hzmetertype: 2, forget: [], namesMeter: false },
  refusal,
  virtual: { asksFirst: false, unread: '无法读取到水表当前状态  请稍后再试' },
  result: { price: ['水价：', '元/吨'], energy: ['缴纳水量（吨）：', ''] },
}

/** The older page: rent can be paid along, but only by Alipay. */
export const electricityAndRent: RechargeKind = {
  ...aboutElectricity,
  fees: {
    [Menutype.Landlord](pointid) {
      const ask = (paystatus: 0 | 1) => useStore().AC_ApportionHistory({ paystatus, pointid })
      // The paid ones are asked for, too, though nothing shows them yet.
      void ask(1)
      return ask(0)
    },
  },
  hint: '请输入其他充值金额',
  settles: false,
  extras: true,
  bought: { label: '充值电量：', gap: '   ', unit: 'kWh' },
  checks: ['entered', 'written', 'price', 'energy'],
  closedAtNight: false,
  needsRight: () => false,
  records: rentRecords,
  pause: 0,
  openAlipay: open,
  refusal,
  virtual: { asksFirst: false, unread: '无法读取到电表当前状态  请稍后再试' },
}
