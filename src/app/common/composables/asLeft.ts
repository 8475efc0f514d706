// A page that one comes back to looks as it was left, as long as the same user acts in the same role.
import { onScopeDispose, type Ref } from 'vue'
import { cameBack } from '@/app/router'
import { lastKnown } from '@/app/storageHelper'

const left = new Map<string, unknown>()
const kept = new Set<string>()
let owner = ''

/** Another user or another role sees nothing of it; nor does whoever logs in again. */
export function forgetPages() {
  left.clear()
  kept.clear()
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

/** Fields keep what was typed or chosen in them while the user looks at another page, and what comes for them meanwhile. */
export function useAsLeft(name: string, fields: Record<string, Ref<any>>) {
  for (const [field, { value }] of Object.entries(asLeft<typeof fields>(name) ?? {}))
    if (field in fields) fields[field]!.value = value
  onScopeDispose(() => leave(name, fields))
}
