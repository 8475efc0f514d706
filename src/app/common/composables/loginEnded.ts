import { ref } from 'vue'
import type { ServiceReply } from '@/app/store/call'

/**
 * What was last loaded was refused because the service doesn't know who asks: only a new login brings anything. The login page
 * begins anew.
 */
export const loginEnded = ref(false)

/** No answer tells nothing. */
export const noteLogin = (reply: ServiceReply | null | undefined) =>
  void (reply && (loginEnded.value = reply.errmsg === 'NoAccount'))
