// Reads and builds addresses. No screen uses them yet: `router.ts` only adds one to each route.
import { isWeb } from '@/host'

export { getUrlSearch } from './util/getUrlSearch'

/** The address of a page's script in a phone app, from the address of the app and the path of the page's source. */
export function getAbsoluteUrl(bundleUrl: string, relativePath: string): string {
  const page = relativePath.replace('src/', '')
  const [, host = '', path = ''] = /^\w+:\/\/([^/]*)\/(?:(.*)\/)?/.exec(bundleUrl) ?? []
  if (isWeb()) return `./index.html?page=${['web', 'dist'].includes(path) ? '/dist/' : ''}${page}`
  if (bundleUrl.includes('file://assets/')) return `file://assets/dist${page}`
  if (bundleUrl.startsWith('file:')) return bundleUrl.slice(0, bundleUrl.lastIndexOf('/') + 1) + page
  return `http://${host}/${path && `${path}/`}${page}`
}
