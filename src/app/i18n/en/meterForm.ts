// Adding meters.
export const lang = {
  '房客账号:': 'Tenant account: ',
  '无法打开扫一扫，请手动输入': 'The scanner cannot be opened. Please enter the number',
  '当前账户未添加电价，请先前往添加电价！': 'You have no price yet. Please add one first',
  '您的设备添加时出现了错误，请联系售后人员': 'The meter could not be added. Please contact customer service',
  '您的设备添加时出现了错误，请联系售后人员 ': 'The meter could not be added. Please contact customer service ',
  请输电表号11: 'Enter the meter number',
  '请选择消费模式！': 'Please select the consumption pattern',
  '添加水表成功\n': 'Water meter added\n',

  // Into a room
  电表表号: 'Meter number',
  请输电表表号: 'Enter the meter number',
  '请选择单价! ': 'Please select a price ',
  集中器: 'RTU',
  '请选择集中器! ': 'Please select an RTU ',
  '获取集中器列表异常 ': 'Failed to load the RTUs ',
  '获取集中器列表异常,  ': 'Failed to load the RTUs: ',
  预付费: 'Prepaid',
  后付费: 'Postpaid',
  '485表': '485 meter',
  '电表添加成功！': 'Meter added',
  '水表添加成功！': 'Water meter added',
  '电表添加后台错误！': 'The meter could not be added. Please try again',
  '水表添加后台错误！': 'The water meter could not be added. Please try again',
}
