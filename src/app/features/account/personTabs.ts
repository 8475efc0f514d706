import { Menutype } from '@/app/resources'

export type PersonTab = 'alipay' | 'password' | 'data'

export const tabTitles: Record<PersonTab, string> = { alipay: '收款账号', password: '密码修改', data: '个人信息' }

export interface PersonLayout {
  tabs: PersonTab[]
  canEditLoginName: boolean
  canCancelAccount: boolean
}

/** Undefined for roles that have no personal page. */
export function personLayout(role: number | null, canUseAlipay: boolean): PersonLayout | undefined {
  if (role === Menutype.Tenant) return { tabs: ['password', 'data'], canEditLoginName: false, canCancelAccount: true }
  if (role !== Menutype.Landlord) return undefined
  return canUseAlipay
    ? { tabs: ['alipay', 'password', 'data'], canEditLoginName: true, canCancelAccount: true }
    : { tabs: ['password', 'data'], canEditLoginName: false, canCancelAccount: false }
}
