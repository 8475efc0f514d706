import { computed, ref, shallowRef } from 'vue'
import { useWhileHere } from '@/app/common/composables/whileHere'
import { toastRefusal } from '@/app/errmsg'
import { readRole } from '@/app/features/roles/roles'
import type { Id } from '@/app/records/common'
import type { MeterRecord } from '@/app/records/meter'
import { getItem } from '@/app/storageHelper'
import { code } from '@/app/util/code'
import { feesOf, noFees } from './amounts'
import type { RechargeKind } from './kinds'

/** The meter to recharge, the shared costs that it owes, and whether the user may recharge it. */
export function useMeter(kind: RechargeKind, pointid: Id) {
  const whileHere = useWhileHere()
  const meter = shallowRef<Partial<MeterRecord>>({})
  const fees = shallowRef(noFees)
  const feesUnderWay = ref(0)
  const allowed = ref(true)

  async function read() {
    const role = await whileHere(readRole())
    if (role === null) return
    // A payment may have changed both. Were the old figures to outlive a failed reading, people would pay twice.
    meter.value = { ...meter.value, enablevalue: undefined }
    fees.value = noFees
    void readMeter(role)
    readFees(role)
    if (kind.needsRight(role)) void readRight()
  }

  async function readMeter(systemid: number) {
    const reply = await whileHere(kind.readMeter({ pointid, systemid }))
    if (code(reply?.success) === 1) meter.value = reply!.value ?? {}
    else toastRefusal(reply, { extra: kind.meterErrors })
  }

  function readFees(role: number) {
    const source = kind.fees?.[role]
    source?.queries.forEach(async query => {
      feesUnderWay.value++
      const reply = await whileHere(source.ask({ ...query, pointid }))
      feesUnderWay.value--
      if (code(reply?.success) !== 1) toastRefusal(reply, { extra: source.errors })
      else if (query.paystatus === 0) fees.value = feesOf(reply!.listitem ?? [])
    })
  }

  /** Stays allowed when nothing is known. */
  const readRight = () =>
    getItem('canlandpay').then(
      right => void (allowed.value = code(right) === 1),
      () => undefined,
    )

  void read()
  return { meter, fees, allowed, loading: computed(() => feesUnderWay.value > 0), read }
}
