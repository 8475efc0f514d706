import { reactive } from 'vue'
import { forgetPages } from '@/app/common/composables/asLeft'
import { useWhileHere } from '@/app/common/composables/whileHere'
import { toast } from '@/app/common/toast'
import { lang } from '@/app/i18n/global'
import { replace } from '@/app/router'
import { useStore } from '@/app/store'

/**
 * The login to the older monitoring product, whose token serves the whole app. Without a new token everything stays as it
 * was: the former login, the page, and what was typed.
 */
export function useOlderLogin(next: '/' | '/home') {
  const store = useStore()
  const whileHere = useWhileHere()
  const user = reactive({ accountid: '', password: '' })

  async function login() {
    try {
      await whileHere(store.AC_GetTokenFromNetwork({ ...user }))
    } catch (reason) {
      // The phone's own reason names what it could not keep.
      return toast(reason instanceof Error ? reason.message : lang('手机无法保存登录信息，请检查存储空间后重试'), 3)
    }
    forgetPages()
    await replace(next)
  }

  return { user, login }
}
