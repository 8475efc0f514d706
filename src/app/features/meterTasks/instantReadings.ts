import { ref, shallowRef } from 'vue'
import type { LoadedRecord } from '@/app/common/composables/record'
import { useTimedLock } from '@/app/common/composables/timedLock'
import { useWhileHere } from '@/app/common/composables/whileHere'
import { toast } from '@/app/toast'
import { toastRefusal } from '@/app/errmsg'
import { readRole } from '@/app/features/roles/roles'
import { lang } from '@/app/i18n/global'
import type { MeterRecord } from '@/app/records/meter'
import type { InstantQuery, InstantReading } from '@/app/records/task'
import { useStore } from '@/app/store'
import { succeeded } from '@/app/store/call'
import { recordIn } from '@/app/util/json'

export const unreadable = '无法读取到电表当前状态  请稍后再试'

interface Options {
  meter: LoadedRecord<MeterRecord>
  bending?: InstantQuery['bending']
  /** How long the refresh button rests after each use, ms. */
  rest: number
  /** The toasts for a refusal without a reason, and for an answer that can't be read. */
  refused: string
  garbled?: string
}

/** Readings that the service takes from a meter when asked to: all since the page was opened, the newest first. */
export function useInstantReadings({ meter, bending, rest, refused, garbled }: Options) {
  const store = useStore()
  const whileHere = useWhileHere()
  const rows = shallowRef<InstantReading[]>([])
  const none = ref(false)
  const reading = ref(false)
  const lock = useTimedLock(rest)
  lock.start(5000)

  async function read() {
    const systemid = await readRole(unreadable)
    if (systemid === null) return
    reading.value = true
    const known = await whileHere(meter.known())
    if (!known) {
      reading.value = false
      none.value = !rows.value.length
      return toast(lang(unreadable))
    }
    const { rtuid, commaddress: address, pointid, type } = known
    const reply = await whileHere(
      store.AC_callInstant({ rtuid, address, pointid, type, sortType: 13, ...(bending && { bending }), systemid }),
    )
    reading.value = false
    const accepted = succeeded(reply)
    const latest = accepted && recordIn<InstantReading>(reply?.message)
    if (latest) rows.value = [latest, ...rows.value]
    none.value = !rows.value.length
    if (!accepted) toastRefusal(reply, { noCode: refused, noReply: unreadable })
    else if (!latest && garbled) toast(lang(garbled))
  }

  return {
    rows,
    /** The meter could not be read so far. */
    none,
    /** A reading is under way. */
    reading,
    locked: lock.locked,
    read,
    refresh() {
      lock.take()
      return read()
    },
  }
}
