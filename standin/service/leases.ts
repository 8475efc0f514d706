// A room from renting out to check-out: what the landlord starts waits for the tenant's answer.
import { done, list, page, refused, same, without, type Method } from './reply'
import { balanceOf, changeWallet, checkedOut } from './roomWallet'
import { aboutRoom, find } from './scope'
import { newId, readStamp, stamp, tenantName, type Agreement, type Question, type Room, type World } from './world'

/** States of a room. */
const [free, livedIn, waits] = [0, 2, 4]
/** Kinds of questions to the tenant. */
const [rental, renewal, checkOut] = [1, 2, 3] as const

const asLandlord = (answer: Parameters<typeof aboutRoom>[0]) =>
  aboutRoom((room, record, me, world) =>
    room.landlord === me.accountid ? answer(room, record, me, world) : refused('NoLandAuth'),
  )

// Agreements

/** The same day so many months later, or the last one of a shorter month. */
function monthsAfter(time: string, months: number) {
  const date = readStamp(time)
  const day = date.getDate()
  date.setMonth(date.getMonth() + months, 1)
  date.setDate(Math.min(day, new Date(date.getFullYear(), date.getMonth() + 1, 0).getDate()))
  return stamp(date)
}

function daysAfter(time: string, days: number) {
  const date = readStamp(time)
  date.setDate(date.getDate() + days)
  return stamp(date)
}

const isOver = ({ dueTime }: Agreement) => dueTime <= stamp()

/** The agreement in force: the first that the tenant has accepted and that isn't over, even if it hasn't begun yet. */
export const agreementOf = (world: World, { id }: Room) =>
  world.agreements.find(row => row.roomid === id && row.state === 'accepted' && !isOver(row))

function statusOf(agreement: Agreement) {
  const { state, startTime } = agreement
  if (state === 'refused') return 5
  if (state === 'ended' || isOver(agreement)) return 4
  if (state === 'asked' || startTime.slice(0, 10) > stamp().slice(0, 10)) return 2
  return agreement.renewal ? 3 : 1
}

/** Rent is paid ahead, for `prepaid` months at a time. When and how much comes next, and what is owed today? */
export function rentOf({ startTime, dueTime, rentMoney, prepaid, paid, deferred }: Agreement) {
  const each = rentMoney * prepaid
  const next = Math.floor(paid / each)
  const firstDay = (payment: number) => monthsAfter(startTime, payment * prepaid)
  const payDay = (payment: number) => daysAfter(firstDay(payment), deferred?.payment === payment ? deferred.days : 0)
  if (firstDay(next) >= dueTime) return { timeOfPayment: null, totalAmountMoney: 0, paidAmountMoney: 0, unPaidAmountMoney: 0 }
  let owed = 0
  for (let payment = next; firstDay(payment) < dueTime && payDay(payment) <= stamp(); payment++) owed += each
  const paidAmountMoney = paid - next * each
  return {
    timeOfPayment: payDay(next),
    totalAmountMoney: each,
    paidAmountMoney,
    unPaidAmountMoney: Math.max(0, owed - paidAmountMoney),
  }
}

const shown = (agreement: Agreement) => ({
  ...without(agreement, 'state', 'renewal', 'paid', 'deferred'),
  status: statusOf(agreement),
  // Not a month's rent, as elsewhere, but what is paid at once.
  rentMoney: agreement.rentMoney * agreement.prepaid,
  paymentTime: agreement.state === 'accepted' ? rentOf(agreement).timeOfPayment : null,
})

interface Terms {
  agreementDisc?: string | null
  startTime?: unknown
  rentMoney?: unknown
  prepaid?: unknown
}

/** Undefined where an amount is missing, or where the lease isn't a multiple of the months paid ahead. */
export function propose(world: World, room: Room, terms: Terms, months: unknown, isRenewal = false): Agreement | undefined {
  const [lease, prepaid, rentMoney] = [months, terms.prepaid, terms.rentMoney].map(Number) as [number, number, number]
  if (!(lease > 0 && prepaid > 0 && rentMoney > 0) || lease % prepaid) return undefined
  const startTime = stamp(typeof terms.startTime === 'number' ? new Date(terms.startTime) : readStamp(terms.startTime))
  const agreement: Agreement = {
    agreementId: newId(world),
    roomid: room.id,
    agreementDisc: terms.agreementDisc,
    rentMoney,
    prepaid,
    startTime,
    dueTime: monthsAfter(startTime, lease),
    state: 'asked',
    renewal: isRenewal,
    paid: 0,
  }
  world.agreements.push(agreement)
  return agreement
}

// What the landlord starts

export function ask(world: World, room: Room, type: Question['type'], agreement?: Agreement) {
  const { agreementId } = agreement ?? {}
  world.questions.push({ messageId: newId(world), type, account: room.account!, roomid: room.id, agreementId })
  if (type !== renewal) room.status = waits
}

/** Without terms the tenant pays no rent through the app. */
export const rentOut = asLandlord((room, { tenantaccountid, obj, lease }, _, world) => {
  if (Number(room.status) !== free) return { success: 56 }
  const tenant = world.accounts.find(account => account.roles.includes(22) && tenantName(account) === tenantaccountid)
  if (!tenant) return refused('NoAccount')
  const agreement = obj && propose(world, room, obj, lease)
  if (obj && !agreement) return { success: 53 }
  room.account = tenant.accountid
  ask(world, room, rental, agreement)
  return done()
})

export const renew: Method = ({ obj, lease }, me, world) =>
  asLandlord(room => {
    if (Number(room.status) !== livedIn) return { success: 100 }
    if (world.agreements.some(row => row.roomid === room.id && statusOf(row) === 2)) return { success: 101 }
    const agreement = propose(world, room, obj, lease, true)
    if (!agreement) return { success: 53 }
    ask(world, room, renewal, agreement)
    return done()
  })({ id: obj?.objectId }, me, world)

/** The next rent may come some days later, but not after the end of the lease. */
export const defer = asLandlord((room, { delayDays }, _, world) => {
  const agreement = agreementOf(world, room)
  const { timeOfPayment = null } = agreement ? rentOf(agreement) : {}
  if (!agreement || !timeOfPayment || !(delayDays >= 0 && delayDays <= 14)) return { success: 51 }
  if (daysAfter(timeOfPayment, delayDays) > agreement.dueTime) return { success: 102 }
  const payment = Math.floor(agreement.paid / (agreement.rentMoney * agreement.prepaid))
  const before = agreement.deferred?.payment === payment ? agreement.deferred.days : 0
  agreement.deferred = { payment, days: before + delayDays }
  return done()
})

export const stopRenting = asLandlord((room, _, __, world) => {
  if (Number(room.status) !== livedIn) return refused()
  ask(world, room, checkOut, agreementOf(world, room))
  return done()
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

/** `status` 2 accepts. A question can be answered once. */
export const answerQuestion: Method = ({ messageId, status }, me, world) => {
  const question = world.questions.find(row => same(row.messageId, messageId) && row.account === me.accountid)
  if (!question || ![2, 3].includes(Number(status))) return refused('ParamError')
  const accepted = Number(status) === 2
  const room = world.rooms.find(({ id }) => id === question.roomid)!
  const agreement = world.agreements.find(row => row.agreementId === question.agreementId)
  world.questions.splice(world.questions.indexOf(question), 1)
  if (agreement && question.type !== checkOut) agreement.state = accepted ? 'accepted' : 'refused'
  if (question.type === rental) (accepted ? moveIn : setFree)(world, room)
  if (question.type === checkOut) {
    if (accepted) moveOut(world, room)
    else room.status = livedIn
  }
  return done()
}

function moveIn(world: World, room: Room) {
  room.status = livedIn
  room.rentmoney = agreementOf(world, room)?.rentMoney ?? null
  supply(
    world,
    room,
    world.accounts.find(({ accountid }) => accountid === room.account),
  )
}

/** What is left of the tenant's money goes back. */
function moveOut(world: World, room: Room) {
  changeWallet(world, room, checkedOut, -balanceOf(world, room), '退租结算')
  supply(world, room, undefined)
  setFree(world, room)
}

function setFree(world: World, room: Room) {
  Object.assign(room, { status: free, account: null, rentmoney: null })
  world.questions = world.questions.filter(({ roomid }) => roomid !== room.id)
  for (const row of world.agreements) if (row.roomid === room.id && row.state !== 'refused') row.state = 'ended'
}

/** The meters of a room are its tenant's; without one they are switched off. */
function supply(world: World, { pointids }: Room, tenant: World['accounts'][number] | undefined) {
  for (const meter of pointids.map(pointid => find(world.meters, pointid)))
    if (meter) Object.assign(meter, { useraccountid: tenant ? tenantName(tenant) : null, ctrlstatus: tenant ? 1 : 0 })
}

// What landlord and tenant can look up

export const roomDetail = aboutRoom((room, _, __, world) => {
  const tenant = world.accounts.find(({ accountid }) => accountid === room.account)
  const agreement = agreementOf(world, room)
  const place = world.addresses.find(({ id }) => same(id, room.rootid))?.addressinfo?.address ?? ''
  const { agreementId, rentMoney, prepaid, startTime, dueTime } = agreement ?? {}
  return done({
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
      ...(agreement && rentOf(agreement)),
    },
  })
})

export const devicesIn = aboutRoom((room, _, __, world) =>
  list(
    room.pointids.flatMap(pointid => {
      const meter = find(world.meters, pointid)
      if (!meter) return []
      const { devicetype, type, metername, commaddress, enablevalue, ctrlstatus } = meter
      return [{ devicetype, pointid, type, metername, commaddress, enablevalue, ctrlstatus }]
    }),
  ),
)

/** The latest first. */
export const agreementsOf = aboutRoom((room, query, _, world) =>
  page(
    world.agreements
      .filter(({ roomid }) => roomid === room.id)
      .map(shown)
      .reverse(),
    query,
  ),
)

export const activeAgreement = aboutRoom((room, _, __, world) => {
  const agreement = agreementOf(world, room)
  return agreement ? done({ item: shown(agreement) }) : refused()
})
