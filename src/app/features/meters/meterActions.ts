// What can be done with a meter from its own page: by whom, and in which order it is offered.
import { Edition, type EditionCode } from '@/app/features/edition/edition'
import type { Code } from '@/app/records/common'
import type { MeterRecord } from '@/app/records/meter'
import { Menutype } from '@/app/resources'
import { asNumber } from '@/app/util/asNumber'
import { MeterKind } from './meterState'

export const actionTexts = {
  recharge: '充 值',
  costs: '详 情',
  fixedMode: '固定消费',
  records: '查 询',
  powerOn: '通 电',
  powerOff: '断 电',
  history: '历 史',

  edit: '  修改',
  shareCosts: '公摊配置',
  clearEnergy: '清电量',
  clearTheft: '清窃电',
  powerLimit: '功率门限',
  remove: '删除电表',
} as const

export type Action = keyof typeof actionTexts

export interface AvailableActions {
  /** Buttons below the meter. */
  buttons: Action[]
  /** The landlord's menu; who has one may also edit the meter. */
  menu: Action[]
}

export interface Viewer {
  role: number | null
  edition: EditionCode
  /** Nobody knows whether the supply is on: the user may switch it either way. */
  isSupplyUnknown?: boolean
  /** 9: the meter is seen as an apportion meter. The page that opens it decides, not its record. */
  type: Code
}

/** Apportion meters measure a cost that several rooms share. */
export const isApportionMeter = ({ type }: Pick<Viewer, 'type'>) => asNumber(type) === 9

const actionsIf = (offered: boolean, ...actions: Action[]) => (offered ? actions : [])

/** Whether the supply is switched by tokens. If not, only the landlord switches it, and at once. */
export const isSwitchedByToken = ({ cantokenrelay }: MeterRecord) => asNumber(cantokenrelay) === 1

export function electricityActions(viewer: Viewer, meter: MeterRecord): AvailableActions {
  const isLandlord = viewer.role === Menutype.Landlord
  if (!isLandlord && viewer.role !== Menutype.Tenant) return { buttons: [], menu: [] }

  const isApportion = isApportionMeter(viewer)
  const kind = asNumber(meter.metertype)
  const isKeypad = kind === MeterKind.Keypad

  const hasFixedMode = (meter.fixmid ?? null) !== null
  const canSwitch = isLandlord ? !isKeypad : isSwitchedByToken(meter)
  const supply = asNumber(meter.ctrlstatus) ?? 0
  const couldSupplyBe = (state: number) => supply === state || !!viewer.isSupplyUnknown

  const buttons: Action[] = [
    isApportion ? 'costs' : 'recharge',
    ...actionsIf(hasFixedMode && (!isLandlord || isKeypad || viewer.edition === Edition.Abroad), 'fixedMode'),
    'records',
    ...actionsIf(canSwitch && couldSupplyBe(0), 'powerOn'),
    ...actionsIf(canSwitch && couldSupplyBe(1), 'powerOff'),
    'history',
  ]
  if (!isLandlord) return { buttons, menu: [] }

  const canDetectTheft = isKeypad || kind === MeterKind.ThreePhase
  const menu: Action[] = isApportion
    ? ['shareCosts', 'remove']
    : ['clearEnergy', ...actionsIf(canDetectTheft, 'clearTheft'), 'powerLimit', 'remove']
  return { buttons, menu }
}

/** Water meters take no commands: whoever sees one may look at its records. */
export function waterActions(viewer: Viewer): AvailableActions {
  const isApportion = isApportionMeter(viewer)
  return {
    buttons: [...actionsIf(!isApportion, 'recharge'), 'records', 'history'],
    menu: viewer.role === Menutype.Landlord ? [...actionsIf(isApportion, 'shareCosts'), 'remove'] : [],
  }
}
