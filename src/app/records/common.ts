// Types for the fields of all records. A field with only one possible value (`type: 0`) is required by the service.

/** A number, or its digits as text. Compare through `asNumber`, which doesn't take null or "" for 0. */
export type Code = number | string | null

/** Money, energy or water, as a number or as text. What the user typed is sent unchanged. */
export type Amount = number | string | null

/** Sent back as it came. */
export type Id = number | string

/** A text, or milliseconds since 1970. Read it through `parseServiceTime`. */
export type ServiceTime = string | number | null

export type NoFields = Record<string, never>

export interface ByRole {
  systemid: Code
}

export interface Page {
  /** Starts at 1. */
  pageNum: number
  pageSize: number
}

/** Both "YYYY-MM-DD HH:mm:ss". */
export interface Period {
  starttime: string
  endtime: string
}
