// An analysis of how energy was used. The service takes a while to make it, and is asked again until it is done.
import { promiseTimeout } from '@vueuse/core'
import { ref, shallowRef } from 'vue'
import { useWhileHere } from '@/app/common/composables/whileHere'
import { toast } from '@/app/toast'
import { lang } from '@/app/i18n/global'
import type { AnalysisChartData, AnalysisItem, EnergyAnalysisQuery, EnergyAnalysisRecord } from '@/app/records/energy'
import { useStore } from '@/app/store'
import { type ServiceReply, succeeded } from '@/app/store/call'
import { arrivesWhile } from '@/app/util/arrivesWhile'
import { code } from '@/app/util/code'

type Reply = (ServiceReply & EnergyAnalysisRecord) | undefined

export interface Analysis {
  chart: AnalysisChartData
  summary: AnalysisItem[]
  suggestion: string
}
export type AnalysisOutcome = Analysis | { failed: string }

/** What a reply means; undefined while the service is still working on the analysis. */
function outcomeOf(reply: Reply): AnalysisOutcome | undefined {
  if (!reply) return { failed: lang('获取数据异常!') }
  if (!succeeded(reply)) return { failed: lang('获取数据失败:') + (reply.errmsg ?? '') }
  const { svrstatus, suggestlist, sumlist, datalist } = reply
  if (svrstatus && code(svrstatus.result) !== 1) return { failed: lang('获取数据失败!') }
  if (svrstatus && code(svrstatus.status) !== 1) return undefined
  if (!suggestlist) return { failed: lang('获取数据异常!') }
  return { chart: datalist ?? {}, summary: sumlist ?? [], suggestion: suggestlist[0] ?? '' }
}

const mostRequests = 3

/** Asks until there is an outcome, with a pause after each reply that brings none. */
export async function analyse(ask: () => Promise<Reply>, pause: () => Promise<unknown>): Promise<AnalysisOutcome> {
  for (let requests = 0; requests < mostRequests; requests++) {
    const outcome = outcomeOf(await ask())
    if (outcome) return outcome
    await pause()
  }
  return { failed: lang('获取数据超时!') }
}

const nothing: Analysis = { chart: {}, summary: [], suggestion: '' }

/** The analysis that a page shows: that of its latest query. */
export function useAnalysis() {
  const store = useStore()
  const whileHere = useWhileHere()
  const found = shallowRef(nothing)
  const underWay = ref(false)
  /** The latest query, if it has failed: the page offers to send it again. */
  const lost = shallowRef<EnergyAnalysisQuery>()
  let latest = 0

  async function query(record: EnergyAnalysisQuery) {
    const number = ++latest
    // A query that another one has overtaken waits for ever: it asks no more and changes nothing.
    const unlessOvertaken = <Answer>(answer: Promise<Answer>) => arrivesWhile(() => number === latest)(whileHere(answer))

    found.value = nothing
    lost.value = undefined
    underWay.value = true
    const outcome = await analyse(
      () => unlessOvertaken(store.VN_EnergyConsume(record)),
      () => unlessOvertaken(promiseTimeout(3000)),
    )
    underWay.value = false
    if ('failed' in outcome) {
      toast(outcome.failed)
      lost.value = record
    } else found.value = outcome
  }

  return { found, underWay, lost, query }
}
