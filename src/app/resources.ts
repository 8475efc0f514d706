export { iconCodes, type IconName } from '../../build/icons'

/** The user's role. Stored as `menutype`, and sent as `systemid` or `accountType`. */
export const Menutype = { Admin: 15, Franchiser: 20, Landlord: 21, Tenant: 22 } as const

/** Phones have stored these numbers, so they must not change. A new tab can't have 4: that is `ButtonType.Back`. */
export const HomeTab = { Dashboard: 0, Electricity: 1, Water: 2, Me: 3 } as const
export type HomeTab = (typeof HomeTab)[keyof typeof HomeTab]

/** The title bar's `buttonType` on all pages but the home screen, where it is the tab (`HomeTab`). No page uses `Empty`. */
export const ButtonType = { Empty: -2, Back: 4 } as const

/** How an order was paid. No screen uses it: recharges have `Paymethod` (`features/recharge/orders.ts`). */
export const Paytype = { Alipay: 1, Bank: 2, wechat: 3, InterSwitch: 4, AliMiniPay: 10, FakePay: 128 } as const

/** What a fee was for. No screen uses it: bills have their own texts. */
export const Feetype: Readonly<Record<number, string>> = {
  0: '未知',
  10: '设备',
  1001: '电费',
  1002: '水费',
  3140: '房间钱包',
  3141: '房租',
  3142: '房间水电费',
  3149: '房间其他',
  4000: '商城商品',
  4001: '商城会员',
}
