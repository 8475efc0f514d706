import type { PriceLimits, PriceListQuery, PriceRecord } from '@/app/records/tariff'
import { useStore } from '@/app/store'
import type { ListReply, ServiceReply } from '@/app/store/call'
import type { PriceRules, TariffDraft } from './prices'

export interface TariffConfig extends PriceRules {
  priceSuffix: '/kWh' | '/m³'
  shouldNormalizePrice: boolean
  limitFields: { min: keyof PriceLimits; max: keyof PriceLimits }
  screens: {
    list: 'electricvalue' | 'waterprice'
    add: 'addprice' | 'addwaterprice'
    edit: 'modifyprice' | 'modifywaterprice'
  }
  load: (query: PriceListQuery) => Promise<ListReply<PriceRecord> | undefined>
  add: (tariff: TariffDraft) => Promise<ServiceReply | undefined>
  update: (tariff: PriceRecord) => Promise<ServiceReply | undefined>
  remove: (tariff: Pick<PriceRecord, 'priceid'>) => Promise<ServiceReply | undefined>
}

/** Sent with every request for a list of tariffs. */
export const tariffListQuery = { priceid: 1, pricename: '', pricetype: 0, price: 1, remarks: '' } as const

export const electricityTariffs: TariffConfig = {
  noun: '电价',
  unit: '元/度',
  priceSuffix: '/kWh',
  nameAndPriceRequired: false,
  shouldNormalizePrice: false,
  limitFields: { min: 'eleMin', max: 'eleMax' },
  screens: { list: 'electricvalue', add: 'addprice', edit: 'modifyprice' },
  load: query => useStore().AC_PriceList(query),
  add: tariff => useStore().AC_addPrice(tariff),
  update: tariff => useStore().AC_updatePrice(tariff),
  remove: tariff => useStore().AC_delPrice(tariff),
}

export const waterTariffs: TariffConfig = {
  noun: '水价',
  unit: '元/m³',
  priceSuffix: '/m³',
  nameAndPriceRequired: true,
  shouldNormalizePrice: true,
  limitFields: { min: 'waterMin', max: 'waterMax' },
  screens: { list: 'waterprice', add: 'addwaterprice', edit: 'modifywaterprice' },
  load: query => useStore().AC_WaterPriceList(query),
  add: tariff => useStore().AC_addWaterPrice(tariff),
  update: tariff => useStore().AC_updateWaterPrice(tariff),
  remove: tariff => useStore().AC_delWaterPrice(tariff),
}
