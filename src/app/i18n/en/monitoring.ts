// The older monitoring pages and the developers' own.
export const lang = {
  '查询结果：共': 'Found: ',
  条: ' devices',
  '生产部-贴片车间-': 'Production, SMT shop: ',
  '运行数据》': 'Running data ›',
  '编号：': 'No.: ',
  '设备状态：': 'State: ',
  '总电量：': 'Energy: ',
  '设备IP：': 'IP: ',
  '控制模式：': 'Mode: ',
  '远程开关：': 'Switch: ',
  开: 'On',
  关: 'Off',
  正常: 'Normal',
  故障: 'Fault',
  手动模式: 'Manual',
  自动模式: 'Automatic',
  漏电流: 'Leakage',
  权限验证: 'Permission needed',
  '您好！远程开/关将直接改变设备运行状态，需进行权限验证，请谨慎操作':
    'This switches the device at once. Enter an account that may do so, and take care.',
  指令已发送: 'The command was sent',
}
