import { environment } from './environment'
import { setServerRoot } from './httpClient'
import { initIconFont, registerFont } from './util/fonts'

/** What the app starts with. The start page then picks the edition, and the server root with it. */
export function Config() {
  setServerRoot(environment.HOSTHOME)
  for (const [family, address] of Object.entries(environment.RULE)) registerFont(family, address)
  initIconFont()
}
