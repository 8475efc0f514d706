// Which meters share the cost of a meter, and how.
import { useRecord } from '@/app/common/composables/record'
import { lang } from '@/app/i18n/global'
import type { ApportionUpdate } from '@/app/records/apportion'
import type { MeterEasyItem, MeterRecord } from '@/app/records/meter'
import { useStore } from '@/app/store'

/** Ways to share a cost. The code of each is its place, from 1. */
const methods = ['按平均', '按用电量', '其他约定']
export const methodChoices = () => methods.map((title, index) => ({ title: lang(title), value: index + 1 }))

/** As it is saved. What is in force comes first; where entries disagree, the last one holds. */
export function settingOf({
  currentapportionsetting,
  apportionsetting,
}: Pick<MeterRecord, 'currentapportionsetting' | 'apportionsetting'>): ApportionUpdate {
  const entries = (currentapportionsetting?.length ? currentapportionsetting : apportionsetting) || []
  const { apid = '', type: aptype = '', calctime: aptimenum = '' } = entries.at(-1) ?? {}
  return { apid, aptype, aptimenum, pointidlist: entries.map(({ pointid }) => pointid) }
}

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

export const meterChoice = ({ pointid, metershow }: MeterEasyItem) => ({ title: metershow, value: pointid })

/** All of them, to tick. Why they can't be had is not said: where they are missing, they can be asked for again. */
export const useCandidates = () =>
  useRecord({
    async load() {
      const reply = await askCandidates(99999)
      return reply && { ...reply, value: (reply.listitem ?? []).map(meterChoice) }
    },
    answered: () => undefined,
  })
