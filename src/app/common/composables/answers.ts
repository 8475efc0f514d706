import { computed, ref } from 'vue'

/**
 * Tells the page that it waits for answers: `awaited` shows a sign, takes taps away or holds "back" until the last one has come. What
 * is only loaded goes through `whileHere`, too: `answerTo(whileHere(…))`.
 */
export function useAnswers() {
  const open = ref(0)

  async function answerTo<Answer>(request: Promise<Answer>) {
    open.value++
    try {
      return await request
    } finally {
      open.value--
    }
  }

  return { answerTo, awaited: computed(() => open.value > 0) }
}
