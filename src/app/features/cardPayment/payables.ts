// What `opened` and `Unopened` pay: a recharge or a room's order. Each has its own calls.
import { toast } from '@/app/toast'
import type { useSmsCode } from '@/app/features/cards/useSmsCode'
import { withRole } from '@/app/features/roles/roles'
import { lang } from '@/app/i18n/global'
import type { BankPayRequest, CardRecharge } from '@/app/records/bank'
import type { Amount } from '@/app/records/common'
import type { PayingPageParams, RoomToPay } from '@/app/screenParams'
import { readItem } from '@/app/storageHelper'
import { useStore } from '@/app/store'
import { type ServiceReply, succeeded } from '@/app/store/call'
import { roomVendingtype } from '@/app/store/roomCalls'
import { cardRechargeOf, totalOf } from './cardRecharge'
import { cardRechargeConfigOf, payRecharge } from './cardRechargeConfigs'
import { openAfterPayment, openBills } from './openAfterPayment'
import { notSentReply, paymentOutcome } from './paymentOutcome'
import type { PaymentTexts } from './useCardPayment'

export type ConfirmedCard = Omit<BankPayRequest, keyof CardRecharge | 'systemid' | 'orderid'>

export interface Payable {
  total?: Amount
  smsOptions: Pick<Parameters<typeof useSmsCode>[0], 'send' | 'onRefused'>
  sendPayment: (card: ConfirmedCard) => Promise<ServiceReply | undefined>
  /** Opens the next page. Missing for a room's order: `PaymentForm` shows the success itself. */
  onPaid?: () => unknown
  texts?: PaymentTexts
}

/** `successText` is the toast after a recharge. */
export const payableOf = (params: Partial<PayingPageParams>, successText = '充值成功!') =>
  params.chargeType ? roomOrderPayable(params.roomParams ?? {}) : rechargePayable(params, successText)

function rechargePayable(params: Partial<PayingPageParams>, successText: string): Payable {
  const store = useStore()
  const recharge = cardRechargeOf(params)
  const { pointid } = recharge
  const total = totalOf(recharge)
  return {
    total,
    smsOptions: {
      send: phonenum => withRole(systemid => store.AC_SendSms({ forwhat: 2, phonenum, money: total, systemid, pointid })),
    },
    sendPayment: async card => (total ? payRecharge(params.hzmetertype, { ...card, ...recharge }) : notSentReply()),
    onPaid() {
      if (successText) toast(lang(successText))
      return params.shop ? openBills() : openAfterPayment(cardRechargeConfigOf(params.hzmetertype)!.recordsScreen, { pointid })
    },
  }
}

function roomOrderPayable({ orderInfo = {}, onAccepted }: RoomToPay): Payable {
  const store = useStore()
  const { orderid, paymoney } = orderInfo
  const order = { orderid: orderid!, paymoney: paymoney!, vendingtype: roomVendingtype } as const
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
    async sendPayment({ msgid, smscode, phonenum, cardnum }) {
      if (!orderid || !paymoney) return notSentReply()
      if (isMsgidMissing) return notSentReply('短信验证码错误！')
      const reply = await store.AC_PayOrderBank({ ...order, msgid, smscode, phonenum, cardnum, ...(await readAccountType()) })
      if (['paid', 'processing'].includes(paymentOutcome(reply))) onAccepted?.()
      return reply
    },
    texts: { refusedText: '支付失败！' },
  }
}
