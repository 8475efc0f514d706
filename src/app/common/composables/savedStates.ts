// Keeps what the user has typed or loaded on a page until they come back to it, as long as the user and their role are the same.
import { effectScope, onScopeDispose, type Ref, watch } from 'vue'
import { userSwitchCount } from '@/app/httpClient'
import { isReturning } from '@/app/router'
import { cachedItem } from '@/app/storageHelper'

const savedStates = new Map<string, unknown>()
const keysForReopening = new Set<string>()

/** For states that are cleared together: after a payment, or after a new meter has been added. */
export const stateKeyPrefixes = { paying: 'recharge', newMeter: 'draft' } as const
type StateKeyPrefix = (typeof stateKeyPrefixes)[keyof typeof stateKeyPrefixes]

/** By default, clears all states. */
export function clearSavedStates(prefix: StateKeyPrefix | '' = '') {
  for (const collection of [savedStates, keysForReopening]) {
    for (const key of collection.keys()) {
      if (key.startsWith(prefix)) collection.delete(key)
    }
  }
}

let owner = ''
function clearIfOwnerChanged() {
  const user = [userSwitchCount.value, cachedItem('menutype')].join()
  if (user !== owner) clearSavedStates()
  owner = user
}

export function saveState(key: string, state: unknown) {
  clearIfOwnerChanged()
  savedStates.set(key, state)
}

/** Restores the state even if the user opens the page again, for example after its form was sent and got no reply. */
export function keepForReopening(key: string) {
  clearIfOwnerChanged()
  keysForReopening.add(key)
}

/** Returns the state if the user has come back to the page. If they have opened it again instead, it starts empty. */
export function takeSavedState<State>(key: string): State | undefined {
  const canRestore = isReturning() || keysForReopening.has(key)
  if (canRestore) clearIfOwnerChanged()
  const state = canRestore ? (savedStates.get(key) as State | undefined) : undefined
  savedStates.delete(key)
  keysForReopening.delete(key)
  return state
}

/**
 * Restores the fields when the user comes back to the page. A late reply to the page that they had left still updates a field,
 * unless it has a newer value.
 */
export function useSavedFields(key: string, fields: Record<string, Ref<any>>) {
  for (const [name, savedField] of Object.entries(takeSavedState<typeof fields>(key) ?? {}))
    if (name in fields) restoreField(savedField, fields[name]!)
  onScopeDispose(() => saveState(key, fields))
}

function restoreField(saved: Ref, field: Ref) {
  field.value = saved.value
  // Must outlive the page: the user may leave and come back again before the reply.
  const scope = effectScope(true)
  scope.run(() => {
    watch(saved, lateValue => void (field.value = lateValue), { flush: 'sync' })
    const stopIfNewer = (value: unknown) => {
      if (value !== saved.value) scope.stop()
    }
    watch(field, stopIfNewer, { flush: 'sync' })
  })
}
