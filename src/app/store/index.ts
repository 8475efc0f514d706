import { createPinia, defineStore } from 'pinia'
import { type App, watch } from 'vue'
import { userSwitchCount } from '@/app/httpClient'
import { accountCalls } from './accountCalls'
import { bankCalls } from './bankCalls'
import { energyCalls } from './energyCalls'
import { meterCalls } from './meterCalls'
import { monitoringCalls } from './monitoringCalls'
import { rechargeCalls } from './rechargeCalls'
import { roomCalls } from './roomCalls'
import { createSession } from './session'
import { otherServerCalls } from './otherServerCalls'
import { tariffCalls } from './tariffCalls'
import { taskCalls } from './taskCalls'

export const useStore = defineStore('service', () => ({
  ...createSession(),
  ...accountCalls,
  ...meterCalls,
  ...tariffCalls,
  ...taskCalls,
  ...energyCalls,
  ...rechargeCalls,
  ...bankCalls,
  ...roomCalls,
  ...otherServerCalls,
  ...monitoringCalls,
}))

export function Store(app: App) {
  // Resets all stores when another user logs in: a pending payment, for example, isn't theirs.
  const pinia = createPinia().use(({ store }) => {
    const initialState = { ...store.$state }
    watch(userSwitchCount, () => store.$patch(initialState), { flush: 'sync' })
    // Some stores listen to the phone.
    app.onUnmount(() => store.$dispose())
  })
  app.use(pinia)
  return { store: useStore(pinia) }
}
