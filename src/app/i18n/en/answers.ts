// Reasons that the bank and the service send in Chinese words. Keys have no full stop: `translateServerText` removes it.
export const lang = {
  // Before a reason that isn't listed here
  '请求被拒绝：': 'The request was refused: ',
  '银行拒绝付款：': 'The bank refused the payment: ',

  // Paying
  '交易处理中，请等待成功通知或稍后发起查询': 'The bank is still working on it. Wait for its message, or look again later',
  交易处理中: 'The bank is still working on it',
  订单已失效: 'This order has lapsed. Please go back and order again',
  余额不足: 'There is not enough money on this card',
  充值金额有误: 'This amount cannot be paid',
  手机号码有误: 'This phone number is not right',
  短信验证码错误或已失效: 'The SMS code is wrong or has expired. Please ask for a new one',
  短信验证码错误: 'The SMS code is wrong',

  // Cards and accounts
  银行卡号有误: 'This card number is not right',
  银行卡信息有误: 'Something about this card is not right',
  该银行卡已添加: 'This card has been added before',
  没有该银行卡: 'There is no such card',
  持卡人信息与银行预留信息不一致: 'Name, ID number or phone differ from what the bank knows of this card',
  姓名和身份证号不能为空: 'Enter the name and the ID number',
  请先绑定银行卡完成实名认证: 'Please bind a bank card first: that verifies your identity',
  没有绑定收款卡: 'No card is bound to receive money',
  对公账号有误: 'This company account is not right',
  联行号应为12位数字: 'A bank code has 12 digits',
  没有待验证的对公账号: 'No company account waits to be verified',
  已重新汇款: 'The bank has sent a new transfer',
  验证金额不正确: 'This is not the amount that the bank has sent',

  // The user's own account
  账户不存在: 'There is no such account',
  账户未绑定手机号: 'this account has no phone number',
  '您名下还有表计，请先删除后再申请注销': 'You still have meters. Delete them first, then ask again to close the account',
  您的注销申请正在审核中: 'Your request to close the account is being reviewed',
  '账户余额未结清，请结清后重新申请': 'There is money left to settle. Settle it first, then ask again to close the account',
  账号名称已被使用: 'This username is taken',
  手机号已被使用: 'This phone number is used by another account',
}
