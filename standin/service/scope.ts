// Which meters and rooms an account may use, and what follows from a meter's record.
import { refusal, isSameId, type Method } from './reply'
import { Role, DeviceType, tenantName, type Account, type Meter, type Room, type World } from './world'

/** The meters that a call can reach. */
export type MeterScope = (world: World, me: Account) => Meter[]

/** An admin has all meters. */
export const ownedMeters: MeterScope = (world, me) =>
  world.meters.filter(({ landlord }) => landlord === me.accountid || me.roles.includes(Role.Admin))

export const rentedMeters: MeterScope = (world, me) => world.meters.filter(meter => isTenantOf(me, meter))

export const onlyWater =
  (scope: MeterScope): MeterScope =>
  (world, me) =>
    scope(world, me).filter(({ devicetype }) => devicetype === DeviceType.Water)

/** For calls that don't say in which role they are made. */
export const accessibleMeters: MeterScope = (world, me) => [...new Set([...ownedMeters(world, me), ...rentedMeters(world, me)])]

export const isTenantOf = (account: Account, { useraccountid }: Pick<Meter, 'useraccountid'>) =>
  !!useraccountid && useraccountid === tenantName(account)
export const tenantOf = (world: World, meter: Meter) => world.accounts.find(account => isTenantOf(account, meter))

export const findMeter = (meters: Meter[], pointid: unknown) => meters.find(meter => isSameId(meter.pointid, pointid))

export const withMeter =
  (scope: MeterScope, answer: (meter: Meter, ...rest: Parameters<Method>) => object): Method =>
  (record, me, world) => {
    const meter = findMeter(scope(world, me), record.pointid)
    return meter ? answer(meter, record, me, world) : refusal('NoMeter')
  }

export const withRoom =
  (answer: (room: Room, ...rest: Parameters<Method>) => object): Method =>
  (record, me, world) => {
    const id = record.roomId ?? record.roomid ?? record.id
    const room = world.rooms.find(row => isSameId(row.id, id) && [row.landlord, row.account].includes(me.accountid))
    return room ? answer(room, record, me, world) : refusal('NotMatchOrOutOfControl')
  }

export const tariffOf = (world: World, meter: Meter) => world.tariffs.find(({ priceid }) => isSameId(priceid, meter.priceid))
export const priceOf = (world: World, meter: Meter) => tariffOf(world, meter)?.pricevalue ?? 0

/** Measures a cost that several meters share: its energy can be neither bought nor switched off. */
export const isApportionMeter = ({ type }: Meter) => Number(type) === 9
export const isOnNetwork = ({ metertype }: Meter) => Number(metertype) > 0
export const isOffline = (meter: Meter) => isOnNetwork(meter) && meter.mstatus !== 1

export function meterTypeOf(meterno: string) {
  const kinds: [start: RegExp, metertype: number][] = [
    [/^(461|4319|40|42)/, 11],
    [/^45/, 17],
    [/^44/, 12],
    [/^38/, 10],
    [/^39/, -1],
  ]
  return kinds.find(([start]) => start.test(meterno))?.[1] ?? 0
}
