// Deployment settings. All of them are fixed when the app is built (`docs/operating.md`); the values here are
// those of the stand-ins, so that a build without settings runs against `npm start`.

const { VITE_HOSTHOME, VITE_HOSTABROAD, VITE_RESOURCEHOME, VITE_ARTICLES, VITE_ICON_FONT } = import.meta.env
const pageOrigin = typeof location === 'undefined' ? 'http://localhost' : location.origin

/** The root of a server: as it is set, or else that of a stand-in. Paths are put behind it with a "/" of their own. */
export const rootAddress = (setting: string | undefined, standIn: string) =>
  (setting || `${pageOrigin}/${standIn}`).replace(/\/+$/, '')

export const environment = {
  /** Root of the service for the domestic edition. */
  HOSTHOME: rootAddress(VITE_HOSTHOME, 'home'),
  /** Root of the service for the overseas edition. */
  HOSTABROAD: rootAddress(VITE_HOSTABROAD, 'abroad'),
  /** Root of the picture server. */
  RESOURCEHOME: rootAddress(VITE_RESOURCEHOME, 'imgserver'),
  /** Prefix of the pictures packed in the app. */
  LOCAL_RESOURCEHOME: 'local:///',
  URL_ONLINE_ARTICLE: rootAddress(VITE_ARTICLES, 'articles'),
  /** Icon fonts: family to address of the font file. */
  RULE: {
    iconfont: VITE_ICON_FONT || `${import.meta.env.BASE_URL}fonts/iconfont.ttf`,
  } as Readonly<Record<string, string>>,
  /** Version of the script layer; the service refuses a login from one that is too old. */
  JSCODE: 9,
} as const
