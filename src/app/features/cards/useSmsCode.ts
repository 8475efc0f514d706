// The code that the bank sends by SMS before a payment or a binding.
import { ref, shallowRef } from 'vue'
import { useIsMounted } from '@/app/common/composables/useIsMounted'
import { useCountdown } from '@/app/common/composables/useCountdown'
import { type ServiceReply, succeeded } from '@/app/store/call'
import { withRole } from '@/app/features/roles/roles'
import { useStore } from '@/app/store'
import { toastBankRefusal } from './cards'

interface Options {
  send: (phone: string) => Promise<(ServiceReply & { msgid?: string | null }) | null | undefined>
  onRefused?: (reply: ServiceReply | undefined) => void
  /** The initial `codePhone`, for a stored card. */
  phone?: string
}

/**
 * `codePhone` is the number for which the last code was requested. `msgid` identifies the SMS and is sent back with its code. It
 * is a promise because the SMS may arrive before the reply that holds the id.
 */
export function useSmsCode({ send, onRefused = reply => toastBankRefusal(reply), phone = '' }: Options) {
  const { secondsLeft, start: startCountdown } = useCountdown(60)
  const msgid = shallowRef(Promise.resolve(''))
  const codePhone = ref(phone)
  const isMounted = useIsMounted()

  async function requestCode(phonenum: string) {
    if (secondsLeft.value !== null) return
    startCountdown()
    codePhone.value = phonenum
    const previousMsgid = msgid.value
    const request = send(phonenum)
    // If no new code was sent, the previous one is still valid.
    msgid.value = request.then(reply => (succeeded(reply) ? (reply.msgid ?? '') : previousMsgid))
    const reply = await request
    if (!succeeded(reply) && reply !== null && isMounted()) onRefused(reply)
  }

  return { secondsLeft, msgid, codePhone, requestCode }
}

export function useBindingCode(phone?: string) {
  const store = useStore()
  return useSmsCode({
    phone,
    send: phonenum => withRole(systemid => store.AC_BindPrivateSms({ forwhat: 5, phonenum, systemid })),
  })
}
