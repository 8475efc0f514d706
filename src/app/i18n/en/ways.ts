// Login, consent, password, role, update, notices.
export const lang = {
  登录: 'Log in',
  '服务不可用,初始化失败.': 'The service is not available',

  '欢迎登录Ostrel（出租方版）': 'Welcome to Ostrel (for landlords)',
  '欢迎登录Ostrel(承租方版)': 'Welcome to Ostrel (for tenants)',
  '《Ostrel使用须知（出租方功能使用须知）》': 'Ostrel Terms of Use (for landlords)',
  '《Ostrel使用须知（承租方功能使用须知）》': 'Ostrel Terms of Use (for tenants)',
  同意并登录Ostrel: 'Agree and log in to Ostrel',
  同意: 'Agree',
  不同意: 'Disagree',
  Ostrel使用须知: 'Ostrel Terms of Use',
  Ostrel隐私规则: 'Ostrel Privacy Rules',
  协议详情: 'Agreement',

  '手机无法保存登录信息，请检查存储空间后重试': 'This phone could not save the login. Check its free space and try again',

  '账号:': 'Account:',
  '手机号:': 'Phone:',
  验证身份: 'Verify Identity',
  s后重新获取: 'Resend in # s',
  获取验证码失败: 'Failed to send the code',
  重置密码: 'Reset Password',
  重置密码成功: 'Password Reset',
  '没有收到答复，新密码可能已生效，请用它登录试试': 'No answer came. The new password may be set: try to log in with it',
  '旧密码不能为空！': 'Enter your old password',
  '新密码不能为空！': 'Enter a new password',
  '确认密码不能为空！': 'Enter the new password again',
  密码修改失败: 'Failed to change the password',

  检测更新不可用: 'The update check is not available',

  公告列表: 'Notices',
  公告详情: 'Notice',
  获取消息公告失败: 'Failed to load the notices',
  房源专区: 'Homes for Rent',
  找电工专区: 'Find an Electrician',
  排行: 'Ranking',
  '待开放...': 'Coming soon...',

  商城: 'Shop',
  '可以进行银行卡支付, 数据为: msg:': 'Payment by bank card: ',
  '可以进行支付宝支付, 数据为: msg:': 'Payment by Alipay: ',
  '银行卡支付参数订单或者金额错误! ': 'The order or its amount is missing: ',
  请在手机中运行支付: 'Please pay on a phone',
  '在手机中调用支付宝失败! ': 'Failed to open Alipay: ',

  请补全联系方式: 'Please add your phone number',
  '应监管、检查要求，需要房东用户补全个人信息中的联系方式，请点击确认按钮跳转补充内容。':
    'Regulations require a phone number of every landlord. Please add yours to your personal data.',
  前往补全信息: 'Add it now',

  所在城市: 'City',
  请先选择城市: 'Choose the city first',
  '系统检测到您的地址存在异常，请重新设置': 'The address is incomplete. Please set it again',

  设置成功: 'Done',
  设置已读: 'Mark as Read',
  设置所有消息为已读: 'Mark all messages as read',
  '您是否确认把所有告警信息设为已读？': 'Mark all messages as read?',
}
