// Which meters an account sees, and what follows from a meter's record.
import { refusal, isSameId, type Method } from './reply'
import { tenantName, type Account, type Meter, type Room, type World } from './world'

/** The meters that a call is about. */
export type MeterScope = (world: World, me: Account) => Meter[]

/** The meters of the landlord; an admin sees all. */
export const ownedMeters: MeterScope = (world, me) =>
  world.meters.filter(({ landlord }) => landlord === me.accountid || me.roles.includes(15))

/** The meters that the tenant uses. */
export const rentedMeters: MeterScope = (world, me) => world.meters.filter(meter => isTenantOf(me, meter))

/** For calls about water meters alone. */
export const onlyWater =
  (scope: MeterScope): MeterScope =>
  (world, me) =>
    scope(world, me).filter(({ devicetype }) => devicetype === 1)

/** For calls that don't say in which role they are made. */
export const accessibleMeters: MeterScope = (world, me) => [...new Set([...ownedMeters(world, me), ...rentedMeters(world, me)])]

export const isTenantOf = (account: Account, { useraccountid }: Pick<Meter, 'useraccountid'>) =>
  !!useraccountid && useraccountid === tenantName(account)
export const tenantOf = (world: World, meter: Meter) => world.accounts.find(account => isTenantOf(account, meter))

export const findMeter = (meters: Meter[], pointid: unknown) => meters.find(meter => isSameId(meter.pointid, pointid))

/** A call about one meter. For a meter outside the scope it answers as if there were none. */
export const withMeter =
  (scope: MeterScope, answer: (meter: Meter, ...rest: Parameters<Method>) => object): Method =>
  (record, me, world) => {
    const meter = findMeter(scope(world, me), record.pointid)
    return meter ? answer(meter, record, me, world) : refusal('NoMeter')
  }

/** A call about a room of which the account is the landlord or the tenant. Calls write its id in several ways. */
export const withRoom =
  (answer: (room: Room, ...rest: Parameters<Method>) => object): Method =>
  (record, me, world) => {
    const id = record.roomId ?? record.roomid ?? record.id
    const room = world.rooms.find(row => isSameId(row.id, id) && [row.landlord, row.account].includes(me.accountid))
    return room ? answer(room, record, me, world) : refusal('NotMatchOrOutOfControl')
  }

export const tariffOf = (world: World, meter: Meter) => world.tariffs.find(({ priceid }) => isSameId(priceid, meter.priceid))
export const priceOf = (world: World, meter: Meter) => tariffOf(world, meter)?.pricevalue ?? 0

/** Keypad meters have no connection: whoever stands before them keys the tokens in. */
export const isOnNetwork = ({ metertype }: Meter) => Number(metertype) > 0
export const isOffline = (meter: Meter) => isOnNetwork(meter) && meter.mstatus !== 1

/** What kind of meter has this number. */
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
