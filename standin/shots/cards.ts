import type { Shots } from './index'

const card = { key: '6222020200000012101', banknamevale: '工商银行', bank: 'ICBC', cardType: 'DC', customernm: '陈建国' }
const personal = { ...card, phoneno: '13800000001', cardNum: 3 }
const company = {
  customernm: '深圳市龙岗区建国公寓管理有限公司布吉分公司',
  acccardno: '44201500100050002103',
  bankcode: '105584000021',
}
const Info = { realname: company.customernm, cardnum: company.acccardno, bankcode: company.bankcode }
const payCard = {
  cardnum: '6222020200000011201',
  realname: '李娜',
  phonenum: '13800000011',
  bankname: '工商银行',
  logohttp: '{origin}/imgserver/bank_logo/ICBC.png',
}

export const shots: Shots = {
  AccountMenuBind: [
    {},
    { name: 'nothing-bound', account: 'newlord', tap: ['绑定收款账户'] },
    { name: 'to-be-verified', account: 'cardlord' },
  ],
  BankCardDetail: [
    { name: 'card', params: { type: 'paycard', bindinfo: payCard } },
    { name: 'unbind', params: { type: 'paycard', bindinfo: payCard }, tap: ['解绑'] },
    { name: 'company', params: { type: 'public', bindinfo: Info } },
  ],
  BankCardAdd: [
    {
      type: { 请输入真实姓名: '买买提·阿卜杜热合曼·艾力', 请输入银行卡号: card.key, 请输入手机号: '13800000001' },
      tap: ['获取验证码'],
    },
    { name: 'known-holder', params: { Info: { certtype: '01', customernm: '欧阳建国' } } },
    { name: 'consent', tap: ['提交'] },
  ],
  CorporateCard: [{}, { name: 'amount', params: { hasCard: true, Info } }],
  bindingcard: [
    {},
    { name: 'typed', type: { 请输入银行卡号: card.key, 请输入银行预留手机号: '13800000001' }, tap: ['获取验证码'] },
    { name: 'not-certified', account: 'newlord' },
  ],
  bindings: [
    { name: 'saved', params: { ...personal, recstatus: 0 } },
    { name: 'receives', params: { ...personal, recstatus: 2 } },
    { name: 'failed', params: { ...personal, recstatus: 3 } },
    { name: 'delete', params: { ...personal, recstatus: 3 }, tap: ['更多', '删除银行卡'] },
  ],
  bindingmodify: [
    { params: { key: card.key, banknamevale: '工商银行', phoneno: '13800000001' } },
    { name: 'unbind', params: { key: card.key, phoneno: '13800000001' }, tap: ['解绑银行卡'] },
  ],
  publicmodify: [
    { params: { ...company, recstatus: 0 } },
    { name: 'confirm', params: { ...company, recstatus: 2 }, tap: ['设为收款卡'] },
  ],
  verifyamount: [{ params: company }],
}
