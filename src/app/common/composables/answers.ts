import { computed, ref } from 'vue'
import { useWhileHere } from './whileHere'

/**
 * Waits for answers, as long as the screen is there, and tells the page that it does: `awaited` shows a sign, takes taps away or
 * holds "back" until the last one has come.
 */
export function useAnswers() {
  const whileHere = useWhileHere()
  const open = ref(0)

  async function answerTo<Answer>(request: Promise<Answer>) {
    open.value++
    try {
      return await whileHere(request)
    } finally {
      open.value--
    }
  }

  return { answerTo, awaited: computed(() => open.value > 0) }
}
