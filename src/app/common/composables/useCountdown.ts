import { useIntervalFn } from '@vueuse/core'
import { computed, ref } from 'vue'
import { lang } from '@/app/i18n/global'

/** Counts down to 0 in seconds, also while another app is in front. `secondsLeft` is null while it isn't running. */
export function useCountdown(from: number, onEnd?: () => void) {
  const secondsLeft = ref<number | null>(null)
  let startedAt = 0
  const { pause, resume } = useIntervalFn(
    () => {
      const remaining = from - Math.round((Date.now() - startedAt) / 1000)
      if (remaining >= 0) return void (secondsLeft.value = remaining)
      pause()
      secondsLeft.value = null
      onEnd?.()
    },
    1000,
    { immediate: false },
  )
  return {
    secondsLeft,
    start() {
      secondsLeft.value = from
      startedAt = Date.now()
      resume()
    },
  }
}

/** "OK 5s", but "确 定5s". */
const withSeconds = (word: string, secondsLeft: number) => `${word}${/[a-z]$/i.test(word) ? ' ' : ''}${secondsLeft}s`

/** A button "确 定" (OK) that is disabled for six seconds and shows 5, 5, 4, 3, 2, 1. */
export function useCooldownButton(onEnd?: () => void) {
  const { secondsLeft, start } = useCountdown(5, onEnd)
  return {
    buttonText: computed(() =>
      secondsLeft.value === null ? lang('确 定') : withSeconds(lang('确 定'), Math.min(secondsLeft.value + 1, 5)),
    ),
    disabled: computed(() => secondsLeft.value !== null),
    startCooldown: start,
  }
}
