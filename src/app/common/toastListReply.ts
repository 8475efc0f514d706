import type { LoadTrigger } from './composables/useRows'
import { toastRefusal, type RefusalTexts } from '@/app/errmsg'
import { lang } from '@/app/i18n/global'
import { type ListReply, succeeded } from '@/app/store/call'
import { toast } from '@/app/toast'

/** Shows why the service refused and, if the user has pulled the list down, whether the refresh has worked. */
export function toastListReply(reply: ListReply<unknown> | undefined, trigger: LoadTrigger, texts?: RefusalTexts) {
  const ok = succeeded(reply)
  if (trigger === 'refresh') toast(lang(ok ? '刷新成功' : '刷新失败'))
  if (!ok) toastRefusal(reply, texts)
}
