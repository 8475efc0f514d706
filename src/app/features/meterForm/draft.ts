// Whoever lacks something for a new meter (a tariff, a mode) is led to where it is made. What he has typed about the meter waits
// for him: he names the meter again, and goes on.
import { onScopeDispose, type Ref } from 'vue'
import { asLeft, keepForNextTime, leave } from '@/app/common/composables/asLeft'
import { cameBack, currentPath } from '@/app/router'
import type { MeterFormState } from './form'

/** Each form has one of its own, whatever the number in its path. */
const name = () => `draft ${currentPath().split('/')[1]}`

interface Draft {
  /** The number that the form was opened with. */
  opened: string
  form: MeterFormState
}

/**
 * Finds it again for the number that the form is opened with, and for no other: another meter has another tenant. Who is to type
 * the number finds the one that he had typed, too.
 */
export function useDraft(form: Ref<MeterFormState>) {
  const draft = name()
  const opened = form.value.record.meterno!
  const left = asLeft<Draft>(draft)
  if (left && (cameBack() ? left.opened === opened : !opened || left.form.record.meterno === opened)) form.value = left.form
  onScopeDispose(() => leave(draft, { opened, form: form.value } satisfies Draft))
}

export const keepDraft = () => keepForNextTime(name())
