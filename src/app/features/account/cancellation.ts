// Asks the service to close the account.
import { checkOutcome } from '@/app/features/cards/checkOutcome'
import { useStore } from '@/app/store'
import { asNumber } from '@/app/util/asNumber'

/** `optResult` of a request that the service is looking into. */
export const inReviewCode = 2

export function requestCancellation(reqMsg: string) {
  const { AccountServiceCancel, GetLastResult } = useStore()
  return checkOutcome(
    AccountServiceCancel({ reqMsg }),
    () => GetLastResult({}),
    ({ value }) => asNumber(value?.optResult) === inReviewCode,
  )
}
