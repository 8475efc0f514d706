// Whether the user is still on the page when an answer comes, and what follows from that:
//
// Whoever has sent something (a form, a command, a payment) hears how it went, wherever he is: if he heard nothing of a refusal, he
// would believe that it was done. But only who is still there is led on to another page. What was only loaded interests nobody who
// has left. The next user of the phone hears of neither (`httpClient.ts`).
import { getCurrentScope } from 'vue'
import { navigationCount, router } from '@/app/router'
import { debugLog } from '@/app/util/debugLog'
import { onlyWhile } from '@/app/util/onlyWhile'

/**
 * For what is only loaded: `const reply = await whileMounted(store.AC_X({…}))`. What comes after the user has left never arrives, so
 * nothing that follows it happens.
 */
export function useWhileMounted() {
  const scope = getCurrentScope()!
  const screenName = import.meta.env.DEV && router.value?.currentRoute.value.name
  return onlyWhile(
    () => scope.active,
    () => debugLog(() => `reply dropped: the user has left "${String(screenName)}"`),
  )
}

/** For what was sent: a toast says how it went, and then `if (isMounted()) await go(…)`. */
export function useIsMounted() {
  const scope = getCurrentScope()!
  return () => scope.active
}

/** For functions that load something for whichever page calls them. Call it before the request. */
export function createSamePageCheck() {
  const countAtStart = navigationCount.value
  return () => countAtStart === navigationCount.value
}
