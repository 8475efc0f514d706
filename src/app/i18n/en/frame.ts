export const lang = {
  重新加载: 'Try again',
  处理成功: 'Done',
}
