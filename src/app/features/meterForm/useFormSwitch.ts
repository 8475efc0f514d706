// A meter's number tells which form adds it: the one for apportion meters, or the one for all others. If the user types a number in
// the wrong form, the right one takes its place, with what they have typed so far.
import { useTimeoutFn } from '@vueuse/core'
import { type Ref, watch } from 'vue'
import { isNavigating, isReturning, replace, useParams } from '@/app/router'
import type { MeterFormState } from './meterFormState'
import { manualEntryCode, type MeterNumberScreen, numberLength, readMeterNumber } from './meterNumber'

/** Returns the form that a number belongs to, if not the open one. */
export type FindOtherForm = (meterno: string) => MeterNumberScreen | undefined

/** Reads what the form opens with: the meter's number, and the fields of the form that it replaces, if any. */
export function readFormParams() {
  const params = useParams<'openaddmeter'>()
  const replacedForm = isReturning() ? undefined : (params.replacedForm as MeterFormState | undefined)
  // The user could type in the replaced form until now, so its number may be newer than the one in the parameters.
  const meterno = replacedForm?.record.meterno ?? readMeterNumber(params)
  return {
    meterno,
    /** The user was still typing the number when this form took the place of the other one. */
    isNumberUnfinished: !!params.meterno && meterno.length < numberLength,
    prefill: replacedForm && prefillFrom(replacedForm),
  }
}

/** Undefined if the user has only typed a number: this form then restores its own draft. */
function prefillFrom({ record: { metername, installaddress, remark }, place, tenant }: MeterFormState) {
  const hasMoreThanNumber = [metername, installaddress, remark, place.city, place.detail, tenant.phone].some(Boolean)
  return hasMoreThanNumber ? { record: { metername, installaddress, remark }, place, tenant } : undefined
}

/** Opens the other form half a second after the user has typed a number that belongs there. */
export function useFormSwitch(form: Ref<MeterFormState>, findOtherForm?: FindOtherForm) {
  /** Opens the other form at once. Returns false if the number belongs to this one. */
  function switchIfNeeded() {
    stopTimer()
    const { meterno } = form.value.record
    const otherForm = findOtherForm?.(meterno!)
    // Replaces this form, so that "back" leaves both.
    if (otherForm) void replace(otherForm, { metername: manualEntryCode, meterno, replacedForm: form.value })
    return !!otherForm
  }
  const switchUnlessNavigating = () => {
    if (!isNavigating.value) switchIfNeeded()
  }
  const { start: startTimer, stop: stopTimer } = useTimeoutFn(switchUnlessNavigating, 500, { immediate: false })
  watch(() => form.value.record.meterno, startTimer, { immediate: true })
  return { switchIfNeeded }
}
