import { samePage } from '@/app/common/composables/whileHere'
import { lang } from '@/app/i18n/global'
import { lateCode } from '@/app/util/lateCode'
import { toast } from '@/app/toast'

/**
 * For code that is loaded only when a tap needs it. When it doesn't come, a toast says so, unless the user has gone elsewhere; the next
 * tap tries again.
 */
export function orTell<T>(loading: Promise<T>): Promise<T | undefined> {
  const stillHere = samePage()
  return lateCode(loading, stillHere).catch(() => void (stillHere() && toast(lang('数据加载失败'))))
}
