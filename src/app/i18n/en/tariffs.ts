// Tariffs, fixed-consumption modes and the minimum recharge.
// prettier-ignore
export const lang = {
  '电价': 'Price',
  '水价': 'Water price',
  '修改电价失败': 'Failed to update the price',
  '修改水价失败 ': 'Failed to update the water price. ',
  '水价名称不能为空!': 'Please enter the water price name',
  '水价名称应不超过20个字符': 'The water price name can have up to 20 characters',
  '水价金额不能为空!': 'Please enter the water price',
  '水价金额输入应为数字且小数点后不超过2位！': 'The water price must be a number with up to 2 decimals',

  '房客最小充值金额': 'Minimum Recharge',
  '最小金额': 'Minimum amount',
  '最小金额还未设置': 'No minimum amount is set yet',
  '获取设置最小金额失败': 'Failed to load the minimum amount',
  '获取设置最小金额失败 ': 'Failed to load the minimum amount ',
  '设置最小金额成功': 'Minimum amount saved',
  '设置最小金额失败': 'Failed to save the minimum amount',
  '设置最小金额失败 ': 'Failed to save the minimum amount ',
  '最小金额不能为空!': 'Enter the minimum amount',
  '最小金额异常': 'The minimum amount cannot be negative',
  '最小金额必须为非负整数！': 'The minimum amount must be a whole number, 0 or more',

  '没有收到充值结果，请核对到期日期后再充值': 'No answer came. Check the due date before you recharge again',
}
