// Loads an analysis of how energy was used. The service takes a while to make it, and is asked up to three times.
import { promiseTimeout } from '@vueuse/core'
import { ref, shallowRef } from 'vue'
import { useWhileMounted } from '@/app/common/composables/useWhileMounted'
import { toast } from '@/app/toast'
import { lang } from '@/app/i18n/global'
import type { AnalysisChartData, AnalysisItem, EnergyAnalysisQuery, EnergyAnalysisRecord } from '@/app/records/energy'
import { useStore } from '@/app/store'
import { type ServiceReply, succeeded } from '@/app/store/call'
import { onlyWhile } from '@/app/util/onlyWhile'
import { asNumber } from '@/app/util/asNumber'

type Reply = (ServiceReply & EnergyAnalysisRecord) | undefined

export interface Analysis {
  chart: AnalysisChartData
  summary: AnalysisItem[]
  suggestion: string
}
export type AnalysisOutcome = Analysis | { failedText: string }

/** Undefined while the service is still working on the analysis. */
function outcomeOf(reply: Reply): AnalysisOutcome | undefined {
  if (!reply) return { failedText: lang('获取数据异常!') }
  if (!succeeded(reply)) return { failedText: lang('获取数据失败:') + (reply.errmsg ?? '') }
  const { svrstatus, suggestlist, sumlist, datalist } = reply
  if (svrstatus && asNumber(svrstatus.result) !== 1) return { failedText: lang('获取数据失败!') }
  if (svrstatus && asNumber(svrstatus.status) !== 1) return undefined
  if (!suggestlist) return { failedText: lang('获取数据异常!') }
  return { chart: datalist ?? {}, summary: sumlist ?? [], suggestion: suggestlist[0] ?? '' }
}

const maxRequests = 3

export async function pollAnalysis(request: () => Promise<Reply>, pause: () => Promise<unknown>): Promise<AnalysisOutcome> {
  for (let requests = 0; requests < maxRequests; requests++) {
    const outcome = outcomeOf(await request())
    if (outcome) return outcome
    await pause()
  }
  return { failedText: lang('获取数据超时!') }
}

const emptyAnalysis: Analysis = { chart: {}, summary: [], suggestion: '' }

export function useAnalysis() {
  const store = useStore()
  const whileMounted = useWhileMounted()
  const analysis = shallowRef(emptyAnalysis)
  const isLoading = ref(false)
  /** Set if the latest query has failed: the page offers to send it again. */
  const failedQuery = shallowRef<EnergyAnalysisQuery>()
  let latestRequest = 0

  async function load(query: EnergyAnalysisQuery) {
    const requestNumber = ++latestRequest
    // A newer query stops this one: its `await` never returns.
    const whileLatest = <Result>(promise: Promise<Result>) =>
      onlyWhile(() => requestNumber === latestRequest)(whileMounted(promise))

    analysis.value = emptyAnalysis
    failedQuery.value = undefined
    isLoading.value = true
    const outcome = await pollAnalysis(
      () => whileLatest(store.VN_EnergyConsume(query)),
      () => whileLatest(promiseTimeout(3000)),
    )
    isLoading.value = false
    if ('failedText' in outcome) {
      toast(outcome.failedText)
      failedQuery.value = query
    } else analysis.value = outcome
  }

  return { analysis, isLoading, failedQuery, load }
}
