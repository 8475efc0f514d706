// Orders for a room's money and for its rent, and what becomes of them.
import { bankCard, createOrder, pay, virtual } from './orders'
import { cardInfo, charge, declined, sendCode, takeCode } from './bank'
import { agreementOf } from './leases'
import { done, page, refused, same, without, type Method } from './reply'
import { changeWallet, toppedUp } from './roomWallet'
import { aboutRoom } from './scope'
import { newId, now, readStamp, stamp, type Account, type RoomPayment, type World } from './world'

/** States of an order. */
const [unpaid, underWay, paid, lapsed, withoutPayment] = [0, 1, 2, 8, 12]

/** An order with an agreement is for its rent. While one waits for its payment, the room gets no other. */
export const orderForRoom = aboutRoom((room, { amount, agreementid }, me, world) => {
  const agreement = agreementid === undefined ? undefined : agreementOf(world, room)
  if (agreementid !== undefined && !same(agreement?.agreementId, agreementid)) return refused('ParamError')
  const totalmoney = Number(amount)
  const landlord = world.accounts.find(({ accountid }) => accountid === room.landlord)!
  const least = agreement || me === landlord ? 0 : (landlord.minpayvalue ?? 0)
  if (!(totalmoney > 0 && totalmoney >= least)) return refused('OutOfRangeByLand', { success: 55 })
  if (world.roomPayments.some(({ roomid, status }) => roomid === room.id && status <= underWay)) return { success: 22 }
  const order: RoomPayment = {
    orderid: newId(world),
    account: me.accountid,
    roomid: room.id,
    agreementId: agreement?.agreementId,
    status: unpaid,
    totalmoney,
    paymoney: 0,
    createtime: stamp(),
  }
  world.roomPayments.push(order)
  return done({ orderid: order.orderid, paymoney: totalmoney })
})

const toPay = (world: World, me: Account, orderid: unknown) =>
  world.roomPayments.find(row => same(row.orderid, orderid) && row.account === me.accountid && row.status === unpaid)

export const payOrderSms: Method = ({ orderid, phonenum }, me, world) => {
  const order = toPay(world, me, orderid)
  return order ? sendCode(world, me, phonenum, 'pay', order.totalmoney) : declined('订单已失效')
}

export const payOrder: Method = (request, me, world) => {
  const order = toPay(world, me, request.orderid)
  if (!order) return declined('订单已失效')
  if (!cardInfo(request.cardnum).validated) return declined('银行卡号有误')
  if (!takeCode(world, me, request, 'pay', order.totalmoney)) return declined('短信验证码错误或已失效')
  order.bill = billFor(world, me, order, bankCard)
  const answer = charge(world, order.bill, request.cardnum)
  runRoomPayments(world)
  return answer
}

/** The landlord books it as paid. */
export const payFake: Method = ({ orderid }, me, world) => {
  const order = toPay(world, me, orderid)
  const room = world.rooms.find(({ id }) => id === order?.roomid)
  if (!order || room?.landlord !== me.accountid) return refused('NoLandAuth')
  order.bill = billFor(world, me, order, virtual)
  pay(world, order.bill)
  runRoomPayments(world)
  return done()
}

/** The payment of a room's order stands among all other bills, under the room's name. */
function billFor(world: World, me: Account, { roomid, agreementId, totalmoney }: RoomPayment, way: 2 | 128) {
  const { landlord, name } = world.rooms.find(({ id }) => id === roomid)!
  const room = { pointid: 0, devicetype: 0, landlord, meterno: agreementId ? '房租' : '房间钱包', metername: name ?? '' } as const
  return createOrder(world, me, room, way, agreementId ? { mrent: totalmoney } : { money: totalmoney })
}

/** Brings orders to the state of their payments. After a refused payment the order can be paid again; one never paid lapses. */
export function runRoomPayments(world: World) {
  for (const order of world.roomPayments) {
    if (order.status > underWay) continue
    if (order.bill?.status === 2) settle(world, order)
    else if (order.bill?.status === 0) order.status = underWay
    else if (now().getTime() - readStamp(order.createtime).getTime() > 5 * 60_000) order.status = lapsed
  }
}

export function settle(world: World, order: RoomPayment, at?: Date) {
  const free = order.bill?.ordertype === virtual
  order.status = free ? withoutPayment : paid
  order.paymoney = order.totalmoney
  const agreement = world.agreements.find(({ agreementId }) => agreementId === order.agreementId)
  if (agreement) agreement.paid += order.totalmoney
  const room = world.rooms.find(({ id }) => id === order.roomid)!
  if (!agreement) changeWallet(world, room, toppedUp, order.totalmoney, free ? '虚拟充值' : '银行卡充值', at)
}

export const rentPayments = aboutRoom((room, { agreementid, ...query }, _, world) =>
  page(
    world.roomPayments
      .filter(({ roomid, agreementId }) => roomid === room.id && !!agreementId && same(agreementId, agreementid))
      .map(row => without(row, 'account', 'roomid', 'agreementId', 'bill'))
      .reverse(),
    query,
  ),
)
