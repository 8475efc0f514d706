// Electricity or water: each field that tells them apart has codes of its own.
import { asNumber } from '@/app/util/asNumber'
import { codeTable, nameOfCode } from '@/app/util/codes'

export type UtilityKind = 'electricity' | 'water'

/** `devicetype` of a meter. For a phone, it is the system. */
export const devicetypes = codeTable({ electricity: 0, water: 1 })
export const parseDevicetype = (code: unknown): UtilityKind | undefined => nameOfCode(devicetypes, code)

/** `hzmetertype`: what a payment by card is for. */
export const hzmetertypes = codeTable({ electricity: 1, water: 2 })
export const parseHzmetertype = (code: unknown): UtilityKind | undefined => nameOfCode(hzmetertypes, code)

/** `paydevtype` of the recharge that is stored for the card pages. All other codes count as water. */
export const paydevtypes = codeTable({ electricity: 0, water: 1 })
export const parsePaydevtype = (code: unknown): UtilityKind =>
  asNumber(code) === paydevtypes.electricity ? 'electricity' : 'water'
