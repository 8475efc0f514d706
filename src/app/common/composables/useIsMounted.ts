import { getCurrentScope } from 'vue'

/** For what was sent: always show the outcome, as users take silence for success. Then `if (isMounted()) await go(…)`. */
export function useIsMounted() {
  const scope = getCurrentScope()!
  return () => scope.active
}
