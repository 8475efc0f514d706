import { type Ref, ref } from 'vue'
import { setItem } from '@/app/storageHelper'
import { native } from '@/host'

/** Grows with each login page: the latest one asks. */
let asking = 0

/**
 * The push service's id of this phone. It may take a while after a start, and a quick login is over before: it is asked for
 * until there is one, whatever page is shown, as messages are looked up by it.
 */
export function usePushClient(): Ref<string | null> {
  const cid = ref<string | null>('')
  const me = ++asking
  const getClientid = native('gtpush')?.getClientid

  const ask = (pause = 1000) =>
    getClientid!(id => {
      if (me !== asking) return
      if (id === '') return void setTimeout(ask, pause, Math.min(pause * 2, 60_000))
      cid.value = id ?? null
      if (id) void setItem('cid', id)
    })

  if (getClientid) ask()
  else void setItem('cid', '')
  return cid
}
