// The banks whose cards can pay in `opened` and `Unopened`. `BankCardRecharge` doesn't check the bank, nor do the pages that bind
// cards to receive money.
interface PayingBank {
  code: string
  name: string
  pinYin: string
  /** The most that can be paid at once, in yuan. Only shown: the app doesn't check amounts against it. */
  limit?: number
}

const row = (code: string, name: string, pinYin: string, limit?: number): PayingBank => ({ code, name, pinYin, limit })

export const payingBanks = [
  row('ICBC', '中国工商银行', 'zhongguogongshang'),
  row('CCB', '中国建设银行', 'zhongguojianshe'),
  row('CEB', '光大银行储蓄卡', 'guangda'),
  row('GDB', '广发银行储蓄卡', 'guangfa'),
  row('HZCB', '杭州银行', 'hangzhou'),
  row('COMM', '交通银行储蓄卡', 'jiaotong'),
  row('SPDB', '浦发银行储蓄卡', 'pufa'),
  row('SHBANK', '上海银行储蓄卡', 'shanghai'),
  row('CIB', '兴业银行储蓄卡', 'xingye'),
  row('HXBANK', '华夏银行储蓄卡', 'huaxia'),
  row('PSBC', '邮储银行储蓄卡', 'youchu', 1000),
  row('ABC', '中国农业银行储蓄卡', 'zhongguonongye'),
  row('CITIC', '中信银行储蓄卡', 'zhongxin'),
  row('CMB', '招商银行储蓄卡', 'zhaoshang', 5000),
  row('BOC', '中国银行储蓄卡', 'zhongguo'),
  row('SPABANK', '平安银行储蓄卡', 'pingan'),
  row('CZBANK', '浙商银行储蓄卡', 'zheshang', 5000),
  row('CMBC', '民生银行储蓄卡', 'mingshang'),
]

export const PayBankCodes = payingBanks.map(({ code }) => code)

export const popularBanks = ['中国工商银行', '中国建设银行', '中国银行', '中国农业银行']

/** Banks whose cards can pay as soon as they are bound: the name, and the file of the logo. */
export const instantPayBanks = [
  ['工商银行', 'Bank_ICBC_white'],
  ['农业银行', 'Bank_ABOC_white'],
  ['中国银行', 'Bank_BC_white'],
  ['建设银行', 'Bank_CBC_white@2x'],
  ['交通银行', 'Bank_BOCOM_white@2x'],
  ['中信银行', 'Bank_CITIC_white@2x'],
  ['广大银行', 'Bank_CEB_white@2x'],
  ['兴业银行', 'Bank_CIB_white'],
  ['杭州银行', 'Bank_HZ_white@2x'],
] as const
