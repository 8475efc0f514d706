// What the phone app needs to bring a meter onto a network, and what it answers. No road leads to its page; users see `WifiSetUp.vue`.
import { type WifiScanResult, type NativeModules, tryNative, type WifiSettings } from '@/host'

/** What keeps the settings from being sent, for `lang`. */
export function validateWifi({ selectWifiSSID, selectWifiPassword, selectMeterSN }: WifiSettings): string | undefined {
  if (!selectWifiSSID) return '请选择WiFi! '
  if (!selectWifiPassword) return 'WiFi密码不能为空! '
  if (selectWifiPassword.length < 8) return 'WiFi密码不能小于8位! '
  if (!selectMeterSN) return '请选择电表序列号! '
  return undefined
}

type PhoneCall = (phone: NativeModules['APOnSet'], answer: (answer: unknown) => void) => void

/** Asks the phone app. If that lacks the module, the answer is empty; as long as it stays silent, this waits. */
const callPhone = (call: PhoneCall) =>
  new Promise<unknown>(resolve => {
    if (!tryNative(({ APOnSet }) => call(APOnSet!, resolve))) resolve(undefined)
  })

/** The networks and meters that the phone sees; nothing when it found none. */
export const searchWifi = async () =>
  ((await callPhone((phone, answer) => phone.searchWifi!(answer))) || undefined) as WifiScanResult | undefined

/** Whether the meter has taken the settings; undefined when the phone app says neither. */
export async function setWifi(settings: WifiSettings): Promise<boolean | undefined> {
  const answer = await callPhone((phone, answer) => phone.setWifiParam!(settings, answer))
  return answer ? String(answer) === '1' || undefined : false
}
