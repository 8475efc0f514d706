// The manual of this app, always in Chinese. It quotes the texts on buttons: if you change a screen, look here, too.
import type { Block, Picture } from '@/app/common/components/documentBlocks'
import { pictureFolderApp, pictureFolderHelp } from '@/app/features/documents/pictureFolders'
import { buttonHoldTime } from '@/app/features/guides/manufacturerData'

const appPicture = (file: number) => `${pictureFolderApp}/image${file}.png`
const helpPicture = (file: number) => `${pictureFolderHelp}/image${file}.png`

type Figure = readonly [number: string, src: string, alt: string]

const toPicture = (width: number, height: number, [number, src, alt]: Figure): Picture => ({
  src,
  width,
  height,
  alt,
  // The two pairs of figures 4-3-1 and 4-3-3 have no "图" before their numbers.
  caption: /^4-3-[13]-/.test(number) ? number : `图${number}`,
})
const figure = (details: Figure, height = 800, width = 500): Block => ({ figures: [toPicture(width, height, details)] })
const pair = (height: number, ...figures: readonly [Figure, Figure]): Block => ({
  figures: figures.map(details => toPicture(300, height, details)),
  align: 'left',
})

const legend = (texts: readonly string[], letters = 'ABCDEFG'): Block => ({
  marked: texts.map((text, index) => [`${letters[index]}：`, text]),
})
const step = (number: number, text: string): Block => ({ marked: [[`${number})`, text]] })

const loginChapters: readonly Block[] = [
  { heading: '1 登录' },
  legend([
    '输入用户名和密码，点“登 录”。',
    '登录前勾选“记住密码”，下次打开时用户名和密码已经填好。再点一次，取消勾选。',
    '新装的WiFi电表可以先联网：不用登录，点“Wi-Fi电表网络配置”。',
  ]),
  figure(['1-1', appPicture(1), '登录页'], 900),

  { heading: '2 配置电表WiFi' },
  { heading: '2.1 选择电表版本', level: 2 },
  legend([
    `电表通电后，长按蓝色按钮${buttonHoldTime}。状态指示灯连续快速闪烁，选“Smart Config 版本”；屏幕显示AP-on，选“AP-on 版本”。`,
    '不清楚怎么做时，点“如何设置电表WiFi状态？”，看图文说明。',
    '电表显示的和图中一样了，勾选“已按如以上指导，显示图中字样”。',
    '点“下一步”。没有勾选时，这个按钮点不动。',
  ]),
  pair(550, ['2-1', appPicture(2), 'Smart Config 版本'], ['2-2', appPicture(3), 'AP-on 版本']),
  { heading: '2.2 Smart Config 配置', level: 2 },
  '先让手机连上电表要用的WiFi。打开的页面会显示这个WiFi的名称。输入WiFi密码并确认，等电表联网。',
  figure(['2-2-1', appPicture(4), 'Smart Config 配置']),
  { heading: '2.3 AP-on 配置', level: 2 },
  '打开的页面会显示找到的WiFi和电表序列号。选好WiFi和电表，输入WiFi密码，然后点设置。苹果手机暂不支持这种方式，请换安卓手机。',
  figure(['2-3-1', appPicture(5), 'AP-on 配置']),

  { heading: '3 首页' },
  '房东在首页看到本月收款金额、本月消耗电量，以及用户数、电表数、水表数和消息数（图3-1的上半部分）。房客看到的是自己的付款金额、用电量，以及电表数和水表数。',
  '点“本月收款金额”，打开收款明细。',
  figure(['3-1', helpPicture(21), '上：首页；下：个人中心']),
]

const meterList: readonly Block[] = [
  { heading: '4 电表列表' },
  legend([
    '点底部的“充值缴费”，打开电表列表。点右上角的放大镜，搜索电表。',
    '房东点“添加设备”，添加电表。',
    '点一块电表，打开它的详细信息。',
    '每行右边是最近一次操作的执行状态，比如充值是否成功。没有操作过，显示“——”。',
    '电表按名称排列。每行有电表名称、电表号和剩余电量。电表号前的圆点：绿色是在线，红色是离线，灰色是键盘表。剩余电量低于告警电量时变成红底。',
  ]),
  figure(['4-1', helpPicture(22), '上：电表列表；下：个人中心的设置和帮助']),

  { heading: '4.1 搜索', level: 2 },
  legend([
    '点“排序方式”，可以选表号正序、表号倒序、表名称正序或表名称倒序。不选时是表名称正序。',
    '选择按表名称还是按表号搜索，输入其中几个字就行。',
    '点“搜 索”，回到电表列表。',
    '列表只显示找到的电表。',
    '点列表上方的搜索内容，恢复显示全部电表。',
  ]),
  pair(550, ['4-1-1', appPicture(8), '搜索页'], ['4-1-2', helpPicture(23), '找到的电表']),

  { heading: '4.2 添加电表', level: 2 },
  '点“添加设备”后，可以扫码，也可以手动输入。',
  figure(['4-2-1', appPicture(10), '添加电表']),
  step(
    1,
    '扫码：点“扫一扫”，对准电表上的二维码。电表号自动填好，再填其他各项。有红色星号的必须填。填好后点“确 定”。添加键盘表后，APP会显示20位token。在电表键盘上输入它，再按确认键。',
  ),
  step(2, '手动输入：点“手动输入注册”。电表号要自己输入，其他和扫码一样。'),
  legend(['电表号，印在电表上。', '公摊表不用另外选择：输入公摊表的电表号，旁边就会显示“公摊表”。']),
  figure(['4-2-2', helpPicture(2), '填写电表资料']),
  legend(['公摊方式：按平均、按用电量或其他约定。不选时按平均。', '点“参与公摊”，打开电表名单。']),
  figure(['4-2-3', helpPicture(3), '填写公摊表资料']),
  legend(['名单中有每块电表的名称和电表号。', '点一行，打上勾；再点一次，取消。', '点“确定”，选好的电表会显示在“参与公摊”中。']),
  figure(['4-2-4', helpPicture(4), '选择参与公摊的电表']),
]

const meterPage: readonly Block[] = [
  { heading: '4.3 电表详情', level: 2 },
  { heading: '4.3.1 普通电表', level: 3 },
  step(1, '详细信息：在电表列表中点一块电表。'),
  legend(
    [
      '电表在线还是离线，后面是电表号。',
      '房东点“修改”，修改电表资料。',
      '剩余电量。低于告警电量时，底色变成粉红色，请尽快充值。',
      '电量记录时间：上面的剩余电量是这时读到的。',
      '电表类型。',
      '继电器状态：通电或断电。',
      '其他功能：充值、查询、断电或通电、历史。有的电表没有断电和通电。',
      '房东点“…”，可以清电量、设置功率门限或删除电表；键盘表和三相表还可以清窃电。清除和删除都会再问一次：先打勾，再点“确定”。\n键盘表要注意：清电量、清窃电和功率门限都要输入token才生效。点“确定”后，操作记录自动打开。在电表键盘上输入最新一条记录中的20位token，再按确认键。退电费前一定要做完这一步：没有输入，电还在电表里，房客可以接着用。',
    ],
    'ABCDEFGI',
  ),
  pair(550, ['4-3-1-1', helpPicture(5), '详细信息'], ['4-3-1-2', helpPicture(6), '删除电表']),
  step(2, '修改电表：'),
  '可以修改电表名称、告警电量、安装地址、房客手机号、电价和备注。改好后点“确 定”，回到详细信息。',
  figure(['4-3-2', helpPicture(7), '修改电表']),
  step(3, '充值缴费：'),
  legend([
    '电费单价、剩余电量和本月房租。房租只供查看，不计入这次付款。',
    '还没有付的公摊电费。点“详情”，查看每一笔。',
    '点一个金额。',
    '也可以自己输入充值金额。下面会显示能充多少电量。',
    '有公摊电费时，会和这次充值一起付。',
    '实际付款，就是充值金额加公摊电费。',
    '点“立即缴费”，选择银行卡或支付宝，再点“立即缴费”。选支付宝时，手机上要先装好支付宝；没有安装时，APP会提醒。充值成功后，APP显示20位token；用银行卡付款时，它在自动打开的操作记录里。键盘表要在电表键盘上输入它，再按确认键；其他电表自动完成充值。',
  ]),
  '公摊费详情中有公摊表号、公摊表名称、总费用、创建时间、公摊类型、公摊费和支付订单编号。',
  pair(550, ['4-3-3-1', helpPicture(8), '充值缴费'], ['4-3-3-2', helpPicture(9), '公摊费详情']),
  step(4, '查询：'),
  legend([
    '“实时数据查询”读取电表现在的数据：采集时间、总电量、功率因数、剩余电量、继电器状态、电流和电压。电表在线时才能读取。',
    '点“刷 新”，再读一次。',
    '“操作记录查询”中有每次操作的时间、类型、token和执行状态，充值还有电量。键盘表不联网：每次充值或操作后，都要把这里的20位token输入电表，不管执行状态是什么。',
  ]),
  pair(500, ['4-3-4-1', appPicture(16), '实时数据查询'], ['4-3-4-2', appPicture(17), '操作记录查询']),
  step(
    5,
    '断电和通电：点“断 电”，再点“确定”，电表停止供电。恢复供电时点“通 电”，再点“确定”。有的电表会打开操作记录：执行状态变成“成功”后才生效，可以点“刷 新”查看。1分钟内只能操作一次。',
  ),
  figure(['4-3-5', appPicture(18), '断电前的确认']),
  step(6, '历史：'),
  legend([
    '点“日”，看每小时的用电量；点“月”，看每天的；点“年”，看每月的。',
    '曲线图显示用电量的变化。',
    '点日期两边的箭头，看前一天或后一天。选了“月”或“年”，就换一个月或一年。',
    '下面的列表是每个时段的用电量。',
  ]),
  figure(['4-3-6', appPicture(19), '历史查询']),

  { heading: '4.3.2 公摊表', level: 3 },
  step(1, '详细信息：'),
  legend([
    '点“…”，再点“公摊配置”，可以修改公摊方式和参与公摊的电表。',
    '总电量：这块公摊表一共用了多少电。',
    '电表类型下面写着“公摊表”。',
    '点“详 情”，查看公摊费。',
  ]),
  '其他和普通电表一样。',
  figure(['4-3-2-1', helpPicture(10), '公摊表的详细信息'], 700, 690),
  step(2, '公摊表详情：'),
  legend(['每块电表还没有付的公摊费。打开时已经展开，点标题收起。', '已经付的公摊费。点标题展开。']),
  pair(500, ['4-3-2-2', helpPicture(11), '未付款的公摊费'], ['4-3-2-3', helpPicture(12), '已付款的公摊费']),
  step(3, '查询、断电和历史，和普通电表一样。'),

  { heading: '5 水表列表' },
  '点底部的“水表列表”，查看每块水表的剩余水量。点一块水表，可以充值、查询操作记录和查看历史。房东还可以添加、修改和删除水表。',
]

const ownPages: readonly Block[] = [
  { heading: '6 个人中心' },
  '点底部的“个人中心”（图6-1和图6-2的下半部分）。最上面是用户名和手机号。往下是收款明细、付款明细和token记录。再往下是我的钱包和Wi-Fi电表网络配置；房东还有充值金额设置、电价设置和水价设置。然后是二维码下载、智能客服、帮助和服务协议；安卓手机还有检查更新。点最下面的“退 出”，退出登录。',
  pair(
    500,
    ['6-1', helpPicture(21), '上：首页；下：个人中心'],
    ['6-2', helpPicture(22), '上：电表列表；下：个人中心的设置和帮助'],
  ),

  { heading: '6.1 用户资料', level: 2 },
  legend([
    '点用户名，打开用户资料。房东先看到“收款账号”：房客用支付宝充值的钱会进这个账户。还没有绑定时，点“绑 定”，在支付宝中授权。',
    '密码修改：输入现在的密码，再输入两次新密码，点“修 改”。',
    '个人信息：修改账号名称（只有房东能改）、用户昵称、手机号、电子邮箱和备注，点“确 定”。',
    '换支付宝账户：见下面第1)项。',
    '解除绑定：见下面第2)项。',
  ]),
  pair(300, ['6-1-1', helpPicture(15), '收款账号'], ['6-1-2', helpPicture(16), '密码修改']),
  figure(['6-1-3', helpPicture(17), '个人信息'], 650),
  step(
    1,
    '换支付宝账户：先按第2)项解除绑定，再点“绑 定”，用新的支付宝账户授权。账户旁边有“[新增]”时，也可以点它，输入新的账号、姓名和备注。',
  ),
  figure(['6-1-4', appPicture(32), '绑定新的支付宝账户'], 700),
  step(2, '解除绑定：点“解绑账户”，再点“确定”。如果打开了支付宝，在那里授权。解绑后，房客不能再用支付宝向您付款。'),
  figure(['6-1-5', helpPicture(18), '解绑前的确认'], 600),

  { heading: '6.2 收款明细、付款明细和token记录', level: 2 },
  step(
    1,
    '收款明细：点右边的“点击查看”。先显示本月，点箭头看上个月或下个月。每笔有日期、电表号、费用类型、到账状态和金额。这里只有收到的钱。',
  ),
  pair(500, ['6-2-1', appPicture(23), '支付宝收款'], ['6-2-2', appPicture(24), '银行卡收款']),
  step(2, '付款明细：同样打开，按月查看。每笔有日期、费用类型（电费、水费等），以及付款了没有。'),
  pair(500, ['6-2-3', appPicture(25), '支付宝付款'], ['6-2-4', appPicture(26), '银行卡付款']),
  step(
    3,
    'token记录：同样打开，按月查看。每条有日期、类型（充值、注册、功率门限、清电量、清窃电、修改秘钥）和执行状态（成功、失败、未知、等待执行、正在操作）。',
  ),
  pair(500, ['6-2-5', appPicture(27), '本月的token记录'], ['6-2-6', appPicture(28), '上个月的token记录']),

  { heading: '6.3 配置电表WiFi', level: 2 },
  '点“Wi-Fi电表网络配置”，然后按第2章操作。',

  { heading: '6.4 电价设置', level: 2 },
  '房东点“电价设置”，查看每个电价的名称和电价值。“水价设置”的用法一样。',
  legend(['添加电价。', '修改电价。', '删除电价。']),
  figure(['6-4-1', appPicture(34), '电价设置']),
  step(1, '添加：点“添加电价”，输入名称、金额和备注，点“确 定”。一个账号中的电价不能重名。'),
  figure(['6-4-2', appPicture(35), '添加电价'], 500),
  step(2, '修改：点“[修改]”，改好后点“确 定”。'),
  figure(['6-4-3', appPicture(36), '修改电价'], 500),
  step(3, '删除：点“[删除]”，再点“确定”。'),
  figure(['6-4-4', appPicture(37), '删除前的确认']),

  { heading: '6.5 二维码下载', level: 2 },
  '点“二维码下载”，让别人用安卓手机扫码，就能安装本APP。',
  figure(['6-5-1', appPicture(38), '二维码下载']),

  { heading: '6.6 帮助', level: 2 },
  '“帮助”分成“说明中心”和“常见问题”。',
  step(1, '说明中心：点一行，打开说明书。'),
  figure(['6-6-1', appPicture(39), '说明中心']),
  step(2, '常见问题：点“WiFi表”“键盘表”或“三相GPRS表”，看问题和回答。'),
  figure(['6-6-2', helpPicture(19), '常见问题'], 500),

  { heading: '6.7 检查更新', level: 2 },
  '点“检查更新”。已经是最新版本时，APP会告诉您；有新版本时，APP会开始更新。',
  figure(['6-7-1', helpPicture(20), '检查更新'], 600),
]

const appManual: readonly Block[] = [...loginChapters, ...meterList, ...meterPage, ...ownPages]
export default appManual
