import { useTimeoutFn } from '@vueuse/core'
import { ref } from 'vue'

/** Locks a button for a while, whatever the reply: `if (!lock.tryLock()) return`. */
export function useTimedLock(milliseconds: number) {
  const time = ref(milliseconds)
  const { isPending: isLocked, start: startTimer, stop } = useTimeoutFn(() => {}, time, { immediate: false })
  /** Starts the time again if it is locked already. */
  function lock(duration = milliseconds) {
    time.value = duration
    startTimer()
  }
  return {
    isLocked,
    lock,
    tryLock() {
      if (isLocked.value) return false
      lock()
      return true
    },
    unlock: stop,
  }
}
