// What can be done with a meter from its own page: by whom, and in which order it is offered.
import { Edition, type EditionCode } from '@/app/features/edition/edition'
import type { Code } from '@/app/records/common'
import type { MeterRecord } from '@/app/records/meter'
import { Menutype } from '@/app/resources'
import { code } from '@/app/util/code'
import { MeterKind } from './state'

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

export interface Offer {
  /** Buttons below the meter. */
  row: Action[]
  /** The landlord's menu; who has one may also edit the meter. */
  menu: Action[]
}

export interface Viewer {
  role: number | null
  edition: EditionCode
  /** Nobody knows whether the supply is on: the user may switch it either way. */
  supplyInDoubt?: boolean
  /** 9: the meter is seen as an apportion meter. The page that opens it decides, not its record. */
  type: Code
}

/** Apportion meters measure a cost that several rooms share. */
export const isApportion = ({ type }: Pick<Viewer, 'type'>) => code(type) === 9

const when = (offered: boolean, ...actions: Action[]) => (offered ? actions : [])

/** Whether the supply is switched by tokens. If not, only the landlord switches it, and at once. */
export const switchedByToken = ({ cantokenrelay }: MeterRecord) => code(cantokenrelay) === 1

export function electricityOffer(viewer: Viewer, meter: MeterRecord): Offer {
  const landlord = viewer.role === Menutype.Landlord
  if (!landlord && viewer.role !== Menutype.Tenant) return { row: [], menu: [] }

  const apportion = isApportion(viewer)
  const kind = code(meter.metertype)
  const keypad = kind === MeterKind.Keypad

  const hasFixedMode = (meter.fixmid ?? null) !== null
  const switches = landlord ? !keypad : switchedByToken(meter)
  const supply = code(meter.ctrlstatus) ?? 0
  const canBe = (state: number) => supply === state || !!viewer.supplyInDoubt

  const row: Action[] = [
    apportion ? 'costs' : 'recharge',
    ...when(hasFixedMode && (!landlord || keypad || viewer.edition === Edition.Abroad), 'fixedMode'),
    'records',
    ...when(switches && canBe(0), 'powerOn'),
    ...when(switches && canBe(1), 'powerOff'),
    'history',
  ]
  if (!landlord) return { row, menu: [] }

  const noticesTheft = keypad || kind === MeterKind.ThreePhase
  const menu: Action[] = apportion
    ? ['shareCosts', 'remove']
    : ['clearEnergy', ...when(noticesTheft, 'clearTheft'), 'powerLimit', 'remove']
  return { row, menu }
}

/** Water meters take no commands: whoever sees one may look at its records. */
export function waterOffer(viewer: Viewer): Offer {
  const apportion = isApportion(viewer)
  return {
    row: [...when(!apportion, 'recharge'), 'records', 'history'],
    menu: viewer.role === Menutype.Landlord ? [...when(apportion, 'shareCosts'), 'remove'] : [],
  }
}
