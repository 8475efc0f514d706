// What the older pages about rent show for each meter: samples that differ by their number alone. They stay Chinese.

/** What stands at the end of a line, in the colour of its tone. */
type End = { text: string; tone?: 'teal' | 'yellow' }

export interface Sample {
  title: string
  below: string
  state: End
  lines: [start: string, end?: End][]
}

const room = (place: number) => `${place}、30${place}房间房租协议`
const meter = (place: number) => `关联表号: 4300000000${place}`
const period = '起始日期: 2017.01.02~2017.04.09'
const inForce: End = { text: ' 生效中', tone: 'teal' }

/** Places count from 1. */
export const agreement = (place: number): Sample => ({
  title: `${room(place)} [租金600元]`,
  below: period,
  state: inForce,
  lines: [['下次缴费日期: 2019.04.09'], ['下次缴费金额: 600元']],
})

export const payment = (place: number): Sample => ({
  title: `${room(place)} [租金600元]`,
  below: meter(place),
  state: { text: ' 充值成功', tone: 'teal' },
  lines: [['支付时间: 2019.04.09', { text: ' +800元', tone: 'yellow' }]],
})

export const rentOfRoom = (place: number): Sample => ({
  title: room(place),
  below: period,
  state: inForce,
  lines: [
    [meter(place), { text: ' 总金额: 3000元' }],
    ['租金: 600元', { text: ' 已支付: 1200元' }],
    ['预租: 2个月', { text: ' 剩余需支付: 1800元' }],
  ],
})
