// What became of a recharge, and who tells it: the recharge page that is open, or a toast. Alipay may open, and the phone may say that
// the user is back, when he has long gone on to another page.
import { useEventListener } from '@vueuse/core'
import { defineStore } from 'pinia'
import { onScopeDispose } from 'vue'
import type { useAnswers } from '@/app/common/composables/answers'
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
  /** The phone was told to open Alipay for it. */
  opened?: boolean
  /** How often the phone has said that the user is back since the service was asked last: he may have paid only after that. */
  said?: number
}

interface RechargePage {
  answerTo: ReturnType<typeof useAnswers>['answerTo']
  /** `first`: the user hears of this recharge, which he has ordered here, for the first time. */
  tell: (result: PayResultRecord, first: boolean) => void
}

export const useRecharges = defineStore('recharges', () => {
  /** The last one by Alipay. Until one is ordered it is that of an earlier run: the storage has its number. */
  let byAlipay: Taken = { way: '支付宝', known: 'earlier' }
  /** Which user's it is, as `users` counts them. One of an earlier run belongs to the first. */
  let owner = 0
  let page: RechargePage | undefined
  /** The last one that was ordered on this page. */
  let latest: Taken | undefined

  /** The user has paid otherwise since. */
  function overtake() {
    if (byAlipay.known !== 'over') byAlipay.known = 'overtaken'
  }

  function settle(taken: Taken) {
    taken.known = 'over'
    if (taken === byAlipay) void setItem('outtradenostatus', 0)
  }

  /** Asks the service what became of a recharge, and tells what is news to the user. */
  async function follow(taken: Taken) {
    if (taken.known === 'over') return
    const here = page
    const asked = ask(taken)
    // Who has read that it is open isn't kept from what he does by now.
    const reply = await (here && taken.known === 'awaited' ? here.answerTo(asked) : asked)
    const outcome = isTold(reply) ? resultOf(reply) : 'unknown'
    const first = isFresh(taken)
    const news = isNews(outcome, taken.known)
    if (outcome === 'paid' || outcome === 'failed') settle(taken)
    else if (news) taken.known = 'open'
    if (!news) return
    const result = isTold(reply) ? reply : openResult()
    // What the page shows belongs to the latest one.
    if (page && page === here && (!latest || latest === taken)) page.tell(result, first)
    else tellInPassing(taken, result)
  }

  async function backFromAlipay() {
    const taken = byAlipay
    if (owner !== users.value) return
    taken.number ??= await storedNumber()
    taken.said = (taken.said ?? 0) + 1
    if (taken.said > 1) return
    do {
      taken.said = 1
      await follow(taken)
    } while (taken.said > 1)
    taken.said = 0
  }
  const stop = onHostEvent('payResultBack', () => {
    if (!document.hidden) void backFromAlipay()
  })
  onScopeDispose(stop)
  useEventListener(document, 'visibilitychange', () => {
    // Some phones don't say that the user is back if he hasn't used Alipay's own button. Without a word he would pay again.
    if (!document.hidden && byAlipay.opened) void backFromAlipay()
  })

  return {
    /** From now on, until it is left, this page tells what became of recharges. */
    toldBy(opened: RechargePage) {
      page = opened
      latest = undefined
      // What was ordered on another one is none of its own.
      if (isFresh(byAlipay)) byAlipay.known = 'earlier'
      onScopeDispose(() => void (page === opened && (page = undefined)))
    },
    follow,
    /** The service has taken a recharge. `kept`: one by Alipay, of which the phone will say that the user is back. */
    take(taken: Taken, kept = false) {
      overtake()
      latest = taken
      if (!kept) return
      byAlipay = taken
      owner = users.value
      void setItem('outtradeno', taken.number)
      void setItem('outtradenostatus', 1)
    },
    overtake,
    /** The user begins anew: the storage no longer names the last one by Alipay. */
    forget() {
      overtake()
      void setItem('outtradenostatus', 0)
      void setItem('outtradeno', '')
    },
  }
})

/** The user has ordered it on the page that is open, and hasn't heard of it yet. */
const isFresh = ({ known }: Taken) => known === 'ordered' || known === 'awaited'

async function ask({ number }: Taken) {
  const systemid = number && (await readItem('menutype'))
  return systemid ? useStore().AC_PayResult({ out_trade_no: number, systemid }) : undefined
}

/** Undefined if the user knows what became of it. */
async function storedNumber() {
  const [status, number] = await Promise.all((['outtradenostatus', 'outtradeno'] as const).map(readItem))
  return code(status) === 1 && number ? number : undefined
}

/** Without the way and the amount it might pass for the payment that the user makes just now. */
function tellInPassing({ way }: Taken, result: PayResultRecord) {
  const outcome = resultOf(result)
  // The amount must not stand on the recharge page still, ready to be paid again.
  if (outcome !== 'failed') forgetPages(pagesFor.paying)
  const { subject, meterinfo } = result
  const amount = meterinfo?.money && `${lang('缴纳金额：')}${meterinfo.money}${lang('元')}`
  toast([lang(way) + lang('：') + lang(titles[outcome]), subject, amount].filter(Boolean).join('\n'), 3)
}
