// The user's account: login, personal data, consent, receiving accounts, messages and app versions.
import { cardBills, orderSum, ownOrders, receivedOrders } from './orders'
import { savedCardMethods } from './receivingAccount'
import { refuseIfEmpty, success, list, refusal, isSameId, type Method, type Service } from './reply'
import { Role, monthSoFar, newSecret, formatTime, tenantName, type Account, type World } from './world'

/**
 * Wrong passwords in a row until the account is locked. A successful login restores the full
 * number.
 */
const maxTries = 5
/** `success` of a refused login. */
const [versionTooOld, wrongPassword] = [51, 99]

export const AuthService: Service = {
  loginIn({ accountid, password, jsCode, versionCode }, _, world) {
    const { oldestApp, accounts, tokens } = world
    // Checked before the account, so an old app learns nothing about the password and uses up no
    // try. A missing `versionCode` counts as new enough.
    if (Number(jsCode) < oldestApp.jsCode || Number(versionCode ?? oldestApp.versionCode) < oldestApp.versionCode)
      return { success: versionTooOld }
    // Users can log in with the account's name or with its `tenantName`. The check for an empty
    // input keeps it from matching an account whose `tenantName` is empty as well.
    const account = accounts.find(row => row.accountid === accountid || (!!accountid && tenantName(row) === accountid))
    // The same code as for a wrong password, but without `remainTime`, as there is no account
    // whose tries could be counted.
    if (!account) return { success: wrongPassword }
    // After five wrong passwords `triesLeft` is 0. Then neither branch runs, and even the right
    // password is refused.
    if (account.triesLeft > 0 && account.password !== password) account.triesLeft--
    else if (account.triesLeft > 0) {
      // Each login adds a token and leaves earlier ones valid, so an account can be in use on
      // several phones.
      const token = newSecret()
      account.triesLeft = maxTries
      tokens.set(token, account.accountid)
      const { roles, payright, canlandpay } = account
      const rights = { menutypelist: roles, menutype: roles[0], payright, canlandpay }
      return success({ ...rights, accountid: account.accountid, HTTP_ACCESS_TOKEN: token })
    }
    return { success: wrongPassword, remainTime: account.triesLeft }
  },

  /** Ends all logins of the account, also on other phones. */
  loginOut(_, me, world) {
    // A Map allows entries to be deleted during the loop.
    for (const [token, accountid] of world.tokens) if (accountid === me.accountid) world.tokens.delete(token)
    return success()
  },

  // Names the fields one by one, so that the password and other internal data stay out of the
  // reply.
  AccountInfo(_, { mainid, accountid, accountname, phone, areacode, sex, email, notes }) {
    return success({ value: { mainid, accountid, accountname, phone, areacode, sex, email, notes } })
  },

  // All checks come before the first change, so a refusal leaves the account as it was.
  ModifyAccount({ newaccountid, accountname, phone, areacode, sex, email, notes }, me, world) {
    const change = { accountname, phone, areacode, sex, email, notes }
    // Without the user's own account, so that keeping the present name or number isn't taken for a
    // conflict.
    const others = world.accounts.filter(account => account !== me)
    if (!newaccountid || !phone) return refusal('ParamError')
    if (others.some(({ accountid }) => accountid === newaccountid)) return refusal(null, { errordetail: '账号名称已被使用' })
    if (others.some(account => tenantName(account) === tenantName(change)))
      return refusal(null, { errordetail: '手机号已被使用' })
    // Must be read before `Object.assign`, which can change what `tenantName` returns. Meters that
    // name the tenant by the old value are then moved to the new one.
    const before = tenantName(me)
    Object.assign(me, change)
    for (const meter of world.meters) if (before && meter.useraccountid === before) meter.useraccountid = tenantName(me)
    // `change` doesn't contain `accountid`, so `renameAccount` still finds the old name in `me`.
    renameAccount(world, me, newaccountid)
    return success()
  },

  ModifyPassword({ oldpassword, newpassword, confirmpassword }, me) {
    if (oldpassword !== me.password) return refusal('PasswordError')
    if (!newpassword || newpassword !== confirmpassword) return refusal('ParamError')
    me.password = newpassword
    return success()
  },

  /** `agree` 1 gives consent, other values only ask. In the reply, 1 means that consent is still needed. */
  ProtocolAgree({ systemid, agree }, me, world) {
    const role = Number(systemid)
    if (!me.roles.includes(role)) return refusal('NoAuth')
    // Adds a role once at most, however often the user agrees.
    if (Number(agree) === 1 && !me.agreedRoles.includes(role)) me.agreedRoles.push(role)
    const monthrecvmoney = orderSum(role === Role.Tenant ? ownOrders : receivedOrders)(monthSoFar(), me, world)
    return success({ agree: me.agreedRoles.includes(role) ? 0 : 1, monthrecvmoney })
  },

  APPVersion: (_, __, { versions }) => list(versions),

  // Accounts at Alipay and WeChat that receive the user's money
  BindInfo: refuseIfEmpty('NoBind', (_, { payees }) => list(payees)),
  AddBind({ bindtype, bindaccount, bindrealname, restmsg }, me) {
    // One receiving account for each `bindtype`; a second one must go through `ModifyBind`.
    if (!bindaccount || me.payees.some(payee => isSameId(payee.bindtype, bindtype))) return refusal('ParamError')
    // `bindtype` is stored as a number because `alipayOf` compares it with `===`.
    const payee = { mainid: me.mainid, bindtype: Number(bindtype), bindaccount, bindrealname, restmsg }
    me.payees.push({ ...payee, bindtime: formatTime(), modifytime: null, paytype: 2, paystatus: 1 })
    return success()
  },
  ModifyBind({ bindtype, bindaccount, bindrealname, paytype, paystatus, restmsg }, me) {
    const payee = me.payees.find(row => isSameId(row.bindtype, bindtype))
    if (!payee) return refusal('NoBind')
    // Replaces all these fields, so the app must send the unchanged ones too. `bindtype` and
    // `bindtime` stay.
    Object.assign(payee, { bindaccount, bindrealname, paytype, paystatus, restmsg, modifytime: formatTime() })
    return success()
  },
  DelBind({ bindtype }, me) {
    const remaining = me.payees.filter(row => !isSameId(row.bindtype, bindtype))
    // The same length means that nothing matched.
    if (remaining.length === me.payees.length) return refusal('NoBind')
    me.payees = remaining
    return success()
  },

  // The landlord's own Alipay account
  AliBindInfo: refuseIfEmpty('NoBind', (_, me) => success(alipayOf(me))),
  // An account that was only typed in also counts as bound in `alipayOf`, so it must be removed
  // with `AliUnBindOld` before a new one can be authorised.
  AliPreBindApp: (_, me) => (alipayOf(me).hasbind ? refusal('ParamError') : requestAuthorisation(me)),
  AliPreUnBindApp: (_, me) => (alipayOf(me).hasbind ? requestAuthorisation(me) : refusal('NoBind')),
  AliConfirmBind: withConfirmation(me => {
    const info = { nickname: me.accountname, avatar: null, province: '广东省', city: '深圳市', gender: me.sex === 1 ? 0 : 1 }
    me.alipay = { hasbind: true, isold: false, info }
  }),
  AliConfirmUnBind: withConfirmation(me => (me.alipay = { hasbind: false })),
  // Removes only an old binding, and only if the caller names the account it holds.
  AliUnBindOld({ bindaccount }, me) {
    const { isold, oldinfo } = alipayOf(me)
    if (!isold || oldinfo?.bindaccount !== bindaccount) return refusal('NoBind')
    me.alipay = { hasbind: false }
    // Needed as well as the line above: while the payee remains, `alipayOf` would go on reporting
    // an old binding.
    me.payees = me.payees.filter(({ bindtype }) => bindtype !== alipayBindType)
    return success()
  },

  // Messages pushed to the phone
  GeTuiHistoryList: ({ accountid, cid, devicetype, pageSize }, me, world) =>
    accountid === me.accountid
      ? list(
          messagesOf(world, me).map(message => ({ ...message, cid, devicetype })),
          { pageSize },
        )
      : refusal('NoAuth'),
  UpdateGeTuiRead({ getuihid }, me, world) {
    // `messagesOf` returns a new array but the same message objects, so the change of `status`
    // reaches `world`.
    const message = messagesOf(world, me).find(row => isSameId(row.getuihid, getuihid))
    if (!message) return refusal('NotMatchOrOutOfControl')
    message.status = 2
    return success()
  },
  UpdateGeTuiAllRead(_, me, world) {
    for (const message of messagesOf(world, me)) message.status = 2
    return success()
  },

  // The partner bank
  ...savedCardMethods,
  HzPayParam: refuseIfEmpty('NoData', (_, { lastPayCard }) => success({ value: lastPayCard })),
  HzRecieveList: cardBills(receivedOrders),
  HzPayList: cardBills(ownOrders),
}

const alipayBindType = 1

/** An Alipay account that the user has typed in counts as an old binding until they have authorised the app in Alipay. */
function alipayOf(me: Account): Account['alipay'] {
  const typedPayee = me.payees.find(({ bindtype }) => bindtype === alipayBindType)
  // A confirmed binding has priority over a typed account. Without a typed account, the stored
  // state is returned, bound or not.
  if (!typedPayee || (me.alipay.hasbind && !me.alipay.isold)) return me.alipay
  const { bindaccount, bindrealname } = typedPayee
  // Made anew in each call and not stored. To change the binding, write to `me.alipay` or
  // `me.payees`.
  return { hasbind: true, isold: true, oldinfo: { bindaccount, bindrealname, status: 1 } }
}

/** The phone passes `sdkstr` to Alipay, whose reply holds the same `target_id`. */
function requestAuthorisation(me: Account) {
  // Overwrites the previous value, so a reply to an earlier request no longer matches.
  me.alipayTarget = newSecret()
  return success({ sdkstr: `auth_type=AUTHACCOUNT&scope=kuaijie&target_id=${me.alipayTarget}` })
}

/** Changes the binding only with Alipay's reply to the latest request. It is valid once. */
function withConfirmation(change: (me: Account) => void): Method {
  return ({ state, code }, me) => {
    // The check for an empty `state` matters when no request is open: a missing `state` would
    // otherwise equal the undefined target.
    if (!code || !state || state !== me.alipayTarget) return refusal('ParamError')
    // A second confirmation with the same `state` is refused from here on.
    me.alipayTarget = undefined
    change(me)
    return success()
  }
}

const messagesOf = (world: World, me: Account) => world.pushes.filter(({ accountid }) => accountid === me.accountid)

/** Also changes the name in all records that refer to the account. */
function renameAccount(world: World, me: Account, accountid: string) {
  // Must be read first: `me` is itself one of the rows that the loop renames.
  const before = me.accountid
  // Gathers the entries of all lists and Maps in `world` and skips its other parts, so a new list
  // is covered without a change here.
  const rows: Record<string, unknown>[] = Object.values(world).flatMap(part => {
    if (part instanceof Map) return [...part.values()]
    return Array.isArray(part) ? part : []
  })
  for (const row of rows)
    for (const owner of ['accountid', 'account', 'landlord']) if (row[owner] === before) row[owner] = accountid
  // The values in `tokens` are plain strings, which the loop above can't change. Without this
  // step, the rename would cut off the user's logins.
  for (const [token, owner] of world.tokens) if (owner === before) world.tokens.set(token, accountid)
}
