import { computed, ref, shallowRef } from 'vue'
import { toastRefusal } from '@/app/errmsg'
import { succeeded, type ValueReply } from '@/app/store/call'
import { afterAllChanges, afterOpenChanges, type ChangedBy } from '@/app/store/openChanges'
import { noteLogin } from './loginEnded'
import { useWhileHere } from './whileHere'

interface RecordOptions<Value> {
  /** Asks for it. null: the request could not be made, since nobody knows the role. */
  load: () => Promise<ValueReply<Value> | undefined | null>
  /** The record, where the page has it already: it isn't asked for then. */
  given?: Value
  /** The record fills a form, which saves it again as a whole: it is only asked for once all changes are answered. */
  fillsForm?: boolean
  /** Whose changes it waits for: the bank's, where it is about cards and accounts; the service's unless given. */
  changedBy?: ChangedBy
  /** Tells the user how it went. Unless given, a toast says why the service refused. */
  answered?: (reply: ValueReply<Value> | undefined | null) => void
}

/** A record without a single field is none. A list may have no rows. */
const isEmpty = (value: object | null | undefined) => !value || (!Array.isArray(value) && !Object.keys(value).length)

/**
 * The one record that a page is about: on its way, failed or there. An answer that a newer request has overtaken changes
 * nothing. `RecordFrame` draws the page when there is something to show.
 */
export function useRecord<Value extends object>({
  load,
  given,
  fillsForm,
  changedBy,
  answered = reply => toastRefusal(reply ?? undefined),
}: RecordOptions<Value>) {
  const value = shallowRef<Value>()
  value.value = given
  const underWay = ref(!given)
  const whileHere = useWhileHere()
  let latest: Promise<Value | undefined> | undefined
  /** What has become known since the latest request: its answer may hold older values. */
  let learnt: Partial<Value> | undefined

  const state = computed(() => (value.value ? 'there' : underWay.value ? 'loading' : 'failed'))

  /** Settles with what the latest request has brought, which may be a newer one; with undefined when it brought nothing. */
  function ask(): Promise<Value | undefined> {
    underWay.value = true
    const send = () => ((learnt = undefined), load())
    const askAgain = (answers: Promise<unknown>) => void whileHere(answers).then(ask)
    const asked = fillsForm ? afterAllChanges(send, changedBy) : afterOpenChanges(send, askAgain, changedBy)
    const request: Promise<Value | undefined> = whileHere(asked).then(reply => {
      if (request !== latest) return latest
      underWay.value = false
      noteLogin(reply)
      const came = succeeded(reply) && !isEmpty(reply.value) ? reply.value! : undefined
      const fresh = came && learnt ? { ...came, ...learnt } : came
      if (fresh) value.value = fresh
      answered(reply)
      return fresh
    })
    return (latest = request)
  }

  return {
    get value() {
      return value.value
    },
    get state() {
      return state.value
    },
    /** A request is under way, also when there is a record already. */
    get underWay() {
      return underWay.value
    },
    /** Settles with the record: at once where it is there, else with the answer that is awaited, else it is asked for again. */
    known: async () => value.value ?? (underWay.value && latest ? latest : ask()),
    /** Asks for the record, also when there is one already: that stays until the new one comes, and when none comes. */
    load: ask,
    /** Asks for the record after a change to it; the former one is no longer shown. */
    renew() {
      value.value = undefined
      return ask()
    },
    /** Takes over fields of the record that the app has learnt from elsewhere: from the answer to a command, say. */
    change(known: Partial<Value>) {
      learnt = { ...learnt, ...known }
      value.value &&= { ...value.value, ...known }
    },
  }
}

export type LoadedRecord<Value extends object> = ReturnType<typeof useRecord<Value>>
