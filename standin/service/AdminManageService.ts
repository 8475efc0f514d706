/*
 * Lets an administrator store a meter's IMEI, after checking the role, the meter and the number in
 * this order.
 */
import { success, refusal, type Service } from './reply'
import { Role } from './world'

export const AdminManageService: Service = {
  /** NB meters have their IMEI in `remark`. */
  addImei({ meterno, imei }, me, world) {
    if (!me.roles.includes(Role.Admin)) return refusal('NoAuth')
    const meter = world.meters.find(row => row.meterno === meterno)
    if (!meter) return refusal('NoMeter')
    // Exactly 15 digits. A missing `imei` fails too, as it is tested as the text "undefined".
    if (!/^\d{15}$/.test(imei)) return refusal('ParamError')
    meter.remark = imei
    return success()
  },
}
