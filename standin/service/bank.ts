// The partner bank: the cards that it knows, its SMS codes, and payments by card.
import { bankCard, createOrder, feesUpTo, pay, validateOrder } from './orders'
import { refuseIfEmpty, success, refusal, noReply, type Method } from './reply'
import { withMeter, type MeterScope } from './scope'
import { shopItemMeter } from './shop'
import { OrderStatus, roundToCents, newSecret, newSmsCode, type Account, type Order, type World } from './world'

/**
 * The search takes the first entry that matches, so a longer start would have to stand before a
 * shorter one that it contains.
 */
const cardPrefixes: [start: string, bank: string, cardType: 'DC' | 'CC'][] = [
  ['622202', 'ICBC', 'DC'],
  ['621226', 'ICBC', 'DC'],
  ['622230', 'ICBC', 'CC'],
  ['621700', 'CCB', 'DC'],
  ['622700', 'CCB', 'DC'],
  ['622848', 'ABC', 'DC'],
  ['621661', 'BOC', 'DC'],
  ['622588', 'CMB', 'DC'],
  ['622575', 'CMB', 'CC'],
  ['622260', 'COMM', 'DC'],
  ['621799', 'PSBC', 'DC'],
  ['622622', 'CMBC', 'DC'],
  // Cards of this bank can't pay.
  ['622163', 'BJBANK', 'DC'],
]

export function cardInfo(number: string) {
  const card = cardPrefixes.find(([start]) => number.startsWith(start))
  // A known start isn't enough: the number must also consist of 10 to 19 digits. "6222020001"
  // gives ICBC and DC, while "622202" alone is not validated.
  return card && /^\d{10,19}$/.test(number) ? { validated: true, bank: card[1], cardType: card[2] } : { validated: false }
}

/** A card's last digits decide how a payment or a binding ends. It succeeds with any other digits. */
export const cardsToTry = [
  { ending: '0001', outcome: 'refused' },
  { ending: '0002', outcome: 'processing' },
  { ending: '0003', outcome: 'silent', description: 'paid or bound, but the reply is lost' },
] as const

/**
 * Undefined means that the card has none of the special endings and works normally.
 */
export const outcomeOf = (cardnum: string) => cardsToTry.find(({ ending }) => cardnum.endsWith(ending))?.outcome

export const bankRefusal = (errordetail: string) => refusal('Error', { errordetail })

/** Sends a code that is valid for this use only, and for a payment only for this amount. */
export function sendCode(world: World, me: Account, phonenum: unknown, use: 'bind' | 'pay', amount = 0) {
  // Accepts 11 digits that start with 1. Nothing is stored or sent for any other number.
  if (!/^1\d{10}$/.test(String(phonenum))) return bankRefusal('手机号码有误')
  const [msgid, smscode] = [newSecret(), newSmsCode()]
  world.bankSmsCodes.set(msgid, {
    accountid: me.accountid,
    phonenum: String(phonenum),
    smscode,
    use,
    amount: roundToCents(amount),
  })
  // The code leaves only through this callback. The reply holds just `msgid`, which the caller
  // must send back together with the code.
  world.onSms(String(phonenum), smscode)
  return success({ msgid })
}

/** Checks whether the code was sent for this use. It is valid once. */
export function redeemCode(
  world: World,
  me: Account,
  { msgid, smscode, phonenum }: Record<string, any>,
  use: 'bind' | 'pay',
  amount = 0,
) {
  const sentCode = world.bankSmsCodes.get(msgid)
  // For an unknown `msgid` the first comparison fails, so the others never read from undefined.
  // The phone number was stored as text and must arrive as text. For a binding, both amounts are
  // the default 0.
  const isValid =
    sentCode?.accountid === me.accountid &&
    sentCode.phonenum === phonenum &&
    sentCode.smscode === smscode &&
    sentCode.use === use &&
    sentCode.amount === roundToCents(amount)
  // Only a match uses up the code. After a typo, the same code can still be entered correctly.
  if (isValid) world.bankSmsCodes.delete(msgid)
  return isValid
}

/** `forwhat` of a request for a code that confirms the binding of a card. All others are for payments. */
const forBinding = 5

/**
 * The amount is fixed when the code is sent: payByCard later compares it with the sum of all parts
 * of the payment, so `money` must be that total here. A binding ignores it.
 */
export const sendSms: Method = ({ phonenum, money, forwhat }, me, world) =>
  Number(forwhat) === forBinding ? sendCode(world, me, phonenum, 'bind') : sendCode(world, me, phonenum, 'pay', Number(money))

/**
 * Adds the shop's item to the meters that a payment may name, whatever the scope holds.
 */
const withShop =
  (scope: MeterScope): MeterScope =>
  (world, me) => [...scope(world, me), shopItemMeter]

/** Orders and pays a recharge in one request, which the SMS code confirms. */
export const payByCard = (scope: MeterScope): Method =>
  withMeter(withShop(scope), (meter, request, me, world) => {
    const { cardnum, money, apmoney, maxapid, rent, othermoney } = request
    const amounts = {
      money: Number(money),
      apmoney: Number(apmoney ?? 0),
      mrent: Number(rent || 0),
      othermoney: Number(othermoney || 0),
      aplist: apmoney ? feesUpTo(world, meter, Number(maxapid)) : [],
    }
    // All checks come before the order is created, so a refused request leaves no order behind.
    const reason = validateOrder(world, me, meter, amounts)
    if (reason) return refusal(reason, { errordetail: '充值金额有误' })
    if (!cardInfo(cardnum).validated) return bankRefusal('银行卡号有误')
    const { apmoney: shared, mrent, othermoney: other } = amounts
    // Redeeming comes last among the checks because it uses up the code: a wrong amount or card
    // number leaves it valid. With money 50, apmoney 10 and othermoney 5, the code must have been
    // sent for 65.
    if (!redeemCode(world, me, request, 'pay', amounts.money + shared + mrent + other))
      return bankRefusal('短信验证码错误或已失效')

    const order = createOrder(world, me, meter, bankCard, amounts)
    // The card is remembered before the outcome is known, so a refused payment replaces the last
    // card, too.
    me.lastPayCard = {
      acccardno: cardnum,
      phoneno: request.phonenum,
      customernm: request.realname,
      certifid: request.identitynum,
    }
    return charge(world, order, cardnum)
  })

/**
 * Expects an order that already exists and settles it by the card's ending. A refusal marks it as
 * failed, and "processing" leaves its status as it was.
 */
export function charge(world: World, order: Order, cardnum: string) {
  switch (outcomeOf(cardnum)) {
    case 'refused':
      order.status = OrderStatus.Failed
      return bankRefusal('余额不足')
    case 'processing':
      return bankRefusal('交易处理中，请等待成功通知或稍后发起查询')
    case 'silent':
      // The order is paid before the reply is dropped, so the caller can learn of the success only
      // by asking for the order.
      pay(world, order)
      return noReply
  }
  pay(world, order)
  return success()
}

export const payCardMethods = {
  payCardList: refuseIfEmpty('NoData', (_, me) => success({ listitem: me.payCards })),
  payCardAdd({ cardnum, phonenum, realname, identitynum, bankinfo }, me) {
    if (!realname || !identitynum || !phonenum || !cardInfo(cardnum).validated) return bankRefusal('银行卡信息有误')
    // A card is bound once per account; other accounts may hold the same number.
    if (me.payCards.some(({ acccardno }) => acccardno === cardnum)) return bankRefusal('该银行卡已添加')
    if (outcomeOf(cardnum) === 'refused') return bankRefusal('持卡人信息与银行预留信息不一致')
    const holder = { customernm: realname, certifid: identitynum, phoneno: phonenum }
    me.payCards.push({ acccardno: cardnum, ...holder, paystatus: 1, bankinfo: JSON.stringify(bankinfo) })
    // The card is already stored at this point, so a lost reply still leaves it bound. The ending
    // for "processing" has no effect on a binding.
    return outcomeOf(cardnum) === 'silent' ? noReply : success()
  },
  payCardDel({ cardnum }, me) {
    const remaining = me.payCards.filter(({ acccardno }) => acccardno !== cardnum)
    // An unchanged length means that nothing matched. The account gets the new array only if a
    // card was really removed.
    if (remaining.length === me.payCards.length) return bankRefusal('没有该银行卡')
    me.payCards = remaining
    return success()
  },
} satisfies Record<string, Method>
