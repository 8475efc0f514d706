// Sizes in layout units: a page is 750 wide.
import { environment, isIOS, isIPhoneX, isWeb } from '@/host'

export const getStatusBarHeight = () => 45

/** How tall the title bar is, the phone's status bar included where it lies over the app. */
export const getNavHeight = () => (isWeb() ? 61 : isIPhoneX() ? 88 : isIOS() ? 145 : 110)

/** Older iPhones: the title bar's height includes the status bar. A notch is known to the web view alone (theme.css). */
const countsStatusBar = () => isIOS() && !isIPhoneX()
const statusBar = () => (countsStatusBar() ? `max(${units(getStatusBarHeight())}, var(--notch))` : 'var(--notch)')

/** Where the page begins, for styles: below the title bar. */
export const belowBar = () => `calc(${units(getNavHeight() - (countsStatusBar() ? getStatusBarHeight() : 0))} + ${statusBar()})`

export const getNavStyle = () => ({ height: belowBar(), paddingTop: statusBar() })

export const getPageWidth = () => environment().deviceWidth

/** Pixels in layout units. */
const inUnits = (pixels: number) => (pixels / Math.min(window.innerWidth, widestPhone)) * 750

/** What is left below the title bar. */
export const getPageHeight = () => inUnits(window.innerHeight) - getNavHeight()

/** Where an element lies on the screen, and how large it is. No screen asks yet. */
export async function getComponentRect(element: Pick<Element, 'getBoundingClientRect'>) {
  const { left, top, right, bottom, width, height } = element.getBoundingClientRect()
  const sizes = { left, top, right, bottom, width, height }
  return Object.fromEntries(Object.entries(sizes).map(([side, pixels]) => [side, inUnits(pixels)])) as typeof sizes
}

export const getScreenRect = () =>
  getComponentRect({ getBoundingClientRect: () => new DOMRect(0, 0, window.innerWidth, window.innerHeight) })

/** The app stays this wide (px) on anything wider than a phone. */
export const widestPhone = 430

/** A length in layout units, for styles that are worked out in code. */
export const units = (length: number) => `${length / 75}rem`
