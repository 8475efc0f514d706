import { environment } from '@/app/environment'
import { APP_NOTICE } from '@/app/otherServers'

const isSecure = (address: string) => /^https:/i.test(address)

/**
 * The shop's address in a notice; undefined where the notice may not lead there. The login goes along in the address: it has to
 * be a web address, not a script. Where the service is reached by https, the notice and the shop must be, too: on a shared
 * network anybody could send a notice that leads to an address of his own.
 */
export function shopAddress(address: string | null | undefined, service: string = environment.HOSTHOME, notice = APP_NOTICE) {
  if (!address || !/^https?:\/\//i.test(address)) return undefined
  return !isSecure(service) || (isSecure(notice) && isSecure(address)) ? address : undefined
}
