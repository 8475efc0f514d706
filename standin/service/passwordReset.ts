// A forgotten password, step by step: the account, a code by SMS, the proof that it was right, the new password.
import { done, refused } from './reply'
import { secret, smsCode, tenantName, type ResetRequest, type World } from './world'

type Step = (record: Record<string, any>, request: ResetRequest, world: World) => object

export function resetPassword(step: string, record: Record<string, any>, world: World) {
  if (step === 'AvailableMethod') return open(record.reqaccountid, world)
  const request = world.resets.get(record.requestid)
  if (!request || request.accountid !== accountOf(world, record.reqaccountid)?.accountid) return refused('NoAccount')
  return steps[step]!(record, request, world)
}

const accountOf = (world: World, name: string) =>
  world.accounts.find(account => account.accountid === name || tenantName(account) === name)

function open(name: string, world: World) {
  const account = accountOf(world, name)
  if (!account) return refused('NoAccount', { errordetail: '账户不存在' })
  if (!account.phone) return refused(null, { errordetail: '账户未绑定手机号' })
  const requestid = secret()
  world.resets.set(requestid, { accountid: account.accountid })
  return done({ supportSms: true, requestid })
}

const steps: Record<string, Step> = {
  SendSms({ phonenum }, request, world) {
    if (accountOf(world, request.accountid)?.phone !== phonenum) return refused('ParamError')
    request.smscode = smsCode()
    world.sms(phonenum, request.smscode)
    return done()
  },

  VerifySmsCode({ smscode }, request) {
    if (!request.smscode || smscode !== request.smscode) return refused('ParamError')
    request.requestcode = secret()
    return done({ requestcode: request.requestcode })
  },

  ResetPassword({ requestid, requestcode, password }, request, world) {
    if (!request.requestcode || requestcode !== request.requestcode || !password) return refused('ParamError')
    Object.assign(accountOf(world, request.accountid)!, { password, triesLeft: 5 })
    world.resets.delete(requestid)
    return done()
  },
}
