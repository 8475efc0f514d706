import type { RechargeCode as AppRechargeCode } from '@/app/store/rechargeCalls'
import { success, list, refusal, isWithin, type Method } from './reply'
import { isApportionMeter, withMeter, findMeter, priceOf, type MeterScope } from './scope'
import { addTask } from './tasks'
import { tokentypes } from './tokentypes'
import {
  OrderStatus,
  Role,
  roundToCents,
  splitByWeights,
  newId,
  now,
  parseTime,
  formatTime,
  type Account,
  type Fee,
  type Meter,
  type Order,
  type World,
} from './world'

export const [alipay, bankCard, virtual] = [1, 2, 128] as const

/** Stand-ins import only types from the app. The compiler checks that these values are the same. */
const RechargeCode: typeof AppRechargeCode = { LandlordLacksAlipay: 22, LastPaymentUnfinished: 23, DoneWithoutPayment: 1001 }

/** In kWh or m³. A larger recharge needs several tokens. */
const maxPerToken = 2000

const totalOf = ({ info }: Order) => roundToCents(info.money + info.apmoney + info.mrent + info.othermoney)

export function createOrder(
  world: World,
  me: Account,
  meter: Pick<Meter, 'pointid' | 'devicetype' | 'landlord' | 'meterno' | 'metername'>,
  ordertype: Order['ordertype'],
  amounts: Partial<Order['info']>,
  at = now(),
) {
  const { pointid, devicetype, landlord, meterno, metername } = meter
  const info = { meterno, metername, money: 0, apmoney: 0, mrent: 0, othermoney: 0, aplist: [], ...amounts }
  const outtradeno = formatTime(at).replace(/\D/g, '') + newId(world)
  const names = { outtradeno, account: me.accountid, landlord, pointid, devicetype }
  const order: Order = {
    ...names,
    info,
    ordertype,
    vendingtype: 6,
    status: OrderStatus.Pending,
    createtime: formatTime(at),
    tasks: [],
  }
  world.orders.push(order)
  return order
}

/** Completes all kinds of payments: settles the fees and recharges the meter. Bills and sums are calculated from the orders. */
export function pay(world: World, order: Order, at = now()) {
  if (order.status === OrderStatus.Paid) return
  order.status = OrderStatus.Paid
  for (const fee of world.fees)
    if (order.info.aplist.includes(fee.apportionid) && fee.apvalue !== null) fee.payrecordid = order.outtradeno
  const meter = findMeter(world.meters, order.pointid)
  const price = meter && priceOf(world, meter)
  if (!meter || !price) return
  const bought = roundToCents(order.info.money / price)
  const tokens = Array<number>(Math.ceil(bought / maxPerToken)).fill(1)
  const energies = splitByWeights(bought, tokens)
  for (const [token, money] of splitByWeights(order.info.money, tokens).entries())
    order.tasks.push(addTask(world, meter, { tokentype: tokentypes.recharge, money, kwh: energies[token], price }, at))
  meter.enablevalue = roundToCents(Number(meter.enablevalue) + bought)
}

/** For Alipay and virtual recharges; `payByCard` is for cards. */
export const orderRecharge = (scope: MeterScope): Method =>
  withMeter(scope, (meter, request, me, world) => {
    const isVirtual = Number(request.fakepay) === 1
    const amounts = amountsOf(request, world)
    const reason = validateOrder(world, me, meter, amounts) ?? (isVirtual && meter.canfake !== 1 ? 'NotSupport' : undefined)
    if (reason) return refusal(reason)
    if (isVirtual) {
      const order = createOrder(world, me, meter, virtual, amounts)
      pay(world, order)
      return { success: RechargeCode.DoneWithoutPayment, outtradeno: order.outtradeno }
    }
    if (!world.accounts.find(({ accountid }) => accountid === meter.landlord)?.alipay.hasbind)
      return refusal('NoBind', { success: RechargeCode.LandlordLacksAlipay })
    if (world.orders.some(order => order.account === me.accountid && isAwaitingPayment(order)))
      return refusal('PayNotFinish', { success: RechargeCode.LastPaymentUnfinished })
    const order = createOrder(world, me, meter, alipay, amounts)
    return success({ outtradeno: order.outtradeno, value: paymentLink(order) })
  })

function amountsOf({ money, apmoney, rent, othermoney, ...request }: Record<string, any>, world: World) {
  const aplist: number[] = (request.aplist ?? []).map(Number)
  return {
    money: Number(money),
    // Some requests name the fees, but not their sum.
    apmoney: Number(apmoney ?? sumFees(world.fees.filter(fee => aplist.includes(fee.apportionid)))),
    mrent: Number(rent ?? 0),
    othermoney: Number(othermoney ?? 0),
    aplist,
  }
}

/** The fees that a payment by card settles. Its request names only the latest one. */
export const feesUpTo = (world: World, { pointid }: Meter, latest: number) =>
  world.fees
    .filter(fee => fee.pointid === pointid && !fee.payrecordid && fee.apvalue !== null && fee.apportionid <= latest)
    .map(({ apportionid }) => apportionid)

const sumFees = (fees: Fee[]) => roundToCents(fees.reduce((sum, { apvalue }) => sum + (apvalue ?? 0), 0))

export function validateOrder(world: World, me: Account, meter: Meter, { aplist, ...amounts }: ReturnType<typeof amountsOf>) {
  if (isApportionMeter(meter)) return 'ApportionOperateNotSupport'
  if (!(amounts.money > 0) || !Object.values(amounts).every(amount => amount >= 0 && amount === roundToCents(amount)))
    return 'ParamOutOfRange'
  const owner = world.accounts.find(({ accountid }) => accountid === meter.landlord)
  if (owner !== me && amounts.money < (owner?.minpayvalue ?? 0)) return 'OutOfRangeByLand'
  const fees = world.fees.filter(fee => aplist.includes(fee.apportionid) && fee.pointid === meter.pointid && !fee.payrecordid)
  return fees.length === aplist.length && sumFees(fees) === roundToCents(amounts.apmoney) ? undefined : 'ApportionParamError'
}

const isAwaitingPayment = ({ status, ordertype, createtime }: Order) =>
  status === OrderStatus.Pending && ordertype === alipay && now().getTime() - parseTime(createtime).getTime() < 5 * 60_000

/** Opens the stand-in for Alipay, which posts the outcome to "/pay/<order>/paid" or "/cancelled". */
const paymentLink = (order: Order) =>
  `/pay?${new URLSearchParams({ outtradeno: order.outtradeno, subject: subjectOf(order), amount: totalOf(order).toFixed(2) })}`

const subjectOf = ({ devicetype, info }: Order) => `${devicetype ? '水费' : '电费'}充值 ${info.metername}`

export const payResult =
  (scope: MeterScope): Method =>
  ({ out_trade_no }, me, world) => {
    const order = world.orders.find(
      ({ outtradeno, account, pointid }) =>
        outtradeno === out_trade_no && (account === me.accountid || !!findMeter(scope(world, me), pointid)),
    )
    if (!order) return refusal('NotMatchOrOutOfControl')
    const items = order.tasks.map(({ meterno, price, kwh, money, token }) => ({ meterno, price, kwh, money, token }))
    return success({ status: order.status, subject: subjectOf(order), listitem: items, meterinfo: order.info })
  }

/** Completes card payments that the bank has been processing for ten seconds. */
export function runPayments(world: World) {
  for (const order of world.orders)
    if (
      order.status === OrderStatus.Pending &&
      isByCard(order) &&
      now().getTime() - parseTime(order.createtime).getTime() > 10_000
    )
      pay(world, order)
}

// Bills

type OrderScope = (world: World, me: Account) => Order[]

export const receivedOrders: OrderScope = (world, me) =>
  world.orders.filter(
    ({ landlord, status }) => status === OrderStatus.Paid && (landlord === me.accountid || me.roles.includes(Role.Admin)),
  )

export const ownOrders: OrderScope = (world, me) => world.orders.filter(({ account }) => account === me.accountid)

const bills =
  (orders: OrderScope, isWanted: (order: Order) => boolean, toRow: (order: Order) => object): Method =>
  (query, me, world) => {
    const found = orders(world, me).filter(order => isWanted(order) && isWithin(query, order.createtime))
    found.sort((one, other) => other.createtime.localeCompare(one.createtime))
    return list(found.map(toRow), query)
  }

const isByAlipay = ({ ordertype }: Order) => ordertype === alipay
const isByCard = ({ ordertype }: Order) => ordertype === bankCard

export const alipayBills = (orders: OrderScope) =>
  bills(orders, isByAlipay, order => {
    const total = totalOf(order)
    const { metername, meterno } = order.info
    const payment = {
      status: order.status,
      vendingtype: order.vendingtype,
      subject: `${subjectOf(order)} ${total}元`,
      totalAmount: total,
    }
    const receipt = { transFlag: 4, transFlagDesc: '已到账', transFee: total }
    const kwh = roundToCents(order.tasks.reduce((sum, task) => sum + Number(task.kwh), 0))
    return {
      createtime: order.createtime,
      metername,
      meterno,
      feetype: feetypeOf(order),
      money: total,
      kwh,
      ...payment,
      ...receipt,
    }
  })

export const cardBills = (orders: OrderScope) =>
  bills(orders, isByCard, order => ({
    createtime: order.createtime,
    status: order.status,
    txnamt: Math.round(totalOf(order) * 100),
    txnfee: bankFee(order),
    meterinfo: JSON.stringify(order.info),
    metername: order.info.metername,
    vendingtype: order.vendingtype,
    uptrespmsg: bankStatusTexts[order.status],
  }))

export const allBills = (orders: OrderScope) =>
  bills(
    orders,
    () => true,
    ({ createtime, status, info, ordertype, vendingtype }) => ({
      createtime,
      status,
      meterinfo: JSON.stringify(info),
      ordertype,
      vendingtype,
    }),
  )

const bankStatusTexts = {
  [OrderStatus.Pending]: '交易处理中，请等待成功通知或稍后发起查询',
  [OrderStatus.Paid]: '交易成功',
  [OrderStatus.Failed]: '余额不足',
}

/** 0.3 % of the payment, in fen. */
const bankFee = (order: Order) => Math.round(totalOf(order) * 0.3)

function feetypeOf({ devicetype, info }: Order) {
  const kinds: [money: number, feetype: number][] = [
    [info.money, devicetype ? 2 : 0],
    [info.mrent, 1],
    [info.apmoney, 5],
    [info.othermoney, 6],
  ]
  const [only, ...more] = kinds.filter(([money]) => money > 0)
  if (only && !more.length) return only[1]
  return devicetype ? 10 : 9
}

/** Received money counts after the bank's fee. Virtual recharges move no money. */
export const orderSum =
  (orders: OrderScope) =>
  (query: Parameters<typeof isWithin>[0], me: Account, world: World): number => {
    const paidOrders = orders(world, me).filter(
      order => order.status === OrderStatus.Paid && order.ordertype !== virtual && isWithin(query, order.createtime),
    )
    const fee = (order: Order) => (orders === receivedOrders && isByCard(order) ? bankFee(order) / 100 : 0)
    return roundToCents(paidOrders.reduce((sum, order) => sum + totalOf(order) - fee(order), 0))
  }

export const moneySum =
  (orders: OrderScope): Method =>
  (query, me, world) =>
    success({ totalamount: orderSum(orders)(query, me, world) })
