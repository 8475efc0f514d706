/*
 * Holds what differs between the form for a new payee account and the one for an existing account:
 * the initial fields, the store action that saves them and the texts for the result.
 */
import type { Payee } from '@/app/records/account'
import { useStore } from '@/app/store'
import type { ServiceReply } from '@/app/store/call'
import { PayeeKind } from './payees'

interface PayeeFormConfig {
  createInitialPayee: (params: Partial<Payee>) => Partial<Payee>
  save: (payee: Payee) => Promise<ServiceReply | undefined>
  successText: string
  failedText: string
}

export const payeeAddForm: PayeeFormConfig = {
  // Without a `bindtype` the new account is for Alipay (1).
  createInitialPayee: ({ bindtype = PayeeKind.Alipay }) => ({ bindtype, bindaccount: '', bindrealname: '', restmsg: '' }),
  // The store is looked up on saving, so loading this module doesn't need one.
  save: payee => useStore().AC_AddBind(payee),
  successText: '账号绑定成功',
  failedText: '账号绑定失败 ',
}

export const payeeEditForm: PayeeFormConfig = {
  // The account is saved whole: a field that is missing here would be erased.
  createInitialPayee: ({ mainid, bindtype, bindaccount, bindrealname, paytype, paystatus, restmsg }) =>
    ({ mainid, bindtype, bindaccount, bindrealname, paytype, paystatus, restmsg }) satisfies Record<keyof Payee, unknown>,
  save: payee => useStore().AC_ModifyBind(payee),
  successText: '信息修改成功',
  failedText: '信息修改失败 ',
}
