import { until } from '@vueuse/core'
import { toasts } from '@/app/toast'
import { reloadIfOutdated } from '@/host/lateFiles'

/**
 * For files that the user waits for. If a newer version has replaced them on the server, the app reloads, but only after all
 * toasts have gone, and not if the user has gone on (`isStillWanted`), for example to a payment.
 */
export const loadLateCode = <T>(promise: Promise<T>, isStillWanted = () => true): Promise<T> =>
  promise.catch(failure => {
    if (!isStillWanted()) throw failure
    return reloadIfOutdated(failure, () => until(() => toasts.length).toBe(0))
  })
