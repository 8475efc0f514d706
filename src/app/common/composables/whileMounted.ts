// What happens to replies after the user has left the page (`docs/how-it-works.md`).
import { getCurrentScope } from 'vue'
import { navigationCount, router } from '@/app/router'
import { debugLog } from '@/app/util/debugLog'
import { onlyWhile } from '@/app/util/onlyWhile'

/**
 * For what is only loaded: `const reply = await whileMounted(store.AC_X({…}))`. After the user has left, the `await` never
 * returns.
 */
export function useWhileMounted() {
  const scope = getCurrentScope()!
  const screenName = import.meta.env.DEV && router.value?.currentRoute.value.name
  return onlyWhile(
    () => scope.active,
    () => debugLog(() => `reply dropped: the user has left "${String(screenName)}"`),
  )
}

/** For what was sent: always show the outcome, as users take silence for success. Then `if (isMounted()) await go(…)`. */
export function useIsMounted() {
  const scope = getCurrentScope()!
  return () => scope.active
}

/** For functions that load something for any page. Call it before the request. */
export function createSamePageCheck() {
  const countAtStart = navigationCount.value
  return () => countAtStart === navigationCount.value
}
