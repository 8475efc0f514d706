// What the older card pages pay: a meter's recharge or a room's order. Each has its own calls.
import { toast } from '@/app/toast'
import type { useSmsCode } from '@/app/features/cards/useSmsCode'
import { withRole } from '@/app/features/roles/roles'
import { lang } from '@/app/i18n/global'
import type { BankPayRequest, CardPurchase } from '@/app/records/bank'
import type { Amount } from '@/app/records/common'
import type { PayingPageParams, RoomToPay } from '@/app/screenParams'
import { readItem } from '@/app/storageHelper'
import { useStore } from '@/app/store'
import { type ServiceReply, succeeded } from '@/app/store/call'
import { payableMeter, payFor } from './payableMeters'
import { paymentOutcome } from './paymentOutcome'
import { openAfterPayment, notSentReply, type PaymentTexts, openBills } from './useCardPayment'
import { purchaseOf, totalOf } from './purchase'

export type ConfirmedCard = Omit<BankPayRequest, keyof CardPurchase | 'systemid' | 'orderid'>

export interface Payable {
  total?: Amount
  smsOptions: Pick<Parameters<typeof useSmsCode>[0], 'send' | 'onRefused'>
  pay: (card: ConfirmedCard) => Promise<ServiceReply | undefined>
  /** Opens the next page. Missing for a room's order: `PaymentForm` shows the success itself. */
  onPaid?: () => unknown
  texts?: PaymentTexts
}

/** `successText` is the toast after a recharge. */
export const payableOf = (params: Partial<PayingPageParams>, successText = '充值成功!') =>
  params.chargeType ? roomOrderPayable(params.roomParams ?? {}) : rechargePayable(params, successText)

function rechargePayable(params: Partial<PayingPageParams>, successText: string): Payable {
  const store = useStore()
  const purchase = purchaseOf(params)
  const { pointid } = purchase
  const money = totalOf(purchase)
  return {
    total: money,
    smsOptions: { send: phonenum => withRole(systemid => store.AC_SendSms({ forwhat: 2, phonenum, money, systemid, pointid })) },
    pay: async card => (money ? payFor(params.hzmetertype, { ...card, ...purchase }) : notSentReply()),
    onPaid() {
      if (successText) toast(lang(successText))
      return params.shop ? openBills() : openAfterPayment(payableMeter(params.hzmetertype)!.recordsScreen, { pointid })
    },
  }
}

function roomOrderPayable({ orderInfo = {}, onAccepted }: RoomToPay): Payable {
  const store = useStore()
  const { orderid, paymoney } = orderInfo
  const order = { orderid: orderid!, paymoney: paymoney!, vendingtype: 8 } as const
  const readAccountType = async () => ({ accountType: await readItem('menutype') })
  /** A code without a `msgid` can't pay. */
  let isMsgidMissing = false
  return {
    total: paymoney,
    smsOptions: {
      async send(phonenum) {
        const reply = await store.PayOrderBankSms({ ...order, phonenum, ...(await readAccountType()) })
        isMsgidMissing = succeeded(reply) && !reply.msgid
        return reply
      },
      onRefused: () => toast(lang('短信请求获取失败！')),
    },
    async pay({ msgid, smscode, phonenum, cardnum }) {
      if (!orderid || !paymoney) return notSentReply()
      if (isMsgidMissing) return notSentReply('短信验证码错误！')
      const reply = await store.AC_PayOrderBank({ ...order, msgid, smscode, phonenum, cardnum, ...(await readAccountType()) })
      if (['paid', 'processing'].includes(paymentOutcome(reply))) onAccepted?.()
      return reply
    },
    texts: { refusedText: '支付失败！' },
  }
}
