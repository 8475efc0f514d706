import type { Id } from '@/app/records/common'

export interface Choice {
  title: string
  value: Id
}
