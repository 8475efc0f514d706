// Deployment settings. All of them are fixed when the app is built (see "Settings" in the README); the values here are
// those of the stand-ins, so that a build without settings runs against `npm start`.

const { VITE_HOSTHOME, VITE_HOSTABROAD, VITE_RESOURCEHOME, VITE_ARTICLES, VITE_ICON_FONT } = import.meta.env
const here = typeof location === 'undefined' ? 'http://localhost' : location.origin

export const environment = {
  /** Root of the service for the domestic edition. */
  HOSTHOME: VITE_HOSTHOME || `${here}/home`,
  /** Root of the service for the overseas edition. */
  HOSTABROAD: VITE_HOSTABROAD || `${here}/abroad`,
  /** Root of the picture server. */
  RESOURCEHOME: VITE_RESOURCEHOME || `${here}/imgserver`,
  /** Prefix of the pictures packed in the app. */
  LOCAL_RESOURCEHOME: 'local:///',
  URL_ONLINE_ARTICLE: VITE_ARTICLES || `${here}/articles`,
  /** Icon fonts: family to address of the font file. */
  RULE: {
    iconfont: VITE_ICON_FONT || `${import.meta.env.BASE_URL}fonts/iconfont.ttf`,
  } as Readonly<Record<string, string>>,
  /** Version of the script layer; the service refuses a login from one that is too old. */
  JSCODE: 9,
} as const
