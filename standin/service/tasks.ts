// What is done to meters by tokens. A task waits, is in progress, and ends with its effect on the meter.
import type { TaskRecord } from '@/app/records/task'
import { aboutMeter, find, offline, onNetwork, priceOf, type Scope } from './scope'
import { done, list, refused, same, within, type Method } from './reply'
import { newId, newToken, now, readStamp, stamp, type Meter, type Task, type World } from './world'

/** Tokentypes, as in `TaskRecord`. */
export const recharge = 1
export const register = 2
const powerLimit = 3
const clearEnergy = 4
const clearTheft = 5
const landlordRelay = 6
const tenantRelay = 7

type Details = Partial<Omit<TaskRecord, 'payrecordid' | 'pointid' | 'tokentype'>>

/** When a task starts and when it ends, in ms after it was asked for. */
const start = 3000
const end = 8000

export function addTask(world: World, meter: Meter, fields: Details & { tokentype: number }, at = now()): Task {
  const payrecordid = newId(world)
  const { pointid, meterno, metername } = meter
  const state = { optstatus: 0, excret: null, opttime: null, notes: null }
  const times = { paytime: stamp(at), createtime: stamp(at), asked: at.getTime() }
  const task = { payrecordid, pointid, meterno, metername, token: newToken(payrecordid), ...state, ...times, ...fields }
  world.tasks.push(task)
  return task
}

const newestFirst = (one: Task, other: Task) => other.asked - one.asked || other.payrecordid - one.payrecordid
const tasksOf = (world: World, meter: Meter) => world.tasks.filter(({ pointid }) => pointid === meter.pointid).sort(newestFirst)
export const newestTask = (world: World, meter: Meter) => tasksOf(world, meter)[0]

/** Brings all tasks to where they are by now. Those of a meter that is offline wait. */
export function runTasks(world: World) {
  for (const task of world.tasks) {
    if (task.optstatus !== 0 && task.optstatus !== 1) continue
    const meter = find(world.meters, task.pointid)
    if (!meter || offline(meter)) continue
    const age = now().getTime() - task.asked
    if (age >= end) finish(task, meter, 1, new Date(task.asked + end))
    else if (age >= start) task.optstatus = 1
  }
}

/** `excret` 1: the meter has done it; 2: somebody has keyed the token in. */
export function finish(task: Task, meter: Meter, excret: 1 | 2, at = now()) {
  Object.assign(task, { optstatus: 2, excret, opttime: stamp(at), notes: excret === 1 ? 'Success' : null })
  // In records of the relay 0 closes it.
  const supply = Number(task.price) === 0 ? 1 : 0
  if (task.tokentype === clearEnergy) meter.enablevalue = 0
  if (task.tokentype === landlordRelay) meter.landrelay = supply
  if (task.tokentype === landlordRelay || task.tokentype === tenantRelay) meter.ctrlstatus = supply
}

export const setParameter = (scope: Scope, allowed: number[]): Method =>
  aboutMeter(scope, (meter, { tokentype, value }, _, world) => {
    const type = Number(tokentype)
    const reason = allowed.includes(type) ? reasonAgainst(world, meter, type, Number(value)) : 'NoAuth'
    if (reason) return refused(reason)
    const task = addTask(world, meter, { tokentype: type, ...detailsOf(world, meter, type, Number(value)) })
    return done({ id: task.payrecordid })
  })

export const landlordCommands = [powerLimit, clearEnergy, clearTheft, landlordRelay]
export const tenantCommands = [tenantRelay]

function reasonAgainst(world: World, meter: Meter, tokentype: number, value: number) {
  if (Number(meter.type) === 9) return 'ApportionOperateNotSupport'
  if (tokentype === powerLimit && !(value >= 1000 && value <= 99999 && value % 10 === 0)) return 'ParamError'
  if (tokentype === clearEnergy && outdated(meter)) return 'DeviceExpired'
  if (tokentype === tenantRelay && (!meter.cantokenrelay || meter.landrelay === 0)) return 'NoAuth'
  const commands = tasksOf(world, meter).filter(task => task.tokentype > register)
  return commands.some(({ asked }) => withinMinute(asked)) ? 'FrequentOperation' : undefined
}

export const withinMinute = (time: number) => now().getTime() - time < 60_000

/** Energy is cleared only where the service has read lately how much there is. */
const outdated = (meter: Meter) => onNetwork(meter) && now().getTime() - readStamp(meter.enabletime).getTime() > 24 * 3600_000

/** What the record tells of a command. */
function detailsOf(world: World, meter: Meter, tokentype: number, value: number): Details {
  if (tokentype === powerLimit) return { price: value }
  if (tokentype === clearEnergy) return { kwh: meter.enablevalue, price: priceOf(world, meter) }
  if (tokentype === landlordRelay || tokentype === tenantRelay) return { price: value === 1 ? 0 : 1 }
  return {}
}

/** The tasks of some meters, or of a period. */
export const taskList =
  (scope: Scope): Method =>
  (query, me, world) => {
    const meters = scope(world, me).filter(
      ({ pointid }) => !query.pointidlist || query.pointidlist.some((id: unknown) => same(id, pointid)),
    )
    const rows = meters.flatMap(meter => tasksOf(world, meter)).filter(({ createtime }) => within(query, createtime))
    return list(rows.sort(newestFirst), query)
  }

/** Somebody has keyed the token in by hand. */
export const confirmToken = (scope: Scope): Method =>
  aboutMeter(scope, (meter, { payrecordid }, _, world) => {
    const task = tasksOf(world, meter).find(row => same(row.payrecordid, payrecordid))
    if (!task || task.optstatus === 2) return refused('NotMatchOrOutOfControl')
    finish(task, meter, 2)
    return done()
  })
