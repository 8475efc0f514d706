// Has the phone app connect a meter to Wi-Fi. Users can't reach the page for it: they see `WifiSetUp.vue`.
import { callNative, type WifiScanResult, type WifiSettings } from '@/host'

export function validateWifi({ selectWifiSSID, selectWifiPassword, selectMeterSN }: WifiSettings): string | undefined {
  if (!selectWifiSSID) return '请选择WiFi! '
  if (!selectWifiPassword) return 'WiFi密码不能为空! '
  if (selectWifiPassword.length < 8) return 'WiFi密码不能小于8位! '
  if (!selectMeterSN) return '请选择电表序列号! '
  return undefined
}

/** Resolves to undefined if `call` returns false: the phone app lacks the method. Waits as long as the phone doesn't answer. */
const waitForAnswer = (call: (onAnswer: (result: unknown) => void) => boolean) =>
  new Promise<unknown>(resolve => {
    if (!call(resolve)) resolve(undefined)
  })

export const searchWifi = async () =>
  ((await waitForAnswer(onAnswer => callNative('APOnSet', 'searchWifi', onAnswer))) || undefined) as WifiScanResult | undefined

/** Whether the meter has accepted the settings; undefined if the phone answers neither yes nor no. */
export async function setWifi(settings: WifiSettings): Promise<boolean | undefined> {
  const result = await waitForAnswer(onAnswer => callNative('APOnSet', 'setWifiParam', settings, onAnswer))
  if (!result) return false
  return String(result) === '1' ? true : undefined
}
