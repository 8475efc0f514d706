// Which meters share the cost of a meter, and how.
import { computed, ref } from 'vue'
import type { ApportionUpdate } from '@/app/records/apportion'
import type { Id } from '@/app/records/common'
import type { MeterEasyItem, MeterRecord } from '@/app/records/meter'
import { useStore } from '@/app/store'
import { code } from '@/app/util/code'

type Entries = Pick<MeterRecord, 'currentapportionsetting' | 'apportionsetting'>

/** As it is saved. What is in force comes first; where entries disagree, the last one holds. */
export function settingOf({ currentapportionsetting, apportionsetting }: Entries): ApportionUpdate {
  const entries = (currentapportionsetting?.length ? currentapportionsetting : apportionsetting) || []
  const { apid = '', type: aptype = '', calctime: aptimenum = '' } = entries.at(-1) ?? {}
  return { apid, aptype, aptimenum, pointidlist: entries.map(({ pointid }) => pointid) }
}

/** In the order of the members. One that is no longer among the candidates has no name. */
export const namesOf = (members: Id[], candidates: MeterEasyItem[]) =>
  members.flatMap(id => candidates.filter(({ pointid }) => String(pointid) === String(id)).map(({ metershow }) => metershow))

/** Meters that can share a cost: the first so many. */
export const askCandidates = (pageSize: number) =>
  useStore().AC_MeterEasyList({
    pageNum: 1,
    pageSize,
    searchType: 1,
    searchValue: '',
    sortType: 1,
    type: 0,
    warnflag: 0,
    typelist: [1, 2, 3, 4, 5, 6, 7, 8],
  })

export function useSharedCost() {
  const setting = ref(settingOf({}))
  const candidates = ref<MeterEasyItem[]>([])
  const names = computed(() => namesOf(setting.value.pointidlist, candidates.value))

  async function load(meter: Entries) {
    setting.value = settingOf(meter)
    const reply = await askCandidates(99999)
    if (code(reply?.success) === 1) candidates.value = reply!.listitem ?? []
  }

  return { setting, candidates, names, load }
}
