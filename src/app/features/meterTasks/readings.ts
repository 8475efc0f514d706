// What a meter measures at a moment, as a row of labels with their values.
import type { InstantReading } from '@/app/records/task'
import { code } from '@/app/util/code'

export interface Figure {
  label: string
  value: string | number | null | undefined
  unit?: string
  /** The value is a word to be translated, not a measure. */
  word?: boolean
  /** The figure that people look for first. */
  main?: boolean
}

const relay = ({ CtrlStatus }: InstantReading): Figure => {
  const state = code(CtrlStatus)
  return { label: '继电器状态', value: state === 1 ? '闭合' : state === 0 ? '断开' : undefined, word: true }
}

const left = ({ RemainValue }: InstantReading): Figure => ({ label: '剩余电量', value: RemainValue, unit: 'kWh', main: true })

const phase = (name: string, amperes: Figure['value'], volts: Figure['value']): Figure[] => [
  { label: `${name}电流`, value: amperes, unit: 'A' },
  { label: `${name}电压`, value: volts, unit: 'V' },
]

const given = (value: unknown) => value !== undefined && value !== null

/** The figures of a meter, for each phase that it has. */
export const figures = (reading: InstantReading): Figure[] => {
  const { ZYBM, PF, Ia, Ua, Ib, Ub, Ic, Uc, Result } = reading
  return [
    { label: '总电量', value: ZYBM, unit: 'kWh' },
    { label: '功率因数', value: PF },
    left(reading),
    relay(reading),
    ...(given(Ib)
      ? [
          ...phase('A相', Ia, Ua),
          ...phase('B相', Ib, Ub),
          ...(given(Ic) ? phase('C相', Ic, Uc) : []),
          { label: '总有功功率', value: Result, unit: 'kW' },
        ]
      : phase('', Ia, Ua)),
  ]
}

/** The figures on the older pages: those of one phase, and the power worked out from them. */
export const olderFigures = (reading: InstantReading): Figure[] => {
  const [current, voltage] = phase('', reading.Ia, reading.Ua)
  return [
    { label: '总电量', value: reading.ZYBM },
    { label: '功率因素', value: reading.PF },
    left(reading),
    relay(reading),
    current!,
    { label: '瞬时功率', value: powerOf(reading), unit: 'W' },
    voltage!,
  ]
}

/** In W, to two decimals; unknown where a factor is missing. */
function powerOf({ Ia, Ua, PF }: InstantReading) {
  const power = Math.round(Number(Ia) * Number(Ua) * Number(PF) * 100) / 100
  return Number.isNaN(power) ? undefined : power
}
