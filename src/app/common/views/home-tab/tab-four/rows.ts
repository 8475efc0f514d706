import { Edition, type EditionCode } from '@/app/features/edition/edition'
import { type IconName, Menutype } from '@/app/resources'
import type { ScreenName } from '@/app/routes'

interface User {
  role: number | null
  edition: EditionCode
  isIOS: boolean
}

export type MenuRow = {
  icon: IconName
  label: string
  role?: number
  edition?: EditionCode
  /** iPhones get updates from the store. */
  isUnavailableOnIOS?: boolean
} & ({ screen: ScreenName } | { action: 'openWallet' | 'showDownload' | 'showSupport' | 'checkForUpdate' })

const sections: MenuRow[][] = [
  [
    { icon: 'wallet', label: '我的钱包', action: 'openWallet' },
    { icon: 'wifi', label: 'Wi-Fi电表网络配置', screen: 'configwifi' },
    {
      icon: 'fixedConsumption',
      label: '固定消费模式设置',
      screen: 'fixedConsumption',
      role: Menutype.Landlord,
      edition: Edition.Abroad,
    },
    { icon: 'minimumRecharge', label: '充值金额设置', screen: 'setpay', role: Menutype.Landlord },
    { icon: 'electricityTariff', label: '电价设置', screen: 'electricvalue', role: Menutype.Landlord },
    { icon: 'waterTariff', label: '水价设置', screen: 'waterprice', role: Menutype.Landlord },
    { icon: 'barcode', label: 'IMEI录入', screen: 'imeiinput', role: Menutype.Admin },
  ],
  [
    { icon: 'qrCode', label: '二维码下载', action: 'showDownload' },
    { icon: 'support', label: '智能客服', action: 'showSupport' },
    { icon: 'help', label: '帮助', screen: 'ioshelp' },
    { icon: 'agreement', label: '服务协议', screen: 'sla' },
    { icon: 'update', label: '检查更新', action: 'checkForUpdate', isUnavailableOnIOS: true },
  ],
]

export const sectionsFor = (user: User) =>
  sections.map(rows =>
    rows.filter(
      ({ role = user.role, edition = user.edition, isUnavailableOnIOS }) =>
        role === user.role && edition === user.edition && !(isUnavailableOnIOS && user.isIOS),
    ),
  )

export const recordRows: { icon: IconName; label: string; screen: ScreenName }[] = [
  { icon: 'receipt', label: '收款明细', screen: 'receivables' },
  { icon: 'payment', label: '付款明细', screen: 'payment' },
  { icon: 'token', label: 'token记录', screen: 'qepbill' },
]

const roleTags = new Map<number | null, string>([
  [Menutype.Landlord, '（房东）'],
  [Menutype.Tenant, '（房客）'],
  [Menutype.Franchiser, '（经销商）'],
])
export const roleTag = (role: number | null) => roleTags.get(role) ?? ''
