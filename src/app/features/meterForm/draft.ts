// Whoever lacks something for a new meter (a tariff, a mode) is led to where it is made. What he has typed about the meter waits
// for him: he names the meter again, and goes on.
import { onScopeDispose, type Ref, watch } from 'vue'
import { asLeft, keepForNextTime, leave } from '@/app/common/composables/asLeft'
import { cameBack, currentPath } from '@/app/router'
import type { MeterFields, MeterFormState } from './form'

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
  const blank = form.value
  const opened = blank.record.meterno!
  const left = asLeft<Draft>(draft)
  if (left && (cameBack() ? left.opened === opened : !opened || left.form.record.meterno === opened)) {
    form.value = left.form
    if (!cameBack()) onlyForItsNumber(form, blank)
  }
  onScopeDispose(() => leave(draft, { opened, form: form.value } satisfies Draft))
}

type Entries = Pick<MeterFormState, 'record' | 'place' | 'tenant'>

const copy = ({ record, place, tenant }: Entries): Entries => JSON.parse(JSON.stringify({ record, place, tenant }))
const isSame = (one: unknown, other: unknown) => JSON.stringify(one) === JSON.stringify(other)

/** What another meter may have as well: the form proposes it anyway. */
const ofAny = ['meterno', 'priceid', 'timezone', 'rtuid']

/**
 * Whoever types another number over the one that he has found adds another meter. What he had typed for the first goes, but for
 * what he has changed since, and is there again with its number.
 */
function onlyForItsNumber(form: Ref<MeterFormState>, empty: Entries) {
  const found = copy(form.value)
  const blank = copy(empty)
  const number = found.record.meterno!

  function exchange(before: Entries, after: Entries) {
    const { record, place, tenant } = copy(after)
    const now = form.value
    if (isSame(now.place, before.place)) now.place = place
    if (isSame(now.tenant, before.tenant)) now.tenant = tenant
    for (const field of Object.keys({ ...before.record, ...record }) as (keyof MeterFields)[])
      if (!ofAny.includes(field) && isSame(now.record[field], before.record[field]))
        Object.assign(now.record, { [field]: record[field] })
  }

  watch(
    () => form.value.record.meterno!,
    typed => {
      if (typed === number) exchange(blank, found)
      // One that is half typed may still become the same.
      else if (!typed.startsWith(number) && !number.startsWith(typed)) exchange(found, blank)
    },
  )
}

export const keepDraft = () => keepForNextTime(name())
