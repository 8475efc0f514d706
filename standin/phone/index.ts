// Puts a stand-in phone around the app for `npm start`. Parameters in the address choose how it behaves:
// ?platform=iOS&locale=en-US&version=36&clock=23:59&missing=alipay&silent=APOnSet&broken=update&slow=configwifi&panel=0
import type { NativeModules } from '@/host/types'
import { setClock } from './clock'
import { withFaults } from './withFaults'
import { modules } from './modules'
import { noteCall, showPanel } from './panel'
import { platform } from './settings'
import { watchCalls } from './watchCalls'

if (!window.phoneShell) {
  window.phoneShell = {
    get environment() {
      return {
        platform: platform(),
        appVersion: '1.0.0',
        deviceModel: 'Stand-in',
        deviceWidth: document.body.clientWidth,
        osName: platform(),
        osVersion: '14',
      }
    },
    /** The platform "Web" is a browser, which has none. */
    get modules(): Partial<NativeModules> {
      return platform() === 'Web' ? {} : watchCalls(withFaults(modules), noteCall)
    },
  }
  setClock()
  showPanel()
}
