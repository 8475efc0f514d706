// The two ways in which a meter joins a wireless network. Its version tells which one it knows.
import type { ScreenName } from '@/app/routes'
import { nativeModule } from '@/host'

export interface SetUpMethod {
  name: string
  /** How the meter shows that it can be set up, as a picture and in words, and what to do then. */
  picture: string
  readyText: string
  nextStepText?: string
  /** The page that explains every step. */
  guideScreen: ScreenName
  /** Has the phone app set the meter up. If it can't, nothing happens. */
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
