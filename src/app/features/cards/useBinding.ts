// Binding a card or a corporate account, and what its answer leads to.
import { ref } from 'vue'
import { keepForReopening } from '@/app/common/composables/savedPages'
import { useIsMounted } from '@/app/common/composables/whileMounted'
import { toast } from '@/app/toast'
import { lang } from '@/app/i18n/global'
import { go, isNavigating } from '@/app/router'
import { type ServiceReply, succeeded } from '@/app/store/call'
import { toastBankRefusal } from './cards'

interface Options {
  /** The form's name for `useSavedFields`. */
  formName?: string
  noReplyText?: string
}

/**
 * Sends one binding at a time. A refusal leaves the form as it is. No answer leaves open whether the account is bound: the
 * user is told to look it up, and finds in the form what he typed.
 */
export function useBinding({ formName, noReplyText = '应答超时,前往绑定状态!' }: Options = {}) {
  const isMounted = useIsMounted()
  const isPending = ref(false)
  /** Why the last binding was refused, for the form to show. */
  const refusal = ref('')

  /** `onBound` leads on; a user who has gone elsewhere hears `successText` in its place. */
  async function bind(request: () => Promise<ServiceReply | undefined>, onBound: () => unknown, successText = '绑定成功') {
    if (isPending.value || isNavigating.value) return
    isPending.value = true
    const reply = await request()
    if (!reply) {
      toast(lang(noReplyText))
      if (formName) keepForReopening(formName)
      if (isMounted()) await go('/home')
    } else if (!succeeded(reply)) refusal.value = toastBankRefusal(reply)
    else if (isMounted()) await onBound()
    else toast(lang(successText))
    isPending.value = false
  }

  return { bind, refusal, isPending }
}
