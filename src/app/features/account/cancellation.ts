import { checkOutcome } from '@/app/features/cards/checkOutcome'
import { useStore } from '@/app/store'
import { asNumber } from '@/app/util/asNumber'

export const inReviewCode = 2

export function requestCancellation(reqMsg: string) {
  const { AccountServiceCancel, GetLastResult } = useStore()
  return checkOutcome(
    AccountServiceCancel({ reqMsg }),
    () => GetLastResult({}),
    ({ value }) => asNumber(value?.optResult) === inReviewCode,
  )
}
