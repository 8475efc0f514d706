// Addresses beside the main service, fixed when the app is built like those in environment.ts. A setting names the server
// alone; the paths that never change stand here. Users do without those that `docs/operating.md` doesn't name.
import { environment, rootAddress } from './environment'

const { VITE_NOTICES, VITE_PASSWORD_RESET, VITE_CARD_LOOKUP, VITE_BANK_LOGOS, VITE_PRIVACY_ARTICLES } = import.meta.env
const { VITE_LAB_RESOURCEHOME, VITE_CARD_PROVIDER_TEST, VITE_SUPPORT_CHAT, VITE_SUPPORT_CHAT_ACCOUNT } = import.meta.env

/** The notice server. Notices name their pictures by whole addresses. */
export const SECONDUTL = rootAddress(VITE_NOTICES, 'notices')
/** The password-reset server. */
export const API_SECOND_URL = `${rootAddress(VITE_PASSWORD_RESET, 'reset')}/service`
/** The energy analysis: always at home, whichever edition is in use. */
export const API_THIRD_URL = `${environment.HOSTHOME}/service`
/** Says which bank a card number belongs to. */
export const CARD_LOOKUP = `${rootAddress(VITE_CARD_LOOKUP, 'cards')}/validateAndCacheCardInfo.json`
/** Folder of the bank logos in the lists of paying cards and in the wallet. */
export const BANK_LOGOS = rootAddress(VITE_BANK_LOGOS || `${environment.RESOURCEHOME}/bank_logo`, '')
/** Articles on privacy rules that the service publishes. */
export const PRIVACY_ARTICLES = `${rootAddress(VITE_PRIVACY_ARTICLES, 'privacy')}/service/article`
/** The operator's notice to all users, shown on the dashboard. */
export const APP_NOTICE = new URL('/razovazi/inform/inform.aspx', environment.RESOURCEHOME).href
/** Root of the laboratory's pictures. */
export const LAB_RESOURCEHOME = rootAddress(VITE_LAB_RESOURCEHOME, 'imgserver')
/** Called to try an outside provider of card payments; not there unless its host is set. */
export const CARD_PROVIDER_TEST = VITE_CARD_PROVIDER_TEST && `${rootAddress(VITE_CARD_PROVIDER_TEST, '')}/razovazi/test.aspx`
/** The window of the outside chat with customer service; not there unless its server and the operator's account are set. */
export const SUPPORT_CHAT =
  VITE_SUPPORT_CHAT &&
  VITE_SUPPORT_CHAT_ACCOUNT &&
  `${rootAddress(VITE_SUPPORT_CHAT, '')}/chat/ChatWin3.aspx?settings=${encodeURIComponent(VITE_SUPPORT_CHAT_ACCOUNT)}&UserID=-1&LL=0`
