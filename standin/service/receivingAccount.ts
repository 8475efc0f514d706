// Where the user's money arrives: one of the cards and corporate accounts that the account has saved. The newer and the
// older calls are about the same ones.
import { cardInfo, declined, outcomeOf, sendCode, takeCode } from './bank'
import { bound, done, refused, silence, type Method } from './reply'
import type { Account, World } from './world'

const [saved, awaitsAmount, receives] = [0, 1, 2] as const

const current = (me: Account) => me.cards.find(({ recstatus }) => recstatus === awaitsAmount || recstatus === receives)

function put(me: Account, card: Account['cards'][number]) {
  for (const other of me.cards) if (other.recstatus !== 3) other.recstatus = saved
  me.cards = [...me.cards.filter(({ acccardno }) => acccardno !== card.acccardno), card]
}

const bindPrivate: Method = (request, me, world) => {
  const { cardnum, phonenum, bankinfo } = request
  const known = me.cards.find(({ acccardno }) => acccardno === cardnum)
  const customernm = request.realname || me.certified?.customernm
  const certifid = request.identitynum || me.certified?.certifid
  if (!customernm || !certifid) return declined('姓名和身份证号不能为空')
  if (!cardInfo(cardnum).validated) return declined('银行卡号有误')
  if (!takeCode(world, me, request, 'bind')) return declined('短信验证码错误或已失效')
  if (outcomeOf(cardnum) === 'refused') return declined('持卡人信息与银行预留信息不一致')
  const bank = bankinfo ? JSON.stringify(bankinfo) : (known?.bankinfo ?? JSON.stringify(cardInfo(cardnum)))
  const holder = { customernm, certifid, phoneno: phonenum }
  put(me, { acccardno: cardnum, ...holder, type: 1, recstatus: receives, paystatus: 1, bankinfo: bank })
  me.certified ??= { customernm, certifid, createaccount: 1 }
  me.payee = { certtype: '01', customernm, certifid }
  return outcomeOf(cardnum) === 'silent' ? silence : done()
}

/** The bank transfers a small sum, between 1 and 99 fen, to see whether the account is the landlord's. */
function transfer(world: World, me: Account) {
  me.testTransfer = 1 + (crypto.getRandomValues(new Uint8Array(1))[0]! % 99)
  world.sms(me.phone ?? me.accountid, `杭州银行汇入${(me.testTransfer / 100).toFixed(2)}元`)
}

const bindPublic: Method = ({ realname, cardnum, bankcode }, me, world) => {
  if (!realname || !/^\d{8,30}$/.test(cardnum)) return declined('对公账号有误')
  if (!/^\d{12}$/.test(bankcode)) return declined('联行号应为12位数字')
  put(me, { acccardno: cardnum, customernm: realname, bankcode, type: 2, recstatus: awaitsAmount })
  transfer(world, me)
  return outcomeOf(cardnum) === 'silent' ? silence : done()
}

/** What asks for another transfer, in place of an amount. */
const reset = 10000

const verify: Method = ({ transfee }, me, world) => {
  const account = current(me)
  if (account?.recstatus !== awaitsAmount) return declined('没有待验证的对公账号')
  if (Number(transfee) === reset) {
    transfer(world, me)
    return declined('已重新汇款')
  }
  if (Number(transfee) !== me.testTransfer) return declined('验证金额不正确')
  account.recstatus = receives
  me.payee = { certtype: '02', customernm: account.customernm }
  return done()
}

export const unbind: Method = (_, me) => {
  const account = current(me)
  if (!account) return declined('没有绑定收款卡')
  account.recstatus = saved
  return done()
}

/** As `BankService` has it. */
export const receivingAccount = {
  recCard: bound('NoData', (_, me) => done({ value: current(me) })),
  CertifyInfo: bound('NotExist', (_, { payee }) => done({ value: payee })),
  BindPrivateSms: ({ phonenum }, me, world) => sendCode(world, me, phonenum, 'bind'),
  BindPrivate: bindPrivate,
  BindPublic: bindPublic,
  BindPublicVerify: verify,
  HzUnBind: unbind,
} satisfies Record<string, Method>

/** As `AuthService` has it, with the list of all that is saved. */
export const savedCards = {
  CardList: bound('NoData', (_, { cards }) => done({ listitem: cards })),
  HzDelCard({ cardnum }, me) {
    const left = me.cards.filter(({ acccardno }) => acccardno !== cardnum)
    if (left.length === me.cards.length) return declined('没有该银行卡')
    me.cards = left
    return done()
  },
  CertifyInfo: (_, { certified }) =>
    certified ? done({ value: certified }) : refused('NotExist', { errordetail: '请先绑定银行卡完成实名认证' }),
  HzBindInfo(_, me) {
    const account = current(me)
    return account
      ? done({ value: { ...account, status: account.recstatus === receives ? 1 : 2 } })
      : refused('NoData', { errordetail: '没有绑定收款卡' })
  },
  BindPrivateSms: receivingAccount.BindPrivateSms,
  BindPrivate: bindPrivate,
  BindPublic: bindPublic,
  BindPublicVerify: verify,
} satisfies Record<string, Method>
