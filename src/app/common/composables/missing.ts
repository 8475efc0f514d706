import { ref, watch } from 'vue'

/** Asks for what a list that the user has opened is missing. True until that is over: it is on its way then. */
export function useMissing(missing: () => boolean, ask: () => unknown) {
  const asking = ref(false)
  watch(missing, async now => {
    if (!now) return
    asking.value = true
    try {
      await ask()
    } finally {
      asking.value = false
    }
  })
  return asking
}
