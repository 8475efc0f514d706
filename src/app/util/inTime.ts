import { until } from '@vueuse/core'
import { toasts } from '@/app/common/toast'
import { giveUpAfter } from '@/host'
import { orStartAnew } from '@/host/lateFiles'

/**
 * For code or texts that the user waits for. Fails when they take longer than 20 s: on a stalled connection he would wait for ever.
 * Where the server no longer has them, the app starts anew, but not before the user could read that he has paid, say.
 */
export const inTime = <T>(loading: Promise<T>): Promise<T> =>
  Promise.race([
    loading,
    new Promise<never>((_, fail) => void giveUpAfter(20000, () => fail(new Error('Nothing has come for 20 s')))),
  ]).catch(failure => orStartAnew(failure, () => until(() => toasts.length).toBe(0)))
