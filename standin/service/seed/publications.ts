/*
 * Supplies the sample notices and articles that fill two lists of the world. Each text is built as
 * an HTML string, paragraph by paragraph. The notices come from a function, so the date inside the
 * first one is taken at the call, while the articles are one constant array shared by its
 * importers.
 */
import { formatTime, type World } from '../world'

/**
 * Texts go in unescaped, which lets a caller pass markup such as the bold tag in the first notice.
 */
const paragraphs = (...texts: string[]) => texts.map(text => `<p>${text}</p>`).join('')

export const notices = (): World['notices'] => [
  {
    id: 1,
    title: '系统维护通知',
    brief: '每日23:59至00:01为系统维护时间，期间无法充值。',
    letter: paragraphs(
      '尊敬的用户：',
      '每日23:59至00:01为系统维护时间，期间充值与电表控制暂停服务，请提前安排。',
      `<b>客服中心</b> ${formatTime().slice(0, 10)}`,
    ),
  },
  {
    id: 2,
    title: '夏季用电安全提醒',
    brief: '空调、热水器请勿共用插座。',
    letter: paragraphs('大功率电器请单独使用插座。', '离开房间前请关闭空调和热水器。'),
    pictureUrl: '/imgserver/bg1_zh.png',
  },
  {
    id: 3,
    title: '关于国庆假期期间客服热线服务时间调整以及线上自助服务办理方式的公告',
    brief: '假期客服时间为9:00至17:00。',
    letter: paragraphs('假期客服时间为9:00至17:00，其他时间请使用智能客服。'),
  },
]

export const articles: World['articles'] = [
  {
    id: 101,
    title: '软件服务协议',
    html: paragraphs('一、本协议是您与运营方就使用本软件服务所订立的协议。', '二、您应妥善保管账号和密码。'),
  },
  {
    id: 102,
    title: '充值服务协议',
    html: paragraphs('一、充值金额将换算为电量或水量并写入电表。', '二、已写入电表的充值不予退款。'),
  },
  {
    id: 103,
    title: '银行卡支付服务协议',
    html: paragraphs('一、银行卡支付由合作银行提供。', '二、单笔支付金额不低于3元。'),
  },
  {
    // The app asks for this article by its id (`articleAddress.ts`).
    id: 55616203840688,
    title: '隐私政策',
    html: paragraphs('我们仅为提供服务收集必要的个人信息。', '您可以随时查询、更正您的个人信息，或申请注销账号。'),
  },
]
