import { ref, watch } from 'vue'
import { useRecord } from '@/app/common/composables/useRecord'
import { Edition, type EditionCode, readEdition } from '@/app/features/edition/edition'
import { withRole } from '@/app/features/roles/roles'
import type { MeterRecord } from '@/app/records/meter'
import { useParams } from '@/app/router'
import { setItem } from '@/app/storageHelper'
import { asNumber } from '@/app/util/asNumber'
import type { MeterPageConfig } from './meterPages'

export function useMeterPage(config: MeterPageConfig) {
  const { pointid = '', type = '' } = useParams<'detail' | 'waterdetail'>()
  // "Back" needs these two to return to this page (`backRouting.ts`).
  void setItem('pointid', pointid)
  void setItem('type', type)

  const role = ref<number | null>(null)
  const edition = ref<EditionCode>(Edition.Domestic)
  const meter = useRecord<MeterRecord>({
    load: () =>
      withRole(systemid => {
        role.value = systemid
        return config.loadMeter({ pointid, systemid })
      }),
  })

  /** What the relay was last switched to, 1 on or 0 off, until the meter or the service confirms it. */
  const pendingSupply = ref<number>()
  watch(
    () => meter.data,
    record => {
      const reportedSupply = asNumber(record?.ctrlstatus) ?? 0
      if (reportedSupply === pendingSupply.value) pendingSupply.value = undefined
    },
    { flush: 'sync' },
  )

  void readEdition().then(stored => {
    if (stored === Edition.Abroad) edition.value = stored
  })
  void meter.load()
  return {
    config,
    pointid,
    type,
    meter,
    setPendingSupply: (supply: number) => void (pendingSupply.value = supply),
    /** The relay may not have moved yet, so the record may be out of date. */
    get isSupplyUnknown() {
      return pendingSupply.value !== undefined
    },
    get role() {
      return role.value
    },
    get edition() {
      return edition.value
    },
  }
}

/** Is also the `Viewer` that `findActions` needs. */
export type MeterPageState = ReturnType<typeof useMeterPage>
