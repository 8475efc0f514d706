import type { Amount, ByRole, Id, Page, Period } from '@/app/records/common'
import type {
  BankMoneyRecord,
  MoneyRecord,
  OrderRecord,
  PayResultRecord,
  RechargeReply,
  RechargeRequest,
} from '@/app/records/recharge'
import { pathByRole, call, command, type ListReply, type ServiceReply, type ValueReply } from './call'

type MonthQuery = Period & { pageSize: number; sortType: 13 }
type MonthCountQuery = ByRole & Period & { status?: 4 }

/** `success` of an order that isn't to be paid now. */
export const RechargeCode = { LandlordLacksAlipay: 22, LastPaymentUnfinished: 23, DoneWithoutPayment: 1001 } as const

export const rechargeCalls = {
  AC_AppRecharge: command<RechargeRequest, ServiceReply & RechargeReply>(
    pathByRole({ landlord: 'TaskDataService/Recharge', tenant: 'TenantService/Recharge', other: 'TaskDataService/Recharge' }),
  ),
  AC_WaterAppRecharge: command<RechargeRequest, ServiceReply & RechargeReply>(
    pathByRole({
      landlord: 'TaskDataService/WaterRecharge',
      tenant: 'TenantService/WaterRecharge',
      other: 'TaskDataService/Recharge',
    }),
  ),
  AC_PayResult: call<ByRole & { out_trade_no: string }, ServiceReply & PayResultRecord>(
    pathByRole({ landlord: 'TaskDataService/PayResult', tenant: 'TenantService/PayResult' }),
  ),

  // Bills of a month
  AC_RecieveList: call<MonthQuery, ListReply<MoneyRecord>>('TaskDataService/RecieveList'),
  AC_PayList: call<MonthQuery & ByRole, ListReply<MoneyRecord>>(
    pathByRole({ landlord: 'TaskDataService/PayList', tenant: 'TenantService/PayList' }),
  ),
  AC_HzRecieveList: call<Period & Page, ListReply<BankMoneyRecord>>('AuthService/HzRecieveList'),
  AC_HzPayList: call<Period & Page, ListReply<BankMoneyRecord>>('AuthService/HzPayList'),
  AC_TaskOrderList: call<MonthQuery & ByRole, ListReply<OrderRecord>>('OrderService/TaskOrderList'),

  AC_RecieveListCount: call<MonthCountQuery, ListReply<never>>('TaskDataService/RecieveListCount'),
  AC_PayListCount: call<MonthCountQuery, ListReply<never>>(
    pathByRole({ landlord: 'TaskDataService/PayListCount', tenant: 'TenantService/PayListCount' }),
  ),
  AC_MonthRecvMoney: call<MonthCountQuery, ServiceReply & { totalamount?: Amount }>(
    pathByRole({
      landlord: 'AnalyseDataService/MonthTotalMoney',
      tenant: 'TenantService/MonthTotalPayMoney',
      admin: 'TaskDataService/RecieveStatistic',
    }),
  ),

  // Also part of the service, but no screen makes these calls
  AC_PayMonthRent: call<ByRole & { pointid: Id; bindtype: 1; mode: 2; paymethod: 1 }, ValueReply<string>>(
    pathByRole({ landlord: 'TaskDataService/PayMonthRent', tenant: 'TenantService/PayMonthRent' }),
  ),
  /** Replies with the address of a web page for paying by card. */
  AC_CreateOrder: call<
    Omit<RechargeRequest, 'paymethod' | 'fakepay'> & { returnurl: string; vendingtype: number },
    ServiceReply & { pagemap?: unknown; pageurl?: string | null }
  >('OrderService/CreateOrder'),
}
