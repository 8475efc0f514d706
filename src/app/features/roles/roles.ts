import { toast } from '@/app/toast'
import { lang } from '@/app/i18n/global'
import { Menutype } from '@/app/resources'
import { recall } from '@/app/storageHelper'
import { code } from '@/app/util/code'

/**
 * The role that the user acts in now, or null before a login. It may change between two requests: read it before each.
 * `whenEmpty`: a toast for a role that is stored as the empty text.
 */
export async function readRole(whenEmpty?: string) {
  const stored = await recall('menutype')
  if (stored === '' && whenEmpty) toast(lang(whenEmpty))
  return code(stored)
}

/** Asks for something as the role that the user acts in now. Without a role it asks for nothing, and gives null. */
export async function askAs<Reply>(ask: (systemid: number) => Promise<Reply>, whenEmpty?: string): Promise<Reply | null> {
  const role = await readRole(whenEmpty)
  return role === null ? null : ask(role)
}

/** Whether the stored `payright` allows Alipay: even ones other than 0 are for bank cards only. */
export function allowsAlipay(payright: string) {
  const right = code(payright) ?? 0
  return right === 0 || right % 2 !== 0
}

/** What the service says of a role: ready, waiting for consent to the agreement, or neither. */
export function roleState(success: unknown): 'ready' | 'consent' | 'unknown' {
  const answer = code(success)
  if (answer === 1) return 'ready'
  return answer !== null && answer >= 91 && answer <= 93 ? 'consent' : 'unknown'
}

const titles = new Map<number, string>([
  [Menutype.Landlord, '房东'],
  [Menutype.Tenant, '房客'],
  [Menutype.Franchiser, '经销商'],
])
export const roleTitle = (role: number) => titles.get(role) ?? String(role)
