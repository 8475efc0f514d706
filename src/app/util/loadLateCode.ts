import { until } from '@vueuse/core'
import { toasts } from '@/app/toast'
import { reloadIfOutdated } from '@/host/lateFiles'

/**
 * For code or texts that the user waits for. Where the server no longer has them, the app starts anew, but not before the user could
 * read that he has paid, say; and not if he no longer waits for them (`isStillWanted`): he may be paying by now.
 */
export const loadLateCode = <T>(promise: Promise<T>, isStillWanted = () => true): Promise<T> =>
  promise.catch(failure => {
    if (!isStillWanted()) throw failure
    return reloadIfOutdated(failure, () => until(() => toasts.length).toBe(0))
  })
