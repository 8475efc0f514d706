// Giving up the account.
import { done, refused, type Service } from './reply'
import { owned } from './scope'

export const AccountService: Service = {
  cancel({ reqMsg }, me, world) {
    if (!reqMsg) return refused('ParamError')
    if (!me.roles.includes(15) && owned(world, me).length)
      return refused(null, { errordetail: '您名下还有表计，请先删除后再申请注销' })
    me.cancellation = { optResult: 2, respMsg: '您的注销申请正在审核中' }
    return done()
  },

  getLastResult: (_, { cancellation }) => done({ value: cancellation ?? null }),
}
