// The older monitoring pages stay Chinese; only the app's messages on them are translated.
export const lang = {
  指令已发送: 'The command was sent',
  定时方案暂不能保存: 'Timer plans can’t be saved yet',
}
