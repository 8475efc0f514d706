import { success, list, refusal, isSameId, omit, type Method } from './reply'
import { isApportionMeter, withMeter, ownedMeters, tariffOf, tenantOf, type MeterScope } from './scope'
import { newestTask } from './tasks'
import { Role, DeviceType, type Account, type Meter, type World } from './world'

const idOfTenant = (world: World, meter: Meter) => tenantOf(world, meter)?.mainid ?? 0

const newestTaskState = (world: World, meter: Meter) => {
  const { optstatus = null, excret = null } = newestTask(world, meter) ?? {}
  return { optstatus, excret }
}

export const meterList =
  (scope: MeterScope, devicetype: 0 | 1): Method =>
  (query, me, world) =>
    list(
      searchMeters(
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
    enablevalue: isApportionMeter(meter) ? null : enablevalue,
    warnkwh,
    cantokenrelay,
    ctrlmodel,
  }
  return { ...row, ...newestTaskState(world, meter) }
}

function searchMeters(meters: Meter[], query: Record<string, any>, world: World) {
  const { typelist, tenantidlist } = query
  const isWanted = (meter: Meter) =>
    (!typelist || typelist.some((type: unknown) => isSameId(type, meter.type))) &&
    (!tenantidlist || (!!meter.useraccountid && tenantidlist.some((id: unknown) => isSameId(id, idOfTenant(world, meter)))))
  return searchAndSort(meters.filter(isWanted), query, ({ metername }) => metername)
}

/** `searchType` and `sortType`: 0 means the meter's number, 1 the name; 10 and 11 sort in reverse order. */
export function searchAndSort<Row extends Pick<Meter, 'meterno'>>(
  rows: Row[],
  { searchType, searchValue, sortType }: Record<string, any>,
  nameOf: (row: Row) => string,
) {
  const text = (row: Row, by: unknown) => (Number(by) % 10 === 1 ? nameOf(row) : row.meterno)
  const found = rows.filter(row => text(row, searchType).includes(searchValue ?? ''))
  found.sort((one, other) => compareTexts(text(one, sortType), text(other, sortType)))
  return Number(sortType) >= 10 ? found.reverse() : found
}

export const compareTexts = new Intl.Collator('zh-CN', { numeric: true }).compare

export const meterDetail = (scope: MeterScope): Method =>
  withMeter(scope, (meter, _, __, world) => {
    const mode = world.fixModes.find(({ fixmid }) => isSameId(fixmid, meter.fixmid))
    return success({
      value: {
        ...omit(meter, 'landlord', 'dailyConsumption', 'chargedUntil', 'rooms'),
        ...newestTaskState(world, meter),
        ...(mode && { fixmname: mode.fixmname, fixmvalue: mode.fixmvalue, monthly: mode.monthly, enabledays: mode.enabledays }),
        price: tariffOf(world, meter)?.pricevalue ?? null,
        useraccid: meter.useraccountid,
        username: meter.useraccountid,
        userid: idOfTenant(world, meter),
      },
    })
  })

export function tenantsOf(world: World, me: Account) {
  const inUse = ownedMeters(world, me).filter(({ useraccountid }) => useraccountid)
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

/** `success` codes for users who haven't accepted their role's usage agreement yet. */
const agreementNeededCodes: Record<number, number> = { [Role.Dealer]: 91, [Role.Landlord]: 92, [Role.Tenant]: 93 }

export const meterCounts =
  (scope: MeterScope): Method =>
  ({ systemid }, me, world) => {
    const role = Number(systemid)
    if (!me.roles.includes(role)) return refusal('NoAuth')
    if (!me.agreedRoles.includes(role) && agreementNeededCodes[role]) return { success: agreementNeededCodes[role] }
    const meters = scope(world, me)
    return success({
      tenantcount: role === Role.Tenant ? null : tenantsOf(world, me).length,
      metercount: meters.filter(({ devicetype }) => devicetype === DeviceType.Electricity).length,
      watercount: meters.filter(({ devicetype }) => devicetype === DeviceType.Water).length,
    })
  }

export const meterEasyList: Method = (query, me, world) => {
  const meters = ownedMeters(world, me).filter(({ devicetype }) => devicetype === DeviceType.Electricity)
  const toChoice = ({ pointid, metername, meterno }: Meter) => ({ pointid, metershow: `${metername}：${meterno}` })
  return list(searchMeters(meters, query, world).map(toChoice), query)
}
