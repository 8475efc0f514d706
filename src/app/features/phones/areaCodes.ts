import { samePage } from '@/app/common/composables/whileHere'
import { moreErrors, toastRefusal } from '@/app/errmsg'
import { useStore } from '@/app/store'
import { succeeded } from '@/app/store/call'

export interface AreaCode {
  title: string
  /** Without the "+". */
  value: string
}

/** All area codes; undefined when they did not come, which a toast has said then. */
export async function askAreaCodes(): Promise<AreaCode[] | undefined> {
  const stillHere = samePage()
  const reply = await useStore().AC_internationalAreaCodeList({ pageNum: 1, pageSize: 99999 })
  if (!succeeded(reply)) return void (stillHere() && toastRefusal(reply, { extra: moreErrors.passwordError }))
  return (reply.listitem ?? []).map(({ phoneCode }) => ({ title: `+${phoneCode}`, value: String(phoneCode) }))
}
