import { useAnswers } from '@/app/common/composables/answers'
import { useWhileHere } from '@/app/common/composables/whileHere'
import { toast } from '@/app/toast'
import { toastFailure } from '@/app/errmsg'
import { lang } from '@/app/i18n/global'
import type { Credentials, SwitchCommand } from '@/app/records/monitoring'
import { useStore } from '@/app/store'
import { loginRefusal, tokenOf } from '@/app/store/session'
import { code } from '@/app/util/code'

/** Eight letters and digits that the monitoring service expects. */
const { VITE_SWITCH_REQUESTID } = import.meta.env

/**
 * The command names the same object, whichever device was tapped, and switches it to its other state. Who may do so, the service has to
 * check: the question for the password stands in the app only.
 */
const switchCommand = (): SwitchCommand => ({
  objecttype: 10,
  afn: '1',
  isresive: 0,
  objectid: 35,
  content: { name: 'H210', data: '1,99,FFFF' },
  requestid: VITE_SWITCH_REQUESTID || '00000000',
  taskid: 1000 + Math.floor(Math.random() * 8999),
})

export function useRemoteSwitch() {
  const store = useStore()
  const whileHere = useWhileHere()
  const { answerTo, awaited } = useAnswers()

  /** Sends the command once the service has accepted account and password. The user stays logged in as before. */
  async function release(user: Credentials) {
    const login = await whileHere(store.AC_SwitchCheck(user))
    if (!login) return toast(lang('请求失败  请稍后再试'), 2)
    if (!tokenOf(login)) return toast(loginRefusal(login), 3)
    const reply = await store.AC_SwitchPanel(switchCommand())
    const success = code(reply?.success)
    if (success === 1) toast(lang('指令已发送'), 2)
    // An answer without `success` counts as none: it doesn't say how it went.
    else toastFailure(success === null ? undefined : reply, { noCode: '处理失败', seconds: 2 })
  }

  return {
    underWay: awaited,
    /** One command at a time. */
    switchDevice: (user: Credentials) => void (awaited.value || answerTo(release(user))),
  }
}
