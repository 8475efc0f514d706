import { useTimeoutFn } from '@vueuse/core'
import { ref } from 'vue'
import { setItem } from '@/app/storageHelper'
import { native } from '@/host'

/** The push service's id of this phone. It may take a while after a start: ask again until there is one. */
export function usePushClient() {
  const cid = ref<string | null>('')
  const module = native('gtpush')

  const { start: askLater } = useTimeoutFn(ask, 1000, { immediate: false })
  function ask() {
    module?.getClientid?.(id => {
      if (id === '') return askLater()
      cid.value = id ?? null
      if (id) void setItem('cid', id)
    })
  }

  if (module?.getClientid) ask()
  else void setItem('cid', '')
  return cid
}
