import { useTimeoutFn } from '@vueuse/core'
import { ref } from 'vue'

/** Locks a button for a while, whatever the reply: `if (!lock.take()) return`. */
export function useTimedLock(milliseconds: number) {
  const time = ref(milliseconds)
  const { isPending: locked, start, stop } = useTimeoutFn(() => {}, time, { immediate: false })
  return {
    locked,
    /** Locks, for the usual time unless told otherwise, and answers whether it was free. */
    take(wanted = milliseconds) {
      if (locked.value) return false
      time.value = wanted
      start()
      return true
    },
    /** Unlocks before the time is over. */
    free: stop,
  }
}
