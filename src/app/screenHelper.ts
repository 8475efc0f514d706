// Sizes in layout units: a page is 750 wide.
import { environment, isIOS, isIPhoneX, isWeb } from '@/host'

export const getStatusBarHeight = () => 45

/** How tall the title bar is, the phone's status bar included where it lies over the app. */
export const getNavHeight = () => (isWeb() ? 61 : isIPhoneX() ? 88 : isIOS() ? 145 : 110)

export const getNavStyle = () => ({
  height: units(getNavHeight()),
  ...(isIOS() ? { paddingTop: units(getStatusBarHeight()) } : {}),
})

export const getPageWidth = () => environment().deviceWidth

/** What is left below the title bar. */
export const getPageHeight = () => (window.innerHeight / Math.min(window.innerWidth, widestPhone)) * 750 - getNavHeight()

/** The app stays this wide (px) on anything wider than a phone. */
export const widestPhone = 430

/** A length in layout units, for styles that are worked out in code. */
export const units = (length: number) => `${length / 75}rem`
