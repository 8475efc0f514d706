import { ref } from 'vue'
import type { ServiceReply } from '@/app/store/call'

/**
 * The last request for data was refused because the login is no longer valid: to load again is of no use, only a new login is.
 * The login page sets this back.
 */
export const loginEnded = ref(false)

/** A request without an answer changes nothing. */
export const noteLogin = (reply: ServiceReply | null | undefined) =>
  void (reply && (loginEnded.value = reply.errmsg === 'NoAccount'))
