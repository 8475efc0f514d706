import { Menutype } from '@/app/resources'
import { readItem } from '@/app/storageHelper'
import { code } from '@/app/util/code'

/** The role that the user acts in now, or null before a login. It may change between two requests: read it before each. */
export const readRole = async () => code(await readItem('menutype'))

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
