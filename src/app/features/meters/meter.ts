// The meter that a page is about, and who looks at it.
import { ref, watch } from 'vue'
import { useRecord } from '@/app/common/composables/record'
import { Edition, type EditionCode, readEdition } from '@/app/features/edition/edition'
import { askAs } from '@/app/features/roles/roles'
import type { Code } from '@/app/records/common'
import type { MeterRecord } from '@/app/records/meter'
import { useParams } from '@/app/router'
import { setItem } from '@/app/storageHelper'
import { code } from '@/app/util/code'
import type { MeterPageKind } from './pages'

/** Call while the page is being set up. */
export function useMeter(kind: MeterPageKind) {
  const { pointid = '', type = '' } = useParams<{ pointid: string; type: Code }>()
  // With these two, "back" finds this page again from those that it leads to (`backRouting.ts`).
  void setItem('pointid', pointid)
  void setItem('type', type)

  const role = ref<number | null>(null)
  const edition = ref<EditionCode>(Edition.Domestic)
  const loaded = useRecord<MeterRecord>({
    load: () =>
      askAs(systemid => {
        role.value = systemid
        return kind.ask({ pointid, systemid })
      }),
  })

  /** What the relay was told last, 1 on or 0 off, until the meter or the service says that it is so. */
  const ordered = ref<number>()
  const supply = () => code(loaded.value?.ctrlstatus) ?? 0
  watch(
    () => loaded.value,
    () => supply() === ordered.value && (ordered.value = undefined),
    { flush: 'sync' },
  )

  void readEdition().then(stored => stored === Edition.Abroad && (edition.value = stored))
  void loaded.load()
  return {
    kind,
    pointid,
    type,
    loaded,
    /** The relay was told to switch the supply on (1) or off (0). */
    noteSwitch: (on: number) => void (ordered.value = on),
    /** Nobody has confirmed that the relay has moved: what was known of the supply before may be wrong now. */
    get supplyInDoubt() {
      return ordered.value !== undefined
    },
    get role() {
      return role.value
    },
    get edition() {
      return edition.value
    },
    get record() {
      return loaded.value
    },
  }
}

export type MeterOnPage = ReturnType<typeof useMeter>
