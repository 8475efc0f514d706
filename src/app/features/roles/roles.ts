import { toast } from '@/app/toast'
import { lang } from '@/app/i18n/global'
import { Menutype } from '@/app/resources'
import { readItemOrNull } from '@/app/storageHelper'
import { asNumber } from '@/app/util/asNumber'

/**
 * The role that the user acts in now, or null before a login. It may change between two requests: read it before each.
 * `noRoleText`: a toast for a role that is stored as the empty text.
 */
export async function readRole(noRoleText?: string) {
  const stored = await readItemOrNull('menutype')
  if (stored === '' && noRoleText) toast(lang(noRoleText))
  return asNumber(stored)
}

/** Asks for something as the role that the user acts in now. Without a role it asks for nothing, and gives null. */
export async function withRole<Reply>(request: (systemid: number) => Promise<Reply>, noRoleText?: string): Promise<Reply | null> {
  const role = await readRole(noRoleText)
  return role === null ? null : request(role)
}

/** Whether the stored `payright` allows Alipay: even ones other than 0 are for bank cards only. */
export function allowsAlipay(payright: string) {
  const right = asNumber(payright) ?? 0
  return right === 0 || right % 2 !== 0
}

/** What the service says of a role: ready, waiting for consent to the agreement, or neither. */
export function roleAccess(success: unknown): 'ready' | 'consent' | 'unknown' {
  const code = asNumber(success)
  if (code === 1) return 'ready'
  return code !== null && code >= 91 && code <= 93 ? 'consent' : 'unknown'
}

const titles = new Map<number, string>([
  [Menutype.Landlord, '房东'],
  [Menutype.Tenant, '房客'],
  [Menutype.Franchiser, '经销商'],
])
export const roleTitle = (role: number) => titles.get(role) ?? String(role)
