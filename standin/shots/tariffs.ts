import type { Shots } from './index'

const priceLimit = { minPrice: 0.1, maxPrice: 3 }

export const shots: Shots = {
  electricvalue: [{}, { name: 'delete', tap: [' [删除]'] }],
  addprice: [{ params: { priceLimit } }, { name: 'refused', params: { priceLimit }, tap: ['确 定'] }],
  modifyprice: [{ params: { priceid: 1, pricename: '商铺电价', pricevalue: 1.2, remarks: '一楼商铺', priceLimit } }],
  AddFixedConsumption: [{}, { name: 'by-month', tap: ['否'] }],
  ModifyFixedConsumption: [
    {
      params: {
        fixmid: 1043,
        fixmname: '四室两厅整套出租包月用电套餐',
        fixmvalue: 260,
        monthly: 1,
        enabledays: 30,
        warndays: 3,
        owndays: 2,
        remarks: '空调季另计，超出部分按房东另行通知的电价结算',
      },
    },
  ],
  fixedOpen: [{ params: { pointid: 1067 } }],
}
