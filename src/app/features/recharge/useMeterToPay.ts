import { ref } from 'vue'
import { useRecord } from '@/app/common/composables/useRecord'
import { withRole, readRole } from '@/app/features/roles/roles'
import type { Id } from '@/app/records/common'
import { asValueReply } from '@/app/store/call'
import { getItem } from '@/app/storageHelper'
import { asNumber } from '@/app/util/asNumber'
import { noSharedCosts, sharedCostsOf } from './amounts'
import type { RechargeConfig } from './rechargeConfigs'

export function useMeterToPay(config: RechargeConfig, pointid: Id) {
  const refusalTexts = { extra: config.loadErrorTexts }

  const meter = useRecord({ load: () => withRole(systemid => config.loadMeter({ pointid, systemid })), refusalTexts })
  const sharedCostsRecord = useRecord({
    load: () =>
      withRole(async role => {
        const load = config.loadSharedCostsByRole?.[role]
        return load ? asValueReply(load(pointid), sharedCostsOf) : { success: 1, value: noSharedCosts }
      }),
    refusalTexts,
  })
  void meter.load()
  void sharedCostsRecord.load()

  /** Stays true if the phone can't read the stored permission. */
  const canRecharge = ref(true)
  async function checkPermission() {
    const role = await readRole()
    if (role !== null && config.needsPermission(role)) canRecharge.value = asNumber(await getItem('canlandpay')) === 1
  }
  checkPermission().catch(() => undefined)

  return { meter, sharedCostsRecord, canRecharge }
}
