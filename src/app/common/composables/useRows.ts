import { computed, onScopeDispose, reactive, readonly, ref, type Ref, shallowRef } from 'vue'
import { commandCount, type ListReply, succeeded } from '@/app/store/call'
import { afterAllChanges, afterPendingChanges } from '@/app/store/pendingChanges'
import { asNumber } from '@/app/util/asNumber'
import { takeSavedState, saveState } from './savedPages'
import { checkSession } from './sessionExpiry'
import { useWhileMounted } from './whileMounted'

/** Why a list was asked for: opened, pulled down, or scrolled to its end. */
export type LoadTrigger = 'load' | 'refresh' | 'more'

export interface RowsOptions<Row> {
  /** null: the request could not be made. There is no toast then, but a list without rows offers to load again. */
  request: (trigger: LoadTrigger) => Promise<ListReply<Row> | undefined | null>
  /** The rows to show after a success, made of those on show and those that came. */
  merge: (shownRows: Row[], newRows: Row[]) => Row[]
  /**
   * The name under which the list is kept when the user leaves the page, with its rows and how far it is scrolled. A searched
   * list has a name for each search: another search begins anew.
   */
  cacheKey?: string | (() => string)
  /** Forms begin with its rows and save them again as a whole: it is only asked for once all changes are answered. */
  waitsForChanges?: boolean
  /** How many rows the list asks for, which is kept with it. */
  requestedCount?: Ref<number>
  /** Tells the user how it went. */
  onReply?: (reply: ListReply<Row> | undefined, trigger: LoadTrigger) => void
}

interface SavedRows<Row> {
  rows: Row[]
  total: number
  requestedCount?: number
  scrollTop: number
  commandsAtRequest: number
}

/** The service doesn't count every list: after a full page there may be more rows. */
export async function withTotalCount<Row>(promise: Promise<ListReply<Row> | undefined | null>, pageSize: number) {
  const reply = await promise
  const mayGoOn = reply?.listitem?.length === pageSize && asNumber(reply.TotalItemCount) === null
  return mayGoOn ? { ...reply, TotalItemCount: Infinity } : reply
}

/**
 * What lists have in common, however they come by more rows: when a request fails the rows stay; a late reply never
 * replaces a newer one. `GrowingRows` draws them.
 */
export function useRows<Row>({ request, merge, cacheKey, waitsForChanges, requestedCount, onReply }: RowsOptions<Row>) {
  const rows = shallowRef<Row[]>([])
  const total = ref(0)
  const isLoaded = ref(false)
  const hasFailed = ref(false)
  const pending = reactive<Record<LoadTrigger, boolean>>({ load: false, refresh: false, more: false })
  /** How far the user has scrolled. */
  let scrollTop = 0
  /** How many commands there had been when the rows were asked for. */
  let commandsAtRequest = 0
  const whileMounted = useWhileMounted()
  let latestRequest = 0

  const getCacheKey = () => (typeof cacheKey === 'function' ? cacheKey() : cacheKey)
  /** The search that has brought the rows on show. Once it is cleared they are no answer to what the page asks for. */
  let shownCacheKey: string | undefined
  function restoreRows() {
    shownCacheKey = getCacheKey()
    const saved = getCacheKey() && takeSavedState<SavedRows<Row>>(getCacheKey()!)
    if (!saved) return
    // After a change of a meter, a recharge … a kept row may hold old values: nobody must read them, or open them by a tap.
    if (saved.commandsAtRequest === commandCount()) {
      rows.value = saved.rows
      total.value = saved.total
      commandsAtRequest = saved.commandsAtRequest
    }
    if (requestedCount) requestedCount.value = saved.requestedCount!
    scrollTop = saved.scrollTop
  }
  onScopeDispose(() => {
    // Also without rows: whoever leaves while they are on their way finds the place that he has come back to.
    if (!getCacheKey() || !latestRequest) return
    if (shownCacheKey !== getCacheKey()) clearRows()
    const savedRows = {
      rows: rows.value,
      total: total.value,
      requestedCount: requestedCount?.value,
      scrollTop,
      commandsAtRequest,
    }
    saveState(getCacheKey()!, savedRows satisfies SavedRows<Row>)
  })

  function clearRows() {
    rows.value = []
    total.value = 0
  }

  async function requestRows(trigger: LoadTrigger) {
    const requestNumber = ++latestRequest
    if (requestNumber === 1) restoreRows()
    // The new request takes the place of all that were under way.
    Object.assign(pending, { load: false, refresh: false, more: false, [trigger]: true })
    let commandsWhenSent = 0
    const send = () => {
      commandsWhenSent = commandCount()
      return request(trigger)
    }
    const reply = await whileMounted(
      waitsForChanges
        ? afterAllChanges(send)
        : afterPendingChanges(send, lateReplies => whileMounted(lateReplies).then(() => requestRows('load'))),
    )
    if (requestNumber !== latestRequest) return
    pending[trigger] = false
    isLoaded.value = true
    hasFailed.value = !succeeded(reply)
    if (hasFailed.value && shownCacheKey !== getCacheKey()) clearRows()
    if (reply === null) return
    checkSession(reply)
    if (succeeded(reply)) {
      shownCacheKey = getCacheKey()
      commandsAtRequest = commandsWhenSent
      rows.value = merge(rows.value, reply.listitem ?? [])
      total.value = asNumber(reply.TotalItemCount) ?? rows.value.length
    }
    onReply?.(reply, trigger)
  }

  /** Takes deleted rows off the list at once, even if the new list doesn't arrive. */
  function removeRows(isRemoved: (row: Row) => boolean) {
    const remaining = rows.value.filter(row => !isRemoved(row))
    total.value -= rows.value.length - remaining.length
    rows.value = remaining
  }

  return {
    rows,
    total,
    scrollTop: () => scrollTop,
    saveScrollTop: (top: number) => void (scrollTop = top),
    /** The first request is over, however it went: before, an empty list isn't known to be empty. */
    isLoaded: computed(() => isLoaded.value),
    /** The last request failed: an empty list isn't known to be empty. */
    hasFailed: computed(() => hasFailed.value),
    pending: readonly(pending),
    requestRows,
    removeRows,
    load: () => requestRows('load'),
    refresh: () => requestRows('refresh'),
  }
}

export type RowList<Row> = ReturnType<typeof useRows<Row>> & {
  /** Asks for more rows: the user has scrolled to the end. */
  loadMore: () => void
}
