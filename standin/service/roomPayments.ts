// Orders that top up a room's wallet or pay its rent.
import { bankCard, createOrder, pay, virtual } from './orders'
import { cardInfo, charge, bankRefusal, sendCode, redeemCode } from './bank'
import { findActiveAgreement } from './leases'
import { success, listWithoutTotal, refusal, isSameId, omit, type Method } from './reply'
import { changeWallet, topUp } from './roomWallet'
import { withRoom } from './scope'
import { OrderStatus, DeviceType, newId, now, parseTime, formatTime, type Account, type RoomPayment, type World } from './world'

/** `success` of a refused order. */
const [orderExists, belowMinimum] = [22, 55]
/** `status` of an order. */
const [unpaid, pending, paid, expired, withoutPayment] = [0, 1, 2, 8, 12]

/** With an `agreementid`, the order pays the rent. A room can't have a second order while one waits for its payment. */
export const createRoomOrder = withRoom((room, { amount, agreementid }, me, world) => {
  const agreement = agreementid === undefined ? undefined : findActiveAgreement(world, room)
  if (agreementid !== undefined && !isSameId(agreement?.agreementId, agreementid)) return refusal('ParamError')
  const totalmoney = Number(amount)
  const landlord = world.accounts.find(({ accountid }) => accountid === room.landlord)!
  const minAmount = agreement || me === landlord ? 0 : (landlord.minpayvalue ?? 0)
  if (!(totalmoney > 0 && totalmoney >= minAmount)) return refusal('OutOfRangeByLand', { success: belowMinimum })
  if (world.roomPayments.some(({ roomid, status }) => roomid === room.id && status <= pending)) return { success: orderExists }
  const order: RoomPayment = {
    orderid: newId(world),
    account: me.accountid,
    roomid: room.id,
    agreementId: agreement?.agreementId,
    status: unpaid,
    totalmoney,
    paymoney: 0,
    createtime: formatTime(),
  }
  world.roomPayments.push(order)
  return success({ orderid: order.orderid, paymoney: totalmoney })
})

const findUnpaidOrder = (world: World, me: Account, orderid: unknown) =>
  world.roomPayments.find(row => isSameId(row.orderid, orderid) && row.account === me.accountid && row.status === unpaid)

export const payOrderSms: Method = ({ orderid, phonenum }, me, world) => {
  const order = findUnpaidOrder(world, me, orderid)
  return order ? sendCode(world, me, phonenum, 'pay', order.totalmoney) : bankRefusal('订单已失效')
}

export const payOrder: Method = (request, me, world) => {
  const order = findUnpaidOrder(world, me, request.orderid)
  if (!order) return bankRefusal('订单已失效')
  if (!cardInfo(request.cardnum).validated) return bankRefusal('银行卡号有误')
  if (!redeemCode(world, me, request, 'pay', order.totalmoney)) return bankRefusal('短信验证码错误或已失效')
  order.bill = createBill(world, me, order, bankCard)
  const reply = charge(world, order.bill, request.cardnum)
  runRoomPayments(world)
  return reply
}

/** The landlord marks the order as paid. */
export const payFake: Method = ({ orderid }, me, world) => {
  const order = findUnpaidOrder(world, me, orderid)
  const room = world.rooms.find(({ id }) => id === order?.roomid)
  if (!order || room?.landlord !== me.accountid) return refusal('NoLandAuth')
  order.bill = createBill(world, me, order, virtual)
  pay(world, order.bill)
  runRoomPayments(world)
  return success()
}

/** Creates the order under which the payment shows among the bills. In place of a meter's name, it has the room's. */
function createBill(world: World, me: Account, { roomid, agreementId, totalmoney }: RoomPayment, ordertype: 2 | 128) {
  const { landlord, name } = world.rooms.find(({ id }) => id === roomid)!
  const devicetype = DeviceType.Electricity
  const room = { pointid: 0, devicetype, landlord, meterno: agreementId ? '房租' : '房间钱包', metername: name ?? '' }
  return createOrder(world, me, room, ordertype, agreementId ? { mrent: totalmoney } : { money: totalmoney })
}

/** Updates orders by the state of their payments. A refused order can be paid again; one that stays unpaid expires. */
export function runRoomPayments(world: World) {
  for (const order of world.roomPayments) {
    if (order.status > pending) continue
    if (order.bill?.status === OrderStatus.Paid) settleRoomOrder(world, order)
    else if (order.bill?.status === OrderStatus.Pending) order.status = pending
    else if (now().getTime() - parseTime(order.createtime).getTime() > 5 * 60_000) order.status = expired
  }
}

export function settleRoomOrder(world: World, order: RoomPayment, at?: Date) {
  const isVirtual = order.bill?.ordertype === virtual
  order.status = isVirtual ? withoutPayment : paid
  order.paymoney = order.totalmoney
  const agreement = world.agreements.find(({ agreementId }) => agreementId === order.agreementId)
  if (agreement) agreement.paidRent += order.totalmoney
  const room = world.rooms.find(({ id }) => id === order.roomid)!
  if (!agreement) changeWallet(world, room, topUp, order.totalmoney, isVirtual ? '虚拟充值' : '银行卡充值', at)
}

export const rentPayments = withRoom((room, { agreementid, ...query }, _, world) =>
  listWithoutTotal(
    world.roomPayments
      .filter(({ roomid, agreementId }) => roomid === room.id && !!agreementId && isSameId(agreementId, agreementid))
      .map(row => omit(row, 'account', 'roomid', 'agreementId', 'bill'))
      .reverse(),
    query,
  ),
)
