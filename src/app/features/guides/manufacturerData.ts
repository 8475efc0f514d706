// Data for all guides that only the manufacturer can confirm. It is a draft, made from the standards and from what this app
// shows: the manufacturer must check and complete it before anyone installs a meter by these guides.

export type Pair = readonly [label: string, value: string]

/** Ratings of Wi-Fi, GPRS and NB meters, by GB/T 17215.211 (IEC 62052-11) and GB/T 17215.321 (IEC 62053-21), class 1. */
export const onlineRatings = (communication: string): readonly Pair[] => [
  ['电压', 'AC 220V'],
  ['电流', '见电表铭牌，括号内是最大电流'],
  ['准确度等级', '有功1级'],
  ['参照标准', commonRatings.standards],
  ['频率', '50Hz'],
  ['脉冲常数', '见电表铭牌，单位imp/kWh'],
  ['显示', 'LCD液晶屏'],
  ['功耗', '电压线路不超过2W、10VA；电流线路不超过4VA'],
  ['负荷控制', '内置继电器通断供电'],
  // These two say what this app shows.
  ['余额不足提示', '低于告警电量时，APP中的剩余电量变成红底'],
  ['网络故障提示', 'APP中的电表显示“离线”'],
  ['起动电流', '基本电流的0.4%'],
  ['温度范围', commonRatings.temperature],
  ['湿度', commonRatings.humidity],
  ['通信方式', communication],
]

const commonRatings = {
  standards: 'GB/T 17215.211、GB/T 17215.321',
  temperature: '工作-10～45℃，极限-25～55℃',
  humidity: '年平均低于75%，短时不超过95%',
}

/** Ratings of three-phase meters behind current transformers, by the same standards. */
export const transformerRatings: readonly Pair[] = [
  ['电压', '3×220/380V'],
  ['电流', '见电表铭牌，经电流互感器接入'],
  ['准确度等级', '有功1级'],
  ['参照标准', commonRatings.standards],
  ['频率', '50Hz'],
  ['脉冲常数', '见电表铭牌，单位imp/kWh'],
  ['起动电流', '额定电流的0.2%'],
  ['潜动', '加115%电压、没有电流时，不多于1个脉冲'],
  ['功耗', '每相电压线路不超过2W、10VA；每相电流线路不超过4VA'],
  ['显示', 'LCD液晶屏'],
  ['温度范围', commonRatings.temperature],
  ['湿度', commonRatings.humidity],
]

export const storageConditions = { temperature: '-25～70℃', humidity: commonRatings.humidity }

/** The manufacturer's dimensions are missing: the text asks users to measure the meter. */
export const dimensionsText = '长×宽×高（mm）：以实物为准，安装前请量一量'
export const transformerDimensionsText = '长×宽×厚（mm）：以实物为准，安装前请量一量'

/** The standards require insulation that stops burning by itself. */
const plastic = '阻燃绝缘塑料'
export const materials = {
  base: ['底壳', plastic],
  cover: ['上盖', plastic],
  panel: ['面板', plastic],
  sideCover: ['侧盖', `透明${plastic}`],
  hook: ['挂钩', '绝缘塑料'],
  terminalBlock: ['端子座', plastic],
  terminals: ['端子', '金属'],
  window: ['视窗', `透明${plastic}`],
  keys: ['按键', '绝缘材料'],
} satisfies Record<string, Pair>

const connectionText = '有没有联网，看APP中的“在线”或“离线”。'
/** The status light has three patterns. This app knows only one: the manufacturer must name the others. */
export const lights = {
  pulse: '脉冲指示灯。用电越多，闪得越快。',
  wifi: `状态灯，有三种亮法。连续快速闪烁，表示等待配置WiFi；另外两种由制造商说明。${connectionText}`,
  cellular: `状态灯，有三种亮法，由制造商说明。${connectionText}`,
  yellow: '黄色指示灯。断电时亮。',
}
export const buttonHoldTime = '约5秒'
/** The only WiFi band that the meters can use. */
export const wifiBand = '2.4GHz'

/** From left to right. */
export const terminals = ['火线进', '火线出', '零线N']
export const threePhaseTerminals = ['A进', 'A出', 'B进', 'B出', 'C进', 'C出', 'N']
export const transformerTerminals = ['Ia进', 'Ua', 'Ia出', 'Ib进', 'Ub', 'Ib出', 'Ic进', 'Uc', 'Ic出', 'N']

/** The neutral terminal is only for the meter: no load may be connected to it, even if the meter could bear it. */
export const neutralWireTexts = {
  joined: '进线的零线要接到N端子。零线没有接好，电表不能工作。',
  onlyMeter: 'N端子只给电表供电。负载的零线接到零线排上，不要从N端子引出。',
}

/** Safe currents in A for BX, BLX, BV and BLV conductors, laid open at 25 °C, cores up to 65 °C, from electricians' tables. */
export const conductors: readonly (readonly [strands: string, section: string, ...currents: string[]])[] = [
  ['1×1.13', '1', '21', '', '19', ''],
  ['1×1.37', '1.5', '27', '', '24', ''],
  ['1×1.76', '2.5', '35', '27', '32', '25'],
  ['1×2.24', '4', '45', '35', '42', '32'],
  ['1×2.73', '6', '58', '45', '55', '42'],
  ['7×1.33', '10', '85', '65', '75', '59'],
  ['7×1.68', '16', '110', '85', '105', '80'],
  ['7×2.11', '25', '145', '110', '138', '105'],
  ['7×2.49', '35', '180', '138', '170', '130'],
  ['19×1.81', '50', '230', '175', '215', '165'],
  ['19×2.14', '70', '285', '220', '265', '205'],
  ['19×2.49', '95', '345', '265', '325', '250'],
]
export const conductorConditions = '环境温度25℃、明敷、线芯温度不超过65℃'

/** What a keypad meter shows after a token: the outcomes of IEC 62055-41, in the words that are usual on displays. */
export const tokenAnswers: readonly Pair[] = [
  ['token已接受', 'ACCEPT'],
  ['token被拒绝，可能是别的电表的', 'REJECT'],
  ['token已经用过', 'USED'],
  ['token已过期', 'OLD'],
  ['token输错了', 'ERROR'],
]

const reservedText = '保留'

/** What the short codes of one phase show, in order: the quantities of IEC 62056-6-1 (OBIS), value group C. */
const phaseCodes = (phase: string) =>
  [
    ...['正向有功功率', '反向有功功率', '正向无功功率', '反向无功功率'],
    ...['第一象限无功功率', '第二象限无功功率', '第三象限无功功率', '第四象限无功功率'],
    ...['正向视在功率', '反向视在功率', '电流', '电压', '功率因数', '频率', '有功功率，不分方向', '净有功功率'],
  ]
    .map(quantity => phase + quantity)
    .concat(Array<string>(4).fill(reservedText))

/**
 * What a keypad meter shows after a short code, by its number. 0 to 13: the tests and displays of IEC 62055-41; from 21 on:
 * phases A, B and C, then what concerns all three, as IEC 62056-6-1 numbers it.
 */
export const shortCodes: readonly string[] = [
  ...['全部检测，会短时断电', '检测继电器，会短时断电', '检测显示屏', '累计用电量', '密钥版本号', '费率编号', '检测键盘'],
  ...['功率门限', '窃电状态', '当前功率', '软件版本', '三相不平衡门限', reservedText, '电价'],
  ...Array<string>(7).fill(reservedText),
  ...phaseCodes('A相'),
  ...phaseCodes('B相'),
  ...phaseCodes('C相'),
  ...['相角', '脉冲数', '变压器和线路损耗', '反向功率因数', 'A相反向功率因数', 'B相反向功率因数', 'C相反向功率因数'],
  ...['电流平方时', '电压平方时', '三相电流之和', '零线电流', '零线电压', reservedText, reservedText, reservedText],
  ...['服务信息', '错误信息', '数据列表', '数据曲线'],
]

/** No standard has the codes for settings, and a wrong code may change another setting: guides refer to the manufacturer. */
const codeListName = '制造商代码表'
/** Where to get this list. Each guide says so at its first mention. */
export const codeListSourceText = '在APP的“个人中心”点“智能客服”，可以要到这张表。'
const settingText = (unit = '') =>
  `先按它的代码，再输入数值，最后按确认键。${unit ? `单位是${unit}。代码和` : '代码、单位和'}范围见${codeListName}。`
export const settingTexts = {
  alarmEnergy: settingText('kWh') + codeListSourceText,
  buzzerInterval: settingText(),
  voltage: settingText('V'),
}
export const codesMayDifferText = `代码与${codeListName}不同时，以${codeListName}为准。`

/** For numbers whose meaning only the manufacturer knows. */
export const seeCodeListText = `每个号码的含义见${codeListName}`

/** Why a token is refused: the reasons of IEC 62055-41. The manufacturer's codes, 29 to 59 with gaps, are still missing. */
export const tokenErrors: readonly string[] = [
  '校验不通过，请检查输入',
  '不是这个制造商的token',
  'token已经用过',
  'token已过期',
  '电表密钥已过期',
  '电表还是出厂密钥，不能充值',
  '充值后超过电表的电量上限',
  '密钥类型不对',
  'token格式不对',
  '充值电量超出范围',
  '功率门限超出范围',
  '电价超出范围',
  '三相不平衡门限超出范围',
  '检测编号超出范围',
  '不支持充值',
  '不支持功率门限',
  '不支持清电量',
  '不支持设置电价',
  '不支持清窃电',
  '不支持三相不平衡门限',
  '不支持检测',
  '不支持修改密钥',
  '缺少第1段新密钥',
  '缺少第2段新密钥',
  '缺少第3段新密钥',
  '缺少第4段新密钥',
  '未知的token类型',
]
export const tokenSuccesses: readonly Pair[] = [
  ['ACCEPT', 'token已接受'],
  ['1stKCT', '第1段新密钥已接受'],
  ['2ndKCT', '第2段新密钥已接受'],
  ['3rdKCT', '第3段新密钥已接受'],
  ['4thKCT', '第4段新密钥已接受'],
]

const [coverOpened, terminalCoverOpened] = ['打开表盖', '打开端子盖']
const [wrongVoltageOrder, wrongCurrentOrder, reversedPower] = ['电压相序错误', '电流相序错误', '功率反向']
/** Tampering and wrong wiring that a meter notices: events of DL/T 645. The manufacturer's numbers, 1 to 10, are missing. */
export const tamperStates: readonly string[] = [
  ...[wrongVoltageOrder, wrongCurrentOrder, reversedPower, '失压', '断相', '失流', '电流不平衡'],
  ...[coverOpened, terminalCoverOpened, '强磁场干扰'],
]

export const clearTheftText =
  '先盖好表盖。请房东在APP中点开这块表，点“…”，再点“清窃电”，勾选“确认进行清窃电操作”，点“确定”。' +
  '操作记录会自动打开。把最新的“清窃电”记录中的20位token输入电表，按确认键。'
const [rewireRemedy, clearTheftRemedy] = ['请电工改正接线', '清除窃电状态，见7.1']
/** How a meter behind current transformers reacts to tampering. The yellow light is lit while the supply is cut off. */
export const tamperReactions: readonly (readonly [kind: string, reaction: string, light: string, remedy: string])[] = [
  [wrongVoltageOrder, '记录并显示', '灭', rewireRemedy],
  [wrongCurrentOrder, '记录并显示', '灭', rewireRemedy],
  [reversedPower, '记录并显示', '灭', rewireRemedy],
  [coverOpened, '记录并断电', '亮', clearTheftRemedy],
  [terminalCoverOpened, '记录并断电', '亮', clearTheftRemedy],
  ['存储器错误', '记录并显示', '灭', '联系电表制造商'],
]
/** The highest count of an event: DL/T 645 has six digits for it. */
export const maxEventCount = '999999'
