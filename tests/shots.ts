// How each screen is opened for its picture (`npm run shots`). A screen that isn't listed is opened without parameters.
import type { ScreenName } from '@/app/routes'

export interface Shot {
  params?: Record<string, unknown>
  /** Left in the phone's storage before. */
  stored?: Record<string, string>
  /** Tapped before the picture is taken, one after the other: texts or labels. */
  tap?: string[]
  /** Only for this role. */
  role?: 21 | 22
  /** Tells pictures of one screen apart. */
  name?: string
}

export const shots: Partial<Record<ScreenName, Shot[]>> = {
  home: [
    { name: 'dashboard', stored: { homeindex: '0' } },
    { name: 'meters', stored: { homeindex: '1' } },
    { name: 'water', stored: { homeindex: '2' } },
    { name: 'me', stored: { homeindex: '3' } },
  ],
}
