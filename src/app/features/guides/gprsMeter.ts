/*
 * Puts together the guide to the GPRS meter as one flat list of blocks in reading order. The
 * shared builders supply most sections; this module hands them its own introduction, its pictures
 * and the word GPRS. Each picture maker is tied to one folder, so the maker passed to a builder
 * decides where its files are looked up.
 */
import type { Block } from '@/app/common/components/documentBlocks'
import { pictureFolderGprs, pictureFolderProduct, pictureFolderWifi } from '@/app/features/documents/pictureFolders'
import { introSections, cellularParts, cellularDisplays, displayHead, frontAlt, pagingText, lastSections } from './onlineMeters'
import { displayExample, pictureMaker } from './guideSections'

const productPicture = pictureMaker(pictureFolderProduct)
const gprsPicture = pictureMaker(pictureFolderGprs)
const wifiPicture = pictureMaker(pictureFolderWifi)

/**
 * `cellularParts` is spread first, so the fields written after it win over any of the same name.
 */
const gprsMeter: readonly Block[] = [
  { title: 'GPRS单相预付费电能表用户说明书' },
  ...introSections({
    ...cellularParts,
    communication: 'GPRS',
    introduction:
      '这是一种通过GPRS联网的单相预付费电能表，内置物联网模块，通电后自动联网，用磁保持继电器通断供电。' +
      '它可以远程抄表、充值和断电，也可以清除剩余电量和总电量。功率超过门限或剩余电量用完时，自动断电。',
    front: productPicture('image7.jpeg', 400, 250, frontAlt),
    online: '电表内置物联网模块，通电后自动联网，不需要WiFi。没有信号时电表照常计量和供电，但不能远程操作。',
  }),
  ...displayHead(gprsPicture),
  pagingText('剩余电量'),
  // The WiFi meter has the same display, so this is its picture.
  ...displayExample('剩余电量', alt => wifiPicture('image4.jpeg', 300, 150, alt)),
  ...cellularDisplays(gprsPicture, 'GPRS'),
  ...lastSections(gprsPicture),
]

/**
 * The help centre's test recognises a guide by a default export that is a list.
 */
export default gprsMeter
