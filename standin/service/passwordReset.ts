import { success, refusal } from './reply'
import { newSecret, newSmsCode, tenantName, type ResetRequest, type World } from './world'

type Step = (record: Record<string, any>, request: ResetRequest, world: World) => object

export function resetPassword(step: string, record: Record<string, any>, world: World) {
  if (step === 'AvailableMethod') return startReset(record.reqaccountid, world)
  const request = world.resets.get(record.requestid)
  if (!request || request.accountid !== accountOf(world, record.reqaccountid)?.accountid) return refusal('NoAccount')
  return steps[step]!(record, request, world)
}

const accountOf = (world: World, name: string) =>
  world.accounts.find(account => account.accountid === name || tenantName(account) === name)

function startReset(name: string, world: World) {
  const account = accountOf(world, name)
  if (!account) return refusal('NoAccount', { errordetail: '账户不存在' })
  if (!account.phone) return refusal(null, { errordetail: '账户未绑定手机号' })
  const requestid = newSecret()
  world.resets.set(requestid, { accountid: account.accountid })
  return success({ supportSms: true, requestid })
}

const steps: Record<string, Step> = {
  SendSms({ phonenum }, request, world) {
    if (accountOf(world, request.accountid)?.phone !== phonenum) return refusal('ParamError')
    request.smscode = newSmsCode()
    world.onSms(phonenum, request.smscode)
    return success()
  },

  VerifySmsCode({ smscode }, request) {
    if (!request.smscode || smscode !== request.smscode) return refusal('ParamError')
    request.requestcode = newSecret()
    return success({ requestcode: request.requestcode })
  },

  ResetPassword({ requestid, requestcode, password }, request, world) {
    if (!request.requestcode || requestcode !== request.requestcode || !password) return refusal('ParamError')
    Object.assign(accountOf(world, request.accountid)!, { password, triesLeft: 5 })
    world.resets.delete(requestid)
    return success()
  },
}
