import type { Id } from '@/app/records/common'

/** One of a list that a form lets the user choose from. */
export interface Choice {
  title: string
  value: Id
}

/**
 * What there is to choose from after it was asked for again. No answer takes nothing away; nor does it tell that there is still
 * none.
 */
export const orKnown = <Row>(answered: Row[] | undefined, before: Row[] | undefined) =>
  answered ?? (before?.length ? before : undefined)
