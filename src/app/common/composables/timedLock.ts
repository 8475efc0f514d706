import { useTimeoutFn } from '@vueuse/core'
import { ref } from 'vue'

/** Locks a button for a while, whatever the reply: `if (!lock.take()) return`. */
export function useTimedLock(milliseconds: number) {
  const time = ref(milliseconds)
  const { isPending: locked, start: begin, stop } = useTimeoutFn(() => {}, time, { immediate: false })
  /** Locks, even if it is locked already: the time begins anew. */
  function start(wanted = milliseconds) {
    time.value = wanted
    begin()
  }
  return {
    locked,
    start,
    /** Locks, and answers whether it was free. */
    take() {
      if (locked.value) return false
      start()
      return true
    },
    /** Unlocks before the time is over. */
    free: stop,
  }
}
