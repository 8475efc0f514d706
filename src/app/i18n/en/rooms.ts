export const lang = {
  '（': ' (',
  '）': ')',
  '！': ' ',
  '剩余：': 'Remaining: ',
  '月 ': ' months',
  点击新增电表: 'Add a meter',
  点击新增水表: 'Add a water meter',
  此房间无电表: 'This room has no meter',
  此房间无水表: 'This room has no water meter',
  房东的消息加载失败: "Your landlord's message did not load",
}
