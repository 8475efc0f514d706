// The older monitoring pages stay Chinese; what the app answers on them doesn't.
export const lang = {
  指令已发送: 'The command was sent',
  定时方案暂不能保存: 'Timer plans can’t be saved yet',
}
