// Whoever lacks something for a new meter (a tariff, a mode) is led to where it is made. What he has typed about the meter waits
// for him: he names the meter again, and goes on.
import { onScopeDispose, type Ref, watch } from 'vue'
import { asLeft, keepForNextTime, leave } from '@/app/common/composables/asLeft'
import { cameBack, currentPath } from '@/app/router'
import type { MeterFields, MeterFormState } from './form'

/** Each form has drafts of its own, whatever the number in its path. */
const page = () => `draft ${currentPath().split('/')[1]}`

interface Left {
  /** The number that the form was opened with. */
  opened: string
  form: MeterFormState
}

let keeping = false
/** The user is led away: the draft waits for him. */
export const keepDraft = () => void (keeping = true)

/**
 * Finds it again for the number that the form is opened with, and for no other: another meter has another tenant. Who is to type
 * the number finds the last one that he had typed, too.
 */
export function useDraft(form: Ref<MeterFormState>) {
  const name = page()
  const last = `${name} last`
  const draftOf = (number: string) => `${name} of ${number}`
  const blank = form.value
  const opened = blank.record.meterno!

  if (cameBack()) {
    const left = asLeft<Left>(name)
    if (left?.opened === opened) form.value = left.form
  } else {
    const draft = asLeft<MeterFormState>(draftOf(opened || (asLeft<string>(last) ?? '')))
    if (draft) {
      form.value = draft
      onlyForItsNumber(form, blank)
    }
  }

  onScopeDispose(() => {
    leave(name, { opened, form: form.value } satisfies Left)
    if (!keeping) return
    keeping = false
    const number = form.value.record.meterno!
    leave(last, number)
    leave(draftOf(number), form.value)
    for (const kept of [last, draftOf(number)]) keepForNextTime(kept)
  })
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
