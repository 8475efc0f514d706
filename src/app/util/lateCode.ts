import { until } from '@vueuse/core'
import { toasts } from '@/app/toast'
import { orStartAnew } from '@/host/lateFiles'

/**
 * For code or texts that the user waits for. Where the server no longer has them, the app starts anew, but not before the user could
 * read that he has paid, say; and not if he no longer waits for them (`wanted`): he may be paying by now.
 */
export const lateCode = <T>(loading: Promise<T>, wanted = () => true): Promise<T> =>
  loading.catch(failure => {
    if (!wanted()) throw failure
    return orStartAnew(failure, () => until(() => toasts.length).toBe(0))
  })
