// Binding a card or a corporate account, and what its answer leads to.
import { ref } from 'vue'
import { keepForNextTime } from '@/app/common/composables/asLeft'
import { useStillHere } from '@/app/common/composables/whileHere'
import { toast } from '@/app/toast'
import { lang } from '@/app/i18n/global'
import { go, leaving } from '@/app/router'
import { type ServiceReply, succeeded } from '@/app/store/call'
import { tellRefusal } from './cards'

interface Options {
  /** The form's name for `useAsLeft`. */
  form?: string
  noReply?: string
}

/**
 * Sends one binding at a time. A refusal leaves the form as it is. No answer leaves open whether the account is bound: the
 * user is told to look it up, and finds in the form what he typed.
 */
export function useBinding({ form, noReply = '应答超时,前往绑定状态!' }: Options = {}) {
  const stillHere = useStillHere()
  const underWay = ref(false)
  /** Why the last binding was refused, for the form to show. */
  const refusal = ref('')

  /** `bound` leads on; a user who has gone elsewhere hears `said` in its place. */
  async function bind(request: () => Promise<ServiceReply | undefined>, bound: () => unknown, said = '绑定成功') {
    if (underWay.value || leaving.value) return
    underWay.value = true
    const reply = await request()
    if (!reply) {
      toast(lang(noReply))
      if (form) keepForNextTime(form)
      if (stillHere()) await go('/home')
    } else if (!succeeded(reply)) refusal.value = tellRefusal(reply)
    else if (stillHere()) await bound()
    else toast(lang(said))
    underWay.value = false
  }

  return { bind, refusal, underWay }
}
