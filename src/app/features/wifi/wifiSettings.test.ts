import { expect, test } from 'vitest'
import { validateWifi } from './wifiSettings'

test.each([
  ['', '', '', '请选择WiFi! '],
  ['Home', '', '', 'WiFi密码不能为空! '],
  ['Home', '1234567', '', 'WiFi密码不能小于8位! '],
  ['Home', '1234 678', '', '请选择电表序列号! '],
  ['二楼 WiFi', ' 2345678', '38020000046', undefined],
])('checks network "%s", password "%s", meter "%s": %s', (selectWifiSSID, selectWifiPassword, selectMeterSN, error) =>
  expect(validateWifi({ selectWifiSSID, selectWifiPassword, selectMeterSN })).toBe(error),
)
