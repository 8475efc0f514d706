import { environment } from '@/app/environment'
import { get } from '@/app/httpClient'
import type { CardLookupRecord } from '@/app/records/bank'
import type { Id } from '@/app/records/common'
import type { EnergyAnalysisQuery, EnergyAnalysisRecord } from '@/app/records/energy'
import type { ArticleList, NoticeDetail, NoticeRecord } from '@/app/records/notice'
import { API_SECOND_URL, API_THIRD_URL, CARD_LOOKUP, SECONDUTL } from '@/app/otherServers'
import { call, command, type ServiceReply } from './call'

const withEmptyServiceHeader = true

/** What each step of a password reset passes on to the next. Without it, the server refuses the next step. */
export interface ResetRequest {
  reqaccountid?: string
  requestid?: string
  /** Proves that the code from the SMS was right. */
  requestcode?: string
}
type ResetSms = ResetRequest & { phonenum: string; smscode: string }

export const otherServerCalls = {
  AC_NoticeList: call<void, NoticeRecord[]>(`${SECONDUTL}/col/txt/G/list`),
  AC_NoticeDetail: call<{ id: Id }, NoticeDetail>(`${SECONDUTL}/col/txt/G/`),

  // Resetting a forgotten password, step by step
  AC_AvailableMethod: call<{ reqaccountid: string }, ServiceReply & { supportSms?: unknown; requestid?: string }>(
    `${API_SECOND_URL}/acountreset/AvailableMethod`,
    { withEmptyServiceHeader },
  ),
  AC_ResetSendSms: call<ResetSms>(`${API_SECOND_URL}/acountreset/SendSms`, { withEmptyServiceHeader }),
  AC_VerifySmsCode: call<ResetSms, ServiceReply & { requestcode?: string }>(`${API_SECOND_URL}/acountreset/VerifySmsCode`, {
    withEmptyServiceHeader,
  }),
  AC_ResetPassword: command<ResetRequest & { password: string }>(`${API_SECOND_URL}/acountreset/ResetPassword`, {
    withEmptyServiceHeader,
  }),

  VN_EnergyConsume: call<EnergyAnalysisQuery, ServiceReply & EnergyAnalysisRecord>(
    `${API_THIRD_URL}/smartqeplaboratory/AppService/ZorvEnergyConsume`,
    { withEmptyServiceHeader },
  ),

  // Unlike other calls, these two reject if they fail
  VN_StateList: () => get<ArticleList>(`${environment.URL_ONLINE_ARTICLE}/article/find/list/qepstate`),
  VN_GetBankInfo: ({ cardnum }: { cardnum: string }) =>
    get<CardLookupRecord>(CARD_LOOKUP, { _input_charset: 'utf-8', cardBinCheck: 'true', cardNo: cardnum }),
}
