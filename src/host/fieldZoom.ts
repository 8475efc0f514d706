import { isIOS } from '.'

/**
 * Stops iPhones from zooming in when the user taps a field. They can still zoom with two fingers; on other phones, this limit
 * would prevent that.
 */
export function stopFieldZoom() {
  if (isIOS() || /iPhone|iPad/.test(navigator.userAgent))
    document.querySelector<HTMLMetaElement>('meta[name=viewport]')!.content += ', maximum-scale=1'
}
