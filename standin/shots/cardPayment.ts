import type { Shots } from './index'

const recharge = { paydevtype: 0, pointid: 1046, money: 100, maxapid: 1, apmoney: 8.5, apcount: 1, rent: 0, othermoney: 0 }
const stored = { operationType: 'recharge', bankRechargeData: JSON.stringify(recharge) }
const paycardinfo = {
  bankcode: 'ICBC',
  bankname: '工商银行',
  bankinfo: '{"cardType":"DC","bank":"ICBC","bankname":"工商银行"}',
  phonenum: '13800000011',
  cardnum: '6222020200000011201',
  cardstatus: 1,
  realname: '李娜',
  identitynum: '440305199608230026',
  logohttp: '',
}
const typed = { 真实姓名: '欧阳建国', 身份证号: '440307197503120013', 银行卡号: '6222020200001234567', 手机号: '13800000011' }
const meter = { pointid: 1046, money: 100, hzmetertype: 1 }
const card = { key: paycardinfo.cardnum, banknamevale: '工商银行', phoneno: '13800000011', customernm: '欧阳建国', bank: 'ICBC' }

export const shots: Shots = {
  PaymentCardList: [{ stored, params: { metername: 'A栋201' } }],
  BankCardRecharge: [
    { name: 'new', stored },
    { name: 'typed', stored, type: typed, tap: ['获取验证码'] },
    { name: 'saved', stored, params: { rechargemode: 'bindcard', paycardinfo } },
    {
      name: 'refused',
      stored,
      params: { rechargemode: 'bindcard', paycardinfo },
      type: { '验证码:': '123456' },
      tap: ['提交'],
    },
  ],
  banktest: [{ params: { ...meter, metername: '龙岗区布吉街道吉华路一百零八号建国公寓B栋一单元302' } }],
  opened: [
    { params: { ...meter, ...card, createaccount: 1 } },
    { name: 'no-account', params: { ...meter, ...card, createaccount: 0 } },
    {
      name: 'unfit',
      params: { ...meter, ...card, createaccount: 1, bank: 'BJBANK', banknamevale: '北京银行', key: '6221630000011201' },
    },
  ],
  Unopened: [
    { params: { ...meter, createaccount: 0 } },
    { name: 'typed', params: { ...meter, createaccount: 0 }, type: { '银行卡：': '6222020200001234567' } },
    { name: 'unfit', params: { ...meter, createaccount: 0 }, type: { '银行卡：': '6221630200001234567' } },
  ],
  payresult: [{ params: { ...meter, cardnum: paycardinfo.cardnum } }],
  banklist: [{ params: { listtype: 1 } }, { name: 'hint' }],
}
