/*
 * Puts together the guide to the WiFi meter as a list of blocks when the module loads. Sections 1
 * to 3 come from `introSections`, filled with this meter's own texts, and the mounting and
 * transport sections at the end are shared, too. The sections between them are written here,
 * because this meter has other screens and needs its WiFi set up.
 */
import type { Block } from '@/app/common/components/documentBlocks'
import { pictureFolderProduct, pictureFolderWifi } from '@/app/features/documents/pictureFolders'
import { dimensionsText, buttonHoldTime, lights, materials, neutralWireTexts, terminals, wifiBand } from './manufacturerData'
import { introSections, purposeText, frontAlt, pagingText, pressText, scrollingNote, serialNumberNote } from './onlineMeters'
import { closingNote, displayExample, figure, mountingSection, pictureMaker, transportSection, wiringAlt } from './guideSections'

const productPicture = pictureMaker(pictureFolderProduct)
const wifiPicture = pictureMaker(pictureFolderWifi)

/**
 * The screens take their files from their index: the first, 剩余电量, uses image4 and the seventh,
 * 序列号, image10, so the IP address goes on with image11. `pagingText` must name the first of these
 * screens. The `online` text points to section 5, and 9 and 10 are passed to the shared sections,
 * so all of these change if a section is added. The lines of step 5.3 start at the margin because
 * indentation inside the template string would become part of the text.
 */
const wifiMeter: readonly Block[] = [
  { title: 'WiFi单相预付费电能表用户说明书' },
  ...introSections({
    communication: `WiFi，${wifiBand}`,
    introduction: `这是一种通过WiFi联网的单相预付费电能表。${purposeText}`,
    front: productPicture('image5.jpeg', 400, 350, frontAlt),
    light: lights.wifi,
    button: `多功能按钮。屏幕变暗时按一下，屏幕亮起；${pressText}；长按${buttonHoldTime}，打开电表热点，配置WiFi。`,
    materials: [materials.base, materials.cover, materials.panel, materials.hook],
    online:
      '电表通过房间里的WiFi联网。换了路由器、WiFi名称或密码后，要重新配置（见第5节）。断网时电表照常计量和供电，但不能远程操作。',
  }),

  { heading: '4. 显示' },
  { heading: '4.1 液晶屏尺寸', level: 2 },
  figure(wifiPicture('image2.png', 450, 300, '液晶屏的尺寸')),
  { heading: '4.2 显示内容', level: 2 },
  figure(wifiPicture('image3.png', 600, 200, '液晶屏的全部内容')),
  pagingText('剩余电量'),
  ...['剩余电量', '总电量', '电压', '电流', '有功功率', '功率因数', '序列号'].flatMap((shows, index) =>
    displayExample(shows, alt => wifiPicture(`image${index + 4}.jpeg`, 300, 150, alt)),
  ),
  serialNumberNote,
  ...displayExample('电表的IP地址', alt => wifiPicture('image11.jpeg', 300, 150, alt)),
  scrollingNote('IP地址', '192.168.101.120', '120'),
  `长按按钮${buttonHoldTime}，电表打开热点，屏幕显示AP-on。这时可以配置WiFi。`,
  { figures: [wifiPicture('image12.jpeg', 300, 150, '热点打开时的屏幕')], align: 'left' },
  '热点关闭后，屏幕这样显示：',
  { figures: [wifiPicture('image13.jpeg', 300, 150, '热点关闭后的屏幕')], align: 'left' },

  { heading: '5. 配置电表WiFi' },
  {
    marked: [
      ['5.1', '准备APP：要用安卓手机。还没有安装时，在已经登录的手机上打开“个人中心”，点“二维码下载”，再用安卓手机扫码安装。'],
      ['5.2', `打开热点：电表通电后长按蓝色按钮${buttonHoldTime}，屏幕显示AP-on后松开，等10秒左右。`],
      [
        '5.3',
        `在APP中设置：
（1）在登录页或“个人中心”点“Wi-Fi电表网络配置”，选“AP-on 版本”。
（2）勾选“已按如以上指导，显示图中字样”，点“下一步”。
（3）选择WiFi，输入WiFi密码，选择电表序列号，然后点设置。WiFi要用${wifiBand}，名称只能用字母和数字。
屏幕没有显示AP-on，但是状态灯连续快速闪烁时，选“Smart Config 版本”。这种方式也能用苹果手机。`,
      ],
    ],
  },

  { heading: '6. 接线图' },
  { figures: [wifiPicture('image15.png', 450, 200, wiringAlt(terminals))], align: 'left' },
  {
    marked: [['注意：', `1. 只能由持证电工断电后接线。${neutralWireTexts.joined}\n2. ${neutralWireTexts.onlyMeter}`]],
    color: '#d93025',
  },

  { heading: '7. 外形尺寸' },
  figure(wifiPicture('image16.jpeg', 600, 400, '外形尺寸图')),
  { text: dimensionsText, align: 'center' },

  { heading: '8. 软件' },
  { text: '售电系统和手机APP的用法，见帮助中的“系统操作说明书”和“APP操作说明书”。', bold: true },

  ...mountingSection(9, wifiPicture, ['image17.png', 'image18.png']),
  ...transportSection(10),
  closingNote,
]

export default wifiMeter
