import { createSamePageCheck } from '@/app/router'
import { extraErrors, toastRefusal } from '@/app/errmsg'
import { useStore } from '@/app/store'
import { succeeded } from '@/app/store/call'

export interface AreaCode {
  title: string
  /** Without the "+". */
  value: string
}

/** Undefined if they failed to load. A toast gives the reason, unless the user has gone elsewhere. */
export async function loadAreaCodeChoices(): Promise<AreaCode[] | undefined> {
  const isSamePage = createSamePageCheck()
  const reply = await useStore().AC_internationalAreaCodeList({ pageNum: 1, pageSize: 99999 })
  if (!succeeded(reply)) {
    if (isSamePage()) toastRefusal(reply, { extra: extraErrors.passwordError })
    return undefined
  }
  return (reply.listitem ?? []).map(({ phoneCode }) => ({ title: `+${phoneCode}`, value: String(phoneCode) }))
}
