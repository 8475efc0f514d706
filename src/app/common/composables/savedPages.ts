// Restores pages as the user left them, as long as the user and their role are the same.
import { effectScope, onScopeDispose, type Ref, watch } from 'vue'
import { userSwitchCount } from '@/app/httpClient'
import { isReturning } from '@/app/router'
import { cachedItem } from '@/app/storageHelper'

const savedStates = new Map<string, unknown>()
const keptForReopening = new Set<string>()
let owner = ''

/** Pages whose names begin with these are cleared after a payment, or after a new meter has been added. */
export const savedStatePrefixes = { paying: 'recharge', newMeter: 'draft' } as const

/** Clears the pages whose names begin with `prefix`, or by default all pages, for another user, role or login. */
export function clearSavedPages(prefix: '' | (typeof savedStatePrefixes)[keyof typeof savedStatePrefixes] = '') {
  for (const names of [savedStates, keptForReopening])
    for (const name of names.keys()) if (name.startsWith(prefix)) names.delete(name)
}

/** Restores the page even if it is opened again, for example after its form was sent and got no reply. */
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

/** For a user who has come back to the page. If they open it again instead, it starts empty. */
export function takeSavedState<State>(name: string): State | undefined {
  const state = isReturning() || keptForReopening.has(name) ? (getUserStates().get(name) as State | undefined) : undefined
  savedStates.delete(name)
  keptForReopening.delete(name)
  return state
}
export const saveState = (name: string, state: unknown) => void getUserStates().set(name, state)

/**
 * Restores the fields when the user comes back to the page. A late reply to the page that they had left still updates a field,
 * unless it has a newer value.
 */
export function useSavedFields(cacheKey: string, fields: Record<string, Ref<any>>) {
  for (const [name, savedField] of Object.entries(takeSavedState<typeof fields>(cacheKey) ?? {}))
    if (name in fields) restoreField(savedField, fields[name]!)
  onScopeDispose(() => saveState(cacheKey, fields))
}

function restoreField(saved: Ref, field: Ref) {
  field.value = saved.value
  // Must outlive the page: the user may leave and come back again before the reply.
  const scope = effectScope(true)
  scope.run(() => {
    watch(saved, lateValue => void (field.value = lateValue), { flush: 'sync' })
    watch(field, value => value !== saved.value && scope.stop(), { flush: 'sync' })
  })
}
