import { computed, ref, shallowRef } from 'vue'
import { type RefusalTexts, toastRefusal } from '@/app/errmsg'
import { succeeded, type ValueReply } from '@/app/store/call'
import { afterAllChanges, afterChangesOrTimeout, type ChangeGroup } from '@/app/store/pendingChanges'
import { checkSession } from './sessionExpiry'
import { useWhileMounted } from './useWhileMounted'

interface RecordOptions<Value> {
  load: () => Promise<ValueReply<Value> | undefined | null>
  initial?: Value
  /** For a record that a form edits and saves as a whole: it loads only when no change is pending. */
  mustBeCurrent?: boolean
  /** Loading waits for these changes if they are pending: 'bank' for cards and accounts, by default all others ('service'). */
  awaitedChanges?: ChangeGroup
  /** For the toast that says why the service refused. */
  refusalTexts?: RefusalTexts
  /** Replaces this toast. */
  onReply?: (reply: ValueReply<Value> | undefined | null) => void
}

/** A record without fields counts as missing, but a list may be empty. */
const isEmpty = (value: object | null | undefined) => !value || (!Array.isArray(value) && !Object.keys(value).length)

/** Loads the one record that a page is about, for `RecordFrame` to draw. Ignores replies to outdated requests. */
export function useRecord<Value extends object>({
  load,
  initial,
  mustBeCurrent,
  awaitedChanges,
  refusalTexts,
  onReply = reply => {
    if (!succeeded(reply)) toastRefusal(reply ?? undefined, refusalTexts)
  },
}: RecordOptions<Value>) {
  const data = shallowRef<Value>()
  data.value = initial
  const isLoading = ref(!initial)
  const whileMounted = useWhileMounted()
  let latestRequest: Promise<Value | undefined> | undefined
  /** Known since the latest request was sent: its reply may hold older values. */
  let patchedFields: Partial<Value> | undefined

  const state = computed(() => {
    if (data.value) return 'loaded'
    return isLoading.value ? 'loading' : 'failed'
  })

  /** Resolves with the record of the latest request, even if that is a newer one, or with undefined if it failed. */
  function loadData(): Promise<Value | undefined> {
    isLoading.value = true
    const send = () => {
      patchedFields = undefined
      return load()
    }
    const loadAgain = (lateReplies: Promise<unknown>) => void whileMounted(lateReplies).then(loadData)
    const replyReady = mustBeCurrent
      ? afterAllChanges(send, awaitedChanges)
      : afterChangesOrTimeout(send, loadAgain, awaitedChanges)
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
    /** Also true while a shown record loads again. */
    get isLoading() {
      return isLoading.value
    },
    getOrLoad: async () => data.value ?? (isLoading.value && latestRequest ? latestRequest : loadData()),
    /** Keeps the shown record until a new one arrives. */
    load: loadData,
    /** Hides the shown record first: after a change, it is outdated. */
    clearAndLoad() {
      data.value = undefined
      return loadData()
    },
    /** Updates fields that the app knows from elsewhere, for example from the reply to a command. */
    patch(fields: Partial<Value>) {
      patchedFields = { ...patchedFields, ...fields }
      data.value &&= { ...data.value, ...fields }
    },
  }
}

export type LoadableRecord<Value extends object> = ReturnType<typeof useRecord<Value>>
