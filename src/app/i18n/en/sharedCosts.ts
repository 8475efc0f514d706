export const lang = {
  '按用电量：': 'By consumption ',
  清理公摊: 'Clear the Public Fees',
  清公摊: 'Clear the public fees',
  是否清理该公摊表: 'Let this meter off all public fees that it still owes?',
  清公摊费成功: 'Public fees cleared',
  清公摊费失败: 'Failed to clear the public fees',

  // A meter that rooms share
  添加设备成功: 'Meter added',
  '添加设备失败 ': 'Failed to add the meter ',
  '权重值错误!': ': enter a weight',
  '权重值必须为数值!': ': the weight must be a number',
  '1≤权重值≤99!': ': the weight must be from 1 to 99',
}
