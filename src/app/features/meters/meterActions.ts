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
  buttons: Action[]
  /** For landlords. If it isn't empty, the page also offers to edit the meter. */
  menu: Action[]
}

export interface Viewer {
  role: number | null
  edition: EditionCode
  /** The user can then switch the supply both on and off. */
  isSupplyUnknown?: boolean
  /** 9 shows the meter as an apportion meter. This comes from the page's parameters, not from the record. */
  type: Code
}

export const isApportionMeter = ({ type }: Pick<Viewer, 'type'>) => asNumber(type) === 9

const actionsIf = (offered: boolean, ...actions: Action[]) => (offered ? actions : [])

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

/** Water meters take no commands, so all roles get the same buttons. */
export function waterActions(viewer: Viewer): AvailableActions {
  const isApportion = isApportionMeter(viewer)
  return {
    buttons: [...actionsIf(!isApportion, 'recharge'), 'records', 'history'],
    menu: viewer.role === Menutype.Landlord ? [...actionsIf(isApportion, 'shareCosts'), 'remove'] : [],
  }
}
