// What the personal centre offers, from top to bottom, and to whom.
import { Edition, type EditionCode } from '@/app/features/edition/edition'
import { type IconCode, Menutype } from '@/app/resources'
import type { ScreenName } from '@/app/routes'

interface User {
  role: number | null
  edition: EditionCode
  isIOS: boolean
}

export type MenuRow = {
  icon: IconCode
  label: string
  /** Only this role, this edition; everybody unless given. */
  role?: number
  edition?: EditionCode
  /** An iPhone gets its updates from the store. */
  notOnIOS?: boolean
} & ({ screen: ScreenName } | { action: 'openWallet' | 'showDownload' | 'showSupport' | 'checkForUpdate' })

const landlord = { role: Menutype.Landlord }

const sections: MenuRow[][] = [
  [
    { icon: 'e633', label: '我的钱包', action: 'openWallet' },
    { icon: 'e71d', label: 'Wi-Fi电表网络配置', screen: 'configwifi' },
    { icon: 'e613', label: '固定消费模式设置', screen: 'fixedConsumption', ...landlord, edition: Edition.Abroad },
    { icon: 'e657', label: '充值金额设置', screen: 'setpay', ...landlord },
    { icon: 'e65d', label: '电价设置', screen: 'electricvalue', ...landlord },
    { icon: 'e619', label: '水价设置', screen: 'waterprice', ...landlord },
    { icon: 'e609', label: 'IMEI录入', screen: 'imeiinput', role: Menutype.Admin },
  ],
  [
    { icon: 'e65f', label: '二维码下载', action: 'showDownload' },
    { icon: 'e704', label: '智能客服', action: 'showSupport' },
    { icon: 'e665', label: '帮助', screen: 'ioshelp' },
    { icon: 'e602', label: '服务协议', screen: 'sla' },
    { icon: 'e611', label: '检查更新', action: 'checkForUpdate', notOnIOS: true },
  ],
]

export const sectionsFor = (user: User) =>
  sections.map(rows =>
    rows.filter(
      ({ role = user.role, edition = user.edition, notOnIOS }) =>
        role === user.role && edition === user.edition && !(notOnIOS && user.isIOS),
    ),
  )

/** Records by month. Only the button of such a row takes taps, not the whole row. */
export const recordRows: { icon: IconCode; label: string; screen: ScreenName }[] = [
  { icon: 'e617', label: '收款明细', screen: 'receivables' },
  { icon: 'e670', label: '付款明细', screen: 'payment' },
  { icon: 'e61d', label: 'token记录', screen: 'qepbill' },
]

const roleTags = new Map<number | null, string>([
  [Menutype.Landlord, '（房东）'],
  [Menutype.Tenant, '（房客）'],
  [Menutype.Franchiser, '（经销商）'],
])
export const roleTag = (role: number | null) => roleTags.get(role) ?? ''
