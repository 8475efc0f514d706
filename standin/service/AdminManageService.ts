// What only the admin does.
import { done, refused, type Service } from './reply'

export const AdminManageService: Service = {
  /** An NB meter keeps its IMEI in its remark. */
  addImei({ meterno, imei }, me, world) {
    if (!me.roles.includes(15)) return refused('NoAuth')
    const meter = world.meters.find(row => row.meterno === meterno)
    if (!meter) return refused('NoMeter')
    if (!/^\d{15}$/.test(imei)) return refused('ParamError')
    meter.remark = imei
    return done()
  },
}
