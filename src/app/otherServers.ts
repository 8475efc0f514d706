// Addresses of further servers. The settings hold only the servers: their paths never change, and are added here.
// No page that users can reach needs a setting that `docs/operating.md` doesn't name.
import { environment, rootAddress } from './environment'

const { VITE_NOTICES, VITE_PASSWORD_RESET, VITE_CARD_LOOKUP, VITE_BANK_LOGOS, VITE_PRIVACY_ARTICLES } = import.meta.env
const { VITE_LAB_RESOURCEHOME, VITE_CARD_PROVIDER_TEST, VITE_SUPPORT_CHAT, VITE_SUPPORT_CHAT_ACCOUNT } = import.meta.env

/** Not for the pictures of notices: the service sends their full addresses. */
export const SECONDUTL = rootAddress(VITE_NOTICES, 'notices')
export const API_SECOND_URL = `${rootAddress(VITE_PASSWORD_RESET, 'reset')}/service`
/** The energy analysis. Both editions use the domestic server. */
export const API_THIRD_URL = `${environment.HOSTHOME}/service`
export const CARD_LOOKUP = `${rootAddress(VITE_CARD_LOOKUP, 'cards')}/validateAndCacheCardInfo.json`
export const BANK_LOGOS = rootAddress(VITE_BANK_LOGOS || `${environment.RESOURCEHOME}/bank_logo`, '')
export const PRIVACY_ARTICLES = `${rootAddress(VITE_PRIVACY_ARTICLES, 'privacy')}/service/article`
/** The operator's notice to all users, shown on the dashboard. */
export const APP_NOTICE = new URL('/razovazi/inform/inform.aspx', environment.RESOURCEHOME).href
export const LAB_RESOURCEHOME = rootAddress(VITE_LAB_RESOURCEHOME, 'imgserver')
/** For trying out another provider of card payments. Undefined unless its server is set. */
export const CARD_PROVIDER_TEST = VITE_CARD_PROVIDER_TEST && `${rootAddress(VITE_CARD_PROVIDER_TEST, '')}/razovazi/test.aspx`
/** An external chat with customer service. Undefined unless its server and the operator's account are set. */
export const SUPPORT_CHAT =
  VITE_SUPPORT_CHAT &&
  VITE_SUPPORT_CHAT_ACCOUNT &&
  `${rootAddress(VITE_SUPPORT_CHAT, '')}/chat/ChatWin3.aspx?settings=${encodeURIComponent(VITE_SUPPORT_CHAT_ACCOUNT)}&UserID=-1&LL=0`
