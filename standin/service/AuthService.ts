// The account itself: login, personal data, consent, accounts that receive money, messages, app versions.
import { cardBills, moneyOf, ordered, received } from './orders'
import { savedCards } from './receivingAccount'
import { bound, done, list, refused, same, type Method, type Service } from './reply'
import { monthSoFar, secret, stamp, tenantName, type Account, type World } from './world'

const tries = 5

export const AuthService: Service = {
  loginIn({ accountid, password, jsCode, versionCode }, _, world) {
    const { oldest, accounts, tokens } = world
    if (Number(jsCode) < oldest.jsCode || Number(versionCode ?? oldest.versionCode) < oldest.versionCode) return { success: 51 }
    const account = accounts.find(row => row.accountid === accountid || (!!accountid && tenantName(row) === accountid))
    if (!account) return { success: 99 }
    if (account.triesLeft > 0 && account.password !== password) account.triesLeft--
    else if (account.triesLeft > 0) {
      const token = secret()
      account.triesLeft = tries
      tokens.set(token, account.accountid)
      const { roles, payright, canlandpay } = account
      const rights = { menutypelist: roles, menutype: roles[0], payright, canlandpay }
      return done({ ...rights, accountid: account.accountid, HTTP_ACCESS_TOKEN: token })
    }
    return { success: 99, remainTime: account.triesLeft }
  },

  /** Ends the account's logins. */
  loginOut(_, me, world) {
    for (const [token, accountid] of world.tokens) if (accountid === me.accountid) world.tokens.delete(token)
    return done()
  },

  AccountInfo(_, { mainid, accountid, accountname, phone, areacode, sex, email, notes }) {
    return done({ value: { mainid, accountid, accountname, phone, areacode, sex, email, notes } })
  },

  ModifyAccount({ newaccountid, accountname, phone, areacode, sex, email, notes }, me, world) {
    const change = { accountname, phone, areacode, sex, email, notes }
    const others = world.accounts.filter(account => account !== me)
    if (!newaccountid || !phone) return refused('ParamError')
    if (others.some(({ accountid }) => accountid === newaccountid)) return refused(null, { errordetail: '账号名称已被使用' })
    if (others.some(account => tenantName(account) === tenantName(change)))
      return refused(null, { errordetail: '手机号已被使用' })
    const before = tenantName(me)
    Object.assign(me, change)
    for (const meter of world.meters) if (before && meter.useraccountid === before) meter.useraccountid = tenantName(me)
    rename(world, me, newaccountid)
    return done()
  },

  ModifyPassword({ oldpassword, newpassword, confirmpassword }, me) {
    if (oldpassword !== me.password) return refused('PasswordError')
    if (!newpassword || newpassword !== confirmpassword) return refused('ParamError')
    me.password = newpassword
    return done()
  },

  /** `agree` 1 gives consent, any other value asks. The reply's 1 says that it is still needed. */
  ProtocolAgree({ systemid, agree }, me, world) {
    const role = Number(systemid)
    if (!me.roles.includes(role)) return refused('NoAuth')
    if (Number(agree) === 1 && !me.agreed.includes(role)) me.agreed.push(role)
    const monthrecvmoney = moneyOf(role === 22 ? ordered : received)(monthSoFar(), me, world)
    return done({ agree: me.agreed.includes(role) ? 0 : 1, monthrecvmoney })
  },

  APPVersion: (_, __, { versions }) => list(versions),

  // Accounts at Alipay and WeChat that receive the user's money
  BindInfo: bound('NoBind', (_, { payees }) => list(payees)),
  AddBind({ bindtype, bindaccount, bindrealname, restmsg }, me) {
    if (!bindaccount || me.payees.some(payee => same(payee.bindtype, bindtype))) return refused('ParamError')
    const payee = { mainid: me.mainid, bindtype: Number(bindtype), bindaccount, bindrealname, restmsg }
    me.payees.push({ ...payee, bindtime: stamp(), modifytime: null, paytype: 2, paystatus: 1 })
    return done()
  },
  ModifyBind({ bindtype, bindaccount, bindrealname, paytype, paystatus, restmsg }, me) {
    const payee = me.payees.find(row => same(row.bindtype, bindtype))
    if (!payee) return refused('NoBind')
    Object.assign(payee, { bindaccount, bindrealname, paytype, paystatus, restmsg, modifytime: stamp() })
    return done()
  },
  DelBind({ bindtype }, me) {
    const left = me.payees.filter(row => !same(row.bindtype, bindtype))
    if (left.length === me.payees.length) return refused('NoBind')
    me.payees = left
    return done()
  },

  // The landlord's own Alipay account
  AliBindInfo: bound('NoBind', (_, me) => done(alipayOf(me))),
  AliPreBindApp: (_, me) => (alipayOf(me).hasbind ? refused('ParamError') : authorisation(me)),
  AliPreUnBindApp: (_, me) => (alipayOf(me).hasbind ? authorisation(me) : refused('NoBind')),
  AliConfirmBind: confirmed(me => {
    const info = { nickname: me.accountname, avatar: null, province: '广东省', city: '深圳市', gender: me.sex === 1 ? 0 : 1 }
    me.alipay = { hasbind: true, isold: false, info }
  }),
  AliConfirmUnBind: confirmed(me => (me.alipay = { hasbind: false })),
  AliUnBindOld({ bindaccount }, me) {
    const { isold, oldinfo } = alipayOf(me)
    if (!isold || oldinfo?.bindaccount !== bindaccount) return refused('NoBind')
    me.alipay = { hasbind: false }
    me.payees = me.payees.filter(({ bindtype }) => bindtype !== alipay)
    return done()
  },

  // Messages pushed to the phone
  GeTuiHistoryList: ({ accountid, cid, devicetype, pageSize }, me, world) =>
    accountid === me.accountid
      ? list(
          messagesOf(world, me).map(message => ({ ...message, cid, devicetype })),
          { pageSize },
        )
      : refused('NoAuth'),
  UpdateGeTuiRead({ getuihid }, me, world) {
    const message = messagesOf(world, me).find(row => same(row.getuihid, getuihid))
    if (!message) return refused('NotMatchOrOutOfControl')
    message.status = 2
    return done()
  },
  UpdateGeTuiAllRead(_, me, world) {
    for (const message of messagesOf(world, me)) message.status = 2
    return done()
  },

  // The partner bank
  ...savedCards,
  HzPayParam: bound('NoData', (_, { lastPaidWith }) => done({ value: lastPaidWith })),
  HzRecieveList: cardBills(received),
  HzPayList: cardBills(ordered),
}

/** The kind of a payee at Alipay. */
const alipay = 1

/** A payee that was typed in by hand counts until the user has allowed his account in Alipay. */
function alipayOf(me: Account): Account['alipay'] {
  const typed = me.payees.find(({ bindtype }) => bindtype === alipay)
  if (!typed || (me.alipay.hasbind && !me.alipay.isold)) return me.alipay
  const { bindaccount, bindrealname } = typed
  return { hasbind: true, isold: true, oldinfo: { bindaccount, bindrealname, status: 1 } }
}

/** What the phone's Alipay is asked to allow; its answer names the same target. */
function authorisation(me: Account) {
  me.alipayTarget = secret()
  return done({ sdkstr: `auth_type=AUTHACCOUNT&scope=kuaijie&target_id=${me.alipayTarget}` })
}

/** Changes the binding only with the answer of the phone's Alipay to the latest request, which counts once. */
function confirmed(change: (me: Account) => void): Method {
  return ({ state, code }, me) => {
    if (!code || !state || state !== me.alipayTarget) return refused('ParamError')
    me.alipayTarget = undefined
    change(me)
    return done()
  }
}

const messagesOf = (world: World, me: Account) => world.pushes.filter(({ accountid }) => accountid === me.accountid)

/** Gives the account another login name, also in all records that name it. */
function rename(world: World, me: Account, accountid: string) {
  const before = me.accountid
  const rows: Record<string, unknown>[] = Object.values(world).flatMap(part =>
    part instanceof Map ? [...part.values()] : Array.isArray(part) ? part : [],
  )
  for (const row of rows)
    for (const owner of ['accountid', 'account', 'landlord']) if (row[owner] === before) row[owner] = accountid
  for (const [token, owner] of world.tokens) if (owner === before) world.tokens.set(token, accountid)
}
