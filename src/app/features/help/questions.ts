// Frequent questions about meters, with their answers. Always in Chinese.
import type { Block, DocumentSizes } from '@/app/common/components/documentBlocks'
import { pictureFolderHelp } from '@/app/features/documents/pictureFolders'
import {
  clearTheftText,
  buttonHoldTime,
  neutralWireTexts,
  threePhaseTerminals,
  codeListSourceText,
  wifiBand,
} from '@/app/features/guides/manufacturerData'

/**
 * Grey and without a number. It stands above the numbered questions of a group and takes no part
 * in their count.
 */
const heading = (text: string): Block => ({ heading: text, plain: true, color: '#696969' })

/**
 * The question comes first, then any number of blocks that answer it. A plain string is a block
 * too, so one answer can mix paragraphs, coloured text and figures.
 */
type Question = readonly [question: string, ...answers: Block[]]
/**
 * Flattens the questions and their answers into a single list of blocks. The number comes from the
 * position: the question at index 1 is headed “2. ”, and adding or moving one renumbers those that
 * follow.
 */
const numberQuestions = (questions: readonly Question[]) =>
  questions.flatMap(([question, ...answers], index): Block[] => [
    { heading: `${index + 1}. ${question}`, level: 2, color: 'rgb(139, 0, 0)' },
    ...answers,
  ])
/**
 * For questions answered by a single text. The first pair ['Q', 'A'] becomes the heading “1. Q”
 * and the text “答：A”.
 */
const formatAnswers = (questions: readonly (readonly [question: string, answer: string])[]) =>
  numberQuestions(questions.map(([question, answer]) => [question, `答：${answer}`]))

/**
 * Shared by the WiFi and keypad answers about tripping. It ends with a full stop, so the keypad
 * answer can go straight on with “（3）”.
 */
const overloadText = '用电功率超过功率门限。关掉大功率电器，过一会儿电表自动恢复供电。一直没有恢复，请联系房东。'

/**
 * Line breaks in the template literals are part of the answers, so their continuation lines start
 * at the left margin: indenting them would put spaces into the text. What stands between “ and ”
 * must equal a text on a screen, inner spaces included, as in “查 询”; words.test.ts looks each
 * quote of two or more letters up among the keys of the English translation.
 */
const wifiMeters = formatAnswers([
  [
    'APP怎样提示电量不足、网络断开？',
    '看“充值缴费”中的电表列表。剩余电量低于告警电量（比如20kWh）时变成红底，请尽快充值。电表号前的圆点是绿色，表示在线；是红色，表示网络断了。',
  ],
  [
    '电表连不上路由器的WiFi，或者注册后显示离线，是什么原因？',
    `请逐项检查：
（1）WiFi密码输错了。
（2）WiFi名称里有中文或特殊字符。名称只能用字母和数字。
（3）路由器只开了5GHz。电表用的是${wifiBand}。
（4）路由器断网，或者宽带欠费。
（5）路由器不让新设备接入，或者上网前要在网页上登录。
（6）换过路由器，或者改过WiFi名称、密码，电表还没有重新配置。
（7）注册时电表号输错了。
电表处的WiFi信号要强。把手机放到电表旁边试一试：手机上网不顺畅，电表也连不稳。金属表箱会挡住信号，请把路由器移近一些，或者换成塑料表箱。`,
  ],
  [
    '怎样安装？要注意什么？',
    '只能由持证电工断电后安装：固定电表，按说明书中的接线图接线，盖好上盖，再通电。然后在APP的“个人中心”点“Wi-Fi电表网络配置”，让电表连上WiFi。最后在“充值缴费”点“添加设备”，注册电表。安装前请确认电表处有WiFi信号。',
  ],
  [
    '按住按钮后，屏幕上没有出现AP-on，怎么办？',
    `电表通电后，按住蓝色按钮${buttonHoldTime}，松开后等10秒左右。状态灯连续快速闪烁，说明这块表是Smart Config版本：在“配置WIFI”页选“Smart Config 版本”。两种都没有出现时，断开电表前面的开关，再合上，然后重试。`,
  ],
  [
    '没有网络时，电表还计量吗？',
    '计量。电表照常供电，剩余电量照常减少，只是不能远程充值、查询和通断电。网络恢复后，APP会显示新的数据。',
  ],
  [
    'WiFi断了，怎样充值？',
    `用手机开热点，热点的名称和密码要和原来的WiFi完全一样，频段选${wifiBand}。把手机放在电表旁边。等APP中电表号前的圆点变绿，再充值。然后点开这块表，点“查 询”：充值记录的执行状态是“成功”，才能关热点。`,
  ],
  ['电表什么时候会跳闸？', `（1）剩余电量用完。充值后恢复供电。（2）${overloadText}`],
  [
    '房客退租，怎样退还剩余的电费？',
    '在“充值缴费”中点开这块表，点“…”，再点“清电量”。确认框会列出剩余电费，请先记下来。勾选“确认清除该电表电量”，点“确定”，操作记录会自动打开。点“刷 新”，执行状态变成“成功”后，由您把这笔钱退给房客。\n键盘表不联网：先记下电表屏幕上的剩余电量，按它退钱；再在电表键盘上输入记录中的20位token，按确认键。没有输入，电还在电表里。',
  ],
  ['清电量会影响正常使用吗？', '清除后剩余电量是0，电表会断电。充值后恢复供电，照常使用。'],
  ['从系统中删除电表后再添加，要重新激活吗？', '不需要。'],
  [
    '充值后一直显示“等待执行”，怎么办？',
    `（1）看电表是否在线。离线时，先恢复电表处的网络。
（2）电表在线后等几分钟，点开这块表，点“查 询”，再点“刷 新”。
（3）还是“等待执行”，请在“个人中心”点“智能客服”联系我们。不要重复充值。`,
  ],
])

/**
 * The heading stays outside formatAnswers, so that numbering starts at 1 with the installation.
 * The question about an opened cover has to remain second, because the answer about tripping
 * refers to it as “第2题”.
 */
const keypadMeters = [
  heading('键盘表有两种：直接接入的单相表和三相表；用于大电流的三相互感式表。'),
  ...formatAnswers([
    [
      '按什么顺序安装？要注意什么？',
      '只能由持证电工断电后安装：固定电表，接线，盖好侧盖，再通电。然后在APP中添加电表。添加成功后，APP会显示20位token，这就是激活码。在电表键盘上输入它，按确认键。',
    ],
    ['打开过表盖，键盘表跳闸了，怎么办？', `${clearTheftText}电表随即恢复供电。`],
    [
      '怎样知道电表没有激活？',
      '输入充值的token，电表不接受，多半是没有激活。请在APP中点开这块表，点“查 询”，找到类型为“注册”的记录，把其中的20位token输入电表，再充值。',
    ],
    [
      '电表什么时候会跳闸？',
      `（1）剩余电量用完。充值后在电表键盘上输入20位token，按确认键，就恢复供电。（2）${overloadText}（3）表盖被打开。请房东清窃电，见第2题。`,
    ],
    ['从系统中删除电表后再添加，要重新激活吗？', '用原来的账号添加，不需要。换一个账号添加，就要在电表键盘上输入新的激活码。'],
    [
      '互感式表的剩余电量到了0，为什么不跳闸？',
      '互感式表通过电流互感器计量，大电流不经过电表，电表自己断不开它。需要自动断电时，请电工加装由电表控制的断路器。',
    ],
  ]),
]

/**
 * Calls numberQuestions directly, since these answers have several blocks and carry no “答：”. The
 * alt text of the figure is built from threePhaseTerminals, so it follows that list when the list
 * changes.
 */
const threePhaseMeters = [
  heading('三相GPRS表快速安装指南'),
  ...numberQuestions([
    [
      '安装和通电',
      {
        figures: [
          {
            src: `${pictureFolderHelp}/image1.png`,
            width: 690,
            height: 300,
            alt: `三相GPRS表接线图：${threePhaseTerminals.join('、')}`,
          },
        ],
      },
      {
        text: `A、B、C是三相火线，N是零线；“进”接电源，“出”接负载。${neutralWireTexts.onlyMeter}kWh是电量，V是电压，A是电流。先装好透明侧盖，再通电。`,
        color: '#ff3a3a',
      },
      '只能由持证电工安装。电表出厂前已经检验并加封，请不要拆开。',
      { text: '进线和出线不要接反。通电前拧紧侧盖的螺丝，否则电表会当作有人打开表盖，断开供电。', color: '#0070c0' },
    ],
    [
      '使用',
      '在电脑上用网页系统，或者在手机上用本APP，都能充值和管理，用法见“说明中心”。GPRS信号弱、电表收不到充值时，在APP的“个人中心”打开“token记录”，找到20位token，在电表键盘上输入它，按确认键。',
    ],
    [
      '检查GPRS信号',
      `方法一：在电表键盘上输入查询代码，屏幕会显示联网状态和信号强度。代码见制造商代码表。${codeListSourceText}`,
      '方法二：在APP或网页系统中读取实时数据，能读到就说明信号正常。也可以在APP中点“断 电”，等1分钟再点“通 电”：电表跟着断电、通电，就说明信号正常。房间会短时停电，请先告诉房客。',
      '说明：电表的流量服务出厂时已经开通，装好就能用。',
      '信号弱时，请在电表附近加装信号放大器。',
    ],
  ]),
]

/**
 * words.test.ts turns this whole array into JSON, so the quotes in a group added here are checked
 * without further work.
 */
export const questionGroups = [
  { title: 'WiFi表', answers: wifiMeters },
  { title: '键盘表', answers: keypadMeters },
  { title: '三相GPRS表', answers: threePhaseMeters },
] as const

export const permissionText = '以上功能，只有房东/管理员有权限操作。'

export const questionSizes: DocumentSizes = { headings: [36, 28], text: 28, margin: 0 }
