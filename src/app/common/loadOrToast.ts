import { createSamePageCheck } from '@/app/router'
import { lang } from '@/app/i18n/global'
import { loadLateCode } from '@/app/util/loadLateCode'
import { toast } from '@/app/toast'

/** For code that is loaded on a tap. Failures show a toast, unless the user has gone elsewhere. The next tap tries again. */
export function loadOrToast<T>(promise: Promise<T>): Promise<T | undefined> {
  const isSamePage = createSamePageCheck()
  return loadLateCode(promise, isSamePage).catch(() => {
    if (isSamePage()) toast(lang('数据加载失败'))
    return undefined
  })
}
