import { useTimeoutFn } from '@vueuse/core'
import { ref } from 'vue'

/** Locks a button for a while, whatever the reply: `if (!lock.tryLock()) return`. */
export function useTimedLock(milliseconds: number) {
  const time = ref(milliseconds)
  const { isPending: isLocked, start: startTimer, stop } = useTimeoutFn(() => {}, time, { immediate: false })
  /** Locks, even if it is locked already: the time begins anew. */
  function lock(duration = milliseconds) {
    time.value = duration
    startTimer()
  }
  return {
    isLocked,
    lock,
    /** Locks, and answers whether it was free. */
    tryLock() {
      if (isLocked.value) return false
      lock()
      return true
    },
    /** Unlocks before the time is over. */
    unlock: stop,
  }
}
