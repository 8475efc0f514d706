/*
 * Puts together the blocks of the guide to the NB-IoT meter when the module loads, mostly from
 * sections that the guides to online meters share.
 */
import type { Block } from '@/app/common/components/documentBlocks'
import { pictureFolderNb, pictureFolderProduct } from '@/app/features/documents/pictureFolders'
import {
  introSections,
  cellularParts,
  cellularDisplays,
  displayHead,
  purposeText,
  frontAlt,
  pagingText,
  lastSections,
} from './onlineMeters'
import { pictureMaker } from './guideSections'

const productPicture = pictureMaker(pictureFolderProduct)
const nbPicture = pictureMaker(pictureFolderNb)

/**
 * `pagingText` names the screen that `cellularDisplays` shows first, so the two must agree.
 * `cellularParts` supplies light, button and materials.
 */
const nbMeter: readonly Block[] = [
  { title: 'NB-IoT单相预付费电能表用户说明书' },
  ...introSections({
    ...cellularParts,
    communication: 'NB-IoT',
    introduction: `这是一种通过NB-IoT联网的单相预付费电能表。${purposeText}`,
    front: productPicture('image6.jpeg', 400, 280, frontAlt),
    online:
      '电表通过NB-IoT网络联网，不需要WiFi。在APP中添加电表时，在备注里输入IMEI号（86开头15位数字）。没有信号时电表照常计量和供电，但不能远程操作。',
  }),
  ...displayHead(nbPicture),
  pagingText('总电量'),
  ...cellularDisplays(nbPicture, 'NB-IoT'),
  ...lastSections(nbPicture),
]

export default nbMeter
