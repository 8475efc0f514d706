// The partner bank: whose cards it knows, the codes that it sends by SMS, and what becomes of a payment by card.
import { createOrder, feesUpTo, pay, reasonAgainst } from './orders'
import { bound, done, refused, silence, type Method } from './reply'
import { aboutMeter, type Scope } from './scope'
import { shopOrder } from './shop'
import { cents, secret, smsCode, type Account, type Order, type World } from './world'

/** The bank and the kind of a card follow from its first digits. */
const cards: [start: string, bank: string, cardType: 'DC' | 'CC'][] = [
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
  // A bank whose cards can't pay.
  ['622163', 'BJBANK', 'DC'],
]

export function cardInfo(number: string) {
  const card = cards.find(([start]) => number.startsWith(start))
  return card && /^\d{10,19}$/.test(number) ? { validated: true, bank: card[1], cardType: card[2] } : { validated: false }
}

/** Whatever its bank: the last digits of a card choose what becomes of a payment or a binding. */
export const cardsToTry = [
  { ending: '0001', outcome: 'refused' },
  { ending: '0002', outcome: 'processing' },
  { ending: '0003', outcome: 'silent', says: 'paid or bound, but the answer is lost' },
] as const

export const outcomeOf = (cardnum: string) => cardsToTry.find(({ ending }) => cardnum.endsWith(ending))?.outcome

/** A refusal of the bank's gives its reason in words. */
export const declined = (errordetail: string) => refused('Error', { errordetail })

/** Sends a code to the phone. It counts only for this use, and for a payment only of this amount. */
export function sendCode(world: World, me: Account, phonenum: unknown, use: 'bind' | 'pay', amount = 0) {
  if (!/^1\d{10}$/.test(String(phonenum))) return declined('手机号码有误')
  const [msgid, smscode] = [secret(), smsCode()]
  world.bankCodes.set(msgid, { accountid: me.accountid, phonenum: String(phonenum), smscode, use, amount: cents(amount) })
  world.sms(String(phonenum), smscode)
  return done({ msgid })
}

/** Whether the code is the one that was sent for this. It serves once. */
export function takeCode(
  world: World,
  me: Account,
  { msgid, smscode, phonenum }: Record<string, any>,
  use: 'bind' | 'pay',
  amount = 0,
) {
  const sent = world.bankCodes.get(msgid)
  const right =
    sent?.accountid === me.accountid &&
    sent.phonenum === phonenum &&
    sent.smscode === smscode &&
    sent.use === use &&
    sent.amount === cents(amount)
  if (right) world.bankCodes.delete(msgid)
  return right
}

export const sendSms: Method = ({ phonenum, money, forwhat }, me, world) =>
  Number(forwhat) === 5 ? sendCode(world, me, phonenum, 'bind') : sendCode(world, me, phonenum, 'pay', Number(money))

const withShop =
  (scope: Scope): Scope =>
  (world, me) => [...scope(world, me), shopOrder]

/** Pays a recharge by card: what Alipay does in two steps is one here, confirmed by the code. */
export const payByCard = (scope: Scope): Method =>
  aboutMeter(withShop(scope), (meter, request, me, world) => {
    const { cardnum, money, apmoney, maxapid, rent, othermoney } = request
    const amounts = {
      money: Number(money),
      apmoney: Number(apmoney ?? 0),
      mrent: Number(rent || 0),
      othermoney: Number(othermoney || 0),
      aplist: apmoney ? feesUpTo(world, meter, Number(maxapid)) : [],
    }
    const reason = reasonAgainst(world, me, meter, amounts)
    if (reason) return refused(reason, { errordetail: '充值金额有误' })
    if (!cardInfo(cardnum).validated) return declined('银行卡号有误')
    const { apmoney: shared, mrent, othermoney: other } = amounts
    if (!takeCode(world, me, request, 'pay', amounts.money + shared + mrent + other)) return declined('短信验证码错误或已失效')

    const order = createOrder(world, me, meter, 2, amounts)
    me.lastPaidWith = {
      acccardno: cardnum,
      phoneno: request.phonenum,
      customernm: request.realname,
      certifid: request.identitynum,
    }
    return charge(world, order, cardnum)
  })

/** The bank's answer to a payment. */
export function charge(world: World, order: Order, cardnum: string) {
  switch (outcomeOf(cardnum)) {
    case 'refused':
      order.status = 3
      return declined('余额不足')
    case 'processing':
      return declined('交易处理中，请等待成功通知或稍后发起查询')
    case 'silent':
      pay(world, order)
      return silence
  }
  pay(world, order)
  return done()
}

/** The cards that an account pays with. */
export const payCards = {
  payCardList: bound('NoData', (_, me) => done({ listitem: me.payCards })),
  payCardAdd({ cardnum, phonenum, realname, identitynum, bankinfo }, me) {
    if (!realname || !identitynum || !phonenum || !cardInfo(cardnum).validated) return declined('银行卡信息有误')
    if (me.payCards.some(({ acccardno }) => acccardno === cardnum)) return declined('该银行卡已添加')
    if (outcomeOf(cardnum) === 'refused') return declined('持卡人信息与银行预留信息不一致')
    const holder = { customernm: realname, certifid: identitynum, phoneno: phonenum }
    me.payCards.push({ acccardno: cardnum, ...holder, paystatus: 1, bankinfo: JSON.stringify(bankinfo) })
    return outcomeOf(cardnum) === 'silent' ? silence : done()
  },
  payCardDel({ cardnum }, me) {
    const left = me.payCards.filter(({ acccardno }) => acccardno !== cardnum)
    if (left.length === me.payCards.length) return declined('没有该银行卡')
    me.payCards = left
    return done()
  },
} satisfies Record<string, Method>
