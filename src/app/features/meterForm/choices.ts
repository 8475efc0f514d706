// What a form offers to choose from. Each list loads as a whole; it is undefined if the service didn't give it.
import type { Choice } from '@/app/common/components/choice'
import { samePage } from '@/app/common/composables/whileHere'
import { moreErrors, toastRefusal } from '@/app/errmsg'
import { askCandidates, meterChoice } from '@/app/features/sharedCosts/sharedCost'
import { anyTariff } from '@/app/features/tariffs/kinds'
import type { Amount, Id } from '@/app/records/common'
import type { MeterListQuery } from '@/app/records/meter'
import type { PriceEasyItem } from '@/app/records/tariff'
import { useStore } from '@/app/store'
import { type ListReply, succeeded } from '@/app/store/call'
import { afterOpenChanges } from '@/app/store/openChanges'

export interface Tariff extends Choice {
  /** Yuan per kWh. */
  price?: Amount
}

const whole = { pageNum: 1, pageSize: 99999 }

export const rowsOf = <Row>(reply?: ListReply<Row>) => (succeeded(reply) ? (reply.listitem ?? []) : undefined)

const tariffsOf = (reply?: ListReply<PriceEasyItem>): Tariff[] | undefined =>
  rowsOf(reply)?.map(({ priceid, priceshow, pricevalue }) => ({ title: priceshow, value: priceid, price: pricevalue }))

export const askTariffs = async (query?: MeterListQuery) =>
  tariffsOf(await afterOpenChanges(() => useStore().AC_PriceEasyList(query ?? { ...anyTariff, ...whole })))
export const askWaterTariffs = async (query?: MeterListQuery) =>
  tariffsOf(await afterOpenChanges(() => useStore().AC_WaterPriceEasyList(query ?? {})))

export async function askFixedModes(): Promise<Choice[] | undefined> {
  const rows = rowsOf(await afterOpenChanges(() => useStore().AC_FixModeEasyList(whole)))
  return rows?.map(({ fixmid, infoshow }) => ({ title: infoshow, value: fixmid }))
}

/** Meters of the account that can share a cost. */
export async function askMembers(pageSize: number): Promise<Choice[] | undefined> {
  const stillHere = samePage()
  const reply = await askCandidates(pageSize)
  const rows = rowsOf(reply)
  if (!rows && stillHere()) toastRefusal(reply, { extra: moreErrors.passwordError })
  return rows?.map(meterChoice)
}

/** The choice that is proposed until the user makes his own: the first, or the last one with the same title. */
export const proposed = (choices: Choice[]) => choices.filter(({ title }) => title === choices[0]!.title).at(-1)?.value

/** What was chosen, as long as it is still offered. */
export const stillOffered = (choices: Choice[] | undefined, chosen: Id | null | undefined) =>
  choices?.find(({ value }) => String(value) === String(chosen))?.value

/** Hours from UTC: -12 to +14. */
export const timeZones: Choice[] = Array.from({ length: 27 }, (_, place) => {
  const hours = place - 12
  return { title: hours > 0 ? `+${hours}` : String(hours), value: String(hours) }
})

/** The phone's time zone; undefined if it isn't whole hours from UTC. */
export const ownTimeZone = () => timeZones.find(({ value }) => Number(value) === new Date().getTimezoneOffset() / -60)?.value
