/** Finds a parameter whatever the case of its name; null if it is missing or unreadable. No screen uses this yet. */
export function getUrlSearch(url: string, name: string): string | null {
  const pairs = url.slice(url.indexOf('?') + 1).split('&')
  const pair = pairs.find(text => text.toLowerCase().startsWith(`${name.toLowerCase()}=`))
  try {
    return pair === undefined ? null : decodeURIComponent(pair.slice(name.length + 1))
  } catch {
    return null
  }
}
