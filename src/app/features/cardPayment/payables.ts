// What the older card pages pay: the recharge of a meter, or a room's order. Each has calls of its own for the SMS code and the
// payment.
import { toast } from '@/app/toast'
import type { useSmsCode } from '@/app/features/cards/smsCode'
import { askAs } from '@/app/features/roles/roles'
import { lang } from '@/app/i18n/global'
import type { BankPayRequest } from '@/app/records/bank'
import type { Amount, Code, Id } from '@/app/records/common'
import type { RoomOrder } from '@/app/records/room'
import { readItem } from '@/app/storageHelper'
import { useStore } from '@/app/store'
import { type ServiceReply, succeeded } from '@/app/store/call'
import { meterOf, payFor } from './meters'
import { outcomeOf } from './outcome'
import { leadOn, notSent, type PaymentTexts, toBills } from './payment'
import { type CardPurchase, purchaseOf, totalOf } from './purchase'

/** A room's order. `taken` is called once the bank has taken the payment. */
interface RoomToPay {
  orderInfo?: RoomOrder
  taken?: () => void
}

/** What the card chooser is opened with and passes on, and what it adds: the account's state and the chosen card. */
export interface BankPayParams extends CardPurchase {
  /** 1 electricity, 2 water. */
  hzmetertype: Code
  /** To tell the user what he pays for: a meter or a room. */
  metername: string
  /** An order of the shop's, which is paid like water for a meter. */
  shop: boolean
  /** Not for a meter but for a room's order: "energeCharge" or "rentCharge". */
  chargeType: string
  roomId: Id
  roomParams: RoomToPay
  /** The bank's electronic account: 0 not opened, 1 opened; nothing where the bank hasn't told. */
  createaccount: Code
  /** The card's number. */
  key: string
  banknamevale: string
  phoneno: string
  recstatus: Code
  customernm: string
  cardType: string
  bank: string
}

/** The card, and the code by which its holder agrees. */
export type ConfirmedCard = Omit<BankPayRequest, keyof CardPurchase | 'systemid' | 'orderid'>

export interface Payable {
  /** All that is to be paid. */
  total?: Amount
  code: Pick<Parameters<typeof useSmsCode>[0], 'send' | 'refused'>
  pay: (card: ConfirmedCard) => Promise<ServiceReply | undefined>
  /** Opens the page that shows what was paid for. A room's order has none: the form itself says that it is paid. */
  paid?: () => unknown
  texts?: PaymentTexts
}

/** What the card chooser has passed on. `congratulation`: the toast after a recharge. */
export const payableOf = (params: Partial<BankPayParams>, congratulation = '充值成功!') =>
  params.chargeType ? roomOrder(params.roomParams ?? {}) : recharge(params, congratulation)

function recharge(params: Partial<BankPayParams>, congratulation: string): Payable {
  const store = useStore()
  const purchase = purchaseOf(params)
  const { pointid } = purchase
  const money = totalOf(purchase)
  return {
    total: money,
    code: { send: phonenum => askAs(systemid => store.AC_SendSms({ forwhat: 2, phonenum, money, systemid, pointid })) },
    pay: async card => (money ? payFor(params.hzmetertype, { ...card, ...purchase }) : notSent()),
    paid() {
      if (congratulation) toast(lang(congratulation))
      return params.shop ? toBills() : leadOn(meterOf(params.hzmetertype)!.records, { pointid })
    },
  }
}

function roomOrder({ orderInfo = {}, taken }: RoomToPay): Payable {
  const store = useStore()
  const { orderid, paymoney } = orderInfo
  const order = { orderid: orderid!, paymoney: paymoney!, vendingtype: 8 } as const
  const account = async () => ({ accountType: await readItem('menutype') })
  /** The bank has sent an SMS code, but no `msgid` for it. Such a code can't pay. */
  let nameless = false
  return {
    total: paymoney,
    code: {
      async send(phonenum) {
        const reply = await store.PayOrderBankSms({ ...order, phonenum, ...(await account()) })
        nameless = succeeded(reply) && !reply.msgid
        return reply
      },
      refused: () => toast(lang('短信请求获取失败！')),
    },
    async pay({ msgid, smscode, phonenum, cardnum }) {
      if (!orderid || !paymoney) return notSent()
      if (nameless) return notSent('短信验证码错误！')
      const reply = await store.AC_PayOrderBank({ ...order, msgid, smscode, phonenum, cardnum, ...(await account()) })
      if (['paid', 'processing'].includes(outcomeOf(reply))) taken?.()
      return reply
    },
    texts: { refused: '支付失败！' },
  }
}
