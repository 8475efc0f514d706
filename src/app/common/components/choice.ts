import type { Id } from '@/app/records/common'

/** One of a list that a form lets the user choose from. */
export interface Choice {
  title: string
  value: Id
}

/**
 * The choices after they were asked for again. Without an answer the former ones stay; if there were none, it isn't known
 * whether there are any now (undefined).
 */
export const listOrPrevious = <Row>(list: Row[] | undefined, previous: Row[] | undefined) =>
  list ?? (previous?.length ? previous : undefined)
