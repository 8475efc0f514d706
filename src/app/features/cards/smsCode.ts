// The code that the bank sends by SMS before it pays or binds.
import { ref, shallowRef } from 'vue'
import { useStillHere } from '@/app/common/composables/whileHere'
import { useCountdown } from '@/app/common/composables/countdown'
import { type ServiceReply, succeeded } from '@/app/store/call'
import { askAs } from '@/app/features/roles/roles'
import { useStore } from '@/app/store'
import { tellRefusal } from './cards'

interface Options {
  /** Asks for the code. null: the request could not be made, since the role isn't known; there is no toast then. */
  send: (phone: string) => Promise<(ServiceReply & { msgid?: string | null }) | null | undefined>
  /** Tells the user of a refusal; undefined stands for no answer. */
  refused?: (reply: ServiceReply | undefined) => void
  /** The phone number of a stored card, which `codePhone` begins with. */
  phone?: string
}

/**
 * `left` counts the seconds to the next code, whatever the bank answers, for `SmsCodeField`. `msgid` goes back together with
 * the code that the user types; `codePhone` is where it was sent. The SMS may come before the answer that tells its `msgid`: whoever
 * sends the code back waits for that.
 */
export function useSmsCode({ send, refused = reply => tellRefusal(reply), phone = '' }: Options) {
  const { left, start } = useCountdown(60)
  const msgid = shallowRef(Promise.resolve(''))
  const codePhone = ref(phone)
  const stillHere = useStillHere()

  async function ask(phonenum: string) {
    if (left.value !== null) return
    start()
    codePhone.value = phonenum
    const before = msgid.value
    const answer = send(phonenum)
    // Where no new code was sent, the one before still counts.
    msgid.value = answer.then(reply => (succeeded(reply) ? (reply.msgid ?? '') : before))
    const reply = await answer
    if (!succeeded(reply) && reply !== null && stillHere()) refused(reply)
  }

  return { left, msgid, codePhone, ask }
}

/** The code for binding a card. */
export function useBindingCode(phone?: string) {
  const store = useStore()
  return useSmsCode({
    phone,
    send: phonenum => askAs(systemid => store.AC_BindPrivateSms({ forwhat: 5, phonenum, systemid })),
  })
}
