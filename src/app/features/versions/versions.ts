import type { VersionRecord } from '@/app/records/account'
import { asNumber } from '@/app/util/asNumber'
import { nativeModule } from '@/host'

export const findNewestVersion = (versions: VersionRecord[] | null | undefined) =>
  [...(versions ?? [])].sort((a, b) => (asNumber(b.versioncode) ?? 0) - (asNumber(a.versioncode) ?? 0))[0]

export const isNewer = (version: VersionRecord, installed: number) => (asNumber(version.versioncode) ?? 0) > installed

/** The phone app's version code; null if the phone doesn't report one. */
export const readInstalledVersion = () =>
  new Promise<number | null>(resolve => {
    const ask = nativeModule('update')?.getVersionCode
    if (ask) ask(version => resolve(asNumber(version) || null))
    else resolve(null)
  })

export const installVersion = (version: VersionRecord) => nativeModule('update')?.getAppVersion?.(version, () => {})
