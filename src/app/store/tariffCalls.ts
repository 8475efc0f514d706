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
import { call, change, command, type ListReply, type ServiceReply } from './call'

/** Some forms send a meter query: the service takes either. */
type PriceQuery = PriceListQuery | MeterListQuery
type NewPrice = Omit<PriceRecord, 'priceid'>
type NewFixMode = Omit<FixModeRecord, 'fixmid'>

/** `success` of a new tariff whose name is taken. */
export const nameTakenCode = 51

export const tariffCalls = {
  AC_PriceList: call<PriceQuery, ListReply<PriceRecord>>('ManageService/PriceList'),
  AC_PriceEasyList: call<PriceQuery, ListReply<PriceEasyItem>>('ManageService/PriceEasyList'),
  AC_addPrice: change<NewPrice>('ManageService/addPrice'),
  AC_updatePrice: change<PriceRecord>('ManageService/updatePrice'),
  AC_delPrice: change<{ priceid: Id }>('ManageService/delPrice'),

  AC_WaterPriceList: call<PriceQuery, ListReply<WaterPriceRecord>>('ManageService/WaterPriceList'),
  AC_WaterPriceEasyList: call<PriceQuery | NoFields, ListReply<PriceEasyItem>>('ManageService/WaterPriceEasyList'),
  AC_addWaterPrice: change<NewPrice>('ManageService/addWaterPrice'),
  AC_updateWaterPrice: change<WaterPriceRecord>('ManageService/updateWaterPrice'),
  AC_delWaterPrice: change<{ priceid: Id }>('ManageService/delWaterPrice'),

  PriceValueLimit: call<NoFields, ServiceReply & PriceLimits>('ManageService/priceValueLimit'),

  AC_FixModeList: call<Page, ListReply<FixModeRecord>>('ManageService/FixModeList'),
  AC_FixModeEasyList: call<Page, ListReply<FixModeEasyItem>>('ManageService/FixModeEasyList'),
  AC_addFixMode: change<NewFixMode>('ManageService/addFixMode'),
  AC_updateFixMode: change<FixModeRecord>('ManageService/updateFixMode'),
  AC_delFixMode: change<{ fixmid: Id }>('ManageService/delFixMode'),
  AC_FixModeRecharge: command<FixModeRecharge>('OrderService/FixModeRecharge'),

  // The minimum that tenants may recharge; null if there is none
  AC_GetMinPay: call<NoFields, ServiceReply & { minpayvalue?: Amount }>('NewManageService/GetMinPay'),
  /** Saved only if `returncode` is 1, too. */
  AC_SetMinPay: change<{ minpayvalue: Amount }, ServiceReply & { returncode?: Code }>('NewManageService/SetMinPay'),
}
