// Settings, fixed when the app is built (`docs/operating.md`). By default, they lead to the stand-ins of `npm start`.

const { VITE_HOSTHOME, VITE_HOSTABROAD, VITE_RESOURCEHOME, VITE_ARTICLES, VITE_ICON_FONT } = import.meta.env
const pageOrigin = typeof location === 'undefined' ? 'http://localhost' : location.origin

/** An address without "/" at its end, as paths begin with one. */
export const rootAddress = (setting: string | undefined, standIn: string) =>
  (setting || `${pageOrigin}/${standIn}`).replace(/\/+$/, '')

export const environment = {
  HOSTHOME: rootAddress(VITE_HOSTHOME, 'home'),
  HOSTABROAD: rootAddress(VITE_HOSTABROAD, 'abroad'),
  RESOURCEHOME: rootAddress(VITE_RESOURCEHOME, 'imgserver'),
  /** Prefix of the pictures packed in the app. */
  LOCAL_RESOURCEHOME: 'local:///',
  URL_ONLINE_ARTICLE: rootAddress(VITE_ARTICLES, 'articles'),
  /** The addresses of icon fonts, by font family. */
  RULE: {
    iconfont: VITE_ICON_FONT || `${import.meta.env.BASE_URL}fonts/iconfont.ttf`,
  } as Readonly<Record<string, string>>,
  /** The version of this code, not of the phone app. The service refuses logins from versions that are too old. */
  JSCODE: 9,
} as const
