// This app's screens for its manual. They show less than the real ones, but the same words.
import { at, card, colour, lines, type Outline, text } from './draw.ts'
import {
  button,
  choice,
  frameParts,
  letterAt,
  line,
  markPart,
  type Part,
  reading,
  row,
  divider,
  iconGrid,
  tabs,
  checkbox,
  words,
} from './parts.ts'
import { screen } from './phoneScreens.ts'
import { wifiMeter } from './wifiGuide.ts'

/**
 * These three are fragments of options, passed alone or spread together. A key written after the
 * spread wins, so `{ ...smallGrey, size: 13 }` would keep the grey and change the size.
 */
export const smallGrey = { fill: colour.grey, size: 12 }
export const centred = { centred: true }
export const bold = { bold: true }

/**
 * Derived from `markPart`, so the lists here follow whatever it accepts: a single letter such as
 * 'C', or letters with their places such as `{ A: 0.1, B: 0.55 }`.
 */
type Letters = Parameters<typeof markPart>[0]
/**
 * A part without letters is handed on as it is. `form` relies on this, because looking up a row
 * that has no letter gives undefined.
 */
export const markParts = (parts: readonly (readonly [Part, Letters?])[]) =>
  parts.map(([part, letters]) => (letters === undefined ? part : markPart(letters, part)))
/**
 * Takes the same list as `markParts` and drops the letters, so a page can serve as plain
 * background for a dialog without being written twice.
 */
export const unmarkedParts = (parts: readonly (readonly [Part, Letters?])[]) => parts.map(([part]) => part)

/** `letters` has the same keys as `rows`. */
export const form = (rows: Readonly<Record<string, string>>, letters: Readonly<Record<string, Letters>> = {}) =>
  markParts(Object.entries(rows).map(([label, value]) => [row(label, value), letters[label]]))

/**
 * Choices count from 0, so 1 picks 确定.
 */
export const confirmButtons = choice(['取消', '确定'], 1)
export const month = (shown: string) => words(`‹  ${shown}  ›`, { ...centred, ...bold })

/**
 * Gives an object to be spread into the options of `screen`, next to a sign, dialog or toast.
 * Without `as const` the pair would widen to an array of mixed items and lose its fixed order of
 * labels and index.
 */
export const tabBar = (activeTab: number) => ({ tabBar: [['首 页', '充值缴费', '水表列表', '个人中心'], activeTab] }) as const

export const logo: Part = {
  height: 84,
  // Half the width minus 34 centres the card of 68: at a width of 300 it starts at 116. The drop
  // is added after the card because SVG paints later elements on top.
  draw: width => card(width / 2 - 34, 8, 68, 68, 14, colour.accent) + at(width / 2 - 22, 20, 1.8, lines('drop', colour.white)),
}

/**
 * `chosenIndex` picks the way of connecting and also tells `wifiMeter` whether it is the first,
 * Smart Config. The meter is scaled by 0.46 and centred as 138 wide, so at a width of 300 it
 * starts at 81; the two numbers have to change together.
 */
export const wifiScreen = (chosenIndex: number, displayText: string, instruction: string) =>
  screen(
    300,
    550,
    '配置WIFI',
    [
      markPart('A', choice(['Smart Config', 'AP-on'], chosenIndex)),
      words('电表通电后长按蓝色按钮', { ...centred, ...bold }),
      { height: 76, draw: width => at((width - 138) / 2, 3, 0.46, wifiMeter(displayText, chosenIndex === 0)) },
      words(instruction, centred),
      markPart('B', words('如何设置电表WiFi状态？', { ...centred, fill: colour.deep })),
    ],
    {
      footer: [
        checkbox('已按如以上指导，'),
        markPart('C', words('　　显示图中字样', { size: 13 })),
        markPart('D', button('下一步')),
      ],
    },
  )

/** Above the list of meters. */
export const listTools: Part = {
  height: 38,
  // The blue bar comes first, since text and search sign are painted over it. Both letters are
  // part of the drawing, at fixed distances from the centre and the right edge, so `unmarkedParts`
  // cannot take them away.
  draw: width =>
    card(0, 2, width, 28, 6, colour.accent) +
    text(width / 2, 21, 13, colour.white, '＋ 添加设备', 'text-anchor="middle" font-weight="600"') +
    at(width - 26, 5, 0.9, lines('search', colour.white)) +
    letterAt(width / 2 - 52, 16, 'B') +
    letterAt(width - 38, 16, 'A'),
}

/**
 * `left` comes with its unit. `low` changes only how the remaining energy is drawn; a caller who
 * also wants a red dot or another state passes them too, as for A栋202. The default `{}` lets the
 * options be left out.
 */
export const meter = (
  name: string,
  number: string,
  left: string,
  { state = '成功', dot = colour.green, low = false } = {},
): Part => ({
  height: 56,
  // The red box has to be added before the text it lies behind. Its width is estimated at 7 per
  // character plus 8 for the margins: '12.6kWh' has 7 characters and gets 57. It starts at 56, 4
  // to the left of the text. The divider at 55.5 stays just inside the height of 56.
  draw: width =>
    text(0, 16, 14, colour.ink, name, 'font-weight="600"') +
    `<circle cx="4" cy="27" r="4" fill="${dot}"/>` +
    text(12, 31, 11, colour.grey, `[${number}]`) +
    text(0, 48, 12, colour.ink, '剩余电量：') +
    (low ? card(56, 35, left.length * 7 + 8, 17, 3, colour.red) : '') +
    text(60, 48, 12, low ? colour.white : colour.ink, left) +
    text(width, 33, 12, colour.grey, state, 'text-anchor="end"') +
    divider(width, 55.5),
})

/**
 * Two groups of five rows. Figures use the second group whole, all rows through `flat()`, or
 * single rows by index, so the order matters beyond this list.
 */
export const personalCentreRows = [
  ['我的钱包', 'Wi-Fi电表网络配置', '充值金额设置', '电价设置', '水价设置'],
  ['二维码下载', '智能客服', '帮助', '服务协议', '检查更新'],
].map(names => names.map(name => row(name, '›')))

/**
 * Each key is both the label shown and the key under which `form` looks up letters. The rows
 * appear in the order written here, since Object.entries keeps that order for keys that are not
 * whole numbers.
 */
const apportionMeter = {
  '* 电表号': '46100000009　公摊表',
  '* 电表名称': 'A栋公共照明',
  '* 公摊方式': '按平均 ›',
  '* 所在城市': '深圳市 ›',
  '* 所在地区': '龙岗区 ›',
  '* 详细地址': '吉华路268号',
  '* 电价单价': '0.68元/kWh ›',
  参与公摊: '›',
  备注: '›',
}
/**
 * The keys of `letters` must match the labels exactly, star and space included: '* 公摊方式' finds its
 * row, while '公摊方式' would compile and leave the row without its letter.
 */
export const apportionMeterScreen = (letters: Readonly<Record<string, Letters>>) =>
  screen(500, 800, '添加电表', [...form(apportionMeter, letters), button('确 定')])

export const status: Part = {
  height: 36,
  // Draws an ordinary row with a green dot and then adds to it. 修改 ends 32 before the right edge,
  // which keeps it clear of the dots that start 22 before it.
  draw: width =>
    row('在线', '', colour.green).draw(width) +
    text(48, 23, 11, colour.grey, '[3802…]') +
    text(width - 32, 23, 14, colour.deep, '修改', 'text-anchor="end"') +
    at(width - 22, 7, 0.9, lines('dots', colour.ink, { weight: 3.4 })),
}
/**
 * Only the first action differs: 充 值 for an ordinary meter, 详 情 for a shared one.
 */
export const meterActions = (first: readonly [Outline, string]) =>
  iconGrid([first, ['search', '查 询'], ['switch', '断 电'], ['history', '历 史']])
/**
 * Pairs of a part and its letters, in the order of the page. `as const` keeps each pair a tuple,
 * which `markParts` and `unmarkedParts` need; the meter's name has no letters and so is a list of
 * one.
 */
export const meterPage = [
  [status, { A: 0.1, B: 0.55, I: 1 }],
  [words('A栋201', { ...centred, ...bold })],
  [reading('86.42'), 'C'],
  [row('电量记录时间', '14:50'), 'D'],
  [row('电表类型', 'wifi表'), 'E'],
  [row('继电器状态', '通电'), 'F'],
  [meterActions(['coin', '充 值']), 'G'],
] as const

/**
 * The title decides a label: '公摊表号:46100000001' begins with 公摊 and gives 公摊表名称, while
 * '表号:38020000201' gives 表名称. The fixed amounts fit together, as 93.5 is eleven equal shares of
 * 8.5. `order` is an order number or 未支付.
 */
export const fee = (title: string, name: string, order: string) =>
  frameParts([
    words(title, { ...bold, size: 12 }),
    line(title.startsWith('公摊') ? '公摊表名称' : '表名称', name),
    line('公摊表总费用(元)', '93.5'),
    line('创建时间', '2026-12-01'),
    line('公摊类型', '按平均'),
    line('公摊费（元）', '8.5'),
    line('支付订单编号', order),
  ])
/**
 * `open` turns only the arrow. What an open row reveals has to be added after it by the caller.
 */
export const foldRow = (title: string, open: boolean) => row(title, open ? '⌃' : '⌄')

/**
 * Each row is a label with an optional value; with the label alone, `line` receives undefined as
 * its value.
 */
export const record = (date: string, name: string, ...rows: (readonly [string, string?])[]) =>
  frameParts([words(date, smallGrey), words(name, { ...bold, size: 13 }), ...rows.map(([label, value]) => line(label, value))])
export const billsScreen = (title: string, activeTab: number, ...records: Part[]) =>
  screen(300, 500, title, [tabs(['支付宝账单', '银行卡账单'], activeTab), month('2027-1账单'), ...records])
/** In two lines, so that the token is large enough to read. */
export const tokenLines = (token: string) => [[token.slice(0, 14)], [token.slice(15)]] as const
/**
 * The token needs five groups of four digits with single spaces. `tokenLines` cuts '6237 3457 6803
 * 4264 2722' into the first 14 characters, '6237 3457 6803', and those from 15 on, '4264 2722';
 * the space between them is dropped.
 */
export const task = (date: string, name: string, kind: string, state: string, token: string) =>
  record(date, name, [`类型：${kind}`, state], ...tokenLines(token))

const tariff = (name: string, price: string): Part => ({
  height: 48,
  // Both actions are anchored at their end, so they keep to the right edge at any width; the 46
  // between their ends is the room for [删除].
  draw: width =>
    text(0, 20, 14, colour.ink, name, 'font-weight="600"') +
    text(0, 38, 12, colour.grey, price) +
    text(width - 46, 28, 13, colour.deep, '[修改]', 'text-anchor="end"') +
    text(width, 28, 13, colour.red, '[删除]', 'text-anchor="end"') +
    divider(width, 47.5),
})
/**
 * Only the first tariff carries letters, B and C for its two actions. The mapped ones become lists
 * of one through their own `as const`, which does not reach into the callback from outside.
 */
export const tariffs = [
  [button('添加电价'), 'A'],
  [tariff('居民电价', '0.85元/kWh'), { B: 0.62, C: 0.88 }],
  ...[
    ['商铺电价', '1.2元/kWh'],
    ['公共用电', '0.68元/kWh'],
    ['夏季电价', '0.98元/kWh'],
    ['冬季电价', '0.9元/kWh'],
  ].map(([name, price]) => [tariff(name!, price!)] as const),
] as const
/**
 * Serves adding and changing a tariff alike; title, name and price are what differs.
 */
export const tariffFormScreen = (title: string, name: string, price: string) =>
  screen(500, 500, title, [
    words('电价设置范围0.1-3元/度', smallGrey),
    ...form({ '* 电价名称': name, '* 电价金额': price, 备注: '' }),
    button('确 定'),
  ])

/**
 * Puts the tabs above the given parts. Without a dialog the option is still passed, with the value
 * undefined.
 */
export const accountScreen = (
  width: number,
  height: number,
  activeTab: number,
  parts: readonly Part[],
  dialog?: readonly Part[],
) => screen(width, height, '个人基本信息', [tabs(['收款账号', '密码修改', '个人信息'], activeTab), ...parts], { dialog })
/**
 * Framed as a single part, so help/image15.png can give the whole account one letter while
 * help/image18.png shows it bare.
 */
export const alipay = frameParts([words('建国', bold), line('绑定类型: 支付宝'), line('状态: 已实名')])
export const unbindLink = words('解绑账户', { ...centred, fill: colour.deep })
