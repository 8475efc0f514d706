import { usePending } from '@/app/common/composables/usePending'
import { useBlockBack } from '@/app/closeOnBack'
import { toastNoReply } from '@/app/errmsg'
import { type ServiceReply, succeeded } from '@/app/store/call'

/** `awaitChange` returns undefined if there is no reply: `onNoReply` should then load the lease again. */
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
