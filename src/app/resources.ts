/** What the icon font can show. */
export { iconCodes, type IconName } from '../../build/icons'

/** The role an account acts in; stored under `menutype`, sent as `systemid`. */
export const Menutype = { Admin: 15, Franchiser: 20, Landlord: 21, Tenant: 22 } as const

/**
 * The tabs of the home screen, in their order. Phones have stored which one was shown last, so each keeps its number. The next new
 * one is 5: the title bar takes 4 for any other page.
 */
export const HomeTab = { Dashboard: 0, Electricity: 1, Water: 2, Me: 3 } as const
export type HomeTab = (typeof HomeTab)[keyof typeof HomeTab]

/** How an order was paid. No screen uses it: a recharge is paid by `Paymethod`, see `features/recharge/orders.ts`. */
export const Paytype = { Alipay: 1, Bank: 2, wechat: 3, InterSwitch: 4, AliMiniPay: 10, FakePay: 128 } as const

/** What a charge was for. No screen uses it: bills name their fees themselves. */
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
