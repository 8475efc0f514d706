// Whoever lacks something for a new meter (a tariff, a mode) is led to where it is made. What he has typed about the meter waits
// for him: he names the meter again, and goes on.
import { onScopeDispose, type Ref } from 'vue'
import { asLeft, keepForNextTime, leave } from '@/app/common/composables/asLeft'
import { cameBack, currentPath } from '@/app/router'
import type { MeterFormState } from './form'

/** Each form has one of its own, whatever the number in its path. */
const name = () => `draft ${currentPath().split('/')[1]}`

/**
 * Finds it again for the number that the form is opened with, and for no other: another meter has another tenant. Who is to type
 * the number finds the one that he had typed, too.
 */
export function useDraft(form: Ref<MeterFormState>) {
  const draft = name()
  const { meterno } = form.value.record
  const left = asLeft<MeterFormState>(draft)
  if (left && (cameBack() || !meterno || left.record.meterno === meterno)) form.value = left
  onScopeDispose(() => leave(draft, form.value))
}

export const keepDraft = () => keepForNextTime(name())
