export const lang = {
  // Choosing a card
  '获取付款卡列表信息失败:': 'Your cards could not be loaded: ',
  获取付款卡列表信息异常: 'Your cards could not be loaded',
  未验证: 'Not verified',
  尾号: 'ending ',
  '当前账户未实名认证，请先前往进行实名认证！': 'Please verify your identity first',
  实名认证: 'Verify',

  // The card
  '此只为添加银行卡信息,不做任何验证': 'This only saves the card. Nothing is verified',
  真实姓名: 'Full name',
  请输入真实姓名: 'Enter the full name',
  请输入身份证号: 'Enter the ID number',
  银行卡号: 'Card number',
  请输入银行卡号: 'Enter the card number',
  请输入正确的银行卡号: 'Enter a valid card number',
  请输入主人: 'Use ',
  这是主人: 'This is ',
  我已确认: 'I have checked this',
  不支持该银行卡付款: 'This card cannot be used to pay',

  // The code and the payment
  '验证码:': 'Code:',
  '获取验证码失败!': 'No code was sent. ',
  '获取验证码异常!': 'No answer from the bank. Please try again for a code',
  '短信请求获取失败！': 'No code was sent',
  提交: 'Submit',
  确认充值: 'Confirm payment',
  '充值成功!': 'Recharge succeeded',
  '应答超时!': 'No answer in time. Please check whether it went through',
  '交易处理中,前往查看操作记录!': 'The payment is still in progress. See the records for the result',

  // Banks
  银行列表: 'List of banks',
  '温馨提示：支持以下银行卡支付充值': 'Cards of these banks can pay',
  热门: 'Popular',
  单笔最高限额: 'Limit per payment: ',
  '温馨提示:': 'Note:',
  '以下银行可以绑卡后直接支付:': 'Cards of these banks can pay once they are bound:',
  '  更多  ': 'More',
}
