// The two ways to connect a meter to Wi-Fi. The meter's version decides which one it supports.
import type { ScreenName } from '@/app/routes'
import { nativeModule } from '@/host'

export interface SetUpMethod {
  name: string
  /** What the meter shows when it is ready: as a picture, and in words. */
  picture: string
  readyText: string
  nextStepText?: string
  guideScreen: ScreenName
  /** Does nothing if the phone app can't set up meters. */
  openPhoneSetUp: () => void
  isUnavailableOnIOS?: boolean
}

export const setUpMethods: readonly SetUpMethod[] = [
  {
    name: 'Smart Config 版本',
    picture: 'metercheck1.png',
    readyText: '状态指示灯连续快速闪烁',
    guideScreen: 'wificonfig',
    openPhoneSetUp: () => nativeModule('configwifi')?.jumpEvent?.('0'),
  },
  {
    name: 'AP-on 版本',
    picture: 'metercheck2.png',
    readyText: '电表LCD上显示上图字样',
    nextStepText: '松开按钮，等待10秒左右',
    guideScreen: 'wifiapon',
    openPhoneSetUp: () => nativeModule('APOnSet')?.jumpAPON?.(),
    isUnavailableOnIOS: true,
  },
]
