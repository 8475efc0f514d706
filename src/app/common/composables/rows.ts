import { computed, onScopeDispose, reactive, readonly, ref, type Ref, shallowRef } from 'vue'
import { commandsSoFar, type ListReply, succeeded } from '@/app/store/call'
import { afterAllChanges, afterOpenChanges } from '@/app/store/openChanges'
import { code } from '@/app/util/code'
import { asLeft, leave } from './asLeft'
import { noteLogin } from './loginEnded'
import { useWhileHere } from './whileHere'

/** Why a list was asked for: opened, pulled down, or scrolled to its end. */
export type Occasion = 'load' | 'refresh' | 'more'

export interface RowsOptions<Row> {
  /** null: the request could not be made. There is no toast then, but a list without rows offers to load again. */
  ask: (occasion: Occasion) => Promise<ListReply<Row> | undefined | null>
  /** The rows to show after a success, made of those on show and those that came. */
  take: (shown: Row[], came: Row[]) => Row[]
  /**
   * The name under which the list is kept when the user leaves the page, with its rows and how far it is scrolled. A searched
   * list has a name for each search: another search begins anew.
   */
  keptAs?: string | (() => string)
  /** Forms begin with its rows and save them again as a whole: it is only asked for once all changes are answered. */
  fillsForms?: boolean
  /** How many rows the list asks for, which is kept with it. */
  extent?: Ref<number>
  /** Tells the user how it went. */
  answered?: (reply: ListReply<Row> | undefined, occasion: Occasion) => void
}

interface Left<Row> {
  rows: Row[]
  total: number
  extent?: number
  place: number
  commands: number
}

/** The service doesn't count every list: after a full page there may be more rows. */
export async function counted<Row>(answer: Promise<ListReply<Row> | undefined | null>, pageSize: number) {
  const reply = await answer
  const mayGoOn = reply?.listitem?.length === pageSize && code(reply.TotalItemCount) === null
  return mayGoOn ? { ...reply, TotalItemCount: Infinity } : reply
}

/**
 * What lists have in common, however they come by more rows: when a request fails the rows stay; a late reply never
 * replaces a newer one. `GrowingRows` draws them.
 */
export function useRows<Row>({ ask: request, take, keptAs, fillsForms, extent, answered }: RowsOptions<Row>) {
  const rows = shallowRef<Row[]>([])
  const total = ref(0)
  const loaded = ref(false)
  const failed = ref(false)
  const underWay = reactive<Record<Occasion, boolean>>({ load: false, refresh: false, more: false })
  /** How far the user has scrolled. */
  let place = 0
  /** How many commands there had been when the rows were asked for. */
  let commands = 0
  const whileHere = useWhileHere()
  let latest = 0

  const name = () => (typeof keptAs === 'function' ? keptAs() : keptAs)
  /** The search that has brought the rows on show. Once it is cleared they are no answer to what the page asks for. */
  let shownFor: string | undefined
  function findAgain() {
    shownFor = name()
    const left = name() && asLeft<Left<Row>>(name()!)
    if (!left) return
    // After a change of a meter, a recharge … a kept row may hold old values: nobody must read them, or open them by a tap.
    if (left.commands === commandsSoFar()) {
      rows.value = left.rows
      total.value = left.total
      commands = left.commands
    }
    if (extent) extent.value = left.extent!
    place = left.place
  }
  onScopeDispose(() => {
    // Also without rows: whoever leaves while they are on their way finds the place that he has come back to.
    if (!name() || !latest) return
    if (shownFor !== name()) empty()
    const left = { rows: rows.value, total: total.value, extent: extent?.value, place, commands }
    leave(name()!, left satisfies Left<Row>)
  })

  function empty() {
    rows.value = []
    total.value = 0
  }

  async function ask(occasion: Occasion) {
    const number = ++latest
    if (number === 1) findAgain()
    // The new request takes the place of all that were under way.
    Object.assign(underWay, { load: false, refresh: false, more: false, [occasion]: true })
    let asked = 0
    const send = () => ((asked = commandsSoFar()), request(occasion))
    const reply = await whileHere(
      fillsForms ? afterAllChanges(send) : afterOpenChanges(send, answers => whileHere(answers).then(() => ask('load'))),
    )
    if (number !== latest) return
    underWay[occasion] = false
    loaded.value = true
    failed.value = !succeeded(reply)
    if (failed.value && shownFor !== name()) empty()
    if (reply === null) return
    noteLogin(reply)
    if (succeeded(reply)) {
      shownFor = name()
      commands = asked
      rows.value = take(rows.value, reply.listitem ?? [])
      total.value = code(reply.TotalItemCount) ?? rows.value.length
    }
    answered?.(reply, occasion)
  }

  /** Takes deleted rows off the list at once, even if the new list doesn't arrive. */
  function drop(gone: (row: Row) => boolean) {
    const remaining = rows.value.filter(row => !gone(row))
    total.value -= rows.value.length - remaining.length
    rows.value = remaining
  }

  return {
    rows,
    total,
    place: () => place,
    scrolledTo: (top: number) => void (place = top),
    /** The first request is over, however it went: before, an empty list isn't known to be empty. */
    loaded: computed(() => loaded.value),
    /** The last request failed: an empty list isn't known to be empty. */
    failed: computed(() => failed.value),
    underWay: readonly(underWay),
    ask,
    drop,
    load: () => ask('load'),
    refresh: () => ask('refresh'),
  }
}

export type RowList<Row> = ReturnType<typeof useRows<Row>> & {
  /** Asks for more rows: the user has scrolled to the end. */
  more: () => void
}
