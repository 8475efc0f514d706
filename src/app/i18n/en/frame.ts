export const lang = {
  重新加载: 'Try again',
}
