// The laboratory, where new features can be tried.
export const lang = {
  Quilo功能实验室: 'Quilo lab',
  欢迎提前体验新功能: 'Try what is not released yet',
  用电智能分析: 'Smart energy analysis',
  新功能: 'New feature',
  敬请期待: 'Coming soon',
  新功能目前试用: 'These features are on trial.',
  如有问题请反馈: 'Please tell us what goes wrong.',

  日汇总: 'By day',
  月汇总: 'By month',
  用电分类: 'Energy by use',
  分类总结: 'Summary',
  每日用电建议: 'Advice for every day',
  每月用电建议: 'Advice for every month',
  销量: 'Energy',
  '获取数据失败:': 'The analysis failed: ',
  '获取数据失败!': 'The analysis failed',
  '获取数据异常!': 'No analysis came. Please try again',
  '获取数据超时!': 'The analysis takes its time. Please try again later',
}
