// Which meters share the cost of a meter, and how.
import type { Choice } from '@/app/common/components/choice'
import { useRecord } from '@/app/common/composables/useRecord'
import { lang } from '@/app/i18n/global'
import type { ApportionUpdate } from '@/app/records/apportion'
import type { Id } from '@/app/records/common'
import type { MeterEasyItem, MeterListQuery, MeterRecord } from '@/app/records/meter'
import { useStore } from '@/app/store'
import { asValueReply } from '@/app/store/call'

/** Ways to share a cost. The code of each is its place, from 1. */
export const sharingMethods = ['按平均', '按用电量', '其他约定'] as const
export const sharingMethodChoices = () => sharingMethods.map((title, index) => ({ title: lang(title), value: index + 1 }))

/**
 * How the cost of a meter is shared, as it is saved. The entries in force count, or else those agreed on; where they
 * disagree, the last one does. A cost that nobody shares yet goes by its meter's id, and is split like that of a new meter:
 * evenly, on the first of each month.
 */
export function apportionSettingOf(
  { currentapportionsetting, apportionsetting }: Pick<MeterRecord, 'currentapportionsetting' | 'apportionsetting'>,
  pointid: Id,
): ApportionUpdate {
  const entries = (currentapportionsetting?.length ? currentapportionsetting : apportionsetting) || []
  const { apid = pointid, type: aptype = 1, calctime: aptimenum = 1 } = entries.at(-1) ?? {}
  return { apid, aptype, aptimenum, pointidlist: entries.flatMap(({ pointid }) => pointid || []) }
}

/** Asks for the first `pageSize` meters, of every kind. */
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

/** Asks for the first `pageSize` meters that can share a cost. */
export const loadSharingCandidates = (pageSize: number) => useStore().AC_MeterEasyList(firstMetersQuery(pageSize))

export const meterChoice = ({ pointid, metershow }: MeterEasyItem): Choice => ({ title: metershow, value: pointid })

/** The meters to tick. Members that the service no longer offers are added, by id: otherwise the next tick would drop them. */
export function withMembers(candidates: Choice[], members: readonly Id[]): Choice[] {
  const offered = new Set(candidates.map(({ value }) => String(value)))
  const others = [...new Set(members)].filter(id => !offered.has(String(id)))
  return [...others.map(id => ({ title: String(id), value: id })), ...candidates]
}

/** All meters to tick. No toast says why they didn't come: the sheet to choose from says so, and can load them again. */
export const useSharingCandidates = (members: () => readonly Id[] = () => []) =>
  useRecord({
    load: () => asValueReply(loadSharingCandidates(99999), meters => withMembers(meters.map(meterChoice), members())),
    onReply: () => undefined,
  })
