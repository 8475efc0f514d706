import type { Amount, Code, Id, NoFields, Page } from '@/app/records/common'
import type { MeterListQuery } from '@/app/records/meter'
import type {
  FixModeEasyItem,
  FixModeRecharge,
  FixModeRecord,
  PriceEasyItem,
  PriceLimits,
  PriceListQuery,
  PriceRecord,
  WaterPriceRecord,
} from '@/app/records/tariff'
import { call, type ListReply, type ServiceReply } from './call'

/** Some forms ask with a meter query: the service takes either. */
type PriceQuery = PriceListQuery | MeterListQuery
type NewPrice = Omit<PriceRecord, 'priceid'>
type NewFixMode = Omit<FixModeRecord, 'fixmid'>

export const tariffCalls = {
  // Electricity tariffs. `success` 51 of a new one: the name is taken
  AC_PriceList: call<PriceQuery, ListReply<PriceRecord>>('ManageService/PriceList'),
  AC_PriceEasyList: call<PriceQuery, ListReply<PriceEasyItem>>('ManageService/PriceEasyList'),
  AC_addPrice: call<NewPrice>('ManageService/addPrice'),
  AC_updatePrice: call<PriceRecord>('ManageService/updatePrice'),
  AC_delPrice: call<{ priceid: Id }>('ManageService/delPrice'),

  // Water tariffs
  AC_WaterPriceList: call<PriceQuery, ListReply<WaterPriceRecord>>('ManageService/WaterPriceList'),
  AC_WaterPriceEasyList: call<PriceQuery | NoFields, ListReply<PriceEasyItem>>('ManageService/WaterPriceEasyList'),
  AC_addWaterPrice: call<NewPrice>('ManageService/addWaterPrice'),
  AC_updateWaterPrice: call<WaterPriceRecord>('ManageService/updateWaterPrice'),
  AC_delWaterPrice: call<{ priceid: Id }>('ManageService/delWaterPrice'),

  /** What tariffs may cost. */
  PriceValueLimit: call<NoFields, ServiceReply & PriceLimits>('ManageService/priceValueLimit'),

  // Fixed-consumption modes
  AC_FixModeList: call<Page, ListReply<FixModeRecord>>('ManageService/FixModeList'),
  AC_FixModeEasyList: call<Page, ListReply<FixModeEasyItem>>('ManageService/FixModeEasyList'),
  AC_addFixMode: call<NewFixMode>('ManageService/addFixMode'),
  AC_updateFixMode: call<FixModeRecord>('ManageService/updateFixMode'),
  AC_delFixMode: call<{ fixmid: Id }>('ManageService/delFixMode'),
  AC_FixModeRecharge: call<FixModeRecharge>('OrderService/FixModeRecharge'),

  // The least that a tenant may recharge; none is null
  AC_GetMinPay: call<NoFields, ServiceReply & { minpayvalue?: Amount }>('NewManageService/GetMinPay'),
  /** Saved only when `returncode` is 1 too. */
  AC_SetMinPay: call<{ minpayvalue: Amount }, ServiceReply & { returncode?: Code }>('NewManageService/SetMinPay'),
}
