import { commonHeaders } from '@/app/httpClient'
import { hostEnvironment, isIOS, isWeb, nativeModule } from '@/host'

/**
 * Adds the phone's details to all requests until the next login. Servers have to allow these headers (`docs/operating.md`). The
 * promise stays pending if the phone never tells its id.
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
