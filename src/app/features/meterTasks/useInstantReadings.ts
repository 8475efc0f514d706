import { ref, shallowRef } from 'vue'
import type { LoadableRecord } from '@/app/common/composables/useRecord'
import { useTimedLock } from '@/app/common/composables/useTimedLock'
import { useWhileMounted } from '@/app/common/composables/useWhileMounted'
import { toast } from '@/app/toast'
import { toastRefusal } from '@/app/errmsg'
import { readRole } from '@/app/features/roles/roles'
import { lang } from '@/app/i18n/global'
import type { MeterRecord } from '@/app/records/meter'
import type { InstantQuery, InstantReading } from '@/app/records/task'
import { useStore } from '@/app/store'
import { succeeded } from '@/app/store/call'
import { parseRecord } from '@/app/util/parseRecord'

export const unreadableText = '无法读取到电表当前状态  请稍后再试'

interface Options {
  meter: LoadableRecord<MeterRecord>
  bending?: InstantQuery['bending']
  /** How long the refresh button is disabled after each use, in ms. */
  cooldown: number
  /** Toasts for a refusal without a reason, and for an unreadable reply. */
  refusedText: string
  garbledText?: string
}

/** The instant readings of a meter since the page was opened, the newest first. */
export function useInstantReadings({ meter, bending, cooldown, refusedText, garbledText }: Options) {
  const store = useStore()
  const whileMounted = useWhileMounted()
  const rows = shallowRef<InstantReading[]>([])
  const isEmpty = ref(false)
  const isReading = ref(false)
  const lock = useTimedLock(cooldown)
  // Whatever `cooldown` is, the button is disabled for five seconds after the page has opened.
  lock.lock(5000)

  async function read() {
    const systemid = await readRole(unreadableText)
    if (systemid === null) return
    isReading.value = true
    const meterRecord = await whileMounted(meter.getOrLoad())
    if (!meterRecord) {
      isReading.value = false
      isEmpty.value = !rows.value.length
      return toast(lang(unreadableText))
    }
    const { rtuid, commaddress: address, pointid, type } = meterRecord
    const reply = await whileMounted(
      store.AC_callInstant({ rtuid, address, pointid, type, sortType: 13, ...(bending && { bending }), systemid }),
    )
    isReading.value = false
    const isAccepted = succeeded(reply)
    const newReading = isAccepted && parseRecord<InstantReading>(reply?.message)
    if (newReading) rows.value = [newReading, ...rows.value]
    isEmpty.value = !rows.value.length
    if (!isAccepted) toastRefusal(reply, { noCode: refusedText, noReply: unreadableText })
    else if (!newReading && garbledText) toast(lang(garbledText))
  }

  return {
    rows,
    /** No reading has succeeded yet, and at least one has failed. */
    isEmpty,
    isReading,
    isLocked: lock.isLocked,
    read,
    refresh() {
      // Opening the tab again doesn't extend a lock.
      lock.tryLock()
      return read()
    },
  }
}
