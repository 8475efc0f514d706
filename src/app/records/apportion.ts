// Costs that several rooms share.
import type { Amount, Code, Id, Page } from './common'

/** One meter's part in a shared cost. */
export interface ApportionEntry {
  /** The shared cost. The `pointid` of its apportion meter stands for it, too. */
  apid: Id
  /** 1 by average, 2 by consumption, 3 agreed otherwise. */
  type: Code
  /** Day of the month when the cost is shared out. */
  calctime: Code
  pointid?: Id | null
}

/** `pointidlist` holds all meters of the shared cost; `aptype` and `aptimenum` are `type` and `calctime` of `ApportionEntry`. */
export interface ApportionUpdate {
  apid: Id
  aptype: Code
  aptimenum: Code
  pointidlist: Id[]
}

/** A fee charged to a meter. Money is in yuan. */
export interface ApportionFeeRecord {
  apportionid: Id
  pointid: Id
  meterno?: string | null
  metername?: string | null
  /** The apportion meter that charged it. */
  apmeterno?: string | null
  apmetername?: string | null
  createtime?: string | null
  /** The whole cost. */
  totoalmoney?: Amount
  /** This meter's share of it. */
  apvalue?: Amount
  /** As in `ApportionEntry`. */
  type?: Code
  /** The order that paid it; null while it is unpaid. */
  payrecordid?: Id | null
}

/** For the fees of a meter that takes part (`pointid`), or of an apportion meter (`apid`). */
export interface ApportionFeeQuery extends Partial<Page> {
  pointid?: Id
  apid?: Id
  /** 0 unpaid, 1 paid. */
  paystatus: 0 | 1
}

export interface ApportionShare {
  roomid: Id
  /** 1 to 99: the room's share in relation to the other rooms. */
  weight: Amount
}
