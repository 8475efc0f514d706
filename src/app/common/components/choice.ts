import type { Id } from '@/app/records/common'

export interface Choice {
  title: string
  value: Id
}

/** Keeps the previous choices if there is no reply. Undefined: it isn't known whether there are any. */
export const listOrPrevious = <Row>(list: Row[] | undefined, previous: Row[] | undefined) =>
  list ?? (previous?.length ? previous : undefined)
