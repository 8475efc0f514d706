import { useRecord } from '@/app/common/composables/record'
import { moreErrors, type RefusalTexts, toastRefusal } from '@/app/errmsg'
import { askAs } from '@/app/features/roles/roles'
import type { Id } from '@/app/records/common'
import type { MeterRecord } from '@/app/records/meter'
import { useStore } from '@/app/store'
import { succeeded, type ValueReply } from '@/app/store/call'

/** How a kind of meter is loaded, and what is said when that fails. */
export interface MeterSource {
  ask: (query: { pointid: Id; systemid: number }) => Promise<ValueReply<MeterRecord> | undefined>
  unreadable: RefusalTexts
}

const unreadable = (prefix: string): RefusalTexts => ({ prefix, noReply: prefix, unknown: errmsg => errmsg })

export const electricityMeter: MeterSource = {
  ask: query => useStore().AC_MeterDetail(query),
  unreadable: unreadable('获取电表信息失败！'),
}

export const waterMeter: MeterSource = {
  ask: query => useStore().AC_WaterMeterDetail(query),
  unreadable: { ...unreadable('获取水表信息失败！'), extra: { MeterIllegal: moreErrors.water.MeterIllegal } },
}

/** The meter that a page changes: `fill` takes over what there is to change. */
export const useMeterToChange = (pointid: Id, fill: (meter: MeterRecord) => void, { ask, unreadable } = electricityMeter) =>
  useRecord<MeterRecord>({
    load: () => askAs(systemid => ask({ pointid, systemid })),
    fillsForm: true,
    answered(reply) {
      if (succeeded(reply) && reply?.value) return fill(reply.value)
      toastRefusal(reply ?? undefined, unreadable)
    },
  })
