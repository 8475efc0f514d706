import { createSamePageCheck } from '@/app/common/composables/whileMounted'
import { lang } from '@/app/i18n/global'
import { loadLateCode } from '@/app/util/loadLateCode'
import { toast } from '@/app/toast'

/**
 * For code that is loaded only when a tap needs it. When it doesn't come, a toast says so, unless the user has gone elsewhere; the next
 * tap tries again.
 */
export function loadOrToast<T>(promise: Promise<T>): Promise<T | undefined> {
  const isSamePage = createSamePageCheck()
  return loadLateCode(promise, isSamePage).catch(() => void (isSamePage() && toast(lang('数据加载失败'))))
}
