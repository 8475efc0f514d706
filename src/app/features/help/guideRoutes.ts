import { routes, type ScreenName } from '@/app/routes'

const screens: readonly ScreenName[] = [
  'statement',
  'instructions',
  'keyboardmanual',
  'keyboardins',
  'wifiquestions',
  'keyboardquestions',
]

/** The titles of these pages stay Chinese, like the texts. */
export const guideRoutes = screens.map(name => routes.find(route => route.name === name)!)

export const helpTabTitles = ['说明中心', '常见问题'] as const
