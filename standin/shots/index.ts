// How each screen is opened for its picture (`npm run shots`) and from the phone's panel: a file for each subject, put
// together. A screen that isn't listed is opened without parameters.
import type { ScreenName } from '@/app/routes'
import type { ParamsOf } from '@/app/screenParams'
import type { StorageKey } from '@/app/storageKeys'

export interface Shot<Screen extends ScreenName = ScreenName> {
  /** "{origin}" stands for the address of the stand-ins. */
  params?: ParamsOf<Screen>
  /** Left in the phone's storage before. */
  stored?: Partial<Record<StorageKey, string>>
  /** Typed first: labels or hints of fields, with their texts. */
  type?: Record<string, string>
  /** Tapped before the picture is taken, one after the other: texts or labels. */
  tap?: string[]
  /** Only for this role. */
  role?: 21 | 22
  /** Logs in as this account in place of the role's usual one. */
  account?: string
  /** Tells pictures of one screen apart. */
  name?: string
}

export type Shots = { [Screen in ScreenName]?: Shot<Screen>[] }

const files = import.meta.glob<Shots>(['./*.ts', '!./index.ts'], { eager: true, import: 'shots' })

export const shots: Shots = Object.assign({}, ...Object.values(files))

/** The parameters of a picture, for whoever opens its screen in a running app. */
export const paramsOf = ({ params = {} }: Shot) => JSON.parse(JSON.stringify(params).replaceAll('{origin}', location.origin))

/** What it needs in the storage, for the same. */
export const storedFor = ({ stored = {} }: Shot) => Object.entries(stored) as [StorageKey, string][]
