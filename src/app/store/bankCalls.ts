import type {
  BankCardRecord,
  BankPayRequest,
  BindSmsRequest,
  CertifyRecord,
  PayCardRequest,
  PaySmsRequest,
  PrivateBindRequest,
  PublicBindRequest,
} from '@/app/records/bank'
import type { ByRole, Code, NoFields } from '@/app/records/common'
import { pathByRole, call, change, command, type ListReply, emptyIfNone, type ServiceReply, type ValueReply } from './call'

/** `msgid` is sent back together with the code from the SMS. */
type SmsReply = ServiceReply & { msgid?: string | null }
type OneCard = { cardnum: string }

export const bankCalls = {
  // Paying a recharge by card
  AC_SendSms: call<PaySmsRequest | BindSmsRequest, SmsReply>(
    pathByRole({ landlord: 'ManageService/SendSms', tenant: 'TenantService/SendSms', other: 'ManageService/SendSms' }),
  ),
  AC_HzPay: command<BankPayRequest>(
    pathByRole({ landlord: 'ManageService/HzPay', tenant: 'TenantService/HzPay', other: 'ManageService/HzPay' }),
  ),
  AC_HzPayWater: command<BankPayRequest>(
    pathByRole({ landlord: 'ManageService/HzPayWater', tenant: 'TenantService/HzPayWater', other: 'ManageService/HzPayWater' }),
  ),
  /** The card of the last payment. */
  AC_PayParam: emptyIfNone(call<Partial<ByRole>, ValueReply<BankCardRecord>>('AuthService/HzPayParam')),

  VN_PayCardList: emptyIfNone(call<NoFields, ListReply<BankCardRecord>>('BankService/payCardList')),
  VN_bank_payCardList: emptyIfNone(call<NoFields, ListReply<BankCardRecord>>('BankService/payCardList')),
  VN_AddPayCard: change<PayCardRequest>('BankService/payCardAdd', 'bank'),
  VN_PayCardDel: change<OneCard>('BankService/payCardDel', 'bank'),

  // The card or corporate account that receives the user's money. To verify a corporate account, the bank transfers a small
  // amount to it, and the user enters how much has arrived (`transfee`, in fen)
  VN_bank_recCard: emptyIfNone(call<NoFields, ValueReply<BankCardRecord>>('BankService/recCard')),
  /** The holder of the card or account that was bound last; no `value` if there never was one. */
  VN_OnceCertifyInfo: emptyIfNone(call<NoFields, ValueReply<CertifyRecord>>('BankService/CertifyInfo')),
  VN_SendPrivateSms: call<ByRole & { phonenum: string }, SmsReply>('BankService/BindPrivateSms'),
  VN_RecCardPrivateBind: change<PrivateBindRequest>('BankService/BindPrivate', 'bank'),
  VN_RecCardPublicBind: change<PublicBindRequest>('BankService/BindPublic', 'bank'),
  VN_RecCardPublicVerify: change<{ transfee: number }>('BankService/BindPublicVerify', 'bank'),
  /** Sends `newTransferAmount`: the bank then transfers another amount. Any reply confirms that, even a refusal. */
  VN_RecCardPublicReset: change<{ transfee: number }>('BankService/BindPublicVerify', 'bank', { emptyReplyIsSuccess: true }),
  VN_UnbindRecvCard: change<NoFields>('BankService/HzUnBind', 'bank'),

  // The same for `banktest`, the pages that it opens, and older pages: there, one list holds all cards
  AC_CardList: emptyIfNone(call<NoFields, ListReply<BankCardRecord>>('AuthService/CardList')),
  AC_HzDelCard: change<OneCard>('AuthService/HzDelCard', 'bank'),
  /** `errmsg` "NotExist": the user isn't certified yet. */
  AC_CertifyInfo: call<NoFields, ValueReply<CertifyRecord>>('AuthService/CertifyInfo'),
  /** `errmsg` "NoData": nothing is bound. */
  AC_HzBindInfo: call<NoFields, ValueReply<BankCardRecord>>('AuthService/HzBindInfo'),
  AC_BindPrivateSms: call<BindSmsRequest & { systemid: Code }, SmsReply>('AuthService/BindPrivateSms'),
  AC_BindPrivate: change<PrivateBindRequest>('AuthService/BindPrivate', 'bank'),
  AC_BindPublic: change<PublicBindRequest>('AuthService/BindPublic', 'bank'),
  AC_BindPublicVerify: change<PublicBindRequest & { transfee: string }>('AuthService/BindPublicVerify', 'bank'),
  AC_HzDelBind: change<NoFields>('ManageService/HzDelBind', 'bank'),

  // Also part of the service, but no screen makes these calls
  VN_BankPaySendSms: call<object, SmsReply>('BankService/PaySendSms'),
  VN_BankPayorderPay: call<object>('BankService/HzPay'),
}
