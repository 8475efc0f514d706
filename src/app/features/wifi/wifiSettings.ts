// Has the phone app connect a meter to Wi-Fi. Users can't reach the page for it: they see `WifiSetUp.vue`.
import { type WifiScanResult, type NativeModules, tryNative, type WifiSettings } from '@/host'

export function validateWifi({ selectWifiSSID, selectWifiPassword, selectMeterSN }: WifiSettings): string | undefined {
  if (!selectWifiSSID) return '请选择WiFi! '
  if (!selectWifiPassword) return 'WiFi密码不能为空! '
  if (selectWifiPassword.length < 8) return 'WiFi密码不能小于8位! '
  if (!selectMeterSN) return '请选择电表序列号! '
  return undefined
}

type PhoneCall = (phone: NativeModules['APOnSet'], answer: (answer: unknown) => void) => void

/** Resolves to undefined if the phone app lacks the method, and waits as long as it doesn't answer. */
const callPhone = (call: PhoneCall) =>
  new Promise<unknown>(resolve => {
    if (!tryNative(({ APOnSet }) => call(APOnSet!, resolve))) resolve(undefined)
  })

export const searchWifi = async () =>
  ((await callPhone((phone, answer) => phone.searchWifi!(answer))) || undefined) as WifiScanResult | undefined

/** Whether the meter has accepted the settings; undefined if the phone answers neither yes nor no. */
export async function setWifi(settings: WifiSettings): Promise<boolean | undefined> {
  const answer = await callPhone((phone, answer) => phone.setWifiParam!(settings, answer))
  return answer ? String(answer) === '1' || undefined : false
}
