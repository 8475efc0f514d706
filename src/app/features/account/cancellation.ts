// Asks the service to close the account.
import { checkOutcome } from '@/app/features/cards/checkOutcome'
import { useStore } from '@/app/store'
import { asNumber } from '@/app/util/asNumber'

/** The `optResult` of a request that is under review. */
export const inReviewCode = 2

export function requestCancellation(reqMsg: string) {
  const { AccountServiceCancel, GetLastResult } = useStore()
  return checkOutcome(
    AccountServiceCancel({ reqMsg }),
    () => GetLastResult({}),
    ({ value }) => asNumber(value?.optResult) === inReviewCode,
  )
}
