import { useIntervalFn } from '@vueuse/core'
import { computed, ref } from 'vue'
import { lang } from '@/app/i18n/global'

/** Counts whole seconds down to 0, by the clock: also while another app is in front. Null while it isn't running. */
export function useCountdown(from: number, over?: () => void) {
  const left = ref<number | null>(null)
  let started = 0
  const { pause, resume } = useIntervalFn(
    () => {
      const now = from - Math.round((Date.now() - started) / 1000)
      if (now >= 0) return void (left.value = now)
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
      started = Date.now()
      resume()
    },
  }
}

/** A button's word with the seconds left: "OK 5s", but "确 定5s". */
const seconds = (word: string, left: number) => `${word}${/[a-z]$/i.test(word) ? ' ' : ''}${left}s`

/** A button "确 定" that rests for six seconds and says so: 5, 5, 4, 3, 2, 1. */
export function useRestingButton(over?: () => void) {
  const { left, start } = useCountdown(5, over)
  return {
    text: computed(() => (left.value === null ? lang('确 定') : seconds(lang('确 定'), Math.min(left.value + 1, 5)))),
    resting: computed(() => left.value !== null),
    rest: start,
  }
}
