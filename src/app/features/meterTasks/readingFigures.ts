import type { InstantReading } from '@/app/records/task'
import { asNumber } from '@/app/util/asNumber'

export interface Figure {
  label: string
  value: string | number | null | undefined
  unit?: string
  /** `value` is a text for `lang`. */
  isWord?: boolean
  /** Emphasised. */
  isMain?: boolean
}

const relayStates = new Map<number | null, string>([
  [0, '断开'],
  [1, '闭合'],
])
const relayFigure = ({ CtrlStatus }: InstantReading): Figure => ({
  label: '继电器状态',
  value: relayStates.get(asNumber(CtrlStatus)),
  isWord: true,
})

const remainingFigure = ({ RemainValue }: InstantReading): Figure => ({
  label: '剩余电量',
  value: RemainValue,
  unit: 'kWh',
  isMain: true,
})

const phaseFigures = (name: string, amperes: Figure['value'], volts: Figure['value']): Figure[] => [
  { label: `${name}电流`, value: amperes, unit: 'A' },
  { label: `${name}电压`, value: volts, unit: 'V' },
]

const isGiven = (value: unknown) => value !== undefined && value !== null

export const figuresOf = (reading: InstantReading): Figure[] => {
  const { ZYBM, PF, Ia, Ua, Ib, Ub, Ic, Uc, Result } = reading
  return [
    { label: '总电量', value: ZYBM, unit: 'kWh' },
    { label: '功率因数', value: PF },
    remainingFigure(reading),
    relayFigure(reading),
    ...(isGiven(Ib)
      ? [
          ...phaseFigures('A相', Ia, Ua),
          ...phaseFigures('B相', Ib, Ub),
          ...(isGiven(Ic) ? phaseFigures('C相', Ic, Uc) : []),
          { label: '总有功功率', value: Result, unit: 'kW' },
        ]
      : phaseFigures('', Ia, Ua)),
  ]
}

/** The older pages show only one phase, and a calculated power. */
export const olderFiguresOf = (reading: InstantReading): Figure[] => {
  const [current, voltage] = phaseFigures('', reading.Ia, reading.Ua)
  return [
    { label: '总电量', value: reading.ZYBM },
    { label: '功率因素', value: reading.PF },
    remainingFigure(reading),
    relayFigure(reading),
    current!,
    { label: '瞬时功率', value: powerOf(reading), unit: 'W' },
    voltage!,
  ]
}

/** In W, rounded to two decimals; undefined if a field is missing. */
function powerOf({ Ia, Ua, PF }: InstantReading) {
  const power = Math.round(Number(Ia) * Number(Ua) * Number(PF) * 100) / 100
  return Number.isNaN(power) ? undefined : power
}
