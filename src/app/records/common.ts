// The kinds of value that records are made of. A field typed with one value only (`type: 0`) is wanted by the service and
// always the same.

/** A number or its digits in a text: compare through `asNumber` (util/asNumber.ts), which keeps nothing apart from 0. */
export type Code = number | string | null

/** Money, energy or water: a number or a decimal text. What a user typed is sent as it was typed. */
export type Amount = number | string | null

/** Handed back as it came, never read. */
export type Id = number | string

/** A request that says nothing: `{}`. */
export type NoFields = Record<string, never>

/** For calls that take their path from the caller's role (Menutype). */
export interface ByRole {
  systemid: Code
}

export interface Page {
  /** From 1. */
  pageNum: number
  pageSize: number
}

/** Both "YYYY-MM-DD HH:mm:ss". */
export interface Period {
  starttime: string
  endtime: string
}
