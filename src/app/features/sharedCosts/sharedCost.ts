// Which meters share the cost of a meter, and how.
import type { Choice } from '@/app/common/components/choice'
import { useRecord } from '@/app/common/composables/record'
import { lang } from '@/app/i18n/global'
import type { ApportionUpdate } from '@/app/records/apportion'
import type { Id } from '@/app/records/common'
import type { MeterEasyItem, MeterListQuery, MeterRecord } from '@/app/records/meter'
import { useStore } from '@/app/store'
import { asValue } from '@/app/store/call'

/** Ways to share a cost. The code of each is its place, from 1. */
const methods = ['按平均', '按用电量', '其他约定']
export const methodChoices = () => methods.map((title, index) => ({ title: lang(title), value: index + 1 }))

/**
 * How the cost of a meter is shared, as it is saved. What is in force comes first; where entries disagree, the last one
 * holds. A cost that nobody shares yet goes by its meter's id, and is split like that of a new meter: evenly, on the first of
 * each month.
 */
export function settingOf(
  { currentapportionsetting, apportionsetting }: Pick<MeterRecord, 'currentapportionsetting' | 'apportionsetting'>,
  pointid: Id,
): ApportionUpdate {
  const entries = (currentapportionsetting?.length ? currentapportionsetting : apportionsetting) || []
  const { apid = pointid, type: aptype = 1, calctime: aptimenum = 1 } = entries.at(-1) ?? {}
  return { apid, aptype, aptimenum, pointidlist: entries.map(({ pointid }) => pointid) }
}

/** The first so many meters, of every kind. */
export const firstMeters = (pageSize: number): MeterListQuery => ({
  pageNum: 1,
  pageSize,
  searchType: 1,
  searchValue: '',
  sortType: 1,
  type: 0,
  warnflag: 0,
  typelist: [1, 2, 3, 4, 5, 6, 7, 8],
})

/** Meters that can share a cost: the first so many. */
export const askCandidates = (pageSize: number) => useStore().AC_MeterEasyList(firstMeters(pageSize))

export const meterChoice = ({ pointid, metershow }: MeterEasyItem): Choice => ({ title: metershow, value: pointid })

/** Who takes part already stands among them, by number where the service no longer offers it: else the next tick drops it. */
export function withMembers(candidates: Choice[], members: readonly Id[]): Choice[] {
  const offered = new Set(candidates.map(({ value }) => String(value)))
  const others = [...new Set(members)].filter(id => !offered.has(String(id)))
  return [...others.map(id => ({ title: String(id), value: id })), ...candidates]
}

/** All of them, to tick. Why they can't be had is not said: where they are missing, they can be asked for again. */
export const useCandidates = (members: () => readonly Id[] = () => []) =>
  useRecord({
    load: () => asValue(askCandidates(99999), meters => withMembers(meters.map(meterChoice), members())),
    answered: () => undefined,
  })
