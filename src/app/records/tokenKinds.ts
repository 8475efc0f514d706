import { codeTable } from '@/app/util/codes'

export const tokentypes = codeTable({
  recharge: 1,
  register: 2,
  limitPower: 3,
  clearEnergy: 4,
  clearTheft: 5,
  switchByLandlord: 6,
  switchByTenant: 7,
  changeKey: 8,
  setSharedCosts: 9,
})
export type TokenKind = keyof typeof tokentypes
export type Tokentype = (typeof tokentypes)[TokenKind]
