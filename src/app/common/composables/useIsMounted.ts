import { getCurrentScope } from 'vue'

/** For what was sent: first a toast in any case, as users take silence for success, then `if (isMounted()) await go(…)`. */
export function useIsMounted() {
  const scope = getCurrentScope()!
  return () => scope.active
}
