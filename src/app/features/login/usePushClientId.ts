import { type Ref, ref } from 'vue'
import { setItem } from '@/app/storageHelper'
import { nativeModule } from '@/host'

/** The number of the latest login page: only that page goes on asking. */
let latestPage = 0

/**
 * The push service's id of this phone, by which messages are looked up. After a start it may take longer than the login: the
 * phone is asked until there is one, whatever page is shown.
 */
export function usePushClientId(): Ref<string | null> {
  const cid = ref<string | null>('')
  const thisPage = ++latestPage
  const getClientid = nativeModule('gtpush')?.getClientid

  const pollClientId = async (pause = 1000) => {
    // Some phones answer twice. The first answer alone counts: else they would be asked ever more often.
    const id = await new Promise<string | null | undefined>(resolve => getClientid!(resolve))
    if (thisPage !== latestPage) return
    if (id === '') return void setTimeout(pollClientId, pause, Math.min(pause * 2, 60_000))
    cid.value = id ?? null
    if (id) void setItem('cid', id)
  }

  if (getClientid) void pollClientId()
  else void setItem('cid', '')
  return cid
}
