// The code that the bank sends by SMS before it pays or binds.
import { ref } from 'vue'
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
 * the code that the user types; `codePhone` is where it was sent.
 */
export function useSmsCode({ send, refused = reply => tellRefusal(reply), phone = '' }: Options) {
  const { left, start } = useCountdown(60)
  const msgid = ref('')
  const codePhone = ref(phone)
  const stillHere = useStillHere()
  let answer: Promise<unknown> | undefined

  async function ask(phonenum: string) {
    if (left.value !== null) return
    start()
    codePhone.value = phonenum
    const asked = send(phonenum)
    answer = asked
    const reply = await asked
    // The `msgid` is kept even if the user is on another page by now: he may come back and type the code.
    if (succeeded(reply)) msgid.value = reply.msgid ?? ''
    else if (reply !== null && stillHere()) refused(reply)
  }

  /** The SMS may come before the answer that tells its `msgid`: whoever sends the code back waits for that. */
  async function msgidOfCode() {
    await answer
    return msgid.value
  }

  return { left, msgid, msgidOfCode, codePhone, ask }
}

/** The code for binding a card. */
export function useBindingCode(phone?: string) {
  const store = useStore()
  return useSmsCode({
    phone,
    send: phonenum => askAs(systemid => store.AC_BindPrivateSms({ forwhat: 5, phonenum, systemid })),
  })
}
