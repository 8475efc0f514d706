// What a recharge page is about: the meter, the shared costs that it owes, and whether the user may recharge it.
import { ref } from 'vue'
import { useRecord } from '@/app/common/composables/record'
import { toastRefusal } from '@/app/errmsg'
import { askAs, readRole } from '@/app/features/roles/roles'
import type { Id } from '@/app/records/common'
import { asValue, type ServiceReply } from '@/app/store/call'
import { getItem } from '@/app/storageHelper'
import { code } from '@/app/util/code'
import { feesOf, noFees } from './amounts'
import type { RechargeKind } from './kinds'

export function useMeterToPay(kind: RechargeKind, pointid: Id) {
  const answered = (reply?: ServiceReply | null) => toastRefusal(reply ?? undefined, { extra: kind.errors })

  const meter = useRecord({ load: () => askAs(systemid => kind.readMeter({ pointid, systemid })), answered })
  const fees = useRecord({
    load: () =>
      askAs(async role => {
        const ask = kind.fees?.[role]
        return ask ? asValue(ask(pointid), feesOf) : { success: 1, value: noFees }
      }),
    answered,
  })
  void meter.load()
  void fees.load()

  /** Whether the user may recharge the meter. He may if the phone can't tell. */
  const allowed = ref(true)
  async function readRight() {
    const role = await readRole()
    if (role !== null && kind.needsRight(role)) allowed.value = code(await getItem('canlandpay')) === 1
  }
  readRight().catch(() => undefined)

  return { meter, fees, allowed }
}
