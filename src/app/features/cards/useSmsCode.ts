// The code that the bank sends by SMS before it pays or binds.
import { ref, shallowRef } from 'vue'
import { useIsMounted } from '@/app/common/composables/whileMounted'
import { useCountdown } from '@/app/common/composables/useCountdown'
import { type ServiceReply, succeeded } from '@/app/store/call'
import { withRole } from '@/app/features/roles/roles'
import { useStore } from '@/app/store'
import { toastBankRefusal } from './cards'

interface Options {
  /** Asks for the code. null: the request could not be made, since the role isn't known; there is no toast then. */
  send: (phone: string) => Promise<(ServiceReply & { msgid?: string | null }) | null | undefined>
  /** Tells the user of a refusal; undefined stands for no answer. */
  onRefused?: (reply: ServiceReply | undefined) => void
  /** The phone number of a stored card, which `codePhone` begins with. */
  phone?: string
}

/**
 * `secondsLeft` counts the seconds to the next code, whatever the bank answers, for `SmsCodeField`. `msgid` goes back together with
 * the code that the user types; `codePhone` is where it was sent. The SMS may come before the answer that tells its `msgid`: whoever
 * sends the code back waits for that.
 */
export function useSmsCode({ send, onRefused = reply => toastBankRefusal(reply), phone = '' }: Options) {
  const { secondsLeft, start } = useCountdown(60)
  const msgid = shallowRef(Promise.resolve(''))
  const codePhone = ref(phone)
  const isMounted = useIsMounted()

  async function requestCode(phonenum: string) {
    if (secondsLeft.value !== null) return
    start()
    codePhone.value = phonenum
    const previousMsgid = msgid.value
    const request = send(phonenum)
    // Where no new code was sent, the one before still counts.
    msgid.value = request.then(reply => (succeeded(reply) ? (reply.msgid ?? '') : previousMsgid))
    const reply = await request
    if (!succeeded(reply) && reply !== null && isMounted()) onRefused(reply)
  }

  return { secondsLeft, msgid, codePhone, requestCode }
}

/** The code for binding a card. */
export function useBindingCode(phone?: string) {
  const store = useStore()
  return useSmsCode({
    phone,
    send: phonenum => withRole(systemid => store.AC_BindPrivateSms({ forwhat: 5, phonenum, systemid })),
  })
}
