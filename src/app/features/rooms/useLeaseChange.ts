import { usePending } from '@/app/common/composables/usePending'
import { useBlockBack } from '@/app/closeOnBack'
import { toastNoReply } from '@/app/errmsg'
import { type ServiceReply, succeeded } from '@/app/store/call'

/**
 * What landlord and tenant ask the service to change about a lease, one thing at a time. `awaitChange` tells whether it was done, or
 * undefined where no answer came: that is neither a success nor a failure, and `onNoReply` shows what became of it.
 */
export function useLeaseChange(onNoReply: () => unknown) {
  const { track, isPending } = usePending()
  useBlockBack(() => isPending.value)

  async function awaitChange(request: Promise<ServiceReply | undefined>) {
    const reply = await track(request)
    if (reply) return succeeded(reply)
    toastNoReply()
    void onNoReply()
  }
  return { awaitChange, isPending }
}
