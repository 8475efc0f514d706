export const lang = {
  在线咨询暂未开通: 'The support chat is not available yet',
}
