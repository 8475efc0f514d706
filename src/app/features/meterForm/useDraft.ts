// Keeps what the user has typed about a new meter while they do something else, for example add a tariff.
import { onScopeDispose, type Ref } from 'vue'
import {
  takeSavedState,
  clearSavedPages,
  keepForReopening,
  saveState,
  savedStatePrefixes,
} from '@/app/common/composables/savedPages'
import { isReturning, currentPath, useParams } from '@/app/router'
import type { MeterFormState } from './meterFormState'

/** The number of a meter that was added after the current form was opened. */
let addedMeterno: string | undefined

/** Deletes all drafts once a meter has been added, even that of an open form with the same number. */
export function clearDrafts(meterno: string) {
  addedMeterno = meterno
  clearSavedPages(savedStatePrefixes.newMeter)
}

/**
 * Restores the form on "back", or if it is opened again for the same number and room. `isPrefilled`: this form has taken over the
 * fields of another. `findOtherForm`: returns the form that takes over from this one, if the number belongs there.
 */
export function useDraft(
  form: Ref<MeterFormState>,
  { isPrefilled, findOtherForm }: { isPrefilled?: boolean; findOtherForm?: (meterno: string) => unknown } = {},
) {
  const { roomId, roomType } = useParams<'add-roomelec' | 'addroomwater'>()
  const screen = currentPath().split('/')[1]
  const draftKeyOf = (meterno: string) => `${savedStatePrefixes.newMeter} ${[screen, roomId, roomType, meterno]}`

  const draftKey = draftKeyOf(form.value.record.meterno!)
  const pageKey = `${draftKey} as left`
  const draft = isReturning() ? takeSavedState<MeterFormState>(pageKey) : !isPrefilled && takeSavedState<MeterFormState>(draftKey)
  // Copies the draft: "back" may still lead to the form that it comes from, which must not change with this one.
  if (draft) form.value = JSON.parse(JSON.stringify(draft))
  addedMeterno = undefined

  onScopeDispose(() => {
    const meterno = form.value.record.meterno!
    if (meterno === addedMeterno || findOtherForm?.(meterno)) return
    saveState(pageKey, form.value)
    if (!meterno) return
    saveState(draftKeyOf(meterno), form.value)
    keepForReopening(draftKeyOf(meterno))
  })
}
