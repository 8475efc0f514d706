import { reactive, ref } from 'vue'
import { clearSavedPages } from '@/app/common/composables/savedPages'
import { useBlockBack } from '@/app/closeOnBack'
import { toast } from '@/app/toast'
import { resetForLogin } from '@/app/features/roles/recentActivity'
import { readRole } from '@/app/features/roles/roles'
import { lang } from '@/app/i18n/global'
import type { Credentials } from '@/app/records/monitoring'
import { replace } from '@/app/router'
import { useStore } from '@/app/store'

const { VITE_MONITORING_ACCOUNT, VITE_MONITORING_PASSWORD } = import.meta.env

/**
 * What the fields for an account of the older monitoring product begin with: nothing, unless the build sets it. Whoever has the app can
 * read it, so that account may do no more than every user.
 */
export const presetCredentials = (): Credentials => ({
  accountid: VITE_MONITORING_ACCOUNT || '',
  password: VITE_MONITORING_PASSWORD || '',
})

/**
 * The login to the older monitoring product, whose token serves the whole app. Without a new token everything stays as it
 * was: the former login, the page, and what was typed.
 */
export function useOlderLogin(nextPath: '/' | '/home') {
  const store = useStore()
  const credentials = reactive(presetCredentials())

  /** "Back" waits until the login is over: the pages before it belong to the former user. */
  const isLoggingIn = ref(false)
  useBlockBack(() => isLoggingIn.value)

  async function login() {
    isLoggingIn.value = true
    try {
      await store.AC_GetTokenFromNetwork({ ...credentials })
      clearSavedPages()
      resetForLogin()
      // Without a role the home screen is empty. The live login page brings one.
      await replace((await readRole()) === null ? '/slogin' : nextPath)
    } catch (reason) {
      // Any other reason comes from the phone's storage, and quotes the token that it could not save: it isn't shown.
      toast(reason instanceof Error ? reason.message : lang('手机无法保存登录信息，请检查存储空间后重试'), 3)
    } finally {
      isLoggingIn.value = false
    }
  }

  return { credentials, login }
}
