/*
 * Draws the manual's figures as strings, keyed by folder and file name. Parts and whole pages come
 * from the imported helpers; `screen` and `twoScreens` join them into a figure, with footer,
 * dialog, toast and tab bar given as options beside the parts. Pages that appear twice share one
 * list: `meterPage` and `tariffs` go through `markParts` where the manual explains them by letter,
 * and through `unmarkedParts` where a dialog lies over them. Changing such a list therefore
 * changes several figures at once. All of it is computed once, when the module loads.
 */
import {
  accountScreen,
  apportionMeterScreen,
  alipay,
  billsScreen,
  bold,
  tabBar,
  centred,
  meterActions,
  tokenLines,
  fee,
  foldRow,
  form,
  listTools,
  logo,
  meter,
  meterPage,
  month,
  personalCentreRows,
  record,
  smallGrey,
  status,
  confirmButtons,
  tariffFormScreen,
  tariffs,
  task,
  markParts,
  unbindLink,
  unmarkedParts,
  wifiScreen,
} from './appScreens.ts'
import { colour } from './draw.ts'
import { wiring } from './meterFigures.ts'
import {
  columns,
  button,
  choice,
  qrCode,
  lineChart,
  field,
  frameParts,
  gap,
  keyboard,
  line,
  markPart,
  reading,
  row,
  tabs,
  checkbox,
  tiles,
  words,
} from './parts.ts'
import { twoScreens, screen } from './phoneScreens.ts'

/**
 * The sample numbers depend on each other: 100元 at 0.85元 per kWh is 117.65kWh, and 100元 plus the
 * shared fee of 8.5元 is the 108.5元 to pay. Some parts are picked by position:
 * `personalCentreRows[0]![3]!` is 电价设置 and `[1]![2]!` is 帮助, so reordering that list changes
 * help/image22.png. In app/image19.png the hours come from the index: 0 gives '01:00 - 02:00',
 * following the lettered row. The literal 0 before each hour holds up to index 7; index 8 would
 * give '010:00'.
 */
export const appManualFigures: Record<string, string> = {
  'help/image1.png': wiring(690, 300, ['A进', 'A出', 'B进', 'B出', 'C进', 'C出', 'N'], false),

  'app/image1.png': screen(500, 900, '', [
    gap(20),
    logo,
    markPart('A', field('您的用户名')),
    field('密码'),
    button('登 录'),
    columns(markPart({ B: 0.2 }, checkbox('记住密码')), markPart({ C: 0.5 }, words('Wi-Fi电表网络配置', { fill: colour.deep }))),
    words('找回密码', { ...centred, fill: colour.deep }),
  ]),
  'app/image2.png': wifiScreen(0, '12.50', '状态指示灯连续快速闪烁'),
  'app/image3.png': wifiScreen(1, 'AP-on', '电表LCD上显示上图字样'),
  'app/image4.png': screen(
    500,
    800,
    'Smart Config',
    [words('WiFi名称'), field('Home', true), words('WiFi密码'), field('••••••••', true), button('确定')],
    { footer: [keyboard] },
  ),
  'app/image5.png': screen(500, 800, '电表WIFI设置', [
    words('请选择电表要链接的WiFi', bold),
    ...form({ WiFi名称: 'Home ›', WiFi密码: '••••••••' }),
    columns(checkbox('手动输入', false), checkbox('记住密码', false)),
    gap(10),
    words('请选择要设置的电表', bold),
    row('电表序列号', '38020000046 ›'),
    button('设 置'),
  ]),

  'help/image21.png': twoScreens(
    [
      '第3章 首页',
      [
        tiles([
          ['2496.49元', '本月收款金额'],
          ['108.51kWh', '本月消耗电量'],
        ]),
        tiles([
          ['19', '用户数'],
          ['24', '电表数'],
        ]),
        tiles([
          ['8', '水表数'],
          ['15', '消息数'],
        ]),
      ],
    ],
    ['第6章 个人中心，上部', [row('陈建国（房东）', '›'), row('收款明细', '点击查看')]],
  ),
  'help/image22.png': twoScreens(
    [
      '第4章 电表列表',
      [
        listTools,
        gap(6),
        markPart({ C: 0.3, D: 0.86 }, meter('A栋201', '38020000201', '86.42kWh')),
        markPart({ E: 0.72 }, meter('A栋202', '40020000203', '12.6kWh', { state: '——', dot: colour.red, low: true })),
      ],
    ],
    ['第6章 个人中心，下部', [personalCentreRows[0]![3]!, personalCentreRows[1]![2]!]],
  ),

  'app/image8.png': screen(
    300,
    550,
    '搜 索',
    [markPart('A', row('排序方式', '表名称正序 ⌄')), markPart('B', row('表名称 ⌄', '301')), markPart('C', button('搜 索'))],
    { footer: [keyboard] },
  ),
  'help/image23.png': screen(
    300,
    550,
    '＋ 添加设备',
    [
      markPart('E', row('301', '×')),
      markPart('D', meter('A栋301', '45020000301', '845.6kWh')),
      meter('B栋301', '40020000305', '0kWh', { low: true, state: '——' }),
    ],
    { ...tabBar(1), sign: 'search' },
  ),

  'app/image10.png': screen(500, 800, '添加电表', [gap(20), qrCode(), gap(10), button('扫一扫'), button('手动输入注册')]),
  'help/image2.png': apportionMeterScreen({ '* 电表号': { A: 0.2, B: 1 } }),
  'help/image3.png': apportionMeterScreen({ '* 公摊方式': 'A', 参与公摊: 'B' }),
  'help/image4.png': screen(
    500,
    800,
    '参与公摊',
    [
      markPart('A', checkbox('A栋201：38020000201')),
      markPart('B', checkbox('A栋202：40020000203')),
      ...['A栋203：42020000204', 'A栋204：37020000205', 'A栋301：45020000301', 'A栋302：44020000302'].map(name =>
        checkbox(name, false),
      ),
      checkbox('A栋303：39020000303'),
    ],
    { footer: [markPart('C', button('确定'))] },
  ),

  'help/image5.png': screen(300, 550, '详细信息', markParts(meterPage)),
  'help/image6.png': screen(300, 550, '详细信息', unmarkedParts(meterPage), {
    dialog: [
      words('确认信息！', { ...centred, ...bold }),
      words('确认删除该电表', centred),
      checkbox('确认删除该电表'),
      confirmButtons,
    ],
  }),
  'help/image7.png': screen(500, 800, '修改电表', [
    ...form({
      '* 电表名称': 'A栋201',
      '* 告警电量': '20',
      '* 所在城市': '深圳市 ›',
      '* 所在地区': '龙岗区 ›',
      '* 详细地址': '吉华路268号',
      '* +86': '13800000011',
      '* 电价单价': '0.85元/kWh ›',
      备注: '›',
    }),
    button('确 定'),
  ]),
  'help/image8.png': screen(
    300,
    550,
    '充值缴费',
    [
      markPart('A', line('电费单价', '0.85元/kWh')),
      line('剩余电量', '86.42kWh'),
      line('本月房租', '0元'),
      markPart({ E: 0.6, B: 1 }, row('公摊电费 (详情)', '8.5元')),
      markPart('C', choice(['50元', '100元', '200元'], 1)),
      markPart('D', field('充值金额：100', true)),
      words('充值电量：117.65kWh', smallGrey),
    ],
    { footer: [markPart('F', row('实际付款', '108.5元')), markPart('G', button('立即缴费'))] },
  ),
  'help/image9.png': screen(300, 550, '公摊费详情', [
    foldRow('公摊记录(未付款)', true),
    fee('公摊表号:46100000001', '公共照明', '未支付'),
  ]),
  'app/image16.png': screen(300, 500, '数据查询', [
    markPart({ A: 0.7 }, tabs(['操作记录查询', '实时数据查询'], 1)),
    markPart('B', button('刷 新')),
    frameParts([
      line('采集时间', '15:11:37'),
      line('总电量', '2909.21kWh'),
      line('功率因数', '0.97'),
      line('剩余电量', '86.41kWh'),
      line('继电器状态', '闭合'),
      line('电流', '2.36A'),
      line('电压', '221.4V'),
    ]),
  ]),
  'app/image17.png': screen(300, 500, '数据查询', [
    markPart({ C: 0.18 }, tabs(['操作记录查询', '实时数据查询'])),
    record('2027-01-01 00:00', '类型：充值', ['充值电量：117.65kWh'], ...tokenLines('0554 9390 9871 5251 7353'), [
      '秘钥执行状态：成功',
    ]),
    record('2026-12-20 09:12', '类型：功率门限', ['秘钥执行状态：成功']),
  ]),
  'app/image18.png': screen(500, 800, '详细信息', unmarkedParts(meterPage), {
    dialog: [words('确认信息！', { ...centred, ...bold }), words('您本次的操作会导致设备断电！', centred), confirmButtons],
  }),
  'app/image19.png': screen(500, 800, '历史查询', [
    markPart('A', choice(['日', '月', '年'])),
    markPart('B', lineChart()),
    markPart('C', month('2027-01-01')),
    markPart('D', row('0.09kWh', '00:00 - 01:00')),
    ...['0.09kWh', '0.17kWh', '0.34kWh'].map((energy, index) => row(energy, `0${index + 1}:00 - 0${index + 2}:00`)),
  ]),

  'help/image10.png': screen(690, 700, '详细信息', [
    markPart('A', status),
    markPart('B', reading('531.70')),
    row('电表类型', 'GPRS单相表'),
    markPart('C', line('', '公摊表')),
    markPart({ D: 0.16 }, meterActions(['receipt', '详 情'])),
  ]),
  'help/image11.png': screen(
    300,
    500,
    '公摊表详情',
    [markPart('A', foldRow('各表公摊信息(未付款)', true)), fee('表号:38020000201', 'A栋201', '未支付')],
    { footer: [markPart('B', foldRow('各表公摊信息(已付款)', false))] },
  ),
  'help/image12.png': screen(300, 500, '公摊表详情', [
    markPart('A', foldRow('各表公摊信息(未付款)', false)),
    markPart('B', foldRow('各表公摊信息(已付款)', true)),
    fee('表号:38020000201', 'A栋201', '202612…'),
  ]),

  'help/image15.png': accountScreen(300, 300, 0, [markPart('A', alipay), gap(6), markPart({ D: 0.64, E: 0.78 }, unbindLink)]),
  'help/image16.png': accountScreen(300, 300, 1, [
    ...form({ '* 密码': '', '* 新密码': '', '* 确认密码': '' }),
    markPart('B', button('修 改')),
  ]),
  'help/image17.png': accountScreen(500, 650, 2, [
    ...form(
      {
        '* 账号名称': 'landlord',
        '* 用户昵称': '陈建国',
        '* +86': '13800000001',
        电子邮箱: 'jianguo@example.com',
        备注: '›',
      },
      { '* 账号名称': 'C' },
    ),
    button('确 定'),
  ]),
  'app/image32.png': accountScreen(500, 700, 0, [
    gap(40),
    words('您尚未绑定支付宝账户', { ...centred, ...bold }),
    words('绑定支付宝账户收费更便捷', { ...smallGrey, ...centred }),
    gap(10),
    button('绑 定'),
  ]),
  'help/image18.png': accountScreen(500, 600, 0, [alipay, unbindLink], [words('是否解绑该支付宝?', centred), confirmButtons]),

  'app/image23.png': billsScreen(
    '收款明细',
    0,
    record('2027-01-01 13:48', 'A栋303', ['收款金额：200元', '已到账'], ['电费: 200元']),
    record('2027-01-01 09:34', 'A栋204', ['收款金额：80元', '已到账'], ['电费: 80元']),
  ),
  'app/image24.png': billsScreen(
    '收款明细',
    1,
    record('2027-01-01 14:16', 'A栋401', ['收款金额：79.76元', '成功'], ['交易结果：交易成功']),
    record('2027-01-01 10:32', 'B栋302', ['收款金额：49.85元', '成功'], ['交易结果：交易成功']),
  ),
  'app/image25.png': billsScreen(
    '付款明细',
    0,
    record('2027-01-01 06:05', '电费', ['付款渠道: APP', '已付款'], ['电费充值 A栋201空调 50元']),
    record('2027-01-01 05:40', '电费', ['付款渠道: APP', '未付款'], ['电费充值 A栋201 100元']),
  ),
  'app/image26.png': billsScreen(
    '付款明细',
    1,
    record('2027-01-01 14:22', 'A栋201', ['付款金额：100元', '已付款'], ['详情：交易成功']),
    record('2027-01-01 08:10', 'A栋201', ['付款金额：30元', '已付款'], ['详情：交易成功']),
  ),
  'app/image27.png': screen(300, 500, 'token记录', [
    month('2027-1记录'),
    task('2027-01-01 14:50', 'A栋201', '充值', '成功', '6237 3457 6803 4264 2722'),
    task('2027-01-01 14:40', 'A栋304', '功率门限', '等待执行', '3324 6473 6504 1989 4207'),
  ]),
  'app/image28.png': screen(300, 500, 'token记录', [
    month('2026-12记录'),
    task('2026-12-28 10:20', 'A栋201', '清电量', '成功', '9225 8731 2257 6467 3186'),
    task('2026-12-02 09:41', 'A栋201', '注册', '成功', '0636 4936 9938 3613 4358'),
  ]),

  'app/image34.png': screen(500, 800, '电价设置', markParts(tariffs)),
  'app/image35.png': tariffFormScreen('添加电价', '', ''),
  'app/image36.png': tariffFormScreen('修改电价', '居民电价', '0.85'),
  'app/image37.png': screen(500, 800, '电价设置', unmarkedParts(tariffs), {
    dialog: [
      words('提示', { ...centred, ...bold }),
      words('您是否确定要删除该电价？', centred),
      words('居民电价', { ...centred, ...bold }),
      confirmButtons,
    ],
  }),

  'app/image38.png': screen(500, 800, '个人中心', personalCentreRows.flat(), {
    dialog: [qrCode(), words('扫码下载', centred)],
    ...tabBar(3),
  }),
  'app/image39.png': screen(500, 800, '帮助', [
    tabs(['说明中心', '常见问题']),
    ...['WIFI表', 'NB表', '键盘表', 'GPRS表', '系统操作', 'APP操作'].map(name => row(`${name}说明书`, '›')),
  ]),
  'help/image19.png': screen(500, 500, '帮助', [
    tabs(['说明中心', '常见问题'], 1),
    ...['WiFi表', '键盘表', '三相GPRS表'].map(name => foldRow(name, false)),
  ]),
  'help/image20.png': screen(500, 600, '个人中心', personalCentreRows[1]!, {
    toast: '当前程序已是最新版本,无需升级',
    ...tabBar(3),
  }),
}
