// The two ways in which a meter joins a wireless network. Its version tells which one it knows.
import type { ScreenName } from '@/app/routes'
import { native } from '@/host'

export interface Way {
  name: string
  /** What the meter shows once it can be set up, and what else there is to say of it. */
  picture: string
  sign: string
  then?: string
  /** Tells every step. */
  guide: ScreenName
  /** The phone app takes over and sets the meter up. One that can't leaves the page as it is. */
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
