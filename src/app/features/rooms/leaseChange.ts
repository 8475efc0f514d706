import { ref } from 'vue'
import { useBackWaiting } from '@/app/common/composables/closedByBack'
import { useWhileHere } from '@/app/common/composables/whileHere'
import { toast } from '@/app/common/toast'
import { unanswered } from '@/app/errmsg'
import { lang } from '@/app/i18n/global'
import type { ServiceReply } from '@/app/store/call'
import { code } from '@/app/util/code'

/**
 * What landlord and tenant ask the service to change about a lease, one thing at a time. `change` tells whether it was done, or
 * undefined where no answer came: that is neither a success nor a failure, and `lookUp` shows what became of it.
 */
export function useLeaseChange(lookUp: () => unknown) {
  const underWay = ref(false)
  useBackWaiting(() => underWay.value)
  const whileHere = useWhileHere()

  async function change(request: Promise<ServiceReply | undefined>) {
    underWay.value = true
    const reply = await whileHere(request)
    underWay.value = false
    if (reply) return code(reply.success) === 1
    toast(lang(unanswered))
    void lookUp()
  }
  return { change, underWay }
}
