import { toast } from '@/app/toast'
import { lang } from '@/app/i18n/global'
import { useStore } from '@/app/store'
import { type ServiceReply, succeeded } from '@/app/store/call'

export const loadConcentrators = () => useStore().AC_RtuList({ pageNum: 1, pageSize: 9999, vendingtype: 0 })

/** Shows the service's own code as the reason: people who look after concentrators know these codes. */
export const toastWithCode = (failedText: string, reply: ServiceReply) => toast(lang(failedText) + (reply.errmsg ?? ''))

export function toastNoList(reply: ServiceReply | undefined) {
  if (reply && !succeeded(reply)) toastWithCode('获取集中器列表异常,  ', reply)
  else toast(lang('获取集中器列表异常 '))
}
