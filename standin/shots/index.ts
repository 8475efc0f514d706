// How `npm run shots` and the phone's panel open each screen. Screens that aren't listed open without parameters.
import type { ScreenName } from '@/app/routes'
import type { ParamsOf } from '@/app/screenParams'
import type { StorageKey } from '@/app/storageKeys'

export interface Shot<Screen extends ScreenName = ScreenName> {
  /** "{origin}" stands for the address of the stand-ins. */
  params?: ParamsOf<Screen>
  /** Stored on the phone before the screen opens. */
  stored?: Partial<Record<StorageKey, string>>
  /** Typed before the taps: texts, by the labels or placeholders of their fields. */
  type?: Record<string, string>
  /** Tapped one after the other: texts or labels. */
  tap?: string[]
  /** Only for this role. */
  role?: 21 | 22
  /** Logs in as this account in place of the role's usual one. */
  account?: string
  /** Part of the file name, which tells several pictures of a screen apart. */
  name?: string
}

export type Shots = { [Screen in ScreenName]?: Shot<Screen>[] }

const files = import.meta.glob<Shots>(['./*.ts', '!./index.ts'], { eager: true, import: 'shots' })

export const shots: Shots = Object.assign({}, ...Object.values(files))

export const paramsOf = ({ params = {} }: Shot) => JSON.parse(JSON.stringify(params).replaceAll('{origin}', location.origin))

export const storedFor = ({ stored = {} }: Shot) => Object.entries(stored) as [StorageKey, string][]
