import { getCurrentScope } from 'vue'
import { router } from '@/app/router'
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
