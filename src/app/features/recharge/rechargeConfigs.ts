import { type RefusalTexts, extraErrors } from '@/app/errmsg'
import { lang } from '@/app/i18n/global'
import type { ApportionFeeRecord } from '@/app/records/apportion'
import type { ByRole, Id } from '@/app/records/common'
import type { MeterRecord } from '@/app/records/meter'
import type { RechargeReply, RechargeRequest } from '@/app/records/recharge'
import type { UtilityKind } from '@/app/records/utilityKinds'
import { Menutype } from '@/app/resources'
import { useStore } from '@/app/store'
import type { ListReply, ServiceReply, ValueReply } from '@/app/store/call'
import { RechargeCode } from '@/app/store/rechargeCalls'
import { callNative } from '@/host'
import {
  type AmountCheck,
  limitEnergy,
  limitTotal,
  requireAmount,
  requireElectricityPrice,
  requirePositiveAmount,
  requireWaterPrice,
  requireWellFormedAmounts,
} from './amounts'
import { type OrderBuilders, electricityOrderBuilders, rentOrderBuilders, waterOrderBuilders } from './orders'

type LoadSharedCosts = (pointid: Id) => Promise<ListReply<ApportionFeeRecord> | undefined>

interface AlipayOpener {
  /** `text` comes from the service. Returns false if the phone app can't open Alipay. */
  open: (text: string) => boolean
  /** The phone raises `payResultBack` when the user is back. Without it, the app doesn't show the outcome. */
  hasReturnEvent: boolean
}

export interface RechargeConfig {
  picture: string
  facts: (meter: Partial<MeterRecord>) => [label: string, value: string][]
  loadMeter: (query: ByRole & { pointid: Id }) => Promise<ValueReply<MeterRecord> | undefined>
  loadSharedCostsByRole?: Partial<Record<number, LoadSharedCosts>>
  loadErrorTexts?: RefusalTexts['extra']

  placeholder: string
  amountPicture?: string
  shouldNormalizeAmount: boolean
  /** The user can also pay rent and other money. */
  hasExtras?: boolean
  /** `gap` only sets the distance between label and figure: the line shows all its blanks. */
  energyLine: { label: string; gap: string; unit: string }
  checks: AmountCheck[]
  /** Blocks recharges during the nightly maintenance. */
  isClosedAtNight: boolean
  /** This role may only recharge if the stored `canlandpay` is 1. */
  needsPermission: (role: number) => boolean

  orderBuilders: OrderBuilders
  sendOrder: (request: RechargeRequest) => Promise<(ServiceReply & RechargeReply) | undefined>
  /** The time between two orders, in ms. */
  cooldown: number
  alipay: AlipayOpener
  /** Lets users pay by bank card, too. */
  cardPayment?: {
    /** Stored as `hzmetertype`, for "back" and the card pages. */
    utility: UtilityKind
    shouldClearCardDetails: boolean
    /** Names the meter again next to the payment methods. */
    showMeter: boolean
  }
  /** Texts for refused orders by Alipay, by the `success` of the reply. */
  orderErrorTexts?: Record<number, string>
  refusalTexts: RefusalTexts
  virtualRecharge: {
    shouldConfirm: boolean
    noRoleText: string
    showReason?: boolean
  }
  resultLabels: Record<'price' | 'energy', { label: string; unit: string }>
}

export const rechargeFailedText = '充值失败! '

const { frequentOperation } = extraErrors
const refusalTexts: RefusalTexts = {
  prefix: rechargeFailedText,
  extra: extraErrors.recharge,
  showDetail: 'insteadOfReason',
  noReply: rechargeFailedText,
}

/** `configwifi` is right, despite its name: the method of the same name in `alipay` is for the shop, and raises no event. */
const alipayForRecharges: AlipayOpener = {
  open: text => callNative('configwifi', 'jumpEventAliPay', text),
  hasReturnEvent: true,
}
const alipayForRent: AlipayOpener = {
  open: text => callNative('alipay', 'aliPay', text),
  hasReturnEvent: false,
}

const electricityBase = {
  picture: '1.png',
  facts: ({ price, enablevalue, monthrent }) => [
    ['电费单价', `${price ?? ''}${lang('元')}/kWh`],
    ['剩余电量', `${enablevalue ?? ''}kWh`],
    ['本月房租', `${monthrent ?? ''}${lang('元')}`],
  ],
  loadMeter: query => useStore().AC_MeterDetail(query),
  sendOrder: request => useStore().AC_AppRecharge(request),
  resultLabels: { price: { label: '电价：', unit: '元/度' }, energy: { label: '缴纳电量（Kwh）：', unit: 'kwh' } },
} satisfies Partial<RechargeConfig>

const allUnpaid = { pageNum: 1, pageSize: 99999, paystatus: 0 } as const

export const electricityRecharge: RechargeConfig = {
  ...electricityBase,
  loadSharedCostsByRole: {
    [Menutype.Landlord]: pointid => useStore().AC_ApportionHistory({ ...allUnpaid, pointid }),
    [Menutype.Tenant]: pointid => useStore().AC_MeterApportionList({ ...allUnpaid, pointid }),
  },
  loadErrorTexts: frequentOperation,
  placeholder: '请输入金额',
  amountPicture: 'Recharge_ele.png',
  shouldNormalizeAmount: true,
  energyLine: { label: '充值电量：', gap: ' ', unit: 'kWh' },
  checks: [requireAmount, requireWellFormedAmounts, limitTotal, requireElectricityPrice, limitEnergy],
  isClosedAtNight: true,
  needsPermission: role => role === Menutype.Landlord,
  orderBuilders: electricityOrderBuilders,
  cooldown: 10_000,
  alipay: alipayForRecharges,
  cardPayment: {
    utility: 'electricity',
    shouldClearCardDetails: true,
    showMeter: true,
  },
  orderErrorTexts: {
    [RechargeCode.LandlordLacksAlipay]: '房东未绑定支付宝',
    [RechargeCode.LastPaymentUnfinished]: '由于您上一次交易未结束，请5分钟后再次充值',
  },
  refusalTexts: {
    ...refusalTexts,
    // Texts in `extra` follow the prefix "recharge failed". The one for `FrequentOperation` must stand alone.
    unknownCode: errmsg =>
      errmsg === 'FrequentOperation' ? lang(frequentOperation.FrequentOperation) : lang(rechargeFailedText) + errmsg,
  },
  virtualRecharge: { shouldConfirm: true, noRoleText: '无法读取到电表当前状态  请稍后再试', showReason: true },
}

export const waterRecharge: RechargeConfig = {
  picture: '2.png',
  facts: ({ price, enablevalue }) => [
    ['水费单价', `${price ?? ''}${lang('元')}/m³`],
    ['剩余水量', `${Number(enablevalue) ? enablevalue : '--'}m³`],
  ],
  loadMeter: query => useStore().AC_WaterMeterDetail(query),
  placeholder: '请输入其他充值金额',
  shouldNormalizeAmount: true,
  energyLine: { label: '充值水量：', gap: '   ', unit: 'm³' },
  checks: [requireAmount, requireWellFormedAmounts, requirePositiveAmount, requireWaterPrice],
  isClosedAtNight: true,
  needsPermission: () => true,
  orderBuilders: waterOrderBuilders,
  sendOrder: request => useStore().AC_WaterAppRecharge(request),
  cooldown: 10_000,
  alipay: alipayForRecharges,
  cardPayment: { utility: 'water', shouldClearCardDetails: false, showMeter: false },
  refusalTexts,
  virtualRecharge: { shouldConfirm: false, noRoleText: '无法读取到水表当前状态  请稍后再试' },
  resultLabels: { price: { label: '水价：', unit: '元/吨' }, energy: { label: '缴纳水量（吨）：', unit: '' } },
}

/** For the older page: it also takes rent, and offers no payment by card. */
export const electricityAndRentRecharge: RechargeConfig = {
  ...electricityBase,
  loadSharedCostsByRole: {
    [Menutype.Landlord](pointid) {
      const load = (paystatus: 0 | 1) => useStore().AC_ApportionHistory({ paystatus, pointid })
      // Nothing shows the paid ones, but the service has always got this request, too.
      void load(1)
      return load(0)
    },
  },
  placeholder: '请输入其他充值金额',
  shouldNormalizeAmount: false,
  hasExtras: true,
  energyLine: { label: '充值电量：', gap: '   ', unit: 'kWh' },
  checks: [requireAmount, requireWellFormedAmounts, requireElectricityPrice, limitEnergy],
  isClosedAtNight: false,
  needsPermission: () => false,
  orderBuilders: rentOrderBuilders,
  cooldown: 0,
  alipay: alipayForRent,
  refusalTexts,
  virtualRecharge: { shouldConfirm: false, noRoleText: '无法读取到电表当前状态  请稍后再试' },
}
