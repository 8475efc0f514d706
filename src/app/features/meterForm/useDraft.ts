// Keeps what the user has typed about a new meter while they do something else, for example add a tariff.
import { onScopeDispose, type Ref } from 'vue'
import {
  takeSavedState,
  clearSavedStates,
  keepForReopening,
  saveState,
  stateKeyPrefixes,
} from '@/app/common/composables/savedStates'
import { isReturning, currentPath, useParams } from '@/app/router'
import type { MeterFormState } from './meterFormState'
import type { FindOtherForm } from './useFormSwitch'

/** The meter that was added last, perhaps by a form that the user has left: its reply may come late. */
let lastAdded: { meterno: string } | undefined

export function clearDrafts(meterno: string) {
  lastAdded = { meterno }
  clearSavedStates(stateKeyPrefixes.newMeter)
}

/**
 * Restores the form on "back", or if it is opened again for the same number and room. `isPrefilled`: this form has taken over the
 * fields of another.
 */
export function useDraft(
  form: Ref<MeterFormState>,
  { isPrefilled, findOtherForm }: { isPrefilled?: boolean; findOtherForm?: FindOtherForm } = {},
) {
  const { roomId, roomType } = useParams<'add-roomelec' | 'addroomwater'>()
  const screen = currentPath().split('/')[1]
  const draftKeyOf = (meterno: string) => `${stateKeyPrefixes.newMeter} ${[screen, roomId, roomType, meterno]}`

  // Each form is saved under two keys. "Back" finds it by the number that it was opened with, often none. If the user opens a form
  // again, it is found by the number that they had typed.
  const keyForReopening = draftKeyOf(form.value.record.meterno!)
  const keyForBack = `${keyForReopening} for back`
  const draft = isReturning()
    ? takeSavedState<MeterFormState>(keyForBack)
    : !isPrefilled && takeSavedState<MeterFormState>(keyForReopening)
  // Copies the draft: "back" may still lead to the form that it comes from, which must not change with this one.
  if (draft) form.value = JSON.parse(JSON.stringify(draft))

  const lastAddedBefore = lastAdded
  onScopeDispose(() => {
    const meterno = form.value.record.meterno!
    const wasAddedMeanwhile = lastAdded !== lastAddedBefore && lastAdded?.meterno === meterno
    // The other form takes over the fields, and has a draft of its own.
    if (wasAddedMeanwhile || findOtherForm?.(meterno)) return
    saveState(keyForBack, form.value)
    if (!meterno) return
    saveState(draftKeyOf(meterno), form.value)
    keepForReopening(draftKeyOf(meterno))
  })
}
