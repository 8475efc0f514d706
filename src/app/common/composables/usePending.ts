import { computed, ref } from 'vue'

/** `isPending` is true until all tracked promises have settled. For what is only loaded, use `track(whileMounted(…))`. */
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
