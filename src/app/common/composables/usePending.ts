import { computed, ref } from 'vue'

/**
 * Tells the page that it waits for answers: `isPending` shows a sign, takes taps away or holds "back" until the last one has come. What
 * is only loaded goes through `whileMounted`, too: `track(whileMounted(…))`.
 */
export function usePending() {
  const pendingCount = ref(0)

  async function track<Answer>(promise: Promise<Answer>) {
    pendingCount.value++
    try {
      return await promise
    } finally {
      pendingCount.value--
    }
  }

  return { track, isPending: computed(() => pendingCount.value > 0) }
}
