import { usePending } from '@/app/common/composables/usePending'
import { useWhileMounted } from '@/app/common/composables/useWhileMounted'
import { toast } from '@/app/toast'
import { toastFailure } from '@/app/errmsg'
import { lang } from '@/app/i18n/global'
import type { Credentials, SwitchCommand } from '@/app/records/monitoring'
import { useStore } from '@/app/store'
import { loginRefusalText, tokenOf } from '@/app/store/session'
import { asNumber } from '@/app/util/asNumber'

/** Eight letters and digits that the monitoring service expects. */
const { VITE_SWITCH_REQUESTID } = import.meta.env

/** Toggles object 35, whatever device is shown. It holds no password: the service must check who may send it. */
const createSwitchCommand = (): SwitchCommand => ({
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
  const whileMounted = useWhileMounted()
  const { trackPending, isPending } = usePending()

  /** Sends the command only if account and password are right. The user's own login stays as it is. */
  async function sendCommand(credentials: Credentials) {
    const login = await whileMounted(store.AC_SwitchCheck(credentials))
    if (!login) return toast(lang('请求失败  请稍后再试'), 2)
    if (!tokenOf(login)) return toast(loginRefusalText(login), 3)
    const reply = await store.AC_SwitchPanel(createSwitchCommand())
    const success = asNumber(reply?.success)
    if (success === 1) toast(lang('指令已发送'), 2)
    // A reply without `success` counts as no reply: the command may have worked.
    else toastFailure(success === null ? undefined : reply, { noCode: '处理失败', seconds: 2 })
  }

  return {
    isSwitching: isPending,
    switchDevice(credentials: Credentials) {
      if (!isPending.value) void trackPending(sendCommand(credentials))
    },
  }
}
