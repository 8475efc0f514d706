import type { RefusalTexts } from '@/app/errmsg'
import type { PriceLimits, PriceListQuery, PriceRecord } from '@/app/records/tariff'
import { useStore } from '@/app/store'
import type { ListReply, ServiceReply } from '@/app/store/call'
import type { PriceRules, TariffDraft } from './prices'

interface OutcomeTexts {
  success: string
  refusal: RefusalTexts
}

export interface TariffConfig extends PriceRules {
  priceSuffix: '/kWh' | '/m³'
  shouldNormalizePrice: boolean
  limitFields: { min: keyof PriceLimits; max: keyof PriceLimits }
  screens: {
    list: 'electricvalue' | 'waterprice'
    add: 'addprice' | 'addwaterprice'
    edit: 'modifyprice' | 'modifywaterprice'
  }
  listTexts: { heading: string; add: string; name: string; price: string; deletionQuestion: string }
  formTexts: { name: string; namePlaceholder: string; price: string }

  load: (query: PriceListQuery) => Promise<ListReply<PriceRecord> | undefined>
  add: (tariff: TariffDraft) => Promise<ServiceReply | undefined>
  addTexts: OutcomeTexts & { nameTaken: string }
  update: (tariff: PriceRecord) => Promise<ServiceReply | undefined>
  updateTexts: OutcomeTexts
  remove: (tariff: Pick<PriceRecord, 'priceid'>) => Promise<ServiceReply | undefined>
}

/** Constants in most requests for tariffs. The reply holds all tariffs, not only the one with the id 1. */
export const tariffListQuery = { priceid: 1, pricename: '', pricetype: 0, price: 1, remarks: '' } as const

export const electricityTariffs: TariffConfig = {
  unit: '元/度',
  priceSuffix: '/kWh',
  shouldNormalizePrice: false,
  limitFields: { min: 'eleMin', max: 'eleMax' },
  screens: { list: 'electricvalue', add: 'addprice', edit: 'modifyprice' },
  listTexts: {
    heading: '电价列表',
    add: '添加电价',
    name: '电价名称：',
    price: '电价值：',
    deletionQuestion: '您是否确定要删除该电价？',
  },
  formTexts: { name: '电价名称', namePlaceholder: '请输入电价名称', price: '电价金额' },
  rangeLabel: '电价设置范围',
  errorTexts: {
    longName: '电价名称应不超过20个字符',
    notPositive: '电价必须大于0',
    malformedPrice: '电价金额输入应为数字且小数点后不超过2位！',
  },

  load: query => useStore().AC_PriceList(query),
  add: tariff => useStore().AC_addPrice(tariff),
  addTexts: { success: '添加电价成功', refusal: { prefix: '添加电价失败 ' }, nameTaken: '该电价名称已存在!' },
  update: tariff => useStore().AC_updatePrice(tariff),
  updateTexts: { success: '修改电价成功', refusal: { prefix: '修改电价失败 ', noCode: '修改电价失败' } },
  remove: tariff => useStore().AC_delPrice(tariff),
}

export const waterTariffs: TariffConfig = {
  unit: '元/m³',
  priceSuffix: '/m³',
  shouldNormalizePrice: true,
  limitFields: { min: 'waterMin', max: 'waterMax' },
  screens: { list: 'waterprice', add: 'addwaterprice', edit: 'modifywaterprice' },
  listTexts: {
    heading: '水价列表',
    add: '添加水价',
    name: '水价名称：',
    price: '水价值：',
    deletionQuestion: '您是否确定要删除该水价？',
  },
  formTexts: { name: '水价名称', namePlaceholder: '请输入水价名称', price: '水价金额' },
  rangeLabel: '水价设置范围',
  errorTexts: {
    noName: '水价名称不能为空!',
    longName: '水价名称应不超过20个字符',
    noPrice: '水价金额不能为空!',
    notPositive: '水价必须大于0',
    malformedPrice: '水价金额输入应为数字且小数点后不超过2位！',
  },

  load: query => useStore().AC_WaterPriceList(query),
  add: tariff => useStore().AC_addWaterPrice(tariff),
  addTexts: { success: '添加水价成功', refusal: { prefix: '添加水价失败 ' }, nameTaken: '该水价名称已存在!' },
  update: tariff => useStore().AC_updateWaterPrice(tariff),
  updateTexts: { success: '修改水价成功', refusal: { prefix: '修改水价失败 ', noCode: '修改水价失败' } },
  remove: tariff => useStore().AC_delWaterPrice(tariff),
}
