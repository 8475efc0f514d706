// What differs between the page of an electricity meter and that of a water meter.
import { moreErrors, type RefusalTexts } from '@/app/errmsg'
import { useRecharges } from '@/app/features/recharge/recharges'
import type { Code, Id } from '@/app/records/common'
import type { MeterRecord } from '@/app/records/meter'
import { go } from '@/app/router'
import { useStore } from '@/app/store'
import type { ServiceReply, ValueReply } from '@/app/store/call'
import { type Action, actionTexts, electricityOffer, type Offer, type Viewer, waterOffer } from './actions'

interface Here {
  pointid: string
  type: Code
}

interface Figure {
  label: string
  unit: string
}

export interface MeterPageKind {
  ask: (query: { pointid: Id; systemid: number }) => Promise<ValueReply<MeterRecord> | undefined>
  offer: (viewer: Viewer, meter: MeterRecord) => Offer
  texts: Record<Action, string>
  /** Actions that open another page. */
  open: Partial<Record<Action, (here: Here) => void>>
  /** Pulling the page down asks for the meter again. */
  refreshes: boolean

  left: Figure
  /** What apportion meters show in place of `left`: nothing is prepaid on them. */
  total: Figure & { none: string }
  recorded: string
  metertype: string
  /** The label of the relay's state. Water meters have no relay. */
  supply?: string

  remove: (meter: { pointid: Id }) => Promise<ServiceReply | undefined>
  removal: { question: string; tick: string; done: string; refused: RefusalTexts }
}

export const electricityPage: MeterPageKind = {
  ask: query => useStore().AC_MeterDetail(query),
  offer: electricityOffer,
  texts: actionTexts,
  open: {
    recharge({ pointid }) {
      // A payment that was made before is no longer looked up.
      useRecharges().forget()
      void go('openpay', { pointid })
    },
    costs: ({ pointid }) => void go('appdetail', { pointid }),
    fixedMode: ({ pointid }) => void go('fixedOpen', { pointid }),
    records: ({ pointid, type }) => void go('iossearch', { pointid, type }),
    history: ({ pointid }) => void go('history', { pointid }),
    edit: ({ pointid, type }) => void go('openeditmeter', { pointid, type }),
    shareCosts: ({ pointid, type }) => void go('appmodify', { pointid, type }),
  },
  refreshes: true,

  left: { label: '剩余电量', unit: '（kWh）' },
  total: { label: '总电量', unit: '（kWh）', none: '0.00' },
  recorded: '电量记录时间',
  metertype: '电表类型 ',
  supply: '继电器状态',

  remove: meter => useStore().AC_delMeter(meter),
  removal: {
    question: '确认删除该电表',
    tick: '确认删除该电表                ',
    done: '删除电表成功 ',
    refused: { prefix: '删除电表失败 ' },
  },
}

const { MeterExist, MeterOutOfControl } = moreErrors.water

export const waterPage: MeterPageKind = {
  ask: query => useStore().AC_WaterMeterDetail(query),
  offer: waterOffer,
  texts: { ...actionTexts, edit: '修改', remove: '删除' },
  open: {
    recharge: ({ pointid, type }) => void go('waterpay', { pointid, type }),
    records: ({ pointid }) => void go('watersearch', { pointid }),
    history: ({ pointid }) => void go('waterhistory', { pointid }),
    edit: ({ pointid, type }) => void go('watermodify', { pointid, type }),
    shareCosts: ({ pointid, type }) => void go('appmodify', { pointid, type, page: 'waterdetail' }),
  },
  refreshes: false,

  left: { label: '剩余水量', unit: '(m³)' },
  total: { label: '总水量', unit: '（m³）', none: '--' },
  recorded: '水量记录时间',
  metertype: '水表类型',

  remove: meter => useStore().AC_delWaterMeter(meter),
  removal: {
    question: '确认删除该水表',
    tick: '确认删除该水表                ',
    done: '删除水表成功 ',
    refused: { prefix: '删除水表失败 ', extra: { MeterExist, MeterOutOfControl } },
  },
}
