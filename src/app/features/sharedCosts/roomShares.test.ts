import { expect, test } from 'vitest'
import { sharesOf, validateWeight } from './roomShares'

test('ticks the rooms that share the cost, and gives them a weight of 1 if theirs is missing', () => {
  const rooms = [1, 2, 3, 4].map(id => ({ id, name: `${id}` }))
  const settings = [
    { roomid: '2', weight: 30 },
    { roomid: 3, weight: 0 },
    { roomid: 9, weight: 5 },
  ]
  const choices = (...shares: Parameters<typeof sharesOf>) => sharesOf(...shares).map(({ checked, weight }) => [checked, weight])
  expect(choices(rooms, settings)).toEqual([[false, 1], [true, 30], [true, 1], [false, 1]]) // prettier-ignore
  expect(choices(rooms.slice(0, 1))).toEqual([[false, '']])
})

test.each([
  ['', '权重值错误!'],
  [null, '权重值错误!'],
  ['5.5', '权重值必须为数值!'],
  ['-5', '权重值必须为数值!'],
  ['0', '1≤权重值≤99!'],
  ['100', '1≤权重值≤99!'],
  ['05', undefined],
  [99, undefined],
])('checks the weight %j: %s', (weight, error) => {
  expect(validateWeight({ weight })).toBe(error)
})
