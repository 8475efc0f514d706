import { codeTable } from '@/app/util/codes'

/** What a token can make its meter do, with the `tokentype` for it. */
export const tokentypes = codeTable({
  recharge: 1,
  register: 2,
  limitPower: 3,
  /** Deletes the prepaid energy that is left. */
  clearEnergy: 4,
  clearTheft: 5,
  switchByLandlord: 6,
  switchByTenant: 7,
  /** Gives the meter a new key. */
  changeKey: 8,
  setSharedCosts: 9,
})
export type TokenKind = keyof typeof tokentypes
export type Tokentype = (typeof tokentypes)[TokenKind]
