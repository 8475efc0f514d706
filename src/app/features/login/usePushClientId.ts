import { type Ref, ref } from 'vue'
import { setItem } from '@/app/storageHelper'
import { nativeModule } from '@/host'

/** Only the latest login page keeps asking the phone. */
let latestPage = 0

/**
 * The push service's id of this phone, for looking up messages. The phone may know it only after the login: it is asked again
 * until then, whatever page is open.
 */
export function usePushClientId(): Ref<string | null> {
  const cid = ref<string | null>('')
  const thisPage = ++latestPage
  const getClientid = nativeModule('gtpush')?.getClientid

  const pollClientId = async (pause = 1000) => {
    // Some phones answer twice. The promise takes only the first: if both counted, the phone would be asked ever more often.
    const id = await new Promise<string | null | undefined>(resolve => getClientid!(resolve))
    if (thisPage !== latestPage) return
    if (id === '') {
      setTimeout(pollClientId, pause, Math.min(pause * 2, 60_000))
      return
    }
    cid.value = id ?? null
    if (id) void setItem('cid', id)
  }

  if (getClientid) void pollClientId()
  else void setItem('cid', '')
  return cid
}
