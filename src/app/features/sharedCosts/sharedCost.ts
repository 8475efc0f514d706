// Which meters share the cost of an apportion meter, and how. `roomShares.ts` shares by rooms instead.
import type { Choice } from '@/app/common/components/choice'
import { useRecord } from '@/app/common/composables/useRecord'
import { lang } from '@/app/i18n/global'
import type { ApportionUpdate } from '@/app/records/apportion'
import type { Id } from '@/app/records/common'
import type { MeterEasyItem, MeterListQuery, MeterRecord } from '@/app/records/meter'
import { useStore } from '@/app/store'
import { asValueReply } from '@/app/store/call'

/** The code of a method is its position, counted from 1. */
export const sharingMethods = ['按平均', '按用电量', '其他约定'] as const
export const sharingMethodChoices = () => sharingMethods.map((title, index) => ({ title: lang(title), value: index + 1 }))

/**
 * Reads the entries in force or, if there are none, the agreed ones; if they differ, the last one counts. A cost that no meter
 * shares yet has the id of its own meter, and is split evenly on the first of each month.
 */
export function apportionSettingOf(
  { currentapportionsetting, apportionsetting }: Pick<MeterRecord, 'currentapportionsetting' | 'apportionsetting'>,
  pointid: Id,
): ApportionUpdate {
  const entries = (currentapportionsetting?.length ? currentapportionsetting : apportionsetting) || []
  const { apid = pointid, type: aptype = 1, calctime: aptimenum = 1 } = entries.at(-1) ?? {}
  return { apid, aptype, aptimenum, pointidlist: entries.flatMap(({ pointid }) => pointid || []) }
}

/** For meters of every `type` except 9, apportion meters. */
export const firstMetersQuery = (pageSize: number): MeterListQuery => ({
  pageNum: 1,
  pageSize,
  searchType: 1,
  searchValue: '',
  sortType: 1,
  type: 0,
  warnflag: 0,
  typelist: [1, 2, 3, 4, 5, 6, 7, 8],
})

export const loadSharingCandidates = (pageSize: number) => useStore().AC_MeterEasyList(firstMetersQuery(pageSize))

export const meterChoice = ({ pointid, metershow }: MeterEasyItem): Choice => ({ title: metershow, value: pointid })

/** Adds members that the service no longer offers, under their ids: otherwise the next tick would drop them. */
export function withMembers(candidates: Choice[], members: readonly Id[]): Choice[] {
  const offered = new Set(candidates.map(({ value }) => String(value)))
  const others = [...new Set(members)].filter(id => !offered.has(String(id)))
  return [...others.map(id => ({ title: String(id), value: id })), ...candidates]
}

/** Shows no toast if the meters fail to load: the sheet says so, and can load them again. */
export const useSharingCandidates = (members: () => readonly Id[] = () => []) =>
  useRecord({
    load: () => asValueReply(loadSharingCandidates(99999), meters => withMembers(meters.map(meterChoice), members())),
    onReply: () => undefined,
  })
