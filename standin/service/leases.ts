// Leases, from renting out to check-out. What the landlord starts, the tenant has to accept.
import type { LeaseCode as AppLeaseCode } from '@/app/store/roomCalls'
import { success, list, listWithoutTotal, refusal, isSameId, omit, type Method } from './reply'
import { balanceOf, changeWallet, checkOutPayout } from './roomWallet'
import { withRoom, findMeter } from './scope'
import { Role, newId, parseTime, formatTime, tenantName, type Agreement, type Question, type Room, type World } from './world'

/** Stand-ins import only types from the app. The compiler checks that these values are the same. */
export const LeaseCode: typeof AppLeaseCode = {
  Done: 1,
  Failed: 51,
  TermsMismatch: 53,
  AlreadyRentedOut: 56,
  NoTenant: 100,
  LeaseExists: 101,
  PastEndOfLease: 102,
}
/** `status` of a room. */
const [vacant, occupied, awaitingAnswer] = [0, 2, 4]
/** `type` of a question. */
export const [rental, renewal, checkOut] = [1, 2, 3] as const

const asLandlord = (answer: Parameters<typeof withRoom>[0]) =>
  withRoom((room, record, me, world) =>
    room.landlord === me.accountid ? answer(room, record, me, world) : refusal('NoLandAuth'),
  )

// Agreements

/** In a shorter month, returns the last day. */
function addMonths(time: string, months: number) {
  const date = parseTime(time)
  const day = date.getDate()
  date.setMonth(date.getMonth() + months, 1)
  date.setDate(Math.min(day, new Date(date.getFullYear(), date.getMonth() + 1, 0).getDate()))
  return formatTime(date)
}

function addDays(time: string, days: number) {
  const date = parseTime(time)
  date.setDate(date.getDate() + days)
  return formatTime(date)
}

const isOver = ({ dueTime }: Agreement) => dueTime <= formatTime()

/** The first accepted agreement that isn't over, even if it hasn't begun yet. */
export const findActiveAgreement = (world: World, { id }: Room) =>
  world.agreements.find(row => row.roomid === id && row.state === 'accepted' && !isOver(row))

/** `status` of an agreement. */
const [inForce, notYetInForce, renewalInForce, over, refused] = [1, 2, 3, 4, 5]

function statusOf(agreement: Agreement) {
  const { state, startTime } = agreement
  if (state === 'refused') return refused
  if (state === 'ended' || isOver(agreement)) return over
  if (state === 'proposed' || startTime.slice(0, 10) > formatTime().slice(0, 10)) return notYetInForce
  return agreement.isRenewal ? renewalInForce : inForce
}

/** The next payment, and what is owed today. Rent is paid in advance, for `prepaid` months at a time. */
export function nextPaymentOf({ startTime, dueTime, rentMoney, prepaid, paidRent, deferred }: Agreement) {
  const each = rentMoney * prepaid
  const next = Math.floor(paidRent / each)
  const firstDay = (payment: number) => addMonths(startTime, payment * prepaid)
  const payDay = (payment: number) => addDays(firstDay(payment), deferred?.payment === payment ? deferred.days : 0)
  if (firstDay(next) >= dueTime) return { timeOfPayment: null, totalAmountMoney: 0, paidAmountMoney: 0, unPaidAmountMoney: 0 }
  let owed = 0
  for (let payment = next; firstDay(payment) < dueTime && payDay(payment) <= formatTime(); payment++) owed += each
  const paidAmountMoney = paidRent - next * each
  return {
    timeOfPayment: payDay(next),
    totalAmountMoney: each,
    paidAmountMoney,
    unPaidAmountMoney: Math.max(0, owed - paidAmountMoney),
  }
}

const toAgreementRecord = (agreement: Agreement) => ({
  ...omit(agreement, 'state', 'isRenewal', 'paidRent', 'deferred'),
  status: statusOf(agreement),
  // Here, not the rent of one month, but of all months that are paid at once.
  rentMoney: agreement.rentMoney * agreement.prepaid,
  paymentTime: agreement.state === 'accepted' ? nextPaymentOf(agreement).timeOfPayment : null,
})

interface Terms {
  agreementDisc?: string | null
  startTime?: unknown
  rentMoney?: unknown
  prepaid?: unknown
}

/** Returns undefined if an amount is missing, or if the lease isn't a multiple of the months that are paid at once. */
export function propose(world: World, room: Room, terms: Terms, months: unknown, isRenewal = false): Agreement | undefined {
  const [lease, prepaid, rentMoney] = [months, terms.prepaid, terms.rentMoney].map(Number) as [number, number, number]
  if (!(lease > 0 && prepaid > 0 && rentMoney > 0) || lease % prepaid) return undefined
  const startTime = formatTime(typeof terms.startTime === 'number' ? new Date(terms.startTime) : parseTime(terms.startTime))
  const agreement: Agreement = {
    agreementId: newId(world),
    roomid: room.id,
    agreementDisc: terms.agreementDisc,
    rentMoney,
    prepaid,
    startTime,
    dueTime: addMonths(startTime, lease),
    state: 'proposed',
    isRenewal,
    paidRent: 0,
  }
  world.agreements.push(agreement)
  return agreement
}

// What the landlord starts

export function askTenant(world: World, room: Room, type: Question['type'], agreement?: Agreement) {
  const { agreementId } = agreement ?? {}
  world.questions.push({ messageId: newId(world), type, account: room.account!, roomid: room.id, agreementId })
  if (type !== renewal) room.status = awaitingAnswer
}

/** Without terms (`obj`), the tenant pays no rent through the app. */
export const rentOut = asLandlord((room, { tenantaccountid, obj, lease }, _, world) => {
  if (Number(room.status) !== vacant) return { success: LeaseCode.AlreadyRentedOut }
  const tenant = world.accounts.find(account => account.roles.includes(Role.Tenant) && tenantName(account) === tenantaccountid)
  if (!tenant) return refusal('NoAccount')
  const agreement = obj && propose(world, room, obj, lease)
  if (obj && !agreement) return { success: LeaseCode.TermsMismatch }
  room.account = tenant.accountid
  askTenant(world, room, rental, agreement)
  return success()
})

export const renew: Method = ({ obj, lease }, me, world) =>
  asLandlord(room => {
    if (Number(room.status) !== occupied) return { success: LeaseCode.NoTenant }
    if (world.agreements.some(row => row.roomid === room.id && statusOf(row) === notYetInForce))
      return { success: LeaseCode.LeaseExists }
    const agreement = propose(world, room, obj, lease, true)
    if (!agreement) return { success: LeaseCode.TermsMismatch }
    askTenant(world, room, renewal, agreement)
    return success()
  })({ id: obj?.objectId }, me, world)

export const defer = asLandlord((room, { delayDays }, _, world) => {
  const agreement = findActiveAgreement(world, room)
  const { timeOfPayment = null } = agreement ? nextPaymentOf(agreement) : {}
  if (!agreement || !timeOfPayment || !(delayDays >= 0 && delayDays <= 14)) return { success: LeaseCode.Failed }
  if (addDays(timeOfPayment, delayDays) > agreement.dueTime) return { success: LeaseCode.PastEndOfLease }
  const payment = Math.floor(agreement.paidRent / (agreement.rentMoney * agreement.prepaid))
  const before = agreement.deferred?.payment === payment ? agreement.deferred.days : 0
  agreement.deferred = { payment, days: before + delayDays }
  return success()
})

export const stopRenting = asLandlord((room, _, __, world) => {
  if (Number(room.status) !== occupied) return refusal()
  askTenant(world, room, checkOut, findActiveAgreement(world, room))
  return success()
})

// What the tenant answers

export const questions: Method = (_, me, world) =>
  list(
    world.questions
      .filter(({ account }) => account === me.accountid)
      .map(({ messageId, type, agreementId }) => {
        const { rentMoney, startTime, dueTime } = world.agreements.find(row => row.agreementId === agreementId) ?? {}
        return { messageId, type, rentMoney, startTime, dueTime }
      }),
  )

/** `status` 2 accepts, 3 refuses. */
export const answerQuestion: Method = ({ messageId, status }, me, world) => {
  const question = world.questions.find(row => isSameId(row.messageId, messageId) && row.account === me.accountid)
  if (!question || ![2, 3].includes(Number(status))) return refusal('ParamError')
  const accepted = Number(status) === 2
  const room = world.rooms.find(({ id }) => id === question.roomid)!
  const agreement = world.agreements.find(row => row.agreementId === question.agreementId)
  world.questions.splice(world.questions.indexOf(question), 1)
  if (agreement && question.type !== checkOut) agreement.state = accepted ? 'accepted' : 'refused'
  if (question.type === rental) (accepted ? moveIn : setFree)(world, room)
  if (question.type === checkOut) {
    if (accepted) moveOut(world, room)
    else room.status = occupied
  }
  return success()
}

function moveIn(world: World, room: Room) {
  room.status = occupied
  room.rentmoney = findActiveAgreement(world, room)?.rentMoney ?? null
  assignMeters(
    world,
    room,
    world.accounts.find(({ accountid }) => accountid === room.account),
  )
}

function moveOut(world: World, room: Room) {
  changeWallet(world, room, checkOutPayout, -balanceOf(world, room), '退租结算')
  assignMeters(world, room, undefined)
  setFree(world, room)
}

function setFree(world: World, room: Room) {
  Object.assign(room, { status: vacant, account: null, rentmoney: null })
  world.questions = world.questions.filter(({ roomid }) => roomid !== room.id)
  for (const row of world.agreements) if (row.roomid === room.id && row.state !== 'refused') row.state = 'ended'
}

function assignMeters(world: World, { pointids }: Room, tenant: World['accounts'][number] | undefined) {
  for (const meter of pointids.map(pointid => findMeter(world.meters, pointid)))
    if (meter) Object.assign(meter, { useraccountid: tenant ? tenantName(tenant) : null, ctrlstatus: tenant ? 1 : 0 })
}

// What landlord and tenant can look up

export const roomDetail = withRoom((room, _, __, world) => {
  const tenant = world.accounts.find(({ accountid }) => accountid === room.account)
  const agreement = findActiveAgreement(world, room)
  const place = world.addresses.find(({ id }) => isSameId(id, room.rootid))?.addressinfo?.address ?? ''
  const { agreementId, rentMoney, prepaid, startTime, dueTime } = agreement ?? {}
  return success({
    item: {
      roomDisc: room.name,
      roomStatus: room.status,
      gisAddress: place.replaceAll('/', '') + (room.address ?? ''),
      accountName: tenant?.accountname,
      accountId: tenant && tenantName(tenant),
      remainValue: balanceOf(world, room),
      agreementId,
      rentMoney,
      prepaid,
      startTime,
      dueTime,
      ...(agreement && nextPaymentOf(agreement)),
    },
  })
})

export const roomDevices = withRoom((room, _, __, world) =>
  list(
    room.pointids.flatMap(pointid => {
      const meter = findMeter(world.meters, pointid)
      if (!meter) return []
      const { devicetype, type, metername, commaddress, enablevalue, ctrlstatus } = meter
      return [{ devicetype, pointid, type, metername, commaddress, enablevalue, ctrlstatus }]
    }),
  ),
)

export const agreementHistory = withRoom((room, query, _, world) =>
  listWithoutTotal(
    world.agreements
      .filter(({ roomid }) => roomid === room.id)
      .map(toAgreementRecord)
      .reverse(),
    query,
  ),
)

export const activeAgreement = withRoom((room, _, __, world) => {
  const agreement = findActiveAgreement(world, room)
  return agreement ? success({ item: toAgreementRecord(agreement) }) : refusal()
})
