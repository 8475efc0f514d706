/*
 * Builds the figures of a web manual and exports them as a map from file name to picture. Sample
 * rows such as `meters` and `qualityReadings` feed small builders for tables, toolbars and
 * dialogs, whose parts `page` and `piece` turn into finished pictures. All of it is constant data,
 * built once when the module loads. A figure's name comes from its place in `figures`, so the
 * order of that array is part of the result.
 */
import { columns, button, field, row, words } from './parts.ts'
import { topBar, barChart, counts, lineChart, page, paging, piece, pieCharts, sideMenu, table, toolbar } from './webScreens.ts'

/**
 * Used in `home` and in a figure of its own, so the enlarged figure shows the same numbers as the
 * whole page.
 */
const sums = counts([
  ['36', '电表'],
  ['12', '水表'],
  ['28', '用户'],
  ['1', '异常'],
])
/**
 * Two parts that are stacked: a row of two pies, then two bar charts side by side.
 */
const charts = [pieCharts(['本月用电量', '本月收费']), columns(barChart('各设备用电量'), barChart('全年用电量'))]
/**
 * A shorter choice than `charts`, with one pie beside one bar chart, as a whole page has less
 * room. Two figures show this same page.
 */
const home = [sums, columns(pieCharts(['本月用电量']), barChart('全年用电量'))]

/**
 * `ticked` holds row numbers as `table` counts them, with the head as row 0: 1 ticks 民用 and 2
 * ticks 商用. The default empty list still draws the checkboxes, all unticked.
 */
const prices = (ticked: readonly number[] = []) =>
  table(
    [
      ['电价名称', '单价（元/kWh）', '备注'],
      ['民用', '0.60', ''],
      ['商用', '0.98', '一楼店铺'],
    ],
    ticked,
  )
/**
 * `marked` is the index of the highlighted button: 0 for 添加, 1 for 修改, 2 for 删除.
 */
const priceToolbar = (marked: number) => toolbar([], ['添加', '修改', '删除'], marked)
const priceForm = [words('电价', { bold: true }), field('* 电价名称'), field('* 单价'), button('确定')]

/** Room, meter number, user, remaining energy, consumption of a day, payment. */
const meters = [
  ['A栋201', '38020000046', '张女士', '126.50', '8.42', '100.00'],
  ['A栋202', '38020000047', '李先生', '18.20', '5.10', '50.00'],
  ['A栋203', '38020000048', '王先生', '64.00', '11.75', '100.00'],
  ['A栋301', '38020000049', '赵女士', '210.80', '7.36', '200.00'],
  ['A栋302', '38020000050', '陈先生', '42.16', '9.04', '50.00'],
] as const
/**
 * The first column of `quality` when it compares several meters. It needs a name for each of the
 * five rows in `qualityReadings`.
 */
const numbers = meters.map(([, number]) => number)
/**
 * Labels the rows of both `quarters` and `quality`, which have five rows each. With fewer times,
 * the last rows would have no label.
 */
const times = ['08:00', '08:15', '08:30', '08:45', '09:00']
/**
 * Divides the payment by 0.6, the price of 民用 in `prices`, so the tables agree with each other:
 * 100.00 paid gives 166.67 kWh, and 50.00 gives 83.33. Change both together.
 */
const energyFor = (paid: string) => (Number(paid) / 0.6).toFixed(2)

/**
 * Shows the first three meters, the third of them offline. As the head is row 0, `[3]` ticks
 * A栋203, which is the meter that the dialog for 删除 names.
 */
const accounts = (ticked: readonly number[] = []) =>
  table(
    [
      ['电表名称', '账户', '剩余电量', '状态'],
      ...meters.slice(0, 3).map(([room, , who, left], index) => [room, who, left, index === 2 ? '离线' : '在线']),
    ],
    ticked,
  )
const meterActions = ['缴费', '管理', '查询', '断电', '通电']
const bulkActions = ['一键售电', '一键清零', '删除', '导出']
/**
 * A label that isn't in the list has index -1, which marks no button. Leaving the argument out
 * would mark the last one instead.
 */
const bulkToolbar = (marked: string) => toolbar([], bulkActions, bulkActions.indexOf(marked))
/**
 * Both toolbars get the same label. The two lists have no label in common, so at most one button
 * is marked in the whole figure.
 */
const listToolbars = (marked: string) => [toolbar([], meterActions, meterActions.indexOf(marked)), bulkToolbar(marked)]
const confirmation = (question: string) => [words(question), button('确定')]
const titledConfirmation = (title: string, question: string) => [words(title, { bold: true }), ...confirmation(question)]

const range = ['天', '5月1日至31日', '电表号或名称']
/**
 * Passes no `ticked` to `table`, so these tables have no column of checkboxes.
 */
const records = (heads: readonly string[], ...rows: readonly string[][]) => table([heads, ...rows])
/**
 * The figures of a row are in the order of the heads in `quality`: energy, voltage, current, power
 * factor.
 */
const qualityReadings = [
  ['12.4', '220.4', '3.62', '0.98'],
  ['12.6', '221.0', '3.10', '0.97'],
  ['12.9', '219.8', '4.05', '0.98'],
  ['13.1', '220.1', '3.48', '0.98'],
  ['13.3', '220.9', '3.25', '0.97'],
]
/** Readings of several meters, or of one meter at several times. */
const quality = (first: string, names: readonly string[]) =>
  records([first, '电量', '电压', '电流', '功率因数'], ...qualityReadings.map((figures, index) => [names[index]!, ...figures]))
/**
 * Takes the fifth field of each meter, the consumption of a day, so start and end are one day
 * apart.
 */
const energy = records(
  ['电表号', '开始', '结束', '电量(kWh)'],
  ...meters.map(([, number, , , used]) => [number, '05-01', '05-02', used]),
)
/** The consumption of one meter in each quarter of an hour. */
const quarters = records(
  ['时间', '用电量（kWh）'],
  ...['0.12', '0.09', '0.15', '0.11', '0.08'].map((used, index) => [times[index]!, used]),
)

/** In the order of the manual, which gives them their numbers. */
const figures = [
  piece(
    700,
    350,
    [words('管理系统', { bold: true, centred: true }), field('账号'), field('密码'), field('中文'), button('登录')],
    470,
  ),
  page('首页', home),
  piece(700, 50, [topBar], 448, 0),
  piece(300, 250, [words('身份', { bold: true }), row('房东', '✓'), row('房客')], 180),
  piece(400, 200, [words('语言', { bold: true }), row('中文', '✓'), row('English')], 240),
  piece(250, 250, [words('我的账号', { bold: true }), row('个人中心'), row('退出登录')], 150),
  page(undefined, [
    words('个人信息', { bold: true }),
    columns(field('* 姓名'), field('* 手机号')),
    field('邮箱'),
    button('保存'),
  ]),
  page(undefined, [
    words('修改密码', { bold: true }),
    field('旧密码'),
    columns(field('新密码'), field('再次输入新密码')),
    button('保存'),
  ]),
  page(undefined, [words('收款支付宝', { bold: true }), field('支付宝账号'), field('姓名'), button('绑定')]),
  piece(300, 300, [sideMenu('首页')], 150, 4),
  piece(250, 300, [words('☰', { size: 22 })], 150),

  page('首页', home),
  piece(700, 80, [sums], 420, 5),
  piece(700, 300, charts, 480),

  page('电价维护', [priceToolbar(0), prices()], 350, priceForm),
  piece(700, 200, [priceToolbar(1), prices([1])]),
  page('电价维护', [priceToolbar(2), prices([2])]),
  piece(650, 100, [paging([5, 10, 20])], 300),

  page('售电账户', [
    words('新建电表', { bold: true }),
    columns(field('电表名称'), field('电表号')),
    columns(field('房客姓名'), field('手机号')),
    toolbar([], ['返回售电账户列表', '确定']),
  ]),

  page('售电账户', [...listToolbars('缴费'), accounts([1])]),
  page('售电账户', [words('缴费', { bold: true }), row('A栋201', '38020000046'), field('金额（元）'), button('确定')]),
  page('售电账户', [
    toolbar([], ['刷新', '导出']),
    records(
      ['时间', '电表', '金额', '电量'],
      ...meters.map(([room, , , , , paid], index) => [`05-0${5 - index} 09:12`, room, paid, energyFor(paid)]),
    ),
  ]),
  page('售电账户', [toolbar(['电表名称', '账户名称'], ['搜索']), accounts()], 300),
  page('售电账户', [...listToolbars(''), accounts()]),
  page('售电账户', [words('管理：A栋201', { bold: true }), row('功率门限'), row('注册记录'), row('清电量、清窃电', '键盘表')]),
  page('售电账户', [
    words('操作记录：A栋201', { bold: true }),
    records(
      ['类型', 'token'],
      ['充值', '1234 5678 9012 3456 7890'],
      ['功率门限', '2345 6789 0123 4567 8901'],
      ['充值', '3456 7890 1234 5678 9012'],
      ['注册', '4567 8901 2345 6789 0123'],
    ),
  ]),
  page(
    '售电账户',
    [
      words('实时状态：A栋201', { bold: true }),
      records(['参数', '数值'], ['电压', '220.4V'], ['电流', '3.62A'], ['继电器', '闭合']),
    ],
    300,
  ),
  piece(300, 220, titledConfirmation('断电', 'A栋201会停止供电'), 170),
  piece(250, 220, titledConfirmation('通电', 'A栋201会恢复供电'), 142),
  page('售电账户', [...listToolbars('一键售电'), accounts([1, 2])], 300),
  page(
    '售电账户',
    [toolbar(['统一金额：50'], ['导出', '确定']), records(['电表', '金额（元）'], ['A栋201', '50'], ['A栋202', '80'])],
    280,
  ),
  page('售电账户', [bulkToolbar('一键清零'), accounts([1, 2])], 300, confirmation('确定清零这2块电表？')),
  page('售电账户', [bulkToolbar('删除'), accounts([3])], 300, confirmation('确定删除A栋203？')),
  page('售电账户', [...listToolbars('导出'), accounts()]),

  page('历史数据', [toolbar(range, ['搜索', '导出'], 0), energy]),
  piece(700, 250, [toolbar(['分钟', '5月1日'], ['下载']), barChart('每15分钟的用电量（kWh）')], 440),
  piece(700, 400, [toolbar([], ['导出']), quarters, paging([5, 10, 20, 50])]),
  page('历史数据', [toolbar(range, ['搜索', '导出'], 0), quality('电表号', numbers)], 380),
  piece(700, 350, [
    toolbar([], ['A相电压', 'B相电压', 'C相电压', 'A相电流', '功率因数', '下载'], 0),
    lineChart('A相电压（V）', 144),
  ]),
  piece(700, 400, [toolbar([], ['导出']), quality('时间', times), paging([5, 10, 20])]),
  page(
    '历史数据',
    [
      toolbar(range, ['搜索']),
      records(
        ['电表号', '时间', '剩余电量'],
        ...['126.50', '118.08', '109.90', '101.24', '93.60'].map((left, day) => [meters[0][1], `05-0${day + 1}`, left]),
      ),
    ],
    380,
  ),

  page(
    '售电统计',
    [
      toolbar([], ['导出']),
      records(['电表', '售出电量', '金额'], ...meters.map(([room, , , , , paid]) => [room, energyFor(paid), paid])),
    ],
    380,
  ),
  page(
    '售电统计',
    [
      toolbar(['5月1日至31日'], ['搜索']),
      records(
        ['电表', '付款金额', '收款账号', '手续费'],
        ...meters.map(([room, , , , , paid]) => [room, paid, '138****0021', (Number(paid) * 0.006).toFixed(2)]),
      ),
    ],
    380,
  ),
]

/**
 * The index starts at 0 and the names at 1, so the first figure is `web/image1.png`. A figure
 * inserted in the middle moves the names of all that follow.
 */
export const webManualFigures: Record<string, string> = Object.fromEntries(
  figures.map((figure, index) => [`web/image${index + 1}.png`, figure]),
)
