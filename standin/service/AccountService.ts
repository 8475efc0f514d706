// Closing the account.
import { success, refusal, type Service } from './reply'
import { ownedMeters } from './scope'
import { Role } from './world'

export const AccountService: Service = {
  cancel({ reqMsg }, me, world) {
    if (!reqMsg) return refusal('ParamError')
    // Administrators may apply even if they have meters; all others must delete theirs first.
    if (!me.roles.includes(Role.Admin) && ownedMeters(world, me).length)
      return refusal(null, { errordetail: '您名下还有表计，请先删除后再申请注销' })
    // Only notes the application. The account itself stays, and `getLastResult` returns this note.
    me.cancellation = { optResult: 2, respMsg: '您的注销申请正在审核中' }
    return success()
  },

  getLastResult: (_, { cancellation }) => success({ value: cancellation ?? null }),
}
