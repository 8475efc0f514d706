import type { Shots } from './index'

const priceLimit = { minPrice: 0.1, maxPrice: 3 }

export const shots: Shots = {
  electricvalue: [{}, { name: 'delete', tap: ['[删除]'] }],
  waterprice: [{}],
  addprice: [{ params: { priceLimit } }, { name: 'refused', params: { priceLimit }, tap: ['确 定'] }],
  modifyprice: [{ params: { priceid: 1, pricename: '商铺电价', pricevalue: 1.2, remarks: '一楼商铺', priceLimit } }],
  addwaterprice: [{}],
}
