// How a recharge is paid, by Alipay or without a payment, and what became of it. One order at a time.
import { computed, onScopeDispose, ref, shallowRef } from 'vue'
import { useClosedByBack } from '@/app/common/composables/closedByBack'
import { useTimedLock } from '@/app/common/composables/timedLock'
import { useWhileHere } from '@/app/common/composables/whileHere'
import { toast } from '@/app/common/toast'
import { toastRefusal } from '@/app/errmsg'
import { readRole } from '@/app/features/roles/roles'
import { lang } from '@/app/i18n/global'
import type { PayResultRecord, RechargeReply } from '@/app/records/recharge'
import { readItem, setItem } from '@/app/storageHelper'
import { useStore } from '@/app/store'
import type { ServiceReply } from '@/app/store/call'
import { code } from '@/app/util/code'
import { isIOS, native, onHostEvent } from '@/host'
import { failed, type RechargeKind } from './kinds'
import type { Order } from './orders'

type Reply = ServiceReply & RechargeReply

/** Nobody knows yet what became of it. The records will tell. */
const open = (): PayResultRecord => ({ status: 0, subject: lang('操作处理中 前往操作记录查询页面查看') })

export function usePayment(kind: RechargeKind) {
  const store = useStore()
  const whileHere = useWhileHere()
  const result = shallowRef<PayResultRecord>()

  const pause = useTimedLock(kind.pause)
  const held = useTimedLock(3000)

  /** Orders, and questions what became of them, that have no answer yet. */
  const unanswered = ref(0)
  async function answerTo<Answer>(asked: Promise<Answer>) {
    unanswered.value++
    const answer = await whileHere(asked)
    unanswered.value--
    return answer
  }
  // "Back" waits for the answer too: whoever left without it might pay again.
  useClosedByBack(
    () => unanswered.value > 0,
    () => {},
  )

  /** Sends no second order while one has no answer yet, nor soon after the last one. */
  async function send(order: Order, unread: string, answered: (reply?: Reply) => void) {
    if (unanswered.value || !pause.take()) return
    const reply = await answerTo(readRole().then(systemid => (systemid === null ? null : kind.order({ ...order, systemid }))))
    if (reply === null) toast(lang(unread))
    else answered(reply)
  }

  async function byAlipay(order: Order, answered?: () => void) {
    if (!(await whileHere(hasAlipay()))) return toast(lang('未安装支付宝APP!, 请下载安装后重试!'))
    await send(order, '充值失败!', reply => {
      answered?.()
      const success = code(reply?.success) ?? 0
      if (success === 1) handOver(reply!)
      else if (kind.reasons?.[success]) toast(lang(failed) + lang(kind.reasons[success]))
      // No answer is a failure here: without the link nothing can have been paid.
      else toastRefusal(reply, kind.refusal)
    })
  }

  function handOver({ outtradeno, value }: Reply) {
    if (kind.choice) {
      void setItem('outtradeno', outtradeno)
      void setItem('outtradenostatus', 1)
    }
    if (!value) toast(lang(failed) + lang('生成支付二维码失败'))
    else if (!kind.openAlipay(value)) toast(lang('支付失败! ') + lang('请更新APP!'))
  }

  const virtually = (order: Order) =>
    send(order, kind.virtual.unread, reply => {
      const success = code(reply?.success)
      if (!reply) result.value = open()
      else if (success === 1001) void showResult(reply.outtradeno ?? '')
      else if (success !== 1) toast(lang(failed) + ((kind.virtual.tellsReason && (reply.errmsg || reply.errordetail)) || ''))
    })

  async function showResult(out_trade_no: string) {
    const systemid = await readItem('menutype')
    if (!systemid) return
    const reply = await answerTo(store.AC_PayResult({ out_trade_no, systemid }))
    if (code(reply?.success) !== 1) result.value ??= open()
    else if (reply!.meterinfo) result.value = reply
    else toast(lang('支付宝付款结果异常  请稍后再试'))
  }

  async function backFromAlipay() {
    const [status, order] = await Promise.all(['outtradenostatus', 'outtradeno'].map(readItem))
    if (code(status) === 1 && order) await showResult(order)
  }
  if (kind.choice) onScopeDispose(onHostEvent('payResultBack', backFromAlipay))

  return {
    byAlipay,
    virtually,
    result,
    /** Takes the user's taps for three seconds. */
    hold: () => void held.take(),
    busy: computed(() => unanswered.value > 0 || held.locked.value),
  }
}

const hasAlipay = () =>
  new Promise<boolean>(answer => {
    const phone = native('alipay')
    if (isIOS()) answer(true)
    else if (!phone?.hasAlipayApp) answer(false)
    else phone.hasAlipayApp(has => answer(!!has))
  })
