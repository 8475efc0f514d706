// Sizes in layout units, in which a page is 750 wide.
import { hostEnvironment, isIOS, isIPhoneX, isWeb } from '@/host'

export const getStatusBarHeight = () => 45

/** The height of the title bar. On older iPhones, it includes the status bar. */
export function getNavHeight() {
  if (isWeb()) return 61
  if (isIPhoneX()) return 88
  return isIOS() ? 145 : 110
}

/** On iPhones with a notch, only the web view knows its size (`--notch` in `theme.css`). */
const navIncludesStatusBar = () => isIOS() && !isIPhoneX()
const statusBarPadding = () => (navIncludesStatusBar() ? `max(${toRem(getStatusBarHeight())}, var(--notch))` : 'var(--notch)')

export const pageTop = () =>
  `calc(${toRem(getNavHeight() - (navIncludesStatusBar() ? getStatusBarHeight() : 0))} + ${statusBarPadding()})`

export const getNavStyle = () => ({ height: pageTop(), paddingTop: statusBarPadding() })

/** In px, not in layout units. */
export const getPageWidth = () => hostEnvironment().deviceWidth

const toUnits = (pixels: number) => (pixels / Math.min(window.innerWidth, maxPageWidth)) * 750

export const getPageHeight = () => toUnits(window.innerHeight) - getNavHeight()

/** No screen uses it yet. */
export async function getComponentRect(element: Pick<Element, 'getBoundingClientRect'>) {
  const { left, top, right, bottom, width, height } = element.getBoundingClientRect()
  const sizes = { left, top, right, bottom, width, height }
  return Object.fromEntries(Object.entries(sizes).map(([side, pixels]) => [side, toUnits(pixels)])) as typeof sizes
}

export const getScreenRect = () =>
  getComponentRect({ getBoundingClientRect: () => new DOMRect(0, 0, window.innerWidth, window.innerHeight) })

/** The width of the app on screens wider than a phone, in px. */
export const maxPageWidth = 430

export const toRem = (length: number) => `${length / 75}rem`
