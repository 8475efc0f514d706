// The two ways in which a meter joins a wireless network. Its version tells which one it knows.
import type { ScreenName } from '@/app/routes'
import { native } from '@/host'

export interface Way {
  name: string
  /** How the meter shows that it can be set up, as a picture and in words, and what to do then. */
  picture: string
  sign: string
  then?: string
  /** The page that explains every step. */
  guide: ScreenName
  /** Has the phone app set the meter up. If it can't, nothing happens. */
  handOver: () => void
  notOnIOS?: boolean
}

export const ways: readonly Way[] = [
  {
    name: 'Smart Config 版本',
    picture: 'metercheck1.png',
    sign: '状态指示灯连续快速闪烁',
    guide: 'wificonfig',
    handOver: () => native('configwifi')?.jumpEvent?.('0'),
  },
  {
    name: 'AP-on 版本',
    picture: 'metercheck2.png',
    sign: '电表LCD上显示上图字样',
    then: '松开按钮，等待10秒左右',
    guide: 'wifiapon',
    handOver: () => native('APOnSet')?.jumpAPON?.(),
    notOnIOS: true,
  },
]
