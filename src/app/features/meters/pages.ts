// The pages of single meters differ in this.
import type { RefusalTexts } from '@/app/errmsg'
import type { Code, Id } from '@/app/records/common'
import type { MeterRecord } from '@/app/records/meter'
import { go } from '@/app/router'
import { setItem } from '@/app/storageHelper'
import { useStore } from '@/app/store'
import type { ServiceReply, ValueReply } from '@/app/store/call'
import { type Action, electricityOffer, type Offer, type Viewer } from './actions'

interface Here {
  pointid: string
  type: Code
}

export interface MeterPageKind {
  ask: (query: { pointid: Id; systemid: number }) => Promise<ValueReply<MeterRecord> | undefined>
  offer: (viewer: Viewer, meter: MeterRecord) => Offer
  /** Actions that open another page. */
  open: Partial<Record<Action, (here: Here) => void>>

  left: string
  /** Shown of apportion meters, from which nobody prepays. */
  total: string
  unit: string
  recorded: string
  metertype: string
  supply: string

  remove: (meter: { pointid: Id }) => Promise<ServiceReply | undefined>
  removal: { question: string; tick: string; done: string; refused: RefusalTexts }
}

export const electricityPage: MeterPageKind = {
  ask: query => useStore().AC_MeterDetail(query),
  offer: electricityOffer,
  open: {
    recharge({ pointid }) {
      // No payment is waiting for its result.
      void setItem('outtradenostatus', 0)
      void setItem('outtradeno', '')
      void go('openpay', { pointid })
    },
    costs: ({ pointid }) => void go('appdetail', { pointid }),
    fixedMode: ({ pointid }) => void go('fixedOpen', { pointid }),
    records: ({ pointid, type }) => void go('iossearch', { pointid, type }),
    history: ({ pointid }) => void go('history', { pointid }),
    edit: ({ pointid, type }) => void go('openeditmeter', { pointid, type }),
    shareCosts: ({ pointid, type }) => void go('appmodify', { pointid, type }),
  },

  left: '剩余电量',
  total: '总电量',
  unit: '（kWh）',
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
