import { computed, ref, shallowRef } from 'vue'
import { toastRefusal } from '@/app/errmsg'
import { succeeded, type ValueReply } from '@/app/store/call'
import { afterAllChanges, afterPendingChanges, type ChangedBy } from '@/app/store/pendingChanges'
import { checkSession } from './sessionExpiry'
import { useWhileMounted } from './whileMounted'

interface RecordOptions<Value> {
  /** Asks for it. null: the request could not be made, since nobody knows the role. */
  load: () => Promise<ValueReply<Value> | undefined | null>
  /** The record, where the page has it already: it isn't asked for then. */
  initial?: Value
  /** The record fills a form, which saves it again as a whole: it is only asked for once all changes are answered. */
  waitsForChanges?: boolean
  /** Whose changes it waits for: the bank's, where it is about cards and accounts; the service's unless given. */
  changedBy?: ChangedBy
  /** Tells the user how it went. Unless given, a toast says why the service refused. */
  onReply?: (reply: ValueReply<Value> | undefined | null) => void
}

/** A record without a single field is none. A list may have no rows. */
const isEmpty = (value: object | null | undefined) => !value || (!Array.isArray(value) && !Object.keys(value).length)

/**
 * The one record that a page is about: on its way, failed or there. An answer that a newer request has overtaken changes
 * nothing. `RecordFrame` draws the page when there is something to show.
 */
export function useRecord<Value extends object>({
  load,
  initial,
  waitsForChanges,
  changedBy,
  onReply = reply => toastRefusal(reply ?? undefined),
}: RecordOptions<Value>) {
  const data = shallowRef<Value>()
  data.value = initial
  const isLoading = ref(!initial)
  const whileMounted = useWhileMounted()
  let latestRequest: Promise<Value | undefined> | undefined
  /** What has become known since the latest request: its answer may hold older values. */
  let patchedFields: Partial<Value> | undefined

  const state = computed(() => {
    if (data.value) return 'loaded'
    return isLoading.value ? 'loading' : 'failed'
  })

  /** Settles with what the latest request has brought, which may be a newer one; with undefined when it brought nothing. */
  function loadData(): Promise<Value | undefined> {
    isLoading.value = true
    const send = () => {
      patchedFields = undefined
      return load()
    }
    const loadAgain = (lateReplies: Promise<unknown>) => void whileMounted(lateReplies).then(loadData)
    const replyReady = waitsForChanges ? afterAllChanges(send, changedBy) : afterPendingChanges(send, loadAgain, changedBy)
    const request: Promise<Value | undefined> = whileMounted(replyReady).then(reply => {
      if (request !== latestRequest) return latestRequest
      isLoading.value = false
      checkSession(reply)
      const received = succeeded(reply) && !isEmpty(reply.value) ? reply.value! : undefined
      const fresh = received && patchedFields ? { ...received, ...patchedFields } : received
      if (fresh) data.value = fresh
      onReply(reply)
      return fresh
    })
    return (latestRequest = request)
  }

  return {
    get data() {
      return data.value
    },
    get state() {
      return state.value
    },
    /** A request is under way, also when there is a record already. */
    get isLoading() {
      return isLoading.value
    },
    /** Settles with the record: at once where it is there, else with the answer that is awaited, else it is asked for again. */
    getOrLoad: async () => data.value ?? (isLoading.value && latestRequest ? latestRequest : loadData()),
    /** Asks for the record, also when there is one already: that stays until the new one comes, and when none comes. */
    load: loadData,
    /** Asks for the record after a change to it; the former one is no longer shown. */
    reload() {
      data.value = undefined
      return loadData()
    },
    /** Takes over fields of the record that the app has learnt from elsewhere: from the answer to a command, say. */
    patch(fields: Partial<Value>) {
      patchedFields = { ...patchedFields, ...fields }
      data.value &&= { ...data.value, ...fields }
    },
  }
}

export type LoadableRecord<Value extends object> = ReturnType<typeof useRecord<Value>>
