// The meter that a page is about, and who looks at it.
import { ref, watch } from 'vue'
import { useRecord } from '@/app/common/composables/useRecord'
import { Edition, type EditionCode, readEdition } from '@/app/features/edition/edition'
import { withRole } from '@/app/features/roles/roles'
import type { MeterRecord } from '@/app/records/meter'
import { useParams } from '@/app/router'
import { setItem } from '@/app/storageHelper'
import { asNumber } from '@/app/util/asNumber'
import type { MeterPageKind } from './meterPages'

/** Call while the page is being set up. */
export function useMeter(kind: MeterPageKind) {
  const { pointid = '', type = '' } = useParams<'detail' | 'waterdetail'>()
  // With these two, "back" finds this page again from those that it leads to (`backRouting.ts`).
  void setItem('pointid', pointid)
  void setItem('type', type)

  const role = ref<number | null>(null)
  const edition = ref<EditionCode>(Edition.Domestic)
  const loadableRecord = useRecord<MeterRecord>({
    load: () =>
      withRole(systemid => {
        role.value = systemid
        return kind.loadMeter({ pointid, systemid })
      }),
  })

  /** What the relay was told last, 1 on or 0 off, until the meter or the service says that it is so. */
  const pendingSupply = ref<number>()
  const supply = () => asNumber(loadableRecord.data?.ctrlstatus) ?? 0
  watch(
    () => loadableRecord.data,
    () => supply() === pendingSupply.value && (pendingSupply.value = undefined),
    { flush: 'sync' },
  )

  void readEdition().then(stored => stored === Edition.Abroad && (edition.value = stored))
  void loadableRecord.load()
  return {
    kind,
    pointid,
    type,
    loadableRecord,
    /** The relay was told to switch the supply on (1) or off (0). */
    setPendingSupply: (on: number) => void (pendingSupply.value = on),
    /** Nobody has confirmed that the relay has moved: what was known of the supply before may be wrong now. */
    get isSupplyUnknown() {
      return pendingSupply.value !== undefined
    },
    get role() {
      return role.value
    },
    get edition() {
      return edition.value
    },
    get record() {
      return loadableRecord.data
    },
  }
}

export type MeterOnPage = ReturnType<typeof useMeter>
