// Asks the service to close the account, and not twice because an answer was lost.
import { defineStore } from 'pinia'
import { ref } from 'vue'
import { becameOf, lookUp } from '@/app/features/cards/changes'
import { useStore } from '@/app/store'
import { code } from '@/app/util/code'

/** `optResult` of a request that the service is looking into. */
export const inReview = 2

/** The last request got no answer: what has become of it is looked up before another one is sent, from whatever page. */
const useLastRequest = defineStore('cancellation', () => ({ unanswered: ref(false) }))

export function useCancellation() {
  const store = useStore()
  const last = useLastRequest()
  const look = () => store.GetLastResult({})
  const arrived = ({ value }: NonNullable<Awaited<ReturnType<typeof look>>>) => code(value?.optResult) === inReview

  return async function ask(reqMsg: string) {
    if (last.unanswered) {
      const before = await lookUp(look, arrived)
      if (before.done || before.open) return before
    }
    const became = await becameOf(store.AccountServiceCancel({ reqMsg }), look, arrived)
    last.unanswered = !became.reply
    return became
  }
}
