// Renting a room out, renewing and deferring, and the room's agreements.
export const lang = {
  '手机号码必须为11位数字！': 'The phone number must have 11 digits',
  '租金只能为正整数！': 'The rent must be a whole number',
  '租期只能为正整数！': 'The lease must be a whole number of months',
  '预付只能为正整数！': 'The prepaid months must be a whole number',
  '请输入租期(月)': 'Lease in months',
  个月: 'months',
  请选择起租时间: 'Select the start date',
  '房间协议信息查询失败！': 'The agreement of the room could not be loaded',

  '提示：成功！': 'Renewal submitted',
  '提示：该房间无房客！': 'This room has no tenant',
  '提示：该房间已存在协议（不包括失败的协议）！': 'This room already has an agreement (failed ones aside)',
  '提示：程序错误！': 'Program error',
  '提示：参数错误（预付超过租期或者租期不是预付的整数倍）！':
    'The lease must be as long as the prepaid months, or two, three or more times as long',
  '提示：提示码错误！': 'The renewal failed for an unknown reason',

  '房租延迟天数为正整数！': 'The days of delay must be a whole number',
  '延期天数不能超过14天！': 'The delay can be up to 14 days',
  '此房间没有协议，无法进行延期！': 'This room has no agreement to delay',
  '房租延期成功！': 'Rent delayed',
  '房租延期请求失败！': 'The rent could not be delayed',
  '房租延期发生未知异常！': 'The rent could not be delayed for an unknown reason',

  '生效日期：': 'In force from: ',
  '下一次缴费日期：': 'Next payment due: ',
  '下一次缴费金额：': 'Next payment: ',
  已失败: 'Failed',
  '数据加载成功！': 'Data loaded',
  '数据加载失败！': 'Failed to load the data',
  '刷新成功！': 'Refreshed',
  '到底啦...': 'No more data',
  '无任何历史记录！': 'No agreements yet',
}
