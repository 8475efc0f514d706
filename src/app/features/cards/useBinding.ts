import { ref } from 'vue'
import { keepForReopening } from '@/app/common/composables/savedStates'
import { useIsMounted } from '@/app/common/composables/useIsMounted'
import { toast } from '@/app/toast'
import { lang } from '@/app/i18n/global'
import { go, isNavigating } from '@/app/router'
import { type ServiceReply, succeeded } from '@/app/store/call'
import { toastBankRefusal } from './cards'

interface Options {
  /** The form's key for `useSavedFields`. */
  stateKey?: string
  noReplyText?: string
}

/** For a card or account that receives money. Without a reply, the user is told to check, and the form keeps what they typed. */
export function useBinding({ stateKey, noReplyText = '应答超时,前往绑定状态!' }: Options = {}) {
  const isMounted = useIsMounted()
  const isPending = ref(false)
  const refusal = ref('')

  /** Binds, verifies or unbinds, by `request`. If the user has left the page, shows `successText` instead of calling `onDone`. */
  async function changeBinding(
    request: () => Promise<ServiceReply | undefined>,
    onDone: () => unknown,
    successText = '绑定成功',
  ) {
    if (isPending.value || isNavigating.value) return
    isPending.value = true
    const reply = await request()
    if (!reply) {
      toast(lang(noReplyText))
      if (stateKey) keepForReopening(stateKey)
      if (isMounted()) await go('/home')
    } else if (!succeeded(reply)) refusal.value = toastBankRefusal(reply)
    else if (isMounted()) await onDone()
    else toast(lang(successText))
    isPending.value = false
  }

  return { changeBinding, refusal, isPending }
}
