import type { Shots } from './index'

const payee = {
  mainid: 1001,
  bindtype: 1,
  bindaccount: 'jianguo.apartments@example.com',
  bindrealname: '深圳市龙岗区建国公寓管理有限公司',
  paytype: 2,
  paystatus: 1,
  restmsg: '布吉分公司的收款账户',
}

export const shots: Shots = {
  openperson: [
    { name: 'alipay', role: 21 },
    { name: 'alipay-none', account: 'newlord', role: 21 },
    { name: 'alipay-older', account: 'oldlord', role: 21 },
    { name: 'password', role: 22 },
    { name: 'data', params: { buttontype: 3 } },
    { name: 'no-phone', params: { buttontype: 3 }, account: 'newlord', role: 21 },
  ],
  iospersonconfig: [{ name: 'data', tap: ['个人信息'] }],
  AccountCancellation: [
    {},
    { name: 'failed', account: 'oldlord', role: 21 },
    { name: 'reason', tap: ['继续注销', '隐私问题'] },
    { name: 'confirm', tap: ['继续注销', '隐私问题', '提 交'] },
  ],
  LogoutResults: [{ name: 'failed', account: 'oldlord', role: 21 }],
  information: [{ role: 21 }, { name: 'delete', role: 21, tap: [' [删除]'] }],
  openinforadd: [{ params: { bindtype: 1 } }],
  openinformodify: [{ params: payee }, { name: 'confirm', params: payee, tap: ['确 定'] }],
  informodify: [{ name: 'company', params: { ...payee, paytype: 1 } }],
}
