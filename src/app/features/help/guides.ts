import { routes, type ScreenName } from '@/app/routes'

const screens: readonly ScreenName[] = [
  'statement',
  'instructions',
  'keyboardmanual',
  'keyboardins',
  'wifiquestions',
  'keyboardquestions',
]

/** The guides and manuals, as their own pages are titled. Their names stay Chinese, like themselves. */
export const guides = screens.map(name => routes.find(route => route.name === name)!)

export const helpTabs = ['说明中心', '常见问题'] as const
