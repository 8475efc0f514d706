import { createPinia, defineStore } from 'pinia'
import type { App } from 'vue'
import { accountCalls } from './accountCalls'
import { bankCalls } from './bankCalls'
import { energyCalls } from './energyCalls'
import { meterCalls } from './meterCalls'
import { monitoringCalls } from './monitoringCalls'
import { rechargeCalls } from './rechargeCalls'
import { roomCalls } from './roomCalls'
import { session } from './session'
import { sideCalls } from './sideCalls'
import { tariffCalls } from './tariffCalls'
import { taskCalls } from './taskCalls'

/** The service, as screens see it: one function a call (`store.AC_MeterList({ … })`), and the login token. */
export const useStore = defineStore('service', () => ({
  ...session(),
  ...accountCalls,
  ...meterCalls,
  ...tariffCalls,
  ...taskCalls,
  ...energyCalls,
  ...rechargeCalls,
  ...bankCalls,
  ...roomCalls,
  ...sideCalls,
  ...monitoringCalls,
}))

export function Store(app: App) {
  const pinia = createPinia()
  app.use(pinia)
  return { store: useStore(pinia) }
}
