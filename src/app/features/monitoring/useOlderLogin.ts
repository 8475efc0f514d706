import { reactive, ref } from 'vue'
import { clearSavedStates } from '@/app/common/composables/savedStates'
import { useBlockBack } from '@/app/useBackHandler'
import { toast } from '@/app/toast'
import { resetForLogin } from '@/app/features/roles/recentActivity'
import { readRole } from '@/app/features/roles/roles'
import { lang } from '@/app/i18n/global'
import type { Credentials } from '@/app/records/monitoring'
import { replace } from '@/app/router'
import { useStore } from '@/app/store'

const { VITE_MONITORING_ACCOUNT, VITE_MONITORING_PASSWORD } = import.meta.env

/** Empty unless the build sets them. Everyone who has the app can read them, so the account must have no special rights. */
export const presetCredentials = (): Credentials => ({
  accountid: VITE_MONITORING_ACCOUNT || '',
  password: VITE_MONITORING_PASSWORD || '',
})

/** The token of the older monitoring product serves the whole app. If the login fails, the previous one stays. */
export function useOlderLogin(nextPath: '/' | '/home') {
  const store = useStore()
  const credentials = reactive(presetCredentials())

  /** "Back" waits for the login: the pages before this one belong to the previous user. */
  const isLoggingIn = ref(false)
  useBlockBack(() => isLoggingIn.value)

  async function login() {
    isLoggingIn.value = true
    try {
      await store.AC_GetTokenFromNetwork({ ...credentials })
      clearSavedStates()
      resetForLogin()
      // The home screen is empty without a role. The main login page brings one.
      await replace((await readRole()) === null ? '/slogin' : nextPath)
    } catch (reason) {
      // Anything else comes from the phone's storage, and quotes the token that it couldn't save: never show it.
      toast(reason instanceof Error ? reason.message : lang('手机无法保存登录信息，请检查存储空间后重试'), 3)
    } finally {
      isLoggingIn.value = false
    }
  }

  return { credentials, login }
}
