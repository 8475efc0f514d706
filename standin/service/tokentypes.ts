import type { tokentypes as appTokentypes } from '@/app/records/tokenKinds'

/** The same as the app's: where the two differ, the compiler says so. */
export const tokentypes: typeof appTokentypes = {
  recharge: 1,
  register: 2,
  limitPower: 3,
  clearEnergy: 4,
  clearTheft: 5,
  switchByLandlord: 6,
  switchByTenant: 7,
  changeKey: 8,
  setSharedCosts: 9,
}
