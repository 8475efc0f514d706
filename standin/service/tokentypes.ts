import type { tokentypes as appTokentypes } from '@/app/records/tokenKinds'

/** Stand-ins import only types from the app. The compiler checks that these values are the same. */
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
