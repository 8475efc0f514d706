// A landlord's tenants, and the form for an admin who records the IMEI of a meter.
export const lang = {
  设备号: 'Device number',
  '设备号不能为空!': 'Enter the device number',
  'IMEI不能为空!': 'Enter the IMEI',
  IMEI录入成功: 'IMEI recorded',
  IMEI录入失败: 'Failed to record the IMEI',
  'IMEI录入失败 ': 'Failed to record the IMEI ',
}
