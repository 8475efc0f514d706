// What only the admin does.
import { success, refusal, type Service } from './reply'

export const AdminManageService: Service = {
  /** An NB meter keeps its IMEI in its remark. */
  addImei({ meterno, imei }, me, world) {
    if (!me.roles.includes(15)) return refusal('NoAuth')
    const meter = world.meters.find(row => row.meterno === meterno)
    if (!meter) return refusal('NoMeter')
    if (!/^\d{15}$/.test(imei)) return refusal('ParamError')
    meter.remark = imei
    return success()
  },
}
