// The terms of use, in a version for each role. Always in Chinese.
import type { Block } from '@/app/common/components/documentBlocks'
import { Menutype } from '@/app/resources'
import { numberChapters, type Chapter } from './chapters'
import { operator } from './operator'

interface RoleNotice {
  title?: string
  chapters: readonly Chapter[]
}

const clauses = (texts: readonly string[]) => texts.map((text, index) => `${index + 1}. ${text}`)

/** `reader` is the role that reads it, `others` are those who may also use the service. */
const generalChapter = (reader: string, others: string): Chapter => ({
  heading: '总则',
  text: [
    `Ostrel系统（以下简称“本系统”）由${operator.name}（以下简称“运营方”）提供，面向${reader}及${others}开放服务。`,
    `${reader}可以使用的系统功能以本须知为准。运营方可以根据法律法规和业务的变化修订本须知，修订后的内容在本系统内公告，自公告之日起生效；公告后继续使用本系统的，视为接受修订后的内容。`,
    `【审慎阅读】${reader}在完成注册之前，应当审慎阅读并充分理解各条款的内容，特别是免除或者限制责任的条款、授权条款、适用法律和争议解决条款。对条款有疑问的，可以先向运营方咨询；不同意本须知的，请停止注册和使用。`,
    `【接受须知】${reader}阅读本须知并完成注册程序后，即表示已充分阅读、理解并接受本须知的全部内容，本须知对其具有约束力。`,
    `本须知应当与本系统的《服务协议》《使用协议》和《隐私规则》一并阅读。如有疑问，请发送电子邮件至${operator.email}，或者在服务时间（${operator.hours}）内拨打客服热线${operator.hotline}。`,
  ],
})

/** `informedText` is what the reader confirms by taking the role. */
const availabilityChapter = (reader: string, informedText: string, disputeParties: string): Chapter => ({
  heading: '服务适用范围',
  text: [
    `本须知仅适用于经本系统认证的${reader}用户。`,
    `以${reader}身份使用本系统的用户确认：${informedText}`,
    `运营方仅提供本系统的各项功能。${disputeParties}因使用这些功能发生纠纷的，由双方自行解决，运营方不承担责任。`,
  ],
})

const tenantsInformedText = (tenants: string) => `已将本系统的使用规则和收费标准如实告知${tenants}，并已取得其同意。`

const warrantyText =
  '更换与维修：产品在保修期内出现非人为故障的，由运营方免费维修或者更换；人为损坏、私自拆改或者超过保修期的，维修和更换的费用由责任方承担。'

const agentsText =
  '区域代理：运营方可以在部分地区委托区域代理提供安装、维修和咨询服务。区域代理的服务范围以本系统公布的信息为准，其超出授权范围作出的承诺对运营方不具有约束力。'

const installationText = (userRole: string) =>
  `安装与拆除：产品应当由运营方、区域代理或者具有电工资质的人员按照安装教程安装和拆除，${userRole}不得自行带电操作。因不当安装或者拆除造成损失的，由操作方承担责任。`

/** `more` makes the clauses after `texts`, and gets the number of the first. */
const dutiesChapter = (texts: readonly string[], more: (next: number) => Block[]): Chapter => ({
  heading: '权利与义务',
  text: [...clauses(texts), ...more(texts.length + 1)],
})

/** For products that are leased, not bought. */
const leasingClauses = (clauseNumber: number, user: string, refunds = ''): Block[] => [
  `${clauseNumber}. 其他标准（仅适用于租赁模式）：`,
  `${clauseNumber}.1 终止租赁：终止租赁的，应当提前提出申请并退回全部产品。运营方收到产品后进行审核，并按照退押金标准${clauseNumber}.1.1退还押金。`,
  refundTable(`退押金标准${clauseNumber}.1.1`),
  '注：押金在产品审核通过后的15个工作日内，退还至申请时登记的收款账户；遇法定节假日顺延。',
  `${clauseNumber}.2 续租：租赁期满需要继续使用的，应当在期满前提出续租申请，并按照届时的标准支付租金。未申请续租且未退回产品的，按照原标准继续计收租金。`,
  `${clauseNumber}.3 转租：需要将产品转租给第三方的，应当提前一个月向运营方提出申请，经同意后方可办理。`,
  `${clauseNumber}.4 终止${user}使用：需要终止${user}使用本系统的，应当先结清双方的费用，再在本系统中解除其与电表、水表的绑定。${refunds}`,
]

const refundTable = (caption: string): Block => ({
  caption,
  columns: [1, 2, 1],
  headRows: 1,
  table: [
    ['退回产品类别', '详细标准', '押金退还'],
    [
      'A\n完好退回的产品',
      {
        text: '按时缴纳租金，无违规使用记录，经检验无损坏的，按照产品数量全额退还押金；经检验发现损坏的，另按C类处理。',
        align: 'left',
      },
      '押金×数量\n备注：全额退还（100%）',
    ],
    [
      'B\n欠租退回的产品',
      {
        text: '未按时缴纳月租金的，从押金中扣除所欠租金，扣完为止；经检验发现损坏的，另按C类处理。',
        align: 'left',
      },
      '（押金－所欠租金）×数量\n备注：押金扣完为止',
    ],
    [
      'C\n损坏的产品',
      {
        text: '产品退回后检验外观、配件和功能，并将检验结果告知客户，按照检验结果和维修费用退还押金。',
        align: 'left',
      },
      'A类：（押金－维修费用）×数量\nB类：（押金－所欠租金－维修费用）×数量',
    ],
  ],
})

const authorisedServicesChapter = (reader: string): Chapter => ({
  heading: '授权服务',
  text: clauses([
    `${reader}选择使用第三方提供的服务（包括支付、银行账户和实名认证服务）时，授权运营方将办理该服务所必需的个人信息提供给其选择的第三方。`,
    `${reader}与其选择的第三方因该项服务发生争议的，由双方自行协商解决，运营方可以提供必要的协助。`,
    `${reader}授权运营方在提供服务所必需的范围和期限内，保存并使用上述信息及由此产生的交易记录。为保证交易可以核对，该授权在服务期间不可撤销；法律法规另有规定的，从其规定。`,
  ]),
})

const ownershipText = '【所有权与风险】购买的产品，自付清价款并交付之时起，所有权及毁损、灭失的风险转移给购买方。'

const managementText = '【管理使用权】用户仅享有对产品的管理权和使用权，不得擅自出售、转让或者抵押产品。'
const leasedText = '以租赁方式取得的产品始终归运营方所有；违反本条约定的，运营方有权收回产品，已支付的押金不予退还。'

const legalEffectChapter = (first: readonly string[]): Chapter => ({
  heading: '法律效力',
  text: [
    ...first,
    '【隐私保护】运营方按照《隐私规则》收集、使用和保护用户的个人信息，未经同意不向无关第三方提供，法律法规另有规定的除外。',
    '【终止与争议解决】用户违反本须知的，运营方有权中止或者终止服务。本须知适用中华人民共和国法律；因本须知发生的争议，双方应当友好协商，协商不成的，提交运营方所在地有管辖权的人民法院诉讼解决。',
    '【不可抗力】因自然灾害、政府行为、电力或者通信故障等不能预见、不能避免且不能克服的情况，导致服务中断或者无法履行本须知的，受影响的一方不承担责任，但应当及时通知对方。',
    '【标题】本须知各部分的标题仅为方便阅读而设，不影响条款的含义和解释。',
    '【补充与附件】本须知未尽事宜，由运营方以补充规则或者附件的形式另行公布。补充规则和附件是本须知的组成部分，与本须知具有同等效力。',
  ],
})

const administrator: RoleNotice = {
  chapters: [
    generalChapter('管理员', '其租户'),
    availabilityChapter('管理员', tenantsInformedText('租户'), '管理员与租户之间'),
    dutiesChapter(
      [
        '使用权：管理员有权在本系统中管理自己名下的电表、水表、房间和租户，并应当妥善保管账号和密码。使用该账号进行的操作，视为管理员本人的操作。',
        '电价与水价：电价、水价由管理员与租户协商确定，并应当符合所在地政府的价格规定。调整价格的，应当提前告知租户。',
        installationText('管理员和租户'),
        '通知与教程：运营方通过本系统、短信或者电话发送服务通知，并在本系统的帮助页面提供安装教程。请管理员及时查看，并保持联系方式有效。',
        warrantyText,
        '费用：采用租赁模式的，管理员应当按月支付产品租金。逾期未付，经运营方通知后仍未补足的，视为违约，运营方有权暂停服务并从押金中扣除所欠租金。',
        agentsText,
      ],
      next => leasingClauses(next, '租户', '已缴费用需要退还的，由管理员与租户双方自行结算。'),
    ),
    legalEffectChapter([ownershipText, managementText + leasedText]),
  ],
}

const lessor: RoleNotice = {
  title: 'Ostrel使用须知（出租方功能使用须知）',
  chapters: [
    generalChapter('出租方', '其承租方'),
    availabilityChapter('出租方', tenantsInformedText('承租方'), '出租方与承租方之间'),
    dutiesChapter(
      [
        '使用权：出租方有权在本系统中管理自己名下的电表、水表、房间和承租方，并应当妥善保管账号和密码。使用该账号进行的操作，视为出租方本人的操作。',
        '开通承租方账户：出租方为承租方开通账户时，应当提供承租方的真实姓名、身份证号和银行卡信息，并保证已取得承租方的同意。',
        '电价与水价：电价、水价由出租方与承租方协商确定，并应当符合所在地政府的价格规定。调整价格的，应当提前告知承租方。',
        '费用：承租方支付的款项，在支付渠道完成清算后转入出租方绑定的收款账户，到账时间以支付渠道为准。各支付渠道按照其公布的费率从款项中扣除手续费。',
        '充值与支付：承租方可以通过合作银行、支付宝和微信支付充值、缴费，款项转入出租方绑定的收款账户。出租方应当保证收款账户真实、有效，因账户信息有误造成的损失由出租方承担。',
        installationText('出租方和承租方'),
        '通知：运营方通过本系统、短信或者电话发送服务通知。请出租方及时查看，并保持联系方式有效。',
        warrantyText,
        agentsText,
      ],
      next => [...leasingClauses(next, '承租方'), '已缴费用需要退还的，由出租方与承租方双方自行结算。'],
    ),
    authorisedServicesChapter('出租方'),
    legalEffectChapter([ownershipText, managementText + leasedText]),
  ],
}

const lessee: RoleNotice = {
  title: 'Ostrel使用须知（承租方功能使用须知）',
  chapters: [
    generalChapter('承租方', '管理员'),
    availabilityChapter(
      '承租方',
      '已从管理员处了解本系统的使用规则和收费标准，并知悉管理员在本系统中享有更大的管理权限。',
      '承租方与管理员之间',
    ),
    dutiesChapter(
      [
        '使用权：承租方有权在本系统中查看所租房间的用电、用水和缴费情况，并应当妥善保管账号和密码。使用该账号进行的操作，视为承租方本人的操作。',
        '首次登录与实名登记：承租方使用管理员开通的账号首次登录后，应当及时修改密码，并按照提示完成实名登记，提供真实、准确的信息。',
        '电价与水价：承租方按照与管理员约定的电价、水价支付费用；对价格有异议的，请与管理员协商。',
        '充值与支付：承租方可以通过本系统提供的支付方式充值、缴费。支付前请核对房间、电表或者水表以及金额，充值成功后电量、水量将写入相应的表中。',
        installationText('承租方'),
        '通知：运营方和管理员通过本系统、短信或者电话发送服务通知。请承租方及时查看，并保持联系方式有效。',
        warrantyText,
        agentsText,
        '终止使用：承租方不再使用本系统的，应当先与管理员结清费用，再由管理员解除绑定。运营方向管理员提供承租方的缴费记录，以供结算。',
      ],
      () => ['已缴费用需要退还的，由承租方与管理员双方自行结算。'],
    ),
    authorisedServicesChapter('承租方'),
    legalEffectChapter([managementText]),
  ],
}

const noticesByRole = new Map<number | null, RoleNotice>([
  [Menutype.Franchiser, administrator],
  [Menutype.Landlord, lessor],
  [Menutype.Tenant, lessee],
])

export function usageNotice(role: number | null): Block[] {
  const version = noticesByRole.get(role)
  if (!version) return []
  const chapters = numberChapters(version.chapters)
  return [
    ...(version.title ? [{ title: version.title }] : []),
    { heading: 'Ostrel系统使用声明' },
    { text: '请仔细阅读本声明及其全部条款。', bold: true },
    { text: '目录', bold: true, size: 35 },
    { text: chapters.map(({ heading }) => heading).join('\n'), bold: true, size: 35 },
    ...chapters.flatMap(({ heading, text }) => [{ heading, level: 2 as const }, ...text]),
  ]
}
