// prettier-ignore
export const lang: Readonly<Record<string, string>> = {
  '请输入金额': 'Enter amount',
  '元)': ')',
  '充值处理中！': 'Not confirmed yet. See the operation record before you recharge again',
  'Token：': 'Token: ',
  '23:59至00:01为系统维护时间,请稍后再试': 'The system is under maintenance from 23:59 to 00:01. Please try again later',

  // Why nothing was paid
  '支付失败! ': 'Payment failed. ',
  '请更新APP!': 'Please update the app',
  '支付宝没有响应  请稍后再试': 'Alipay does not answer. Please try again later',
  '生成支付二维码失败': 'The payment code could not be created',
  '房东未绑定支付宝': 'The landlord has not bound an Alipay account',
  '由于您上一次交易未结束，请5分钟后再次充值': 'Your last payment is not finished. Please try again in 5 minutes',
  '无对应的水价 ': 'This meter has no water price ',
  '公摊表参数错误 ': 'Something about the public fee is not right ',
}
