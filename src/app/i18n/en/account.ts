// The user's own account: personal data, the Alipay account that receives money, payees typed in by hand, cancelling the account.
// prettier-ignore
export const lang = {
  新账号: 'New account',
  // Personal data
  '输入昵称有特殊字符!': 'The nickname has special characters!',
  '邮箱格式错误!': 'The email is not valid',
  '用户信息修改失败': 'Failed to update the user information',

  // The account at the partner bank
  '未绑定': 'Not bound',
  '对公输金额': 'Enter the amount received',

  // Alipay
  '您尚未绑定支付宝账户': 'No Alipay account is bound yet',
  '绑定支付宝账户收费更便捷': 'Bind one, and tenants can pay you by Alipay',
  '绑 定': 'Bind',
  '账户类型: 个人': 'Account type: personal',
  '绑定类型: 支付宝': 'Service: Alipay',
  '状态: 已实名': 'Status: identity verified',
  '性别: ': 'Sex: ',
  '解绑账户': 'Unbind',
  '是否解绑该支付宝?': 'Unbind this Alipay account?',
  '获取支付宝授权信息失败 ': 'Alipay could not be asked. Please try again ',
  '获取支付宝授权失败, ': 'Not allowed in Alipay. ',
  '绑定支付宝成功 ': 'Alipay account bound',
  '绑定支付宝失败 ': 'Failed to bind the Alipay account. ',
  '解绑支付宝成功 ': 'Alipay account unbound',
  '解绑支付宝失败 ': 'Failed to unbind the Alipay account. ',

  // Payees
  '*由支付宝账号信息填写错误引起的转账失败，与我司无关！': '* We are not liable for transfers that fail because the Alipay account was entered wrongly!',
  '删除失败': 'Not deleted: ',

  // Cancelling the account
  '账 号 注 销': 'Close the account',
  '账号注销失败': 'Your request to close the account failed',
  '账号注销审核中': 'Your request to close the account is under review',
  '取消注销': 'Keep the account',
  '继续注销': 'Go on and close it',
  '感谢您曾经选择了PelmoNurel。请您选择注销原因，帮助我们更好地完善体验：': 'Thank you for having chosen Ostrel. Please tell us why you leave, so that we can do better: ',
  '出现异常': 'Something went wrong',
  '个人原因': 'Personal reasons',
  '隐私问题': 'Privacy',
  '未达到我的预期': 'Not what I expected',
  '产品性能问题': 'The product performs badly',
  '请输入其他原因或反馈建议': 'Another reason, or a suggestion',
  '提 交': 'Submit',
  '请选择或输入账号注销原因': 'Choose or enter a reason',
  '账号注销确认': 'Close the account',
  '注销后账号不可找回，确定要注销吗？': 'A closed account cannot be restored. Close it?',
  '注销': 'Close it',
  '请求错误': 'The request failed',
  '注销申请提交成功': 'Request submitted',
  '注销申请提交失败': 'Request failed',
  '您提交的账户注销申请成功，账号将会自动登出': 'You have asked to close your account. You will be logged out',
  '注销失败': 'The account was not closed',
  '完 成': 'Done',
}
