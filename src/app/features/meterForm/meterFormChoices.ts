// Loads the lists that forms about a meter offer to choose from. They are undefined if the service doesn't send them.
import type { Choice } from '@/app/common/components/choice'
import { listOrPrevious } from '@/app/util/listOrPrevious'
import { createSamePageCheck } from '@/app/router'
import { extraErrors, toastRefusal } from '@/app/errmsg'
import { loadAreaCodeChoices } from '@/app/features/phones/areaCodes'
import { loadSharingCandidates, meterChoice } from '@/app/features/sharedCosts/sharedCost'
import { tariffListQuery } from '@/app/features/tariffs/tariffConfigs'
import type { Amount, Id } from '@/app/records/common'
import type { MeterListQuery } from '@/app/records/meter'
import type { PriceEasyItem } from '@/app/records/tariff'
import { useStore } from '@/app/store'
import { type ListReply, succeeded } from '@/app/store/call'
import { afterChangesOrTimeout } from '@/app/store/pendingChanges'
import type { MeterFormState } from './meterFormState'

export interface TariffChoice extends Choice {
  /** Yuan per kWh or m³. */
  price?: Amount
}

const allRows = { pageNum: 1, pageSize: 99999 }

export const rowsOf = <Row>(reply?: ListReply<Row>) => (succeeded(reply) ? (reply.listitem ?? []) : undefined)

const tariffsOf = (reply?: ListReply<PriceEasyItem>): TariffChoice[] | undefined =>
  rowsOf(reply)?.map(({ priceid, priceshow, pricevalue }) => ({ title: priceshow, value: priceid, price: pricevalue }))

export const loadTariffs = async (query?: MeterListQuery) =>
  tariffsOf(await afterChangesOrTimeout(() => useStore().AC_PriceEasyList(query ?? { ...tariffListQuery, ...allRows })))
export const loadWaterTariffs = async (query?: MeterListQuery) =>
  tariffsOf(await afterChangesOrTimeout(() => useStore().AC_WaterPriceEasyList(query ?? {})))

export async function loadFixedModes(): Promise<Choice[] | undefined> {
  const rows = rowsOf(await afterChangesOrTimeout(() => useStore().AC_FixModeEasyList(allRows)))
  return rows?.map(({ fixmid, infoshow }) => ({ title: infoshow, value: fixmid }))
}

export async function fillAreaCodes(form: MeterFormState) {
  const areaCodes = await loadAreaCodeChoices()
  form.areaCodes = listOrPrevious(areaCodes, form.areaCodes)
}

/** Meters that can share a cost. */
export async function loadMemberChoices(pageSize: number): Promise<Choice[] | undefined> {
  const isSamePage = createSamePageCheck()
  const reply = await loadSharingCandidates(pageSize)
  const rows = rowsOf(reply)
  if (!rows && isSamePage()) toastRefusal(reply, { extra: extraErrors.passwordError })
  return rows?.map(meterChoice)
}

/** The id of the first choice or, if others have the same title, of the last of these: the service has always got that one. */
export const findDefaultValue = (choices: Choice[]) => choices.filter(({ title }) => title === choices[0]!.title).at(-1)?.value

export const keepIfOffered = (choices: Choice[] | undefined, chosen: Id | null | undefined) =>
  choices?.find(({ value }) => String(value) === String(chosen))?.value

/** Hours from UTC: -12 to +14. */
export const timeZones: Choice[] = Array.from({ length: 27 }, (_, index) => {
  const hours = index - 12
  return { title: hours > 0 ? `+${hours}` : String(hours), value: String(hours) }
})

/** The phone's time zone; undefined if it isn't whole hours from UTC. */
export const phoneTimeZone = () => timeZones.find(({ value }) => Number(value) === new Date().getTimezoneOffset() / -60)?.value
