// How to connect a meter to WiFi, step by step. Always in Chinese.
import type { Block } from '@/app/common/components/documentBlocks'

/**
 * Both guides open with this same block object, so an edit to it changes the two of them.
 */
const title: Block = { title: 'WiFi配置说明' }

/**
 * Without a `caption` the field stays undefined; here only the download code at the end of
 * `apOnGuide` passes one.
 */
const figure = (src: string, width: number, height: number, caption?: string): Block => ({
  figures: [{ src, width, height, caption }],
})
const accountQrCode = figure('image11.png', 350, 350)

// Both guides have these steps in the manufacturer's WeChat account, but show its two pictures in opposite order.
const sameNetworkText = '确认手机已连接到电表要使用的WiFi网络。'
/**
 * The shared sentences carry no step number, because their place differs: this one is the fourth
 * step of `smartConfigGuide` but step 3 of `apOnGuide`.
 */
const findEntryText = '进入公众号，点击菜单“QEP”，选择“WiFi配置”。'
const startText = '点击“开始配置”，输入正确的WiFi密码并选择连接，电表即配置成功。'
const screensFigure = figure('image33.jpeg', 550, 600)
const stepsFigure = figure('image44.png', 450, 550)

/**
 * The marks are typed by hand, so a step put in between means renumbering those after it.
 */
export const smartConfigGuide: readonly Block[] = [
  title,
  { marked: [['第一步：', '打开微信，扫描下方二维码，关注电表厂家的节能平台公众号。']] },
  accountQrCode,
  {
    marked: [
      ['第二步：', sameNetworkText],
      ['第三步：', '长按电表上的蓝色按钮，松开后状态灯快速闪烁。'],
    ],
  },
  figure('image22.png', 400, 350),
  { marked: [['第四步：', findEntryText]] },
  screensFigure,
  { marked: [['第五步：', startText]] },
  stepsFigure,
]

/**
 * The reader picks one of two ways by what the LCD shows: without AP-on the WeChat account, with
 * AP-on the Android app. Numbering starts again at 1 for each way.
 */
export const apOnGuide: readonly Block[] = [
  title,
  { text: '在手机已联网的情况下，长按电表上的蓝色按钮，然后查看电表LCD显示的内容，按对应的方式配置：', bold: true, size: 35 },

  { heading: '方式一：' },
  {
    values: [
      ['LCD显示：', '未出现AP-on，状态灯快闪'],
      ['配置方式：', '微信公众号'],
    ],
  },
  { heading: '微信配置WiFi：  ', level: 2 },
  {
    marked: [
      ['1.', sameNetworkText],
      ['2.', '打开微信，扫描下方二维码，关注公众号。'],
    ],
  },
  accountQrCode,
  { marked: [['3.', findEntryText]] },
  stepsFigure,
  { marked: [['4.', startText]] },
  screensFigure,

  { heading: '方式二：' },
  {
    values: [
      ['LCD显示：', '出现AP-on'],
      ['配置方式：', '安卓版APP'],
    ],
  },
  { heading: '安卓配置WiFi：  ', level: 2 },
  {
    marked: [
      [
        '1.',
        '打开APP，设置电表WiFi：点击“Wi-Fi电表网络配置”，选择“AP-on 版本”，勾选“已按如以上指导，显示图中字样”，点击“下一步”。',
      ],
      ['2.', '输入WiFi名称和密码，选择电表的序列号。'],
    ],
  },
  figure('image2.png', 350, 350),
  { text: '注意：电表要连接的WiFi，名称只能由数字和英文字母组成，不能含有中文或特殊字符。', color: '#FF0000', size: 33 },
  figure('qep-android-download.png', 450, 550, '安卓APP扫码下载'),
]

/**
 * `as const` keeps `headings` a readonly pair instead of a `number[]` of unknown length.
 */
export const wifiGuideSizes = { title: 40, headings: [35, 30], caption: 30 } as const
