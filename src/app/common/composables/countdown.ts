import { useIntervalFn } from '@vueuse/core'
import { ref } from 'vue'

/** Counts whole seconds down to 0; null while it isn't running. */
export function useCountdown(from: number, over?: () => void) {
  const left = ref<number | null>(null)
  const { pause, resume } = useIntervalFn(
    () => {
      if (left.value! > 0) return void left.value!--
      pause()
      left.value = null
      over?.()
    },
    1000,
    { immediate: false },
  )
  return {
    left,
    start() {
      left.value = from
      resume()
    },
    stop() {
      pause()
      left.value = null
    },
  }
}
