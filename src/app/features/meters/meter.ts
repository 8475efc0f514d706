// The meter that a page is about.
import { reactive } from 'vue'
import { useWhileHere } from '@/app/common/composables/whileHere'
import { toastRefusal } from '@/app/errmsg'
import { Edition, type EditionCode, readEdition } from '@/app/features/edition/edition'
import { readRole } from '@/app/features/roles/roles'
import type { Code } from '@/app/records/common'
import type { MeterRecord } from '@/app/records/meter'
import { useParams } from '@/app/router'
import { setItem } from '@/app/storageHelper'
import { code } from '@/app/util/code'
import type { MeterPageKind } from './pages'

/** Call while the page is being set up. */
export function useMeter(kind: MeterPageKind) {
  const { pointid = '', type = '' } = useParams<{ pointid: string; type: Code }>()
  // "Back" finds its way here by these, from the pages that this one leads to.
  void setItem('pointid', pointid)
  void setItem('type', type)

  const whileHere = useWhileHere()
  const meter = reactive({
    kind,
    pointid,
    type,
    role: null as number | null,
    edition: Edition.Domestic as EditionCode,
    /** As the service told it last: when a request fails it stays. */
    record: undefined as MeterRecord | undefined,
    loading: false,

    async load() {
      meter.loading = true
      meter.role = await readRole()
      const reply = meter.role === null ? undefined : await whileHere(kind.ask({ pointid, systemid: meter.role }))
      meter.loading = false
      if (code(reply?.success) === 1 && reply?.value) meter.record = reply.value
      else toastRefusal(reply)
    },
  })

  void readEdition().then(edition => edition === Edition.Abroad && (meter.edition = edition))
  void meter.load()
  return meter
}

export type MeterOnPage = ReturnType<typeof useMeter>
