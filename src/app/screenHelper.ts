// Sizes in layout units: a page is 750 wide.
import { hostEnvironment, isIOS, isIPhoneX, isWeb } from '@/host'

export const getStatusBarHeight = () => 45

/** How tall the title bar is, the phone's status bar included where it lies over the app. */
export function getNavHeight() {
  if (isWeb()) return 61
  if (isIPhoneX()) return 88
  return isIOS() ? 145 : 110
}

/** Older iPhones: the title bar's height includes the status bar. A notch is known to the web view alone (theme.css). */
const navIncludesStatusBar = () => isIOS() && !isIPhoneX()
const statusBarPadding = () => (navIncludesStatusBar() ? `max(${toRem(getStatusBarHeight())}, var(--notch))` : 'var(--notch)')

/** Where the page begins, for styles: below the title bar. */
export const pageTop = () =>
  `calc(${toRem(getNavHeight() - (navIncludesStatusBar() ? getStatusBarHeight() : 0))} + ${statusBarPadding()})`

export const getNavStyle = () => ({ height: pageTop(), paddingTop: statusBarPadding() })

export const getPageWidth = () => hostEnvironment().deviceWidth

/** Pixels in layout units. */
const toUnits = (pixels: number) => (pixels / Math.min(window.innerWidth, maxPageWidth)) * 750

/** What is left below the title bar. */
export const getPageHeight = () => toUnits(window.innerHeight) - getNavHeight()

/** Where an element lies on the screen, and how large it is. No screen asks yet. */
export async function getComponentRect(element: Pick<Element, 'getBoundingClientRect'>) {
  const { left, top, right, bottom, width, height } = element.getBoundingClientRect()
  const sizes = { left, top, right, bottom, width, height }
  return Object.fromEntries(Object.entries(sizes).map(([side, pixels]) => [side, toUnits(pixels)])) as typeof sizes
}

export const getScreenRect = () =>
  getComponentRect({ getBoundingClientRect: () => new DOMRect(0, 0, window.innerWidth, window.innerHeight) })

/** The app stays this wide (px) on anything wider than a phone. */
export const maxPageWidth = 430

/** A length in layout units, for styles that are worked out in code. */
export const toRem = (length: number) => `${length / 75}rem`
