import type { Amount, Code, Id, Page, Period } from './common'

/** An hour, a day or a month of an electricity meter's history. */
export interface EnergyPoint {
  begintime: string
  endtime?: string | null
  /** kWh. */
  importenergy?: Amount
}

/** The same for a water meter, in m³. */
export interface WaterDataPoint {
  datatime: string
  totalvalue?: Amount
  /** What remains of the prepaid water. */
  minflow?: Amount
}

export interface HistoryQuery extends Period, Page {
  pointid: Id
  /** The length of the period: 1 a day, 2 a month, 3 a year. */
  datatype: 1 | 2 | 3
  searchType: 0
  sortType: 1
  searchValue: ''
}

export interface MeterEnergyRow {
  metername?: string | null
  meternum?: string | null
  importenergy?: Amount
}

export interface EnergyAnalysisQuery {
  /** 2 a day, 3 a month. */
  datatype: 2 | 3
  /** "YYYY-MM-DD": the day, or the month's first. */
  querytime: string
  systemid: Code
}

export interface EnergyAnalysisRecord {
  /** Missing, or both 1: the analysis is finished. Only `result` 1: it is still running. Any other `result`: it has failed. */
  svrstatus?: { result?: Code; status?: Code } | null
  suggestlist?: string[] | null
  sumlist?: AnalysisItem[] | null
  datalist?: AnalysisChartData | null
}

export interface AnalysisItem {
  name: string
  value: Amount
}

export interface AnalysisChartData {
  listitem?: AnalysisItem[] | null
  yunit?: string | null
}
