import { useTimeoutFn } from '@vueuse/core'

/** Locks a button for a while, whatever the reply: `if (!lock.take()) return`. */
export function useTimedLock(milliseconds: number) {
  const { isPending: locked, start, stop } = useTimeoutFn(() => {}, milliseconds, { immediate: false })
  return {
    locked,
    /** Locks, and answers whether it was free. */
    take: () => !locked.value && (start(), true),
    /** Unlocks before the time is over. */
    free: stop,
  }
}
