import { ref } from 'vue'
import type { ServiceReply } from '@/app/store/call'

/** The login has expired: pages offer to log in again instead of loading again. The login page resets this. */
export const isSessionExpired = ref(false)

/** The service refuses an expired login with "NoAccount". Without a reply, nothing changes. */
export function checkSession(reply: ServiceReply | null | undefined) {
  if (reply) isSessionExpired.value = reply.errmsg === 'NoAccount'
}
