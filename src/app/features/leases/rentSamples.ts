// Sample data for the drafts of pages about rent, which load no leases or payments. It stays Chinese.

type LineEnd = { text: string; tone?: 'teal' | 'yellow' }

export interface Sample {
  title: string
  subtitle: string
  state: LineEnd
  lines: [start: string, end?: LineEnd][]
}

const leaseTitle = (position: number) => `${position}、30${position}房间房租协议`
const meterText = (position: number) => `关联表号: 4300000000${position}`
const periodText = '起始日期: 2017.01.02~2017.04.09'
const activeState: LineEnd = { text: ' 生效中', tone: 'teal' }

/** `position` counts from 1. */
export const leaseSample = (position: number): Sample => ({
  title: `${leaseTitle(position)} [租金600元]`,
  subtitle: periodText,
  state: activeState,
  lines: [['下次缴费日期: 2019.04.09'], ['下次缴费金额: 600元']],
})

export const paymentSample = (position: number): Sample => ({
  title: `${leaseTitle(position)} [租金600元]`,
  subtitle: meterText(position),
  state: { text: ' 充值成功', tone: 'teal' },
  lines: [['支付时间: 2019.04.09', { text: ' +800元', tone: 'yellow' }]],
})

export const roomRentSample = (position: number): Sample => ({
  title: leaseTitle(position),
  subtitle: periodText,
  state: activeState,
  lines: [
    [meterText(position), { text: ' 总金额: 3000元' }],
    ['租金: 600元', { text: ' 已支付: 1200元' }],
    ['预租: 2个月', { text: ' 剩余需支付: 1800元' }],
  ],
})
