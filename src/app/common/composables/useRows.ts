import { computed, onScopeDispose, reactive, readonly, ref, type Ref, shallowRef, toValue } from 'vue'
import { commandCount, type ListReply, succeeded } from '@/app/store/call'
import { afterAllChanges, afterChangesOrTimeout } from '@/app/store/pendingChanges'
import { asNumber } from '@/app/util/asNumber'
import { takeSavedState, saveState } from './savedStates'
import { checkSession } from './sessionExpiry'
import { useWhileMounted } from './useWhileMounted'

export type LoadTrigger = 'load' | 'refresh' | 'more'

export interface RowsOptions<Row> {
  /** null: nothing was sent. No toast follows, but an empty list offers to load again. */
  request: (trigger: LoadTrigger) => Promise<ListReply<Row> | undefined | null>
  merge: (shownRows: Row[], newRows: Row[]) => Row[]
  /** Keeps rows and scroll position until the user comes back. A searched list needs a key for each search. */
  stateKey?: string | (() => string)
  /** For rows that a form edits and saves as a whole: they load only when no change is pending. */
  mustBeCurrent?: boolean
  /** Kept with the rows. */
  requestedCount?: Ref<number>
  onReply?: (reply: ListReply<Row> | undefined, trigger: LoadTrigger) => void
}

interface SavedRows<Row> {
  rows: Row[]
  total: number
  requestedCount?: number
  scrollTop: number
  commandCountAtRequest: number
}

/** The service doesn't count every list: after a full page, there may be more rows. */
export async function withTotalCount<Row>(promise: Promise<ListReply<Row> | undefined | null>, pageSize: number) {
  const reply = await promise
  const mayHaveMore = reply?.listitem?.length === pageSize && asNumber(reply.TotalItemCount) === null
  return mayHaveMore ? { ...reply, TotalItemCount: Infinity } : reply
}

/** The base of all lists, drawn by `GrowingRows`. Rows stay if a request fails, and a late reply never replaces a newer one. */
export function useRows<Row>({ request, merge, stateKey, mustBeCurrent, requestedCount, onReply }: RowsOptions<Row>) {
  const rows = shallowRef<Row[]>([])
  const total = ref(0)
  const isLoaded = ref(false)
  const hasFailed = ref(false)
  const pending = reactive<Record<LoadTrigger, boolean>>({ load: false, refresh: false, more: false })
  let scrollTop = 0
  let commandCountAtRequest = 0
  const whileMounted = useWhileMounted()
  let latestRequestNumber = 0

  const getStateKey = () => toValue(stateKey)
  /** The search that the shown rows belong to. They must not pass for the results of another one. */
  let shownStateKey: string | undefined
  function restoreRows() {
    shownStateKey = getStateKey()
    const saved = shownStateKey && takeSavedState<SavedRows<Row>>(shownStateKey)
    if (!saved) return
    // After a command, such as a recharge, kept rows may hold old values. The user must neither see nor open them.
    if (saved.commandCountAtRequest === commandCount()) {
      rows.value = saved.rows
      total.value = saved.total
      commandCountAtRequest = saved.commandCountAtRequest
    }
    if (requestedCount) requestedCount.value = saved.requestedCount!
    scrollTop = saved.scrollTop
  }
  onScopeDispose(() => {
    const key = getStateKey()
    if (!key || !latestRequestNumber) return
    if (shownStateKey !== key) clearRows()
    const savedRows = {
      rows: rows.value,
      total: total.value,
      requestedCount: requestedCount?.value,
      scrollTop,
      commandCountAtRequest,
    }
    // Even without rows: a user who leaves before they have loaded again must not lose the old scroll position.
    saveState(key, savedRows satisfies SavedRows<Row>)
  })

  function clearRows() {
    rows.value = []
    total.value = 0
  }

  async function requestRows(trigger: LoadTrigger) {
    const requestNumber = ++latestRequestNumber
    // Not earlier: `stateKey` may depend on a search that is stored, and has only been read by now.
    if (requestNumber === 1) restoreRows()
    Object.assign(pending, { load: false, refresh: false, more: false, [trigger]: true })
    let commandCountWhenSent = 0
    const send = () => {
      commandCountWhenSent = commandCount()
      return request(trigger)
    }
    const reply = await whileMounted(
      mustBeCurrent
        ? afterAllChanges(send)
        : afterChangesOrTimeout(send, lateReplies => whileMounted(lateReplies).then(() => requestRows('load'))),
    )
    if (requestNumber !== latestRequestNumber) return
    pending[trigger] = false
    isLoaded.value = true
    hasFailed.value = !succeeded(reply)
    if (hasFailed.value && shownStateKey !== getStateKey()) clearRows()
    if (reply === null) return
    checkSession(reply)
    if (succeeded(reply)) {
      shownStateKey = getStateKey()
      commandCountAtRequest = commandCountWhenSent
      rows.value = merge(rows.value, reply.listitem ?? [])
      total.value = asNumber(reply.TotalItemCount) ?? rows.value.length
    }
    onReply?.(reply, trigger)
  }

  /** Removes deleted rows at once, even if the new list doesn't arrive. */
  function removeRows(isRemoved: (row: Row) => boolean) {
    const remaining = rows.value.filter(row => !isRemoved(row))
    total.value -= rows.value.length - remaining.length
    rows.value = remaining
  }

  return {
    rows,
    total,
    getScrollTop: () => scrollTop,
    saveScrollTop: (top: number) => void (scrollTop = top),
    /** The first request has ended, even if it failed. The list is known to be empty only if `hasFailed` is false, too. */
    isLoaded: computed(() => isLoaded.value),
    hasFailed: computed(() => hasFailed.value),
    pending: readonly(pending),
    requestRows,
    removeRows,
    load: () => requestRows('load'),
    refresh: () => requestRows('refresh'),
  }
}

export type RowList<Row> = ReturnType<typeof useRows<Row>> & {
  loadMore: () => void
}
