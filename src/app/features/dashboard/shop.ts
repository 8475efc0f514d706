import { environment } from '@/app/environment'
import { APP_NOTICE } from '@/app/sideServers'

const isSecure = (address: string) => /^https:/i.test(address)

/**
 * The shop's address in a notice, where the notice may lead there. The login goes along: only a web address gets it, never a
 * script that calls itself one. And where the service can't be listened to, neither may the notice or the shop be: on a shared
 * network anybody could send a notice of his own.
 */
export function shopAddress(address: string | null | undefined, service: string = environment.HOSTHOME, notice = APP_NOTICE) {
  if (!address || !/^https?:\/\//i.test(address)) return undefined
  return !isSecure(service) || (isSecure(notice) && isSecure(address)) ? address : undefined
}
