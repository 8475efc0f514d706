/*
 * Keeps the commands sent to meters as tasks and carries them out after a delay. `setParameter`
 * checks a command and adds its task with `optstatus` 0; `runTasks` moves it to 1 and then 2 by
 * the time since the request. There is no timer here, so states advance only when `runTasks` is
 * called. `confirmToken` can finish a task earlier. Both ways end in `finishTask`, which is where
 * a command changes the meter.
 */
import type { TaskRecord } from '@/app/records/task'
import type { Tokentype } from '@/app/records/tokenKinds'
import { isApportionMeter, withMeter, findMeter, isOffline, isOnNetwork, priceOf, type MeterScope } from './scope'
import { success, list, refusal, isSameId, isWithin, type Method } from './reply'
import { tokentypes } from './tokentypes'
import { newId, newToken, now, parseTime, formatTime, type Meter, type Task, type World } from './world'

const { recharge, register, limitPower, clearEnergy, clearTheft, switchByLandlord, switchByTenant } = tokentypes
export const landlordCommands = [limitPower, clearEnergy, clearTheft, switchByLandlord]
export const tenantCommands = [switchByTenant]

type Details = Partial<Omit<TaskRecord, 'payrecordid' | 'pointid' | 'tokentype'>>

/** In ms after the request. */
const startDelay = 3000
/**
 * Also counted from the request, so a task spends five seconds in state 1.
 */
const endDelay = 8000

export function addTask(world: World, meter: Meter, fields: Details & { tokentype: Tokentype }, at = now()): Task {
  const payrecordid = newId(world)
  const { pointid, meterno, metername } = meter
  const state = { optstatus: 0, excret: null, opttime: null, notes: null }
  const times = { paytime: formatTime(at), createtime: formatTime(at), requestedAt: at.getTime() }
  // `fields` comes last, so a caller can override the initial state and times.
  const task = { payrecordid, pointid, meterno, metername, token: newToken(payrecordid), ...state, ...times, ...fields }
  world.tasks.push(task)
  return task
}

/**
 * Ids rise, so of two tasks requested in the same millisecond the one added later comes first.
 */
const newestFirst = (one: Task, other: Task) => other.requestedAt - one.requestedAt || other.payrecordid - one.payrecordid
/**
 * `filter` makes a new array, so sorting leaves `world.tasks` in its order.
 */
const tasksOf = (world: World, meter: Meter) => world.tasks.filter(({ pointid }) => pointid === meter.pointid).sort(newestFirst)
export const newestTask = (world: World, meter: Meter) => tasksOf(world, meter)[0]

export function runTasks(world: World) {
  for (const task of world.tasks) {
    if (task.optstatus !== 0 && task.optstatus !== 1) continue
    const meter = findMeter(world.meters, task.pointid)
    // Tasks of an offline meter wait unchanged. Their age goes on growing, so they may finish in
    // the first run after it is back.
    if (!meter || isOffline(meter)) continue
    const age = now().getTime() - task.requestedAt
    // If the first run comes 20 s after the request, the task skips state 1 and is dated 8 s after
    // the request, as if it had been run in time.
    if (age >= endDelay) finishTask(task, meter, 1, new Date(task.requestedAt + endDelay))
    else if (age >= startDelay) task.optstatus = 1
  }
}

/** `excret` 1: the meter has carried it out; 2: the token was typed in. */
export function finishTask(task: Task, meter: Meter, excret: 1 | 2, at = now()) {
  Object.assign(task, { optstatus: 2, excret, opttime: formatTime(at), notes: excret === 1 ? 'Success' : null })
  // `price` 0 means that the supply is on.
  const supply = Number(task.price) === 0 ? 1 : 0
  if (task.tokentype === clearEnergy) meter.enablevalue = 0
  // The landlord's switch sets both fields, the tenant's only `ctrlstatus`. A `landrelay` of 0
  // then keeps the tenant from switching.
  if (task.tokentype === switchByLandlord) meter.landrelay = supply
  if (isSwitch(task.tokentype)) meter.ctrlstatus = supply
}

export const setParameter = (scope: MeterScope, allowed: Tokentype[]): Method =>
  withMeter(scope, (meter, request, _, world) => {
    const tokentype = allowed.find(allowedType => allowedType === Number(request.tokentype))
    if (!tokentype) return refusal('NoAuth')
    const value = Number(request.value)
    const reason = validateCommand(world, meter, tokentype, value)
    if (reason) return refusal(reason)
    const task = addTask(world, meter, { tokentype, ...detailsOf(world, meter, tokentype, value) })
    // This id is the `payrecordid` that `confirmToken` expects.
    return success({ id: task.payrecordid })
  })

const isSwitch = (tokentype: Tokentype) => tokentype === switchByLandlord || tokentype === switchByTenant

function validateCommand(world: World, meter: Meter, tokentype: Tokentype, value: number) {
  if (isApportionMeter(meter)) return 'ApportionOperateNotSupport'
  // Steps of 10 make 99990 the highest limit; 1005 is refused, and so is NaN.
  if (tokentype === limitPower && !(value >= 1000 && value <= 99999 && value % 10 === 0)) return 'ParamError'
  // Without an `enabletime` the age is NaN and the reading doesn't count as old.
  if (tokentype === clearEnergy && hasOldReading(meter)) return 'DeviceExpired'
  if (tokentype === switchByTenant && (!meter.cantokenrelay || meter.landrelay === 0)) return 'NoAuth'
  // Recharges and registrations don't count towards the one-minute pause; finished commands do.
  const commands = tasksOf(world, meter).filter(task => task.tokentype !== recharge && task.tokentype !== register)
  return commands.some(({ requestedAt }) => isWithinLastMinute(requestedAt)) ? 'FrequentOperation' : undefined
}

export const isWithinLastMinute = (time: number) => now().getTime() - time < 60_000

/** The service clears energy only if it knows from a recent reading how much is left. */
const hasOldReading = (meter: Meter) =>
  isOnNetwork(meter) && now().getTime() - parseTime(meter.enabletime).getTime() > 24 * 3600_000

function detailsOf(world: World, meter: Meter, tokentype: Tokentype, value: number): Details {
  if (tokentype === limitPower) return { price: value }
  // Records the remaining energy now, because `finishTask` sets it to 0.
  if (tokentype === clearEnergy) return { kwh: meter.enablevalue, price: priceOf(world, meter) }
  // Inverted: value 1 is stored as `price` 0, which `finishTask` turns into supply 1.
  if (isSwitch(tokentype)) return { price: value === 1 ? 0 : 1 }
  return {}
}

export const taskList =
  (scope: MeterScope): Method =>
  (query, me, world) => {
    // Without a `pointidlist` all meters in scope count, with an empty one none. Ids outside the
    // scope have no effect.
    const meters = scope(world, me).filter(
      ({ pointid }) => !query.pointidlist || query.pointidlist.some((id: unknown) => isSameId(id, pointid)),
    )
    const rows = meters.flatMap(meter => tasksOf(world, meter)).filter(({ createtime }) => isWithin(query, createtime))
    // Each meter's tasks are sorted only among themselves, so the joined list needs sorting again.
    return list(rows.sort(newestFirst), query)
  }

/** The user reports that the token was typed into the meter. */
export const confirmToken = (scope: MeterScope): Method =>
  withMeter(scope, (meter, { payrecordid }, _, world) => {
    const task = tasksOf(world, meter).find(row => isSameId(row.payrecordid, payrecordid))
    // A finished task can't be confirmed again, which would repeat its effect on the meter.
    if (!task || task.optstatus === 2) return refusal('NotMatchOrOutOfControl')
    finishTask(task, meter, 2)
    return success()
  })
