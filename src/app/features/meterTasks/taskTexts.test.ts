import { expect, test } from 'vitest'
import type { TaskRecord } from '@/app/records/task'
import {
  replyText,
  canBeConfirmed,
  findTaskKind,
  allMetersOptions,
  oneMeterOptions,
  waterMeterOptions,
  olderTaskRowOptions,
  progressText,
  switchText,
} from './taskTexts'

const task = (fields: Partial<TaskRecord>): TaskRecord => ({ payrecordid: 1, pointid: 1, tokentype: 1, ...fields })
const amounts = (fields: Partial<TaskRecord>, options = oneMeterOptions) =>
  findTaskKind(task(fields), options)
    ?.formatAmounts?.(task(fields))
    .map(pieces => pieces.join(''))

test.each<[Partial<TaskRecord>, string[] | undefined]>([
  [{ money: 100, kwh: '10', price: 0.5 }, ['充值金额：100元', '充值电量：10kWh(单位0.5元/kWh)']],
  [{ money: 0, kwh: '', price: null }, ['充值金额：--元', '充值电量：--kWh(单位--元/kWh)']],
  [{ tokentype: '3', price: 5000 }, ['功率门限值：5000W']],
  [{ tokentype: 3, price: 0 }, ['功率门限值：--W']],
  [{ tokentype: 4, kwh: 2, price: '1.5' }, ['清除金额：3.00元', '清除电量：2kWh(单位1.5元/kWh)']],
  [{ tokentype: 4, kwh: 2 }, ['清除金额：0.00元', '清除电量：2kWh(单位--元/kWh)']],
  [{ tokentype: 4, price: 1.5 }, ['清除金额：--元', '清除电量：--kWh(单位1.5元/kWh)']],
  [{ tokentype: 6, price: 0 }, undefined],
])('a task with %o shows the lines %j', (fields, lines) => expect(amounts(fields)).toEqual(lines))

test('the older lists know fewer kinds of task, and take the code 6 for a change of the key', () => {
  const titles = (options: typeof olderTaskRowOptions) =>
    [6, 7, 8, 10].map(tokentype => findTaskKind(task({ tokentype }), options)?.title)
  expect(titles(oneMeterOptions)).toEqual(['房东控制继电器', '房客控制继电器', '修改秘钥', undefined])
  expect(titles(olderTaskRowOptions)).toEqual(['修改秘钥', undefined, undefined, undefined])
  expect(amounts({ tokentype: 3, price: 5000 }, olderTaskRowOptions)).toBeUndefined()
  expect(amounts({ money: '30', kwh: 6.67, price: 0 }, waterMeterOptions)).toEqual([
    '充值金额：30元',
    '充值水量：6.67m³(单位--元/m³)',
  ])
})

test('a task stores 0 for switching on, a remote command stores 1', () => {
  expect([0, '0', 1, undefined, ''].map(price => switchText(price, 0))).toEqual(['合闸', '合闸', '拉闸', '拉闸', '拉闸'])
  expect([1, '1', 0, null].map(oprvalue => switchText(oprvalue, 1))).toEqual(['合闸', '合闸', '拉闸', '拉闸'])
})

test.each([
  [0, 1, '等待执行', '等待执行'],
  [1, null, '正在操作', '正在操作'],
  ['2', '1', '成功', '成功'],
  [2, 0, '失败', '失败'],
  [2, null, '未知', '未知'],
  [2, 2, '', ''],
  [9, 9, '延迟操作', ''],
  [9, 1, '', ''],
  [undefined, undefined, '', ''],
])(
  'the state %s with the result %s is shown as "%s" for one meter, and as "%s" in a list of many',
  (optstatus, excret, one, many) =>
    expect([oneMeterOptions, allMetersOptions].map(options => progressText(task({ optstatus, excret }), options))).toEqual([
      one,
      many,
    ]),
)

test.each([
  ['ERROR150', '命令已使用'],
  ['Success', '成功'],
  ['success', 'success'],
  ['constructor', 'constructor'],
  [null, ''],
])('the reply %s of a meter is shown as "%s"', (notes, text) => expect(replyText(task({ notes }))).toBe(text))

test('lets users confirm that they have typed a token only for three-phase meters', () => {
  const states = [0, 1, 9, undefined, '2'].map(optstatus => task({ optstatus }))
  expect(states.map(state => canBeConfirmed(state, '17'))).toEqual([true, true, true, true, false])
  expect(canBeConfirmed(states[0]!, 11)).toBe(false)
})
