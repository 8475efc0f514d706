import { isIOS } from '.'

/**
 * An iPhone enlarges the page when a field is tapped, and leaves it so. With this limit it doesn't, and two fingers still enlarge
 * the page there; on any other phone the limit would stop them.
 */
export function stopFieldZoom() {
  if (isIOS() || /iPhone|iPad/.test(navigator.userAgent))
    document.querySelector<HTMLMetaElement>('meta[name=viewport]')!.content += ', maximum-scale=1'
}
