// What landlord and tenant both ask about meters.
import { done, list, refused, same, without, type Method } from './reply'
import { aboutMeter, owned, tariffOf, tenantOf, type Scope } from './scope'
import { newestTask } from './tasks'
import type { Account, Meter, World } from './world'

/** 0: has no account yet. */
const idOfTenant = (world: World, meter: Meter) => tenantOf(world, meter)?.mainid ?? 0

const lastTask = (world: World, meter: Meter) => {
  const { optstatus = null, excret = null } = newestTask(world, meter) ?? {}
  return { optstatus, excret }
}

export const meterList =
  (scope: Scope, devicetype: 0 | 1): Method =>
  (query, me, world) =>
    list(
      search(
        scope(world, me).filter(meter => meter.devicetype === devicetype),
        query,
        world,
      ).map(meter => listItem(world, meter)),
      query,
    )

function listItem(world: World, meter: Meter) {
  const { pointid, type, metername, meterno, metertype, mstatus, enablevalue, warnkwh, cantokenrelay, ctrlmodel } = meter
  const row = {
    pointid,
    type,
    metername,
    meterno,
    metertype,
    mstatus,
    enablevalue: type === 9 ? null : enablevalue,
    warnkwh,
    cantokenrelay,
    ctrlmodel,
  }
  return { ...row, ...lastTask(world, meter) }
}

function search(meters: Meter[], query: Record<string, any>, world: World) {
  const { typelist, tenantidlist } = query
  const wanted = (meter: Meter) =>
    (!typelist || typelist.some((type: unknown) => same(type, meter.type))) &&
    (!tenantidlist || (!!meter.useraccountid && tenantidlist.some((id: unknown) => same(id, idOfTenant(world, meter)))))
  return searched(meters.filter(wanted), query, ({ metername }) => metername)
}

/** `searchType` and `sortType` say: 0 the meter's number, 1 the name; 10 and 11 the same from the end. */
export function searched<Row extends Pick<Meter, 'meterno'>>(
  rows: Row[],
  { searchType, searchValue, sortType }: Record<string, any>,
  nameOf: (row: Row) => string,
) {
  const text = (row: Row, by: unknown) => (Number(by) % 10 === 1 ? nameOf(row) : row.meterno)
  const found = rows.filter(row => text(row, searchType).includes(searchValue ?? ''))
  found.sort((one, other) => byText(text(one, sortType), text(other, sortType)))
  return Number(sortType) >= 10 ? found.reverse() : found
}

export const byText = new Intl.Collator('zh-CN', { numeric: true }).compare

export const meterDetail = (scope: Scope): Method =>
  aboutMeter(scope, (meter, _, __, world) => {
    const mode = world.fixModes.find(({ fixmid }) => same(fixmid, meter.fixmid))
    return done({
      value: {
        ...without(meter, 'landlord', 'daily', 'chargedUntil', 'rooms'),
        ...lastTask(world, meter),
        ...(mode && { fixmname: mode.fixmname, fixmvalue: mode.fixmvalue, monthly: mode.monthly, enabledays: mode.enabledays }),
        price: tariffOf(world, meter)?.pricevalue ?? null,
        useraccid: meter.useraccountid,
        username: meter.useraccountid,
        userid: idOfTenant(world, meter),
      },
    })
  })

/** Every tenant with the number of meters of either kind. */
export function tenantsOf(world: World, me: Account) {
  const inUse = owned(world, me).filter(({ useraccountid }) => useraccountid)
  return [...new Set(inUse.map(({ useraccountid }) => useraccountid!))].map(name => {
    const meters = inUse.filter(({ useraccountid }) => useraccountid === name)
    const account = tenantOf(world, meters[0]!)
    const count = (devicetype: 0 | 1) => meters.filter(meter => meter.devicetype === devicetype).length
    return {
      userid: account?.mainid ?? 0,
      mainid: account?.mainid ?? 0,
      loginid: account?.accountid ?? name,
      phone: account?.phone ?? name,
      listitem: ([0, 1] as const).map(devicetype => ({ devicetype, count: count(devicetype) })),
    }
  })
}

/** `success` of a count in a role that hasn't agreed to the usage agreement yet. */
const agreementNeeded: Record<number, number> = { 20: 91, 21: 92, 22: 93 }

export const counts =
  (scope: Scope): Method =>
  ({ systemid }, me, world) => {
    const role = Number(systemid)
    if (!me.roles.includes(role)) return refused('NoAuth')
    if (!me.agreed.includes(role) && agreementNeeded[role]) return { success: agreementNeeded[role] }
    const meters = scope(world, me)
    return done({
      tenantcount: role === 22 ? null : tenantsOf(world, me).length,
      metercount: meters.filter(({ devicetype }) => devicetype === 0).length,
      watercount: meters.filter(({ devicetype }) => devicetype === 1).length,
    })
  }

/** Meters to choose from a list. */
export const meterEasyList: Method = (query, me, world) => {
  const meters = owned(world, me).filter(({ devicetype }) => devicetype === 0)
  const show = ({ pointid, metername, meterno }: Meter) => ({ pointid, metershow: `${metername}：${meterno}` })
  return list(search(meters, query, world).map(show), query)
}
