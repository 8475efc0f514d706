// A page that one comes back to looks as it was left, as long as the same user acts in the same role.
import { effectScope, onScopeDispose, type Ref, watch } from 'vue'
import { cameBack } from '@/app/router'
import { lastKnown } from '@/app/storageHelper'

const left = new Map<string, unknown>()
const kept = new Set<string>()
let owner = ''

/**
 * Another user or another role sees nothing of it; nor does whoever logs in again. With the beginning of their names, only
 * some pages are forgotten.
 */
export function forgetPages(beginning = '') {
  for (const names of [left, kept]) for (const name of names.keys()) if (name.startsWith(beginning)) names.delete(name)
}

/** It is as it was left the next time too, though the page is opened anew: its form was sent, say, and got no answer. */
export function keepForNextTime(name: string) {
  ofThisUser()
  kept.add(name)
}

function ofThisUser() {
  const user = [lastKnown('accountid'), lastKnown('menutype')].join()
  if (user !== owner) forgetPages()
  owner = user
  return left
}

/** What was left under this name. A page that is opened anew begins anew; the home screen is always come back to. */
export function asLeft<State>(name: string): State | undefined {
  const state = cameBack() || kept.has(name) ? (ofThisUser().get(name) as State | undefined) : undefined
  left.delete(name)
  kept.delete(name)
  return state
}
export const leave = (name: string, state: unknown) => void ofThisUser().set(name, state)

/**
 * Fields keep what was typed or chosen in them while the user looks at another page. What comes for the page that he has
 * left counts too, until the field has got something newer.
 */
export function useAsLeft(name: string, fields: Record<string, Ref<any>>) {
  for (const [field, before] of Object.entries(asLeft<typeof fields>(name) ?? {}))
    if (field in fields) follow(before, fields[field]!)
  onScopeDispose(() => leave(name, fields))
}

function follow(before: Ref, now: Ref) {
  now.value = before.value
  // Longer than this page lives: the user may look at another one again before it comes.
  const following = effectScope(true)
  following.run(() => {
    watch(before, late => void (now.value = late), { flush: 'sync' })
    watch(now, value => value !== before.value && following.stop(), { flush: 'sync' })
  })
}
