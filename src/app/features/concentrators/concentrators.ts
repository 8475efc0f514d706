// Concentrators, through which meters reach the network.
import { toast } from '@/app/toast'
import { lang } from '@/app/i18n/global'
import { useStore } from '@/app/store'
import { type ServiceReply, succeeded } from '@/app/store/call'

/** All concentrators of the account. */
export const loadConcentrators = () => useStore().AC_RtuList({ pageNum: 1, pageSize: 9999, vendingtype: 0 })

/** Says what failed, with the service's own code for the reason: people who look after concentrators know these codes. */
export const toastWithCode = (failedText: string, reply: ServiceReply) => toast(lang(failedText) + (reply.errmsg ?? ''))

/** Says why there is no list. */
export function toastNoList(reply: ServiceReply | undefined) {
  if (reply && !succeeded(reply)) toastWithCode('获取集中器列表异常,  ', reply)
  else toast(lang('获取集中器列表异常 '))
}
