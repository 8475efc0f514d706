// A page that one comes back to looks as it was left, as long as the same user acts in the same role.
import { effectScope, onScopeDispose, type Ref, watch } from 'vue'
import { users } from '@/app/httpClient'
import { cameBack } from '@/app/router'
import { lastKnown } from '@/app/storageHelper'

const left = new Map<string, unknown>()
const kept = new Set<string>()
let owner = ''

/**
 * Pages that are forgotten together, by how their names begin: those where money is paid, once it is; forms for new meters, once a meter
 * is added.
 */
export const pagesFor = { paying: 'recharge', newMeter: 'draft' } as const

/** Forgets how pages were left: all of them when another user, another role or a new login takes over, or those of `pagesFor`. */
export function forgetPages(beginning: '' | (typeof pagesFor)[keyof typeof pagesFor] = '') {
  for (const names of [left, kept]) for (const name of names.keys()) if (name.startsWith(beginning)) names.delete(name)
}

/** The page finds its fields again even when it is opened anew: its form was sent, say, and got no answer. */
export function keepForNextTime(name: string) {
  ofThisUser()
  kept.add(name)
}

function ofThisUser() {
  const user = [users.value, lastKnown('menutype')].join()
  if (user !== owner) forgetPages()
  owner = user
  return left
}

/** What was left under this name, for a user who has come back to the page; one that is opened anew begins anew. */
export function asLeft<State>(name: string): State | undefined {
  const state = cameBack() || kept.has(name) ? (ofThisUser().get(name) as State | undefined) : undefined
  left.delete(name)
  kept.delete(name)
  return state
}
export const leave = (name: string, state: unknown) => void ofThisUser().set(name, state)

/**
 * Fields keep what was typed or chosen in them while the user looks at another page. An answer that comes for the page that he
 * has left goes into the field, too, unless that has got a newer value.
 */
export function useAsLeft(name: string, fields: Record<string, Ref<any>>) {
  for (const [field, before] of Object.entries(asLeft<typeof fields>(name) ?? {}))
    if (field in fields) follow(before, fields[field]!)
  onScopeDispose(() => leave(name, fields))
}

function follow(before: Ref, now: Ref) {
  now.value = before.value
  // This outlives the page: the user may leave it and come back once more before the answer comes.
  const following = effectScope(true)
  following.run(() => {
    watch(before, late => void (now.value = late), { flush: 'sync' })
    watch(now, value => value !== before.value && following.stop(), { flush: 'sync' })
  })
}
