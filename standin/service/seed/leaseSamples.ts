// Gives each rented room a wallet and a lease with their history, and some tenants a question to answer.
import { askTenant, checkOut, propose, renewal } from '../leases'
import { settleRoomOrder } from '../roomPayments'
import { changeWallet, deviceRefund, deviceCharge, sharedCostCharge, topUp } from '../roomWallet'
import { newId, formatTime, type Agreement, type Room, type World } from '../world'
import { dateInMonth } from './dates'

export function addLeases(world: World) {
  for (const room of world.rooms) {
    if (!room.account) continue
    // From 2 to 10 months, fixed by the room's id: for 1082, (5410 + 4) % 9 is 5, which gives 7.
    const months = room.name === 'A栋201' ? 10 : 2 + ((Number(room.id) * 5 + 4) % 9)
    addWallet(world, room, months)
    // This tenant has no agreement, and pays no rent through the app.
    if (room.name === 'B栋302') room.rentmoney = null
    else addRent(world, room, months)
  }
  // Needs the agreements that the loop has made.
  addOpenQuestions(world)
  // A room without meters or tenant. Being added after the loop, it gets neither wallet nor lease.
  const { idtype, rootid, address, landlord } = roomNamed(world, 'A栋403')
  world.rooms.push({ id: 999, idtype, rootid, address, landlord, name: 'A栋404', pointids: [], status: 0 })
}

const roomNamed = (world: World, name: string) => world.rooms.find(room => room.name === name)!

function proposeForYear(world: World, room: Room, startTime: string, prepaid: number, isRenewal = false) {
  const terms = { agreementDisc: `${room.name}房租协议`, startTime, rentMoney: room.rentmoney, prepaid }
  return propose(world, room, terms, 12, isRenewal)!
}

/** Rent is paid by the month or by the quarter. Some tenants haven't paid this month yet. */
function addRent(world: World, room: Room, months: number) {
  const id = Number(room.id)
  const prepaid = id % 4 === 3 ? 3 : 1
  const agreement = proposeForYear(world, room, formatTime(dateInMonth(months, 0)), prepaid)
  agreement.state = 'accepted'
  // Room 1082 pays monthly from 7 months ago and stops at 1, so this month is open. Room 1083 pays
  // quarterly, at 3 and at 0.
  for (let monthsAgo = months; monthsAgo >= (id % 3 === 2 ? 1 : 0); monthsAgo -= prepaid)
    payRent(world, room, agreement, dateInMonth(monthsAgo, 0))
}

function payRent(world: World, room: Room, { agreementId, rentMoney, prepaid }: Agreement, at: Date) {
  const order = {
    orderid: newId(world),
    account: room.account!,
    roomid: room.id,
    agreementId,
    status: 0,
    totalmoney: rentMoney * prepaid,
    createtime: formatTime(at),
  }
  world.roomPayments.push(order)
  settleRoomOrder(world, order, at)
}

function addWallet(world: World, room: Room, months: number) {
  // Goes from the oldest month to the newest, and forward within each month, so that the changes
  // are made in order of time. The top-up comes first and covers the month: energy takes at most
  // 122 and the shared cost 8.5 of the 150.
  for (let monthsAgo = months; monthsAgo >= 0; monthsAgo--) {
    const change = (part: number, type: number, value: number, info: string) =>
      changeWallet(world, room, type, value, info, dateInMonth(monthsAgo, part))
    change(0.05, topUp, 150, '银行卡充值')
    // In the current month, week 1 costs 24 + 3 + 0.1 = 27.1. Weeks fall at 0.2 to 0.8 of the
    // month, between the top-up and the shared cost.
    for (const week of [1, 2, 3, 4]) change(week / 5, deviceCharge, -(24 + ((monthsAgo * 7 + week * 3) % 11) + week / 10), '电费')
    change(0.9, sharedCostCharge, -8.5, '公共照明')
    if (monthsAgo === 1) change(0.95, deviceRefund, 12.6, '抄表更正')
  }
}

/** A renewal, and a check-out at each landlord. */
function addOpenQuestions(world: World) {
  // Takes the room's first agreement, so the rooms asked about here must have gone through
  // `addRent`.
  const agreementFor = (room: Room) => world.agreements.find(({ roomid }) => roomid === room.id)!
  const renewedRoom = roomNamed(world, 'A栋202')
  // The renewal starts when the current lease ends, so this is read before the new one is
  // proposed.
  const { dueTime } = agreementFor(renewedRoom)
  askTenant(world, renewedRoom, renewal, proposeForYear(world, renewedRoom, dueTime, 1, true))
  for (const name of ['B栋204短租房', '5栋1203']) {
    const room = roomNamed(world, name)
    askTenant(world, room, checkOut, agreementFor(room))
  }
}
