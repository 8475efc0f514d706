// The manual of the operator's web system, in which landlords manage their meters on a computer. Always in Chinese.
import type { Block, Picture } from '@/app/common/components/documentBlocks'
import { operator } from '@/app/features/documents/operator'
import { pictureFolderWeb } from '@/app/features/documents/pictureFolders'

/**
 * Counts the calls of `picture` and so decides which file each one gets. The array below is
 * evaluated from top to bottom as the module loads, so figure 1-1 gets image1.png, 1-2-1 gets
 * image2.png, and the pair 1-2-9-1 and 1-2-9-2 gets 10 and 11. The figure number only goes into
 * the caption. Adding, removing or moving a figure shifts the files of all later ones, which then
 * have to be renamed. The declaration must stay above the array, because a `let` can't be used
 * before it.
 */
let pictureCount = 0
/** The pictures' files are numbered in the order of the figures. */
const picture = (number: string, content: string, width: number, height: number): Picture => ({
  src: `${pictureFolderWeb}/image${++pictureCount}.png`,
  width,
  height,
  caption: `图${number} ${content}`,
})
/**
 * Makes a block with a single picture. Every call uses up a file number, even if the figure number
 * is repeated. Two pictures side by side call `picture` directly within one `figures` array, the
 * left one first. To change only the height, the width must be given, too.
 */
const figure = (number: string, content: string, width = 700, height = 350): Block => ({
  figures: [picture(number, content, width, height)],
})

/**
 * Each step is a block of its own, so that figures and details can stand between steps. The
 * numbers are typed by hand and start again under each heading. Some texts point to a step by its
 * number: in 2.2.3, steps 2, 6 and 11 refer to step 7 for entering the token.
 */
const step = (number: number, text: string): Block => ({ marked: [[`${number})`, text]] })
/** A line that belongs to the step before it. */
const detail = (text: string): Block => ({ marked: [['', text]], depth: 1 })

/**
 * The order of the entries is also the order of the picture files, 43 in all. The line on opening
 * the system depends on `operator.web`, but it is only text, so the count is the same either way.
 * In 2.2.3, step and figure numbers part after step 10, which has two figures: step 11 goes with
 * figure 2-2-3-12.
 */
export default [
  { heading: '1 登录和页面' },
  { heading: '1.1 登录页', level: 2 },
  operator.web ? `在电脑的浏览器中打开管理系统：${operator.web}` : '在电脑的浏览器中打开管理系统。',
  '登录页如图1-1所示。',
  figure('1-1', '登录页'),
  '输入账号和密码，选择语言，点“登录”，进入首页。',

  { heading: '1.2 页面布局', level: 2 },
  step(1, '登录后，先看到电力模块的首页。'),
  figure('1-2-1', '首页'),
  step(2, '页面顶部是导航栏。'),
  figure('1-2-2', '导航栏', 700, 50),
  step(3, '点导航栏中的身份，在房东和房客之间切换。'),
  figure('1-2-3', '切换身份', 300, 250),
  step(4, '点导航栏中的语言，在中文和英文之间切换。'),
  figure('1-2-4', '切换语言', 400, 200),
  step(5, '点头像打开账号菜单。在这里进入个人中心，或者退出登录。'),
  figure('1-2-5', '账号菜单', 250, 250),
  step(6, '在个人中心补全个人信息。带星号（*）的项目必须填写。'),
  figure('1-2-6', '个人信息'),
  step(7, '在个人中心修改登录密码。'),
  figure('1-2-7', '修改密码'),
  step(8, '在个人中心绑定收款支付宝。'),
  figure('1-2-8', '绑定收款支付宝'),
  step(9, '点菜单按钮，显示或隐藏左侧菜单。点菜单中的一项，展开或收起下面的项目。'),
  { figures: [picture('1-2-9-1', '显示左侧菜单', 300, 300), picture('1-2-9-2', '隐藏左侧菜单', 250, 300)], align: 'left' },

  { heading: '2 系统功能' },
  { heading: '2.1 首页', level: 2 },
  step(1, '在左侧菜单点“首页”，随时回到首页。'),
  figure('2-1-1', '回到首页'),
  step(2, '首页上方是账号下电表、水表、用户和异常设备的数量。'),
  figure('2-1-2', '各项数量', 700, 80),
  step(3, '首页下方是图表。饼图是本月的用电量和收到的费用，柱形图是每个设备的用电量和全年的用电量。可以选择时间范围。'),
  figure('2-1-3', '图表', 700, 300),

  { heading: '2.2 电表管理', level: 2 },
  { heading: '2.2.1 电价维护', level: 3 },
  step(1, '添加电价：点“添加”，填写电价名称和单价，点“确定”。两项都必须填写。'),
  figure('2-2-1-1', '添加电价'),
  step(2, '修改电价：勾选一个电价，点“修改”，改好后点“确定”。'),
  figure('2-2-1-2', '修改电价', 700, 200),
  step(3, '删除电价：勾选一个电价，点“删除”。'),
  figure('2-2-1-3', '删除电价'),
  step(4, '在列表下方选择每页显示5条、10条或20条。'),
  figure('2-2-1-4', '每页条数', 650, 100),

  { heading: '2.2.2 新建电表和开户', level: 3 },
  step(1, '填写电表和用户的信息，点“确定”。系统会为房客开一个子账号，房客用手机号登录。点“返回售电账户列表”，回到列表。'),
  figure('2-2-2-1', '新建电表和开户'),

  { heading: '2.2.3 充值缴费', level: 3 },
  step(1, '在售电账户列表中找到电表，点“缴费”。'),
  figure('2-2-3-1', '选择要充值的电表'),
  step(2, '在缴费页输入金额，核对电表和金额，再点“确定”。键盘表还要输入token，见第7)项。'),
  figure('2-2-3-2', '缴费页'),
  step(3, '在充值记录中点“刷新”，看最新的记录；点“导出”，存成Excel文件。'),
  figure('2-2-3-3', '充值记录'),
  step(4, '输入电表名称或账户名称，点“搜索”。'),
  figure('2-2-3-4', '搜索电表', 700, 300),
  step(
    5,
    '售电账户列表有这些功能：缴费、管理、查询（操作记录和实时状态）、断电和通电、一键售电、一键清零、删除、导出。下面逐项说明。',
  ),
  figure('2-2-3-5', '售电账户列表'),
  step(6, '点“管理”，设置这块电表的功率门限，或者查看注册记录。键盘表还可以清电量、清窃电；每次操作后都要输入token，见第7)项。'),
  figure('2-2-3-6', '管理电表'),
  step(
    7,
    '点“查询”，再点“操作记录”，看这块电表的token。键盘表不联网：把最新的20位token输入电表键盘，按确认键，充值、清零和其他操作才生效。',
  ),
  figure('2-2-3-7', '操作记录'),
  step(8, '点“查询”，再点“实时状态”，看电表的基本参数。'),
  figure('2-2-3-8', '实时状态', 700, 300),
  step(9, '远程断电和通电：点“断电”或“通电”，再点“确定”。断电前请先告诉房客。'),
  { figures: [picture('2-2-3-9-1', '断电', 300, 220), picture('2-2-3-9-2', '通电', 250, 220)], align: 'left' },
  step(10, '一次给几块电表售电：勾选这些电表，点“一键售电”。'),
  figure('2-2-3-10', '勾选要售电的电表', 700, 300),
  detail('在一键售电页输入一个金额，每一行都用这个金额。也可以单独修改某一行。核对后点“确定”。'),
  detail('点“导出”，把这张表存成Excel文件。'),
  detail('一键售电页如图2-2-3-11所示。'),
  figure('2-2-3-11', '一键售电页', 700, 280),
  step(
    11,
    '一次清零几块电表：勾选这些电表，点“一键清零”，核对后在确认框中点“确定”。清零后没有剩余电量，电表会断电。键盘表要输入token才会清零，见第7)项。',
  ),
  figure('2-2-3-12', '一键清零', 700, 300),
  step(12, '删除电表：勾选一块电表，点“删除”，核对后在确认框中点“确定”。一次只能删除一块。'),
  figure('2-2-3-13', '删除电表', 700, 300),
  step(13, '点“导出”，把电表数据存成Excel文件。'),
  figure('2-2-3-14', '导出电表数据'),

  { heading: '2.3 用电分析', level: 2 },
  { heading: '2.3.1 历史数据分析', level: 3 },
  step(1, '电量数据：选择时间类型和日期范围，输入电表号或电表名称，点“搜索”。'),
  figure('2-3-1-1', '电量数据'),
  detail('点电表号，打开这块电表的电量详情。'),
  detail('点“导出”，存成Excel文件。'),
  step(2, '电量详情：时间类型默认是分钟，每15分钟一个数值，用柱形图显示。柱形图可以下载。'),
  figure('2-3-1-2', '电量柱形图', 700, 250),
  detail('柱形图下面是表格。可以导出，也可以选择每页显示5条、10条、20条或50条。'),
  figure('2-3-1-3', '电量表格', 700, 400),
  step(3, '电网质量数据：查看电量、电压、电流和功率因数。'),
  figure('2-3-1-4', '电网质量数据', 700, 380),
  detail('点电表号，打开这块电表的电网质量详情。'),
  detail('点“导出”，存成Excel文件。'),
  step(4, '电网质量详情：用折线图显示A、B、C三相的电压和电流，以及功率因数。一次显示一条折线。'),
  figure('2-3-1-5', '电网质量折线图'),
  detail('点图上方的名称，选择要看的折线。'),
  detail('点下载按钮，保存折线图。'),
  detail('折线图下面是表格。可以导出，也可以选择每页显示5条、10条或20条。'),
  figure('2-3-1-6', '电网质量表格', 700, 400),
  step(5, '历史剩余电量：选择时间类型、日期范围和电表，点“搜索”。'),
  figure('2-3-1-7', '历史剩余电量', 700, 380),

  { heading: '2.3.2 售电统计', level: 3 },
  step(1, '售电统计：查看所有电表售出的电量和金额，可以导出。'),
  figure('2-3-2-1', '售电统计', 700, 380),
  step(2, '收款统计：选择一段时间，查看每块电表的付款金额、收款账号和手续费。'),
  figure('2-3-2-2', '收款统计', 700, 380),
] satisfies readonly Block[]
