// Which meters an account sees, and what follows from a meter's record.
import { refused, same, type Method } from './reply'
import { tenantName, type Account, type Meter, type Room, type World } from './world'

/** The meters that a call is about. */
export type Scope = (world: World, me: Account) => Meter[]

/** The meters of the landlord; an admin sees all. */
export const owned: Scope = (world, me) =>
  world.meters.filter(({ landlord }) => landlord === me.accountid || me.roles.includes(15))

/** The meters that the tenant uses. */
export const rented: Scope = (world, me) => world.meters.filter(meter => isTenantOf(me, meter))

/** For calls about water meters alone. */
export const waterOf =
  (scope: Scope): Scope =>
  (world, me) =>
    scope(world, me).filter(({ devicetype }) => devicetype === 1)

/** For calls that don't say in which role they are made. */
export const known: Scope = (world, me) => [...new Set([...owned(world, me), ...rented(world, me)])]

export const isTenantOf = (account: Account, { useraccountid }: Pick<Meter, 'useraccountid'>) =>
  !!useraccountid && useraccountid === tenantName(account)
export const tenantOf = (world: World, meter: Meter) => world.accounts.find(account => isTenantOf(account, meter))

export const find = (meters: Meter[], pointid: unknown) => meters.find(meter => same(meter.pointid, pointid))

/** A call about one meter. For a meter outside the scope it answers as if there were none. */
export const aboutMeter =
  (scope: Scope, answer: (meter: Meter, ...rest: Parameters<Method>) => object): Method =>
  (record, me, world) => {
    const meter = find(scope(world, me), record.pointid)
    return meter ? answer(meter, record, me, world) : refused('NoMeter')
  }

/** A call about a room of which the account is the landlord or the tenant. Calls write its id in several ways. */
export const aboutRoom =
  (answer: (room: Room, ...rest: Parameters<Method>) => object): Method =>
  (record, me, world) => {
    const id = record.roomId ?? record.roomid ?? record.id
    const room = world.rooms.find(row => same(row.id, id) && [row.landlord, row.account].includes(me.accountid))
    return room ? answer(room, record, me, world) : refused('NotMatchOrOutOfControl')
  }

export const tariffOf = (world: World, meter: Meter) => world.tariffs.find(({ priceid }) => same(priceid, meter.priceid))
export const priceOf = (world: World, meter: Meter) => tariffOf(world, meter)?.pricevalue ?? 0

/** Keypad meters have no connection: whoever stands before them keys the tokens in. */
export const onNetwork = ({ metertype }: Meter) => Number(metertype) > 0
export const offline = (meter: Meter) => onNetwork(meter) && meter.mstatus !== 1

/** What kind of meter has this number. */
export function kindOfNumber(meterno: string) {
  const kinds: [start: RegExp, metertype: number][] = [
    [/^(461|4319|40|42)/, 11],
    [/^45/, 17],
    [/^44/, 12],
    [/^38/, 10],
    [/^39/, -1],
  ]
  return kinds.find(([start]) => start.test(meterno))?.[1] ?? 0
}
