import { useRecord } from '@/app/common/composables/useRecord'
import { extraErrors, type RefusalTexts, toastRefusal } from '@/app/errmsg'
import { withRole } from '@/app/features/roles/roles'
import type { Id } from '@/app/records/common'
import type { MeterRecord } from '@/app/records/meter'
import { useStore } from '@/app/store'
import { succeeded, type ValueReply } from '@/app/store/call'

export interface MeterSource {
  loadMeter: (query: { pointid: Id; systemid: number }) => Promise<ValueReply<MeterRecord> | undefined>
  loadRefusalTexts: RefusalTexts
}

const refusalTexts = (prefix: string): RefusalTexts => ({ prefix, noReply: prefix, unknownCode: errmsg => errmsg })

export const electricityMeter: MeterSource = {
  loadMeter: query => useStore().AC_MeterDetail(query),
  loadRefusalTexts: refusalTexts('获取电表信息失败！'),
}

export const waterMeter: MeterSource = {
  loadMeter: query => useStore().AC_WaterMeterDetail(query),
  loadRefusalTexts: { ...refusalTexts('获取水表信息失败！'), extra: { MeterIllegal: extraErrors.water.MeterIllegal } },
}

export const useMeterToChange = (
  pointid: Id,
  onLoaded: (meter: MeterRecord) => void,
  { loadMeter, loadRefusalTexts } = electricityMeter,
) =>
  useRecord<MeterRecord>({
    load: () => withRole(systemid => loadMeter({ pointid, systemid })),
    mustBeCurrent: true,
    onReply(reply) {
      if (succeeded(reply) && reply?.value) return onLoaded(reply.value)
      toastRefusal(reply ?? undefined, loadRefusalTexts)
    },
  })
