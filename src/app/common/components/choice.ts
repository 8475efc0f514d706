import type { Id } from '@/app/records/common'

/** One of a list that a form lets the user choose from. */
export interface Choice {
  title: string
  value: Id
}
