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
import { isNews, isTold, type Known, resultOf } from './outcome'

/** A recharge that the service has taken. */
export interface Taken {
  number?: string | null
  known: Known
}

/** Asks the service what became of an order. */
export async function askResult({ number }: Taken) {
  const systemid = number && (await readItem('menutype'))
  return systemid ? useStore().AC_PayResult({ out_trade_no: number, systemid }) : undefined
}

export const useKeptOrder = defineStore('keptOrder', () => {
  /** Until one is made, it is that of an earlier run: the storage has its number. */
  let order: Taken = { known: 'earlier' }
  /** Whose it is, by `users`. That of an earlier run is the first one's. */
  let owner = 0
  /** How many recharge pages are open: they tell by themselves. */
  let pages = 0

  function overtake() {
    if (order.known !== 'over') order.known = 'overtaken'
  }

  function settle(taken: Taken) {
    taken.known = 'over'
    if (taken === order) void setItem('outtradenostatus', 0)
  }

  /** Who has gone elsewhere hears only that he has paid: without a word he would pay again. */
  function tellElsewhere(left: Taken, reply?: PayResultRecord) {
    if (!isTold(reply) || resultOf(reply) !== 'paid' || !isNews('paid', left.known)) return
    settle(left)
    forgetPages(pagesFor.paying)
    toast(`${lang('支付宝')}${lang('：')}${lang('充值成功！')} ${reply.subject ?? ''}`, 3)
  }

  async function hear() {
    const left = order
    if (pages || document.hidden || owner !== users.value || left.known === 'over') return
    tellElsewhere(left, await askResult(left))
  }
  onScopeDispose(onHostEvent('payResultBack', hear))
  useEventListener(document, 'visibilitychange', hear)

  return {
    /** A recharge page is open, and tells by itself until it is left. Gives the order of this run that the user may still hear of. */
    tellHere() {
      pages++
      onScopeDispose(() => {
        pages--
        if (order.known === 'ordered' || order.known === 'awaited') order.known = 'earlier'
      })
      return owner === users.value && order.number ? order : undefined
    },
    tellElsewhere,
    keep(taken: Taken) {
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
    /** He knows whether it was paid. */
    settle,
    /** Undefined if the order of an earlier run is settled, or if it is another user's. */
    async find() {
      const found = order
      const [status, number] = await Promise.all((['outtradenostatus', 'outtradeno'] as const).map(readItem))
      if (code(status) === 1) found.number ??= number
      return owner === users.value && found.number ? found : undefined
    },
  }
})
