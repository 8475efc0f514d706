import { useIntervalFn } from '@vueuse/core'
import { computed, ref } from 'vue'
import { lang } from '@/app/i18n/global'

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

/** A button "确 定" that rests for six seconds and says so: 5, 5, 4, 3, 2, 1. */
export function useRestingButton(over?: () => void) {
  const { left, start } = useCountdown(5, over)
  return {
    text: computed(() => lang('确 定') + (left.value === null ? '' : `${Math.min(left.value + 1, 5)}s`)),
    resting: computed(() => left.value !== null),
    rest: start,
  }
}
