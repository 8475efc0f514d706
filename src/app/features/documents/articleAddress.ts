import { environment } from '@/app/environment'
import type { Id } from '@/app/records/common'
import { PRIVACY_ARTICLES } from '@/app/otherServers'

/** The article on privacy has a server and an id of its own. */
const privacyArticleId = 55616203840688

/** "newRule" is the article on privacy, "agreement" an agreement, and any other text a frequent question. */
export function articleAddress({ type = null, value = '' }: { type?: string | null; value?: Id }) {
  if (type === 'newRule') return `${PRIVACY_ARTICLES}/article/find/view/get/small/${privacyArticleId}`
  let folder = type === null ? '' : 'faq/'
  if (type === 'agreement') folder = 'small/'
  return `${environment.URL_ONLINE_ARTICLE}/article/find/view/get/${folder}${value}`
}
