import { environment } from '@/app/environment'
import { APP_NOTICE } from '@/app/otherServers'

const isSecure = (address: string) => /^https:/i.test(address)

/**
 * Undefined if the notice must not link to this address: the link holds the user's login. If the service uses https, notice and
 * shop must, too, or anyone on a shared network could send a notice with a link of their own.
 */
export function shopAddress(address: string | null | undefined, service: string = environment.HOSTHOME, notice = APP_NOTICE) {
  if (!address || !/^https?:\/\//i.test(address)) return undefined
  return !isSecure(service) || (isSecure(notice) && isSecure(address)) ? address : undefined
}
