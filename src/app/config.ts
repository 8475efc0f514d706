import { environment } from './environment'
import { setServerRoot } from './httpClient'
import { initIconFont, registerFont } from './util/fonts'

/** The start page replaces the server root once it knows the phone's locale. */
export function Config() {
  setServerRoot(environment.HOSTHOME)
  for (const [family, address] of Object.entries(environment.RULE)) registerFont(family, address)
  initIconFont()
}
