// Whoever lacks something for a new meter (a tariff, a mode) is led to where it is made. What he has typed about the meter waits
// for him: he names the meter again, and goes on.
import type { Ref } from 'vue'
import { keepForNextTime, useAsLeft } from '@/app/common/composables/asLeft'
import { currentPath } from '@/app/router'

/** Each form has one of its own, whatever the number in its path. */
const name = () => `draft ${currentPath().split('/')[1]}`

export const useDraft = (form: Ref) => useAsLeft(name(), { form })
export const keepDraft = () => keepForNextTime(name())
