// What the user has typed about a new meter is kept while he makes a tariff, say.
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

/** The number of the meter that was added since the present form was opened. */
let addedMeterno: string | undefined

/** A meter has been added: all drafts are forgotten, also that of a form that is open with the same number. */
export function clearDrafts(meterno: string) {
  addedMeterno = meterno
  clearSavedPages(savedStatePrefixes.newMeter)
}

/**
 * "Back" finds the form as it was left. Opened anew, it holds what was typed for exactly this number and room, or nothing.
 * `findOtherForm` tells whether a number belongs to another form, which then takes over what was typed; `isPrefilled`, that this one has.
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
  // The draft is copied: "back" may still lead to the form that it was typed in, which must not change along with this one.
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
