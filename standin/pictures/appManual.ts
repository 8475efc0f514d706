/*
 * Draws phone screens as strings and collects them in one map keyed by folder and file name. The
 * small helpers build parts or lists of parts, `screen` and `both` turn these into finished
 * figures, and `wiring` makes one without parts. Everything is computed when the module loads, so
 * the helper constants have to stand above the map that uses them. The sample data is repeated
 * across figures and has to agree: 100元 at 0.85元 per kWh gives 117.65kWh, and with the shared fee
 * of 8.5元 the payment is 108.5元.
 */
import { colour } from './draw.ts'
import { wiring } from './figures.ts'
import {
  both,
  button,
  choice,
  code,
  curve,
  field,
  framed,
  gap,
  marked,
  type Part,
  reading,
  row,
  screen,
  signs,
  tabs,
  tick,
  tiles,
  words,
} from './screens.ts'

/**
 * Options shared by many parts. Where a text needs more, they are spread into a new object, as in
 * `{ ...soft, centred: true }`, so this one stays unchanged.
 */
const soft = { fill: colour.grey, size: 12 }
const centred = { centred: true }

/** The tabs at the bottom of the four pages that everything starts from. */
const bottom = (shown: number) => ({ bottom: [['首 页', '充值缴费', '水表列表', '个人中心'], shown] }) as const
/**
 * Callers pass the number and the energy bare, because brackets and unit are added here:
 * '38020000201' and '86.42' become '[38020000201] 86.42kWh'. The state is fixed to 成功, so a red
 * meter such as A栋202 differs from a green one only in its dot.
 */
const meter = (name: string, number: string, left: string, dot = colour.green) =>
  row(name, '成功', { dot, note: `[${number}] ${left}kWh` })
/**
 * Gives the list for a screen's `over` option: the question, then whatever the caller adds, such
 * as a tick or the tariff's name, and the two answers last. Choices count from 0, so 1 picks 确定.
 * Figures that show a notice without a decision, such as the download code, build their own list
 * instead.
 */
const asked = (question: string, ...more: Part[]) => [words(question, centred), ...more, choice(['取消', '确定'], 1)]
/**
 * Adds only the arrows on both sides. The caller passes the complete text, since it may be a day
 * such as '2026-12-31' or a month with its suffix such as '2027-1账单'.
 */
const month = (shown: string) => words(`‹  ${shown}  ›`, { centred: true, bold: true })

/**
 * Both ways of setting up WiFi share this page. `way` counts from 0 in the order of the choice,
 * and `sign` has to be picked to match it: 0 goes with '12.50', 1 with 'AP-on'. The parts in
 * `then` land between the reading and the question lettered B, so with one extra text the list has
 * seven parts, and without any it would have six.
 */
const wifi = (way: number, sign: string, ...then: Part[]) => [
  marked('A', choice(['Smart Config', 'AP-on'], way)),
  words('长按蓝色按钮', centred),
  reading(sign),
  ...then,
  marked('B', words('如何设置WiFi状态？', { ...soft, centred: true })),
  marked('C', tick('显示图中字样')),
  marked('D', button('下一步')),
]
/**
 * The meters that can share a common cost. The first two carry the letters and keep the default of
 * `tick`; the other two pass false. Names and numbers of the first two are those in the list of
 * meters in help/image22.png, so a change there belongs here too.
 */
const members = [
  marked('A', tick('A栋201：38020000201')),
  marked('B', tick('A栋202：40020000203')),
  tick('A栋203：42020000204', false),
  tick('A栋204：37020000205', false),
  marked('C', button('确定')),
]
/**
 * The rows common to adding and changing a meter. `own` is one part that goes directly under the
 * name: 公摊方式 for a shared meter, 告警电量 for an ordinary one. The remaining rows go between the
 * address and 备注. A row above the name, such as the meter's number, is not covered here;
 * help/image2.png puts it in front and spreads this list after it.
 */
const meterData = (name: string, own: Part, ...rows: Part[]) => [
  row('* 电表名称', name),
  own,
  row('* 所在城市', '深圳市 ›'),
  row('* 所在地区', '龙岗区 ›'),
  row('* 详细地址', '吉华路268号'),
  ...rows,
  row('备注', '›'),
  button('确 定'),
]
/**
 * One part for the four actions, so help/image5.png can put a single letter on the whole group
 * while the figures with a question over the page use it bare. The shared meter in
 * help/image10.png has 'receipt' in place of 'coin' and therefore lists its own four; a new
 * wording for the other three has to be made in both places.
 */
const deeds = signs([
  ['coin', '充值'],
  ['search', '查询'],
  ['switch', '断电'],
  ['history', '历史'],
])
/**
 * The kind of sharing and the amount are fixed, and 8.5元 has to match the fee on the payment page.
 * `state` holds either 未支付 or the beginning of an order number, because the row 支付订单 shows the one
 * until there is the other. The detail page in help/image9.png has a row for the total as well and
 * builds its own frame.
 */
const fee = (name: string, state: string) =>
  framed([row('表名称', name), row('公摊类型', '按平均'), row('公摊费', '8.5元'), row('支付订单', state)])
/**
 * `money` is the finished text with its unit, and with the kind of payment where the list shows
 * it: '电费 200元' in one list, '79.76元' in another.
 */
const bill = (date: string, name: string, money: string, state: string) =>
  framed([words(date, soft), words(name, { bold: true }), row(money, state)])
/**
 * The digits are the same for every entry and cut short, so only date, kind and state tell the
 * entries apart. The record in app/image17.png also shows the energy bought and is therefore put
 * together separately.
 */
const token = (date: string, kind: string, state: string) =>
  framed([words(date, soft), row(kind, state), words('7777 3916 1607 …', { bold: true })])
/**
 * Takes either no letters or exactly two, the first for [修改] and the second for [删除]. The type
 * allows other counts, so the caller has to keep to this.
 */
const tariff = (name: string, price: string, ...letters: string[]) => {
  // Built once, so the row looks the same with letters and without them.
  const line = row(name, '[修改] [删除]', { note: price })
  // The calls are nested to get two letters onto one row. For 'B' and 'C' the inner call puts B at
  // 0.72 and the outer one adds C at the default place. The check on the length only tells none
  // from some; the `!` after each index silences the compiler and checks nothing.
  return letters.length ? marked(letters[1]!, marked(letters[0]!, line, 0.72)) : line
}
/**
 * `shown` counts from 0: 0 for the receiving account, 1 for the password, 2 for the personal data.
 * It is an ordinary part, so each page has to put it first in its own list.
 */
const account = (shown: number) => tabs(['收款账号', '密码修改', '个人信息'], shown)

/** The figures of this app's manual and of the answers in its help centre, by folder and file. */
export const appManual: Record<string, string> = {
  'help/image1.png': wiring(690, 300, ['A进', 'A出', 'B进', 'B出', 'C进', 'C出', 'N'], false),

  'app/image1.png': screen(500, 900, '登录', [
    gap(30),
    marked('A', field('您的用户名')),
    field('密码'),
    button('登 录'),
    marked('B', tick('记住密码'), 0.35),
    marked('C', words('Wi-Fi电表网络配置', centred), 0.8),
  ]),
  'app/image2.png': screen(300, 550, '配置WIFI', wifi(0, '12.50', words('状态灯快速闪烁', centred))),
  'app/image3.png': screen(300, 550, '配置WIFI', wifi(1, 'AP-on', words('屏幕显示AP-on', centred))),
  'app/image4.png': screen(500, 800, '配置WiFi', [
    words('WiFi名称', soft),
    field('Home', true),
    words('WiFi密码', soft),
    field('•••••••••', true),
    button('确定'),
  ]),
  'app/image5.png': screen(500, 800, '电表WIFI设置', [
    row('WiFi名称', 'Home ›'),
    row('WiFi密码', '•••••••••'),
    row('电表序列号', '38020000046 ›'),
    gap(12),
    button('设 置'),
  ]),

  // The dashboard and the personal centre: one figure in either chapter.
  'help/image21.png': both(
    screen(
      500,
      390,
      '首页',
      [
        tiles([
          ['2496.49元', '本月收款金额'],
          ['101.27kWh', '本月消耗电量'],
          ['19', '用户数'],
          ['24', '电表数'],
        ]),
      ],
      bottom(0),
    ),
    screen(
      500,
      390,
      '个人中心',
      [row('陈建国（房东）', '›'), row('收款明细', '点击查看'), row('付款明细', '点击查看')],
      bottom(3),
    ),
  ),
  // The list of meters, and the rest of the personal centre.
  'help/image22.png': both(
    screen(
      500,
      390,
      '＋ 添加设备',
      [
        marked('D', marked('C', meter('A栋201', '38020000201', '86.42'), 0.25)),
        marked('E', meter('A栋202', '40020000203', '152.08', colour.red), 0.6),
      ],
      { ...bottom(1), signs: ['search'], letters: ['B', 'A'] },
    ),
    screen(500, 390, '个人中心', [row('我的钱包', '›'), row('电价设置', '›'), row('帮助', '›')], bottom(3)),
  ),

  'app/image8.png': screen(300, 550, '搜 索', [
    marked('A', row('排序方式', '表名称正序')),
    marked('B', row('表名称', '301')),
    marked('C', button('搜 索')),
  ]),
  'help/image23.png': screen(
    300,
    550,
    '＋ 添加设备',
    [
      marked('E', field('301  ×', true)),
      marked('D', meter('A栋301', '45020000301', '845')),
      meter('B栋301', '40020000305', '12'),
    ],
    { ...bottom(1), signs: ['search'] },
  ),

  'app/image10.png': screen(500, 800, '添加电表', [gap(20), code(), button('扫一扫'), button('手动输入注册')]),
  'help/image2.png': screen(500, 800, '添加电表', [
    marked('B', marked('A', row('* 电表号', '46100000009 公摊表'), 0.25)),
    ...meterData('A栋公共照明', row('* 公摊方式', '按平均 ›'), row('* 电价单价', '0.68元/kWh ›')),
  ]),
  'help/image3.png': screen(500, 800, '添加电表', [
    row('* 电表号', '46100000009 公摊表'),
    row('* 电表名称', 'A栋公共照明'),
    marked('A', row('* 公摊方式', '按平均 ›')),
    row('* 电价单价', '0.68元/kWh ›'),
    marked('B', row('参与公摊', '›')),
    button('确 定'),
  ]),
  'help/image4.png': screen(500, 800, '参与公摊', members),

  'help/image5.png': screen(300, 550, '详细信息', [
    marked('I', marked('B', marked('A', row('在线', '修改  ···', { dot: colour.green }), 0.15), 0.66)),
    marked('C', reading('86.42')),
    marked('D', row('记录时间', '14:05')),
    marked('E', row('电表类型', 'wifi表')),
    marked('F', row('继电器状态', '通电')),
    marked('G', deeds),
  ]),
  'help/image6.png': screen(300, 550, '详细信息', [row('在线', '修改  ···', { dot: colour.green }), reading('86.42'), deeds], {
    over: asked('确认删除该电表？', tick('确认删除该电表')),
  }),
  'help/image7.png': screen(
    500,
    800,
    '修改电表',
    meterData('A栋201', row('* 告警电量', '20'), row('* +86', '13800000011'), row('* 电价单价', '0.85元/kWh ›')),
  ),
  'help/image8.png': screen(300, 550, '充值缴费', [
    marked('A', row('电费单价', '0.85元')),
    marked('E', marked('B', row('公摊电费 (详情)', '8.5元'), 0.6)),
    marked('C', choice(['50元', '100元', '200元'], 1)),
    marked('D', field('充值金额：100', true)),
    words('充值电量：117.65kWh', soft),
    marked('F', row('实际付款', '108.5元')),
    marked('G', button('立即缴费')),
  ]),
  'help/image9.png': screen(300, 550, '公摊费详情', [
    words('公摊记录(未付款)', { bold: true }),
    framed([
      row('公摊表', 'A栋照明'),
      row('总费用', '93.5元'),
      row('公摊类型', '按平均'),
      row('公摊费', '8.5元'),
      row('支付订单', '未支付'),
    ]),
  ]),
  'app/image16.png': screen(300, 500, '数据查询', [
    marked('A', tabs(['操作记录', '实时数据'], 1)),
    marked('B', button('刷 新')),
    row('总电量', '2940.91'),
    row('剩余电量', '23.49'),
    row('继电器状态', '闭合'),
    row('电流', '2.36A'),
    row('电压', '221.4V'),
  ]),
  'app/image17.png': screen(300, 500, '数据查询', [
    marked('C', tabs(['操作记录', '实时数据'])),
    framed([row('类型', '充值'), row('充值电量', '117kWh'), words('token：', soft), words('0554 9390 9871', { bold: true })]),
    framed([row('类型', '功率门限'), row('执行状态', '成功')]),
  ]),
  'app/image18.png': screen(500, 800, '详细信息', [row('在线', '修改  ···', { dot: colour.green }), reading('86.42'), deeds], {
    over: asked('您本次的操作会导致设备断电！'),
  }),
  'app/image19.png': screen(500, 800, '历史查询', [
    marked('A', choice(['日', '月', '年'])),
    marked('B', curve()),
    marked('C', month('2026-12-31')),
    marked('D', row('0.09kWh', '00:00 - 01:00')),
    row('0.09kWh', '01:00 - 02:00'),
    row('0.17kWh', '02:00 - 03:00'),
  ]),

  'help/image10.png': screen(690, 700, '详细信息', [
    marked('A', row('在线', '修改  ···', { dot: colour.green })),
    marked('B', reading('531.70')),
    marked('C', row('电表类型', '公摊表')),
    marked(
      'D',
      signs([
        ['receipt', '详情'],
        ['search', '查询'],
        ['switch', '断电'],
        ['history', '历史'],
      ]),
      0.2,
    ),
  ]),
  'help/image11.png': screen(300, 500, '公摊表详情', [
    marked('A', words('未付款', { bold: true })),
    fee('A栋201', '未支付'),
    marked('B', words('已付款', { bold: true })),
  ]),
  'help/image12.png': screen(300, 500, '公摊表详情', [
    marked('A', words('未付款', { bold: true })),
    marked('B', words('已付款', { bold: true })),
    fee('A栋201', '2026120419…'),
  ]),

  'help/image15.png': screen(300, 300, '个人基本信息', [account(0), words('尚未绑定支付宝', centred), button('绑 定')]),
  'help/image16.png': screen(300, 300, '个人基本信息', [account(1), row('密码'), row('新密码'), row('确认密码')]),
  'help/image17.png': screen(500, 650, '个人基本信息', [
    account(2),
    row('* 账号名称', 'landlord'),
    row('* 用户昵称', '陈建国'),
    row('* +86', '13800000001'),
    row('电子邮箱', ''),
    row('备注', '›'),
    button('确 定'),
  ]),
  'app/image32.png': screen(500, 700, '个人基本信息', [
    account(0),
    gap(24),
    words('您尚未绑定支付宝账户', { centred: true, bold: true }),
    words('绑定支付宝账户收费更便捷', { ...soft, centred: true }),
    gap(8),
    button('绑 定'),
  ]),
  'help/image18.png': screen(500, 600, '个人基本信息', [account(0), row('建国', '支付宝 已实名'), words('解绑账户', centred)], {
    over: asked('是否解绑该支付宝?'),
  }),

  'app/image23.png': screen(300, 500, '收款明细', [
    tabs(['支付宝账单', '银行卡账单']),
    month('2027-1账单'),
    bill('01-01 13:08', 'A栋303', '电费 200元', '已到账'),
    bill('01-01 09:34', 'A栋204', '电费 80元', '已到账'),
  ]),
  'app/image24.png': screen(300, 500, '收款明细', [
    tabs(['支付宝账单', '银行卡账单'], 1),
    month('2027-1账单'),
    bill('01-01 14:16', 'A栋401', '79.76元', '成功'),
    bill('01-01 10:32', 'B栋302', '49.85元', '成功'),
  ]),
  'app/image25.png': screen(300, 500, '付款明细', [
    tabs(['支付宝账单', '银行卡账单']),
    month('2027-1账单'),
    bill('01-01 06:05', 'A栋201空调', '电费 50元', '已付款'),
  ]),
  'app/image26.png': screen(300, 500, '付款明细', [
    tabs(['支付宝账单', '银行卡账单'], 1),
    month('2027-1账单'),
    bill('01-01 14:22', 'A栋201', '电费 100元', '已付款'),
    bill('01-01 08:10', 'A栋201', '电费 30元', '未付款'),
  ]),
  'app/image27.png': screen(300, 500, 'token记录', [
    month('2027-1记录'),
    token('01-01 14:16', '充值', '成功'),
    token('01-01 13:56', '功率门限', '等待执行'),
  ]),
  'app/image28.png': screen(300, 500, 'token记录', [
    month('2026-12记录'),
    token('12-28 10:20', '清电量', '成功'),
    token('12-02 09:41', '注册', '成功'),
  ]),

  'app/image34.png': screen(500, 800, '电价设置', [
    marked('A', button('添加电价')),
    tariff('居民电价', '0.85元/kWh', 'B', 'C'),
    tariff('商铺电价', '1.2元/kWh'),
    tariff('公共用电', '0.68元/kWh'),
  ]),
  'app/image35.png': screen(500, 500, '添加电价', [
    row('* 电价名称', ''),
    row('* 电价金额', ''),
    row('备注', ''),
    button('确 定'),
  ]),
  'app/image36.png': screen(500, 500, '修改电价', [
    row('* 电价名称', '商铺电价'),
    row('* 电价金额', '1.2'),
    row('备注', '一楼商铺'),
    button('确 定'),
  ]),
  'app/image37.png': screen(500, 800, '电价设置', [button('添加电价'), tariff('居民电价', '0.85元/kWh')], {
    over: asked('您是否确定要删除该电价？', words('居民电价', { centred: true, bold: true })),
  }),

  'app/image38.png': screen(500, 800, '个人中心', [row('二维码下载', '›'), row('智能客服', '›')], {
    over: [code(), words('扫码下载', centred)],
  }),
  'app/image39.png': screen(500, 800, '帮助', [
    tabs(['说明中心', '常见问题']),
    ...['WIFI表', 'NB表', '键盘表', 'GPRS表', '系统操作', 'APP操作'].map(name => row(`${name}说明书`, '›')),
  ]),
  'help/image19.png': screen(500, 500, '帮助', [
    tabs(['说明中心', '常见问题'], 1),
    ...['WiFi表', '键盘表', '三相GPRS表'].map(name => row(name, '⌄')),
  ]),
  'help/image20.png': screen(500, 600, '个人中心', [row('服务协议', '›'), row('检查更新', '›')], {
    over: [words('当前程序已是最新版本,无需升级', { size: 13, centred: true })],
  }),
}
