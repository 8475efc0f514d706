// The card or corporate account that receives the user's money. The newer calls (`BankService`) and the older ones
// (`AuthService`) share the same data.
import { cardInfo, bankRefusal, outcomeOf, sendCode, redeemCode } from './bank'
import { refuseIfEmpty, success, refusal, noReply, type Method } from './reply'
import type { Account, World } from './world'

const [saved, awaitingAmount, receiving] = [0, 1, 2] as const

const currentCard = (me: Account) => me.cards.find(({ recstatus }) => recstatus === awaitingAmount || recstatus === receiving)

function setCurrentCard(me: Account, card: Account['cards'][number]) {
  for (const other of me.cards) if (other.recstatus !== 3) other.recstatus = saved
  me.cards = [...me.cards.filter(({ acccardno }) => acccardno !== card.acccardno), card]
}

const bindPrivate: Method = (request, me, world) => {
  const { cardnum, phonenum, bankinfo } = request
  const savedCard = me.cards.find(({ acccardno }) => acccardno === cardnum)
  const customernm = request.realname || me.certified?.customernm
  const certifid = request.identitynum || me.certified?.certifid
  if (!customernm || !certifid) return bankRefusal('姓名和身份证号不能为空')
  if (!cardInfo(cardnum).validated) return bankRefusal('银行卡号有误')
  if (!redeemCode(world, me, request, 'bind')) return bankRefusal('短信验证码错误或已失效')
  if (outcomeOf(cardnum) === 'refused') return bankRefusal('持卡人信息与银行预留信息不一致')
  const bank = bankinfo ? JSON.stringify(bankinfo) : (savedCard?.bankinfo ?? JSON.stringify(cardInfo(cardnum)))
  const holder = { customernm, certifid, phoneno: phonenum }
  setCurrentCard(me, { acccardno: cardnum, ...holder, type: 1, recstatus: receiving, paystatus: 1, bankinfo: bank })
  me.certified ??= { customernm, certifid, createaccount: 1 }
  me.payee = { certtype: '01', customernm, certifid }
  return outcomeOf(cardnum) === 'silent' ? noReply : success()
}

/** To verify that the account is the landlord's, the bank transfers 1 to 99 fen. The landlord has to enter the amount. */
function sendTestTransfer(world: World, me: Account) {
  me.testTransfer = 1 + (crypto.getRandomValues(new Uint8Array(1))[0]! % 99)
  world.onSms(me.phone ?? me.accountid, `杭州银行汇入${(me.testTransfer / 100).toFixed(2)}元`)
}

const bindPublic: Method = ({ realname, cardnum, bankcode }, me, world) => {
  if (!realname || !/^\d{8,30}$/.test(cardnum)) return bankRefusal('对公账号有误')
  if (!/^\d{12}$/.test(bankcode)) return bankRefusal('联行号应为12位数字')
  setCurrentCard(me, { acccardno: cardnum, customernm: realname, bankcode, type: 2, recstatus: awaitingAmount })
  sendTestTransfer(world, me)
  return outcomeOf(cardnum) === 'silent' ? noReply : success()
}

/** Sent in place of an amount, to request another transfer. */
const newTransferAmount = 10000

const verify: Method = ({ transfee }, me, world) => {
  const account = currentCard(me)
  if (account?.recstatus !== awaitingAmount) return bankRefusal('没有待验证的对公账号')
  if (Number(transfee) === newTransferAmount) {
    sendTestTransfer(world, me)
    return bankRefusal('已重新汇款')
  }
  if (Number(transfee) !== me.testTransfer) return bankRefusal('验证金额不正确')
  account.recstatus = receiving
  me.payee = { certtype: '02', customernm: account.customernm }
  return success()
}

export const unbind: Method = (_, me) => {
  const account = currentCard(me)
  if (!account) return bankRefusal('没有绑定收款卡')
  account.recstatus = saved
  return success()
}

/** For `BankService`. */
export const receivingAccountMethods = {
  recCard: refuseIfEmpty('NoData', (_, me) => success({ value: currentCard(me) })),
  CertifyInfo: refuseIfEmpty('NotExist', (_, { payee }) => success({ value: payee })),
  BindPrivateSms: ({ phonenum }, me, world) => sendCode(world, me, phonenum, 'bind'),
  BindPrivate: bindPrivate,
  BindPublic: bindPublic,
  BindPublicVerify: verify,
  HzUnBind: unbind,
} satisfies Record<string, Method>

/** For `AuthService`, with a list of all saved cards. */
export const savedCardMethods = {
  CardList: refuseIfEmpty('NoData', (_, { cards }) => success({ listitem: cards })),
  HzDelCard({ cardnum }, me) {
    const remaining = me.cards.filter(({ acccardno }) => acccardno !== cardnum)
    if (remaining.length === me.cards.length) return bankRefusal('没有该银行卡')
    me.cards = remaining
    return success()
  },
  CertifyInfo: (_, { certified }) =>
    certified ? success({ value: certified }) : refusal('NotExist', { errordetail: '请先绑定银行卡完成实名认证' }),
  HzBindInfo(_, me) {
    const account = currentCard(me)
    return account
      ? success({ value: { ...account, status: account.recstatus === receiving ? 1 : 2 } })
      : refusal('NoData', { errordetail: '没有绑定收款卡' })
  },
  BindPrivateSms: receivingAccountMethods.BindPrivateSms,
  BindPrivate: bindPrivate,
  BindPublic: bindPublic,
  BindPublicVerify: verify,
} satisfies Record<string, Method>
