import { useAnswers } from '@/app/common/composables/answers'
import { useBackWaiting } from '@/app/closedByBack'
import { toastUnanswered } from '@/app/errmsg'
import { type ServiceReply, succeeded } from '@/app/store/call'

/**
 * What landlord and tenant ask the service to change about a lease, one thing at a time. `change` tells whether it was done, or
 * undefined where no answer came: that is neither a success nor a failure, and `lookUp` shows what became of it.
 */
export function useLeaseChange(lookUp: () => unknown) {
  const { answerTo, awaited } = useAnswers()
  useBackWaiting(() => awaited.value)

  async function change(request: Promise<ServiceReply | undefined>) {
    const reply = await answerTo(request)
    if (reply) return succeeded(reply)
    toastUnanswered()
    void lookUp()
  }
  return { change, underWay: awaited }
}
