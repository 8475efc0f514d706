import { useRecord } from '@/app/common/composables/record'
import { toastRefusal } from '@/app/errmsg'
import { askAs } from '@/app/features/roles/roles'
import type { Id } from '@/app/records/common'
import type { MeterRecord } from '@/app/records/meter'
import { useStore } from '@/app/store'
import { code } from '@/app/util/code'

/** The meter that a page changes: `fill` takes over what there is to change. */
export const useMeterToChange = (pointid: Id, fill: (meter: MeterRecord) => void) =>
  useRecord<MeterRecord>({
    load: () => askAs(systemid => useStore().AC_MeterDetail({ pointid, systemid })),
    answered(reply) {
      if (code(reply?.success) === 1 && reply?.value) return fill(reply.value)
      const prefix = '获取电表信息失败！'
      toastRefusal(reply ?? undefined, { prefix, noReply: prefix, unknown: errmsg => errmsg })
    },
  })
