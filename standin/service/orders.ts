// Buying energy and water: orders, their payment, and the bills that they make.
import { done, list, refused, within, type Method } from './reply'
import { aboutMeter, find, priceOf, type Scope } from './scope'
import { addTask, recharge } from './tasks'
import { cents, inParts, newId, now, readStamp, stamp, type Account, type Fee, type Meter, type Order, type World } from './world'

export const [alipay, bankCard, virtual] = [1, 2, 128] as const

/** A token holds no more than this, in kWh or m³: a large recharge comes in several. */
const mostPerToken = 2000

const totalOf = ({ info }: Order) => cents(info.money + info.apmoney + info.mrent + info.othermoney)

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
  const outtradeno = stamp(at).replace(/\D/g, '') + newId(world)
  const names = { outtradeno, account: me.accountid, landlord, pointid, devicetype }
  const order: Order = { ...names, info, ordertype, vendingtype: 6, status: 0, createtime: stamp(at), tasks: [] }
  world.orders.push(order)
  return order
}

/**
 * What every payment ends in: the meter has more, its tokens are on their way, the fees paid along are settled. Bills and
 * the month's sums follow from the order.
 */
export function pay(world: World, order: Order, at = now()) {
  if (order.status === 2) return
  order.status = 2
  for (const fee of world.fees)
    if (order.info.aplist.includes(fee.apportionid) && fee.apvalue !== null) fee.payrecordid = order.outtradeno
  const meter = find(world.meters, order.pointid)
  const price = meter && priceOf(world, meter)
  if (!meter || !price) return
  const bought = cents(order.info.money / price)
  const tokens = Array<number>(Math.ceil(bought / mostPerToken)).fill(1)
  const energies = inParts(bought, tokens)
  for (const [token, money] of inParts(order.info.money, tokens).entries())
    order.tasks.push(addTask(world, meter, { tokentype: recharge, money, kwh: energies[token], price }, at))
  meter.enablevalue = cents(Number(meter.enablevalue) + bought)
}

/** Orders energy or water, to be paid by Alipay or, where the meter allows it, without a payment. */
export const orderRecharge = (scope: Scope): Method =>
  aboutMeter(scope, (meter, request, me, world) => {
    const free = Number(request.fakepay) === 1
    const amounts = amountsOf(request, world)
    const reason = reasonAgainst(world, me, meter, amounts) ?? (free && meter.canfake !== 1 ? 'NotSupport' : undefined)
    if (reason) return refused(reason)
    if (free) {
      const order = createOrder(world, me, meter, virtual, amounts)
      pay(world, order)
      return { success: 1001, outtradeno: order.outtradeno }
    }
    if (!world.accounts.find(({ accountid }) => accountid === meter.landlord)?.alipay.hasbind)
      return refused('NoBind', { success: 22 })
    if (world.orders.some(order => order.account === me.accountid && awaitsPayment(order)))
      return refused('PayNotFinish', { success: 23 })
    const order = createOrder(world, me, meter, alipay, amounts)
    return done({ outtradeno: order.outtradeno, value: paymentLink(order) })
  })

function amountsOf({ money, apmoney, rent, othermoney, ...request }: Record<string, any>, world: World) {
  const aplist: number[] = (request.aplist ?? []).map(Number)
  return {
    money: Number(money),
    // A request that names the fees without their sum pays that sum.
    apmoney: Number(apmoney ?? owedFor(world.fees.filter(fee => aplist.includes(fee.apportionid)))),
    mrent: Number(rent ?? 0),
    othermoney: Number(othermoney ?? 0),
    aplist,
  }
}

/** The fees that a payment by card settles: its request names only the latest of them. */
export const feesUpTo = (world: World, { pointid }: Meter, latest: number) =>
  world.fees
    .filter(fee => fee.pointid === pointid && !fee.payrecordid && fee.apvalue !== null && fee.apportionid <= latest)
    .map(({ apportionid }) => apportionid)

const owedFor = (fees: Fee[]) => cents(fees.reduce((sum, { apvalue }) => sum + (apvalue ?? 0), 0))

export function reasonAgainst(world: World, me: Account, meter: Meter, { aplist, ...amounts }: ReturnType<typeof amountsOf>) {
  if (Number(meter.type) === 9) return 'ApportionOperateNotSupport'
  if (!(amounts.money > 0) || !Object.values(amounts).every(amount => amount >= 0 && amount === cents(amount)))
    return 'ParamOutOfRange'
  const owner = world.accounts.find(({ accountid }) => accountid === meter.landlord)
  if (owner !== me && amounts.money < (owner?.minpayvalue ?? 0)) return 'OutOfRangeByLand'
  const fees = world.fees.filter(fee => aplist.includes(fee.apportionid) && fee.pointid === meter.pointid && !fee.payrecordid)
  return fees.length === aplist.length && owedFor(fees) === cents(amounts.apmoney) ? undefined : 'ApportionParamError'
}

/** An order by Alipay waits five minutes for its payment; until then the account can't make another one. */
const awaitsPayment = ({ status, ordertype, createtime }: Order) =>
  status === 0 && ordertype === alipay && now().getTime() - readStamp(createtime).getTime() < 5 * 60_000

/** What the phone's Alipay gets; it tells the outcome with a POST to "/pay/<order>/paid" or "/cancelled". */
const paymentLink = (order: Order) =>
  `/pay?${new URLSearchParams({ outtradeno: order.outtradeno, subject: subjectOf(order), amount: totalOf(order).toFixed(2) })}`

const subjectOf = ({ devicetype, info }: Order) => `${devicetype ? '水费' : '电费'}充值 ${info.metername}`

export const payResult =
  (scope: Scope): Method =>
  ({ out_trade_no }, me, world) => {
    const order = world.orders.find(
      ({ outtradeno, account, pointid }) =>
        outtradeno === out_trade_no && (account === me.accountid || !!find(scope(world, me), pointid)),
    )
    if (!order) return refused('NotMatchOrOutOfControl')
    const items = order.tasks.map(({ meterno, price, kwh, money, token }) => ({ meterno, price, kwh, money, token }))
    return done({ status: order.status, subject: subjectOf(order), listitem: items, meterinfo: order.info })
  }

/** A payment that the bank is still working on goes through after ten seconds. */
export function runPayments(world: World) {
  for (const order of world.orders)
    if (order.status === 0 && byCard(order) && now().getTime() - readStamp(order.createtime).getTime() > 10_000) pay(world, order)
}

// Bills

type Orders = (world: World, me: Account) => Order[]

/** What the landlord's tenants, or the landlord, have paid for the landlord's meters. */
export const received: Orders = (world, me) =>
  world.orders.filter(({ landlord, status }) => status === 2 && (landlord === me.accountid || me.roles.includes(15)))

/** What the account has ordered. */
export const ordered: Orders = (world, me) => world.orders.filter(({ account }) => account === me.accountid)

const bills =
  (orders: Orders, wanted: (order: Order) => boolean, row: (order: Order) => object): Method =>
  (query, me, world) => {
    const found = orders(world, me).filter(order => wanted(order) && within(query, order.createtime))
    found.sort((one, other) => other.createtime.localeCompare(one.createtime))
    return list(found.map(row), query)
  }

const byAlipay = ({ ordertype }: Order) => ordertype === alipay
const byCard = ({ ordertype }: Order) => ordertype === bankCard

export const alipayBills = (orders: Orders) =>
  bills(orders, byAlipay, order => {
    const total = totalOf(order)
    const { metername, meterno } = order.info
    const payment = {
      status: order.status,
      vendingtype: order.vendingtype,
      subject: `${subjectOf(order)} ${total}元`,
      totalAmount: total,
    }
    const receipt = { transFlag: 4, transFlagDesc: '已到账', transFee: total }
    const kwh = cents(order.tasks.reduce((sum, task) => sum + Number(task.kwh), 0))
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

export const cardBills = (orders: Orders) =>
  bills(orders, byCard, order => ({
    createtime: order.createtime,
    status: order.status,
    txnamt: Math.round(totalOf(order) * 100),
    txnfee: bankFee(order),
    meterinfo: JSON.stringify(order.info),
    metername: order.info.metername,
    vendingtype: order.vendingtype,
    uptrespmsg: bankWords[order.status],
  }))

export const allOrders = (orders: Orders) =>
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

const bankWords = { 0: '交易处理中，请等待成功通知或稍后发起查询', 2: '交易成功', 3: '余额不足' }

/** What the bank keeps, in fen. */
const bankFee = (order: Order) => Math.round(totalOf(order) * 0.3)

function feetypeOf({ devicetype, info }: Order) {
  const kinds: [money: number, feetype: number][] = [
    [info.money, devicetype ? 2 : 0],
    [info.mrent, 1],
    [info.apmoney, 5],
    [info.othermoney, 6],
  ]
  const [only, ...more] = kinds.filter(([money]) => money > 0)
  return only && !more.length ? only[1] : devicetype ? 10 : 9
}

/** The money of a period: what came in, after the bank's part, or what was paid out. Virtual recharges move none. */
export const moneyOf =
  (orders: Orders) =>
  (query: Parameters<typeof within>[0], me: Account, world: World): number => {
    const moved = orders(world, me).filter(
      order => order.status === 2 && order.ordertype !== virtual && within(query, order.createtime),
    )
    const fee = (order: Order) => (orders === received && byCard(order) ? bankFee(order) / 100 : 0)
    return cents(moved.reduce((sum, order) => sum + totalOf(order) - fee(order), 0))
  }

export const moneySum =
  (orders: Orders): Method =>
  (query, me, world) =>
    done({ totalamount: moneyOf(orders)(query, me, world) })
