import type { Block } from '@/app/common/components/document'
import { pictureFolderNb, pictureFolderProduct } from '@/app/features/documents/pictureFolders'
import { about, cellular, cellularDisplays, displayHead, does, frontAlt, paging, wiringToTransport } from './onlineMeters'
import { picturesOf } from './sections'

const front = picturesOf(pictureFolderProduct)
const fromNb = picturesOf(pictureFolderNb)

const nbMeter: readonly Block[] = [
  { title: 'NB-IoT单相预付费电能表用户说明书' },
  ...about({
    ...cellular,
    communication: 'NB-IoT',
    introduction: `这是一种通过NB-IoT联网的单相预付费电能表。${does}`,
    front: front('image6.jpeg', 400, 280, frontAlt),
    online:
      '电表通过NB-IoT网络联网，不需要WiFi。在APP中添加电表时，在备注里输入IMEI号（86开头15位数字）。没有信号时电表照常计量和供电，但不能远程操作。',
  }),
  ...displayHead(fromNb),
  paging('总电量'),
  ...cellularDisplays(fromNb, 'NB-IoT'),
  ...wiringToTransport(fromNb),
]

export default nbMeter
