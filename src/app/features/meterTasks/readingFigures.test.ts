import { expect, test } from 'vitest'
import type { InstantReading } from '@/app/records/task'
import { type Figure, figuresOf, olderFiguresOf } from './readingFigures'

const onePhaseReading: InstantReading = { ZYBM: 12.5, PF: '0.98', RemainValue: 3, CtrlStatus: '1', Ia: 1.5, Ua: 220.1 }
const formatFigures = (list: Figure[]) => list.map(({ label, value, unit = '' }) => `${label} ${value ?? ''}${unit}`).join(', ')
const common = '总电量 12.5kWh, 功率因数 0.98, 剩余电量 3kWh, 继电器状态 闭合'

test.each<[string, Partial<InstantReading>, string]>([
  ['one phase', { Ib: null }, '电流 1.5A, 电压 220.1V'],
  ['two phases', { Ib: 2, Ub: 219, Result: 0.7 }, 'A相电流 1.5A, A相电压 220.1V, B相电流 2A, B相电压 219V, 总有功功率 0.7kW'],
  [
    'three phases',
    { Ib: 0, Ub: 219, Ic: 3, Uc: 221 },
    'A相电流 1.5A, A相电压 220.1V, B相电流 0A, B相电压 219V, C相电流 3A, C相电压 221V, 总有功功率 kW',
  ],
])('lists the figures of a reading for %s', (_, changes, phases) =>
  expect(formatFigures(figuresOf({ ...onePhaseReading, ...changes }))).toBe(`${common}, ${phases}`),
)

test('shows no text for an unknown state of the relay', () => {
  const relay = (CtrlStatus?: number) => figuresOf({ CtrlStatus }).find(({ label }) => label === '继电器状态')!.value
  expect([0, 2, undefined].map(relay)).toEqual(['断开', undefined, undefined])
})

test.each<[Partial<InstantReading>, number | undefined]>([
  [{}, 323.55],
  [{ Ia: 0 }, 0],
  [{ PF: null }, 0],
  [{ Ua: undefined }, undefined],
])('on the older pages, a reading with %o has a power of %s W', (changes, power) =>
  expect(olderFiguresOf({ ...onePhaseReading, ...changes }).find(({ unit }) => unit === 'W')!.value).toBe(power),
)
