import type {
  AccountRecord,
  AccountUpdate,
  AliAuthorisation,
  AliBindRecord,
  AreaCodeRecord,
  BindRecord,
  CancellationResultRecord,
  PasswordUpdate,
  Payee,
  PushHistoryQuery,
  PushRecord,
  VersionQuery,
  VersionRecord,
} from '@/app/records/account'
import type { Amount, ByRole, Code, Id, NoFields, Page } from '@/app/records/common'
import { call, change, command, type ListReply, emptyIfNone, type ServiceReply, type ValueReply } from './call'

type AuthorisationReply = ServiceReply & { sdkstr?: string | null }

/** `success` of `AC_AccountInfo`. */
export const loginExpiredCode = 0

export const accountCalls = {
  AC_AccountInfo: call<{ mainid?: Id | null; systemid?: Code }, ValueReply<AccountRecord>>('AuthService/AccountInfo'),
  AC_ModifyAccount: change<AccountUpdate>('AuthService/ModifyAccount'),
  AC_ModifyPassword: command<PasswordUpdate>('AuthService/ModifyPassword'),
  AC_internationalAreaCodeList: call<Page, ListReply<AreaCodeRecord>>('InternationalAreaCodeService/internationalAreaCodeList'),

  // Consent to the usage agreement. Request: `agree` 0 asks if it is needed, 1 gives it. Reply: `agree` 0 given, 1 needed
  AC_ProtocolAgree: call<ByRole & { agree: Code }, ServiceReply & { agree?: Code; monthrecvmoney?: Amount }>(
    'AuthService/ProtocolAgree',
  ),

  // Accounts at Alipay and WeChat that receive the user's money
  AC_BindInfo: emptyIfNone(call<NoFields, ListReply<BindRecord>>('AuthService/BindInfo')),
  AC_AddBind: change<Pick<BindRecord, 'bindtype' | 'bindaccount' | 'bindrealname' | 'restmsg'>>('AuthService/AddBind'),
  AC_ModifyBind: change<Payee>('AuthService/ModifyBind'),
  AC_DelBind: change<Pick<BindRecord, 'mainid' | 'bindtype'>>('AuthService/DelBind'),

  // The landlord's own Alipay account: `sdkstr` opens Alipay, whose reply is sent by `AC_AliConfirm…`
  AC_AliBindInfo: emptyIfNone(call<NoFields, ServiceReply & AliBindRecord>('AuthService/AliBindInfo')),
  AC_AliPreBindApp: call<NoFields, AuthorisationReply>('AuthService/AliPreBindApp'),
  AC_AliConfirmBind: change<AliAuthorisation>('AuthService/AliConfirmBind'),
  AC_AliPreUnBindApp: call<NoFields, AuthorisationReply>('AuthService/AliPreUnBindApp'),
  AC_AliConfirmUnBind: change<AliAuthorisation>('AuthService/AliConfirmUnBind'),
  AC_AliUnBindOld: change<{ bindaccount: string; bindrealname: string }>('AuthService/AliUnBindOld'),

  // Messages pushed to the phone
  AC_GeTuiHistoryList: call<PushHistoryQuery, ListReply<PushRecord>>('AuthService/GeTuiHistoryList'),
  AC_UpdateGeTuiRead: call<Pick<PushRecord, 'getuihid' | 'cid' | 'devicetype'>>('AuthService/UpdateGeTuiRead'),
  AC_UpdateGeTuiAllRead: call<PushHistoryQuery>('AuthService/UpdateGeTuiAllRead'),

  AC_APPVersion: call<VersionQuery, ListReply<VersionRecord>>('AuthService/APPVersion'),

  AccountServiceCancel: command<{ reqMsg: string }>('AccountService/cancel'),
  GetLastResult: call<NoFields, ValueReply<CancellationResultRecord>>('AccountService/getLastResult'),
}
