import type { VersionRecord } from '@/app/records/account'
import { code } from '@/app/util/code'
import { native } from '@/host'

/** Of several published versions the newest counts, for the comparison and for the update alike. */
export const newestVersion = (versions: VersionRecord[] | null | undefined) =>
  [...(versions ?? [])].sort((a, b) => (code(b.versioncode) ?? 0) - (code(a.versioncode) ?? 0))[0]

export const isNewer = (version: VersionRecord, installed: number) => (code(version.versioncode) ?? 0) > installed

/** The version code of the installed app, or null where the phone has none. */
export const installedVersion = () =>
  new Promise<number | null>(resolve => {
    const ask = native('update')?.getVersionCode
    if (ask) ask(version => resolve(code(version) || null))
    else resolve(null)
  })

/** Hands the version to the phone, which does the rest. */
export const install = (version: VersionRecord) => native('update')?.getAppVersion?.(version, () => {})
