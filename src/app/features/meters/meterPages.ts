import { extraErrors, type RefusalTexts } from '@/app/errmsg'
import { openElectricityRecharge } from '@/app/features/recharge/openElectricityRecharge'
import type { Id } from '@/app/records/common'
import type { MeterRecord } from '@/app/records/meter'
import { go } from '@/app/router'
import type { MeterParams } from '@/app/screenParams'
import { useStore } from '@/app/store'
import type { ServiceReply, ValueReply } from '@/app/store/call'
import { type Action, actionTexts, electricityActions, type AvailableActions, type Viewer, waterActions } from './meterActions'

interface FigureLabel {
  label: string
  unit: string
}

export interface MeterPageConfig {
  loadMeter: (query: { pointid: Id; systemid: number }) => Promise<ValueReply<MeterRecord> | undefined>
  findActions: (viewer: Viewer, meter: MeterRecord) => AvailableActions
  texts: Record<Action, string>
  open: Partial<Record<Action, (here: MeterParams) => void>>
  canRefresh: boolean

  remaining: FigureLabel
  /** Apportion meters show this instead of `remaining`: they have no prepaid energy. */
  total: FigureLabel & { noneText: string }
  recordTimeLabel: string
  metertypeLabel: string
  /** For the state of the relay. Water meters have none. */
  supplyLabel?: string

  remove: (meter: { pointid: Id }) => Promise<ServiceReply | undefined>
  removalTexts: { question: string; tickText: string; successText: string; refusalTexts: RefusalTexts }
}

export const electricityPage: MeterPageConfig = {
  loadMeter: query => useStore().AC_MeterDetail(query),
  findActions: electricityActions,
  texts: actionTexts,
  open: {
    recharge: ({ pointid }) => openElectricityRecharge(pointid),
    costs: ({ pointid }) => void go('appdetail', { pointid }),
    fixedMode: ({ pointid }) => void go('fixedOpen', { pointid }),
    records: ({ pointid, type }) => void go('iossearch', { pointid, type }),
    history: ({ pointid }) => void go('history', { pointid }),
    edit: ({ pointid, type }) => void go('openeditmeter', { pointid, type }),
    shareCosts: ({ pointid, type }) => void go('appmodify', { pointid, type }),
  },
  canRefresh: true,

  remaining: { label: '剩余电量', unit: '（kWh）' },
  total: { label: '总电量', unit: '（kWh）', noneText: '0.00' },
  recordTimeLabel: '电量记录时间',
  metertypeLabel: '电表类型 ',
  supplyLabel: '继电器状态',

  remove: meter => useStore().AC_delMeter(meter),
  removalTexts: {
    question: '确认删除该电表',
    tickText: '确认删除该电表                ',
    successText: '删除电表成功 ',
    refusalTexts: { prefix: '删除电表失败 ' },
  },
}

const { MeterExist, MeterOutOfControl } = extraErrors.water

export const waterPage: MeterPageConfig = {
  loadMeter: query => useStore().AC_WaterMeterDetail(query),
  findActions: waterActions,
  texts: { ...actionTexts, edit: '修改', remove: '删除' },
  open: {
    recharge: ({ pointid, type }) => void go('waterpay', { pointid, type }),
    records: ({ pointid }) => void go('watersearch', { pointid }),
    history: ({ pointid }) => void go('waterhistory', { pointid }),
    edit: ({ pointid, type }) => void go('watermodify', { pointid, type }),
    shareCosts: ({ pointid, type }) => void go('appmodify', { pointid, type, page: 'waterdetail' }),
  },
  canRefresh: false,

  remaining: { label: '剩余水量', unit: '(m³)' },
  total: { label: '总水量', unit: '（m³）', noneText: '--' },
  recordTimeLabel: '水量记录时间',
  metertypeLabel: '水表类型',

  remove: meter => useStore().AC_delWaterMeter(meter),
  removalTexts: {
    question: '确认删除该水表',
    tickText: '确认删除该水表                ',
    successText: '删除水表成功 ',
    refusalTexts: { prefix: '删除水表失败 ', extra: { MeterExist, MeterOutOfControl } },
  },
}
