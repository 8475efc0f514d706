// Asks the service to close the account.
import { becameOf } from '@/app/features/cards/changes'
import { useStore } from '@/app/store'
import { code } from '@/app/util/code'

/** `optResult` of a request that the service is looking into. */
export const inReview = 2

export function askToCancel(reqMsg: string) {
  const { AccountServiceCancel, GetLastResult } = useStore()
  return becameOf(
    AccountServiceCancel({ reqMsg }),
    () => GetLastResult({}),
    ({ value }) => code(value?.optResult) === inReview,
  )
}
