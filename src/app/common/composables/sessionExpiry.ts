import { ref } from 'vue'
import type { ServiceReply } from '@/app/store/call'

/**
 * The last request for data was refused because the login is no longer valid: to load again is of no use, only a new login is.
 * The login page sets this back.
 */
export const isSessionExpired = ref(false)

/** A request without an answer changes nothing. */
export const checkSession = (reply: ServiceReply | null | undefined) =>
  void (reply && (isSessionExpired.value = reply.errmsg === 'NoAccount'))
