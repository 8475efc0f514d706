// The last recharge that was ordered by Alipay. It outlives its page: on a slow phone Alipay opens when the user has already gone on to
// another one, and the storage keeps it for a later visit.
import { useEventListener } from '@vueuse/core'
import { defineStore } from 'pinia'
import { onScopeDispose } from 'vue'
import { forgetPages, pagesFor } from '@/app/common/composables/asLeft'
import { toast } from '@/app/toast'
import { users } from '@/app/httpClient'
import { lang } from '@/app/i18n/global'
import type { PayResultRecord } from '@/app/records/recharge'
import { readItem, setItem } from '@/app/storageHelper'
import { useStore } from '@/app/store'
import { code } from '@/app/util/code'
import { onHostEvent } from '@/host'
import { isNews, isTold, type Known, openResult, resultOf, titles } from './outcome'

/** A recharge that the service has taken. */
export interface Taken {
  number?: string | null
  way: '支付宝' | '虚拟充值'
  known: Known
}

/** Asks the service what became of an order. */
export async function askResult({ number }: Taken) {
  const systemid = number && (await readItem('menutype'))
  return systemid ? useStore().AC_PayResult({ out_trade_no: number, systemid }) : undefined
}

export const useKeptOrder = defineStore('keptOrder', () => {
  /** Until one is made, it is that of an earlier run: the storage has its number. */
  let order: Taken = { way: '支付宝', known: 'earlier' }
  /** Whose it is, by `users`. That of an earlier run is the first one's. */
  let owner = 0
  /** How many recharge pages are open: they tell by themselves. */
  let pages = 0

  function overtake() {
    if (order.known !== 'over') order.known = 'overtaken'
  }

  /** What the service says of an order, if that is news to the user. From then on he knows it. */
  function newsOf(taken: Taken, reply?: PayResultRecord): PayResultRecord | undefined {
    const outcome = isTold(reply) ? resultOf(reply) : 'unknown'
    if (!isNews(outcome, taken.known)) return undefined
    const isOver = outcome === 'paid' || outcome === 'failed'
    taken.known = isOver ? 'over' : 'open'
    if (isOver && taken === order) void setItem('outtradenostatus', 0)
    return isTold(reply) ? reply : openResult()
  }

  /** Says in a toast what a recharge page says at length: its user has gone elsewhere, or on to his next payment. */
  function tellElsewhere(taken: Taken, reply?: PayResultRecord) {
    const news = newsOf(taken, reply)
    if (!news) return
    const outcome = resultOf(news)
    if (outcome !== 'failed') forgetPages(pagesFor.paying)
    const { subject, meterinfo } = news
    // Without the way and the amount it might pass for the payment that he makes just now.
    const amount = meterinfo?.money ? `${lang('缴纳金额：')}${meterinfo.money}${lang('元')}` : ''
    toast(`${lang(taken.way)}${lang('：')}${lang(titles[outcome])} ${subject ?? ''} ${amount}`.trim(), 3)
  }

  async function hear() {
    const taken = order
    if (pages || document.hidden || owner !== users.value || !taken.number || taken.known === 'over') return
    tellElsewhere(taken, await askResult(taken))
  }
  onScopeDispose(onHostEvent('payResultBack', hear))
  useEventListener(document, 'visibilitychange', hear)

  return {
    /** A recharge page is open, and tells by itself until it is left. Gives the order of this run that the user may still hear of. */
    tellHere() {
      pages++
      onScopeDispose(() => void pages--)
      if (order.known === 'ordered' || order.known === 'awaited') order.known = 'earlier'
      return owner === users.value && order.number ? order : undefined
    },
    newsOf,
    tellElsewhere,
    keep(taken: Taken) {
      overtake()
      order = taken
      owner = users.value
      void setItem('outtradeno', taken.number)
      void setItem('outtradenostatus', 1)
    },
    /** The user has paid otherwise since. */
    overtake,
    /** He begins anew: the storage no longer names the order. */
    forget() {
      overtake()
      void setItem('outtradenostatus', 0)
      void setItem('outtradeno', '')
    },
    /** Undefined if the order of an earlier run is settled, or if it is another user's. */
    async find() {
      const found = order
      const [status, number] = await Promise.all((['outtradenostatus', 'outtradeno'] as const).map(readItem))
      if (code(status) === 1) found.number ??= number
      return owner === users.value && found.number ? found : undefined
    },
  }
})
