import { computed, ref } from 'vue'

/**
 * `const reply = await trackPending(store.AC_X({…}))`: until the reply, `isPending` is true, and the page can disable its buttons.
 * For what is only loaded, pass `whileMounted(…)`.
 */
export function usePending() {
  const pendingCount = ref(0)

  async function trackPending<Result>(promise: Promise<Result>) {
    pendingCount.value++
    try {
      return await promise
    } finally {
      pendingCount.value--
    }
  }

  return { trackPending, isPending: computed(() => pendingCount.value > 0) }
}
