// The conditions and consequences of closing an account. Always in Chinese.
import type { Block } from '@/app/common/components/documentBlocks'
import { operator } from './operator'

/** `from` is the number of the first clause, `depth` indents them. */
const clauses = (texts: readonly string[], mark: (place: number) => string, depth = 0, from = 1): Block => ({
  marked: texts.map((text, index) => [mark(from + index), text] as const),
  depth,
})
const section = (place: number, text: string) => clauses([text], at => `${at}.`, 0, place)
const subclauses = (texts: readonly string[], from = 1) => clauses(texts, at => `(${at})`, 1, from)

export const cancellationNotice: readonly Block[] = [
  { title: '《Pelmo账号注销须知》' },
  '尊敬的用户：',
  '在您同意注销账号之前，请先阅读本须知。',
  '请您务必审慎阅读、充分理解本须知的各项内容。',
  `如您对本须知有任何疑问，请拨打客服热线${operator.hotline}咨询。`,
  '【特别提示】当您完成全部注销步骤后，即表示您已充分阅读、理解并接受本须知的全部内容。阅读过程中，如您不同意其中任何条款，请立即停止注销。',

  section(1, '申请注销的账号应当同时满足以下条件：'),
  subclauses([
    '账号处于安全状态：没有被盗用、被封禁等风险。',
    '账号在本系统内的资金已经结清，没有欠款。',
    '经销商账号：请先联系客服解除合作关系。',
    '房东账号：',
  ]),
  clauses(['没有出租中的房间，并且已删除全部房产和房间。', '已解绑全部银行卡、微信和支付宝账户。'], at => '①②'[at - 1]!, 2),
  subclauses(['房客账号：没有租用中的房间。'], 5),

  section(2, '账号一旦注销便无法恢复。请您在注销之前自行备份账号的相关数据，并处理完与账号有关的全部服务。'),
  section(
    3,
    '注销期间，如您的账号涉及争议纠纷，包括但不限于投诉、举报、诉讼、仲裁或者有权机关的调查，运营方有权终止账号的注销，无需另行征得您的同意。',
  ),
  section(4, '账号注销之后，您将无法再使用该账号，也无法找回其中的任何内容，即使您用相同的手机号再次注册。其中包括：'),
  subclauses([
    '您将无法再用该账号登录。',
    '该账号的个人资料和历史信息都将丢失，包括昵称、头像、设置的价格、余额、收款记录、使用记录、用电用水历史和消息。',
  ]),
  section(5, '如您执意注销账号，视为您放弃该账号内的全部权益，由此产生的后果由您自行承担，运营方不承担责任。'),
  section(6, '注销账号不代表您在注销之前的账号行为和相关责任得到豁免或者减轻。'),
]
