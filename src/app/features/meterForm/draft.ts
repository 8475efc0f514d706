// What the user has typed about a new meter is kept while he makes a tariff, say.
import { onScopeDispose, type Ref } from 'vue'
import { asLeft, forgetPages, keepForNextTime, leave, pagesFor } from '@/app/common/composables/asLeft'
import { cameBack, currentPath, useParams } from '@/app/router'
import type { MeterFormState } from './form'

/** The number of the meter that was added since the present form was opened. */
let added: string | undefined

/** A meter has been added: all drafts are forgotten, also that of a form that is open with the same number. */
export function forgetDrafts(meterno: string) {
  added = meterno
  forgetPages(pagesFor.newMeter)
}

/**
 * "Back" finds the form as it was left. Opened anew, it holds what was typed for exactly this number and room, or nothing.
 * `elsewhere` tells whether a number belongs to another form, which then takes over what was typed; `handedOver`, that this one has.
 */
export function useDraft(
  form: Ref<MeterFormState>,
  { handedOver, elsewhere }: { handedOver?: boolean; elsewhere?: (meterno: string) => unknown } = {},
) {
  const { roomId, roomType } = useParams<{ roomId: string; roomType: string }>()
  const screen = currentPath().split('/')[1]
  const draftOf = (meterno: string) => `${pagesFor.newMeter} ${[screen, roomId, roomType, meterno]}`

  const number = draftOf(form.value.record.meterno!)
  const page = `${number} as left`
  const draft = cameBack() ? asLeft<MeterFormState>(page) : !handedOver && asLeft<MeterFormState>(number)
  // The draft is copied: "back" may still lead to the form that it was typed in, which must not change along with this one.
  if (draft) form.value = JSON.parse(JSON.stringify(draft))
  added = undefined

  onScopeDispose(() => {
    const meterno = form.value.record.meterno!
    if (meterno === added || elsewhere?.(meterno)) return
    leave(page, form.value)
    if (!meterno) return
    leave(draftOf(meterno), form.value)
    keepForNextTime(draftOf(meterno))
  })
}
