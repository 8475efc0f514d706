// A page that one comes back to looks as it was left, as long as the same user acts in the same role.
import { effectScope, onScopeDispose, type Ref, watch } from 'vue'
import { userSwitchCount } from '@/app/httpClient'
import { isReturning } from '@/app/router'
import { cachedItem } from '@/app/storageHelper'

const savedStates = new Map<string, unknown>()
const keptForReopening = new Set<string>()
let owner = ''

/**
 * Pages that are forgotten together, by how their names begin: those where money is paid, once it is; forms for new meters, once a meter
 * is added.
 */
export const savedStatePrefixes = { paying: 'recharge', newMeter: 'draft' } as const

/** Forgets how pages were left: all of them when another user, another role or a new login takes over, or those of `savedStatePrefixes`. */
export function clearSavedPages(prefix: '' | (typeof savedStatePrefixes)[keyof typeof savedStatePrefixes] = '') {
  for (const names of [savedStates, keptForReopening])
    for (const name of names.keys()) if (name.startsWith(prefix)) names.delete(name)
}

/** The page finds its fields again even when it is opened anew: its form was sent, say, and got no answer. */
export function keepForReopening(name: string) {
  getUserStates()
  keptForReopening.add(name)
}

function getUserStates() {
  const user = [userSwitchCount.value, cachedItem('menutype')].join()
  if (user !== owner) clearSavedPages()
  owner = user
  return savedStates
}

/** What was left under this name, for a user who has come back to the page; one that is opened anew begins anew. */
export function takeSavedState<State>(name: string): State | undefined {
  const state = isReturning() || keptForReopening.has(name) ? (getUserStates().get(name) as State | undefined) : undefined
  savedStates.delete(name)
  keptForReopening.delete(name)
  return state
}
export const saveState = (name: string, state: unknown) => void getUserStates().set(name, state)

/**
 * Fields keep what was typed or chosen in them while the user looks at another page. An answer that comes for the page that he
 * has left goes into the field, too, unless that has got a newer value.
 */
export function useSavedFields(cacheKey: string, fields: Record<string, Ref<any>>) {
  for (const [name, savedField] of Object.entries(takeSavedState<typeof fields>(cacheKey) ?? {}))
    if (name in fields) restoreField(savedField, fields[name]!)
  onScopeDispose(() => saveState(cacheKey, fields))
}

function restoreField(saved: Ref, field: Ref) {
  field.value = saved.value
  // This outlives the page: the user may leave it and come back once more before the answer comes.
  const scope = effectScope(true)
  scope.run(() => {
    watch(saved, lateValue => void (field.value = lateValue), { flush: 'sync' })
    watch(field, value => value !== saved.value && scope.stop(), { flush: 'sync' })
  })
}
