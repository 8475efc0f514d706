import { toast } from '@/app/toast'
import { lang } from '@/app/i18n/global'
import { Menutype } from '@/app/resources'
import { readItemOrNull } from '@/app/storageHelper'
import { consentMissingCodes } from '@/app/store/meterCalls'
import { asNumber } from '@/app/util/asNumber'

/** Null before a login. Read it before each request: the role may change. `noRoleText` is shown if the stored role is empty. */
export async function readRole(noRoleText?: string) {
  const stored = await readItemOrNull('menutype')
  if (stored === '' && noRoleText) toast(lang(noRoleText))
  return asNumber(stored)
}

/** Sends a request in the user's current role. Without a role, sends nothing and returns null. */
export async function withRole<Reply>(request: (systemid: number) => Promise<Reply>, noRoleText?: string): Promise<Reply | null> {
  const role = await readRole(noRoleText)
  return role === null ? null : request(role)
}

/** Even values of the stored `payright`, except 0, allow only bank cards. */
export function allowsAlipay(payright: string) {
  const right = asNumber(payright) ?? 0
  return right === 0 || right % 2 !== 0
}

/** The codes 91 to 93 mean that the user must first consent to the role's agreement. */
export function roleAccess(success: unknown): 'ready' | 'consent' | 'unknown' {
  const code = asNumber(success)
  if (code === 1) return 'ready'
  return consentMissingCodes.includes(code) ? 'consent' : 'unknown'
}

const titles = new Map<number, string>([
  [Menutype.Landlord, '房东'],
  [Menutype.Tenant, '房客'],
  [Menutype.Franchiser, '经销商'],
])
export const roleTitle = (role: number) => titles.get(role) ?? String(role)
