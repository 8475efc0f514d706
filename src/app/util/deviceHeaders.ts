import { commonHeaders } from '@/app/httpClient'
import { hostEnvironment, isIOS, isWeb, nativeModule } from '@/host'

/**
 * From here on every request says which phone it comes from. A phone without an id, or one that never tells it, goes without.
 * Servers have to allow each of these headers: `docs/operating.md` lists them.
 */
export async function setRecordInfo() {
  if (isWeb()) return
  const { appVersion, deviceWidth, deviceHeight, deviceModel, osVersion, osName } = hostEnvironment()
  commonHeaders.set({
    app_type: '2',
    app_version: appVersion,
    resolution: `${deviceWidth}X${deviceHeight}`,
    device_model: deviceModel,
    os_version: osVersion,
    os: osName,
  })
  await new Promise<void>(resolve =>
    nativeModule('deviceid')?.getDeviceId?.(id => {
      if (id) commonHeaders.set({ xoq_id: `xoq${isIOS() ? 1 : 0}${id}` })
      resolve()
    }),
  )
}
