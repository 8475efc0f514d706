// What is done to meters: tasks that a token carries out, and remote control.
import type { Amount, ByRole, Code, Id } from './common'
import type { Tokentype } from './tokenKinds'

export interface TaskRecord {
  payrecordid: Id
  pointid: Id
  metername?: string | null
  meterno?: string | null
  /** When it was paid or requested. */
  paytime?: string | null
  createtime?: string | null
  /** When the meter carried it out. */
  opttime?: string | null
  /** As in `tokentypes`. */
  tokentype: Code
  /** Yuan. */
  money?: Amount
  /** In m³ for a water meter. */
  kwh?: Amount
  /** Yuan per kWh; for `limitPower` the limit in W; for `switchBy…` the relay, where 0 closes it. */
  price?: Amount
  token?: string | null
  /** 0 waiting, 1 in progress, 2 finished, 9 delayed. */
  optstatus?: Code
  /** 1 success, 0 failure, 2 done by hand, 9 delayed, null not known yet. */
  excret?: Code
  /** The meter's answer: "Success", "ERROR…" or any text. */
  notes?: string | null
}

export interface TokenCommand extends ByRole {
  pointid: Id
  /** The service takes only `limitPower`, `clear…` and `switchBy…` as commands. */
  tokentype: Tokentype
  /** For `limitPower` the limit in W; for `switchBy…` 1 switches the supply on. */
  value: Amount
}

/** A remote command without a token. */
export interface RelayRecord {
  logtime?: string | null
  /** 0: the landlord switched the relay. */
  logtype?: Code
  /** 1 closed, any other open. */
  oprvalue?: Code
  /** When the meter carried it out. */
  oprtime?: string | null
}

/** A meter on the network; `address` is its `commaddress`. */
interface Remote {
  rtuid?: Id | null
  address?: string | null
  pointid: Id
  type?: Code
}

export interface RelayCommand extends Remote {
  on: boolean
}

export interface InstantQuery extends Remote, ByRole {
  sortType: 13
  /** 8 on iOS, else 6. */
  bending?: 8 | 6
}

export interface InstantReading {
  DataTime?: string | null
  /** Energy counted so far, kWh. */
  ZYBM?: Amount
  /** Power factor. */
  PF?: Amount
  /** Energy left to use, kWh. */
  RemainValue?: Amount
  /** Relay: 1 closed, 0 open. */
  CtrlStatus?: Code
  /** Currents (A) and voltages (V). Only three-phase meters have b and c. */
  Ia?: Amount
  Ua?: Amount
  Ib?: Amount
  Ub?: Amount
  Ic?: Amount
  Uc?: Amount
  /** Active power of all three phases, kW. */
  Result?: Amount
}
