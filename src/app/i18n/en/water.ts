export const lang = {
  修改: 'Edit',
  '删除水表成功 ': 'Water meter deleted ',
  '删除水表失败 ': 'Failed to delete the water meter. ',
  '修改水表失败 ': 'Failed to update the water meter. ',
  '水表表号错误 ': 'Wrong water meter number ',
  '无权操作此表(水表已存在但不在此账户下) ': 'No access to this meter (it exists under another account) ',
}
