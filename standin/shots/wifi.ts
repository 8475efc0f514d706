// Some taps are on the sheets of the stand-in phone ("Found").
import type { Shots } from './index'

export const shots: Shots = {
  configwifi: [
    {},
    { name: 'ap-on', tap: ['AP-on 版本', '已按如以上指导，显示图中字样'] },
    { name: 'version', tap: ['如何查看电表版本？'] },
  ],
  qepsetwifi: [
    { tap: ['Found'] },
    { name: 'nothing', tap: ['Nothing found'] },
    { name: 'networks', tap: ['Found', 'WiFi名称:'] },
    { name: 'by-hand', tap: ['Found', '手动输入'] },
  ],
}
