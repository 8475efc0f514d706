import { expect, test } from 'vitest'
import { getAbsoluteUrl, getUrlSearch } from './locationHelper'

const pageOn = (platform: string) => (bundle: string, page: string) => {
  globalThis.window = { phoneShell: { environment: { platform } } } as never
  return getAbsoluteUrl(bundle, page)
}
const read = {
  parameter: getUrlSearch,
  'page on the web': pageOn('Web'),
  'page on Android': pageOn('android'),
  'page on iOS': pageOn('iOS'),
}

const page = 'src/app/home/index'

test.each([
  ['parameter', 'http://a/b?pointid=7&type=1', 'type', '1'],
  ['parameter', 'http://a/b?pointid=7&type=1', 'PointId', '7'],
  ['parameter', 'name=%E7%94%B5%E8%A1%A8', 'name', '电表'],
  ['parameter', '?key=a=b&empty=', 'key', 'a=b'],
  ['parameter', '?key=a=b&empty=', 'empty', ''],
  ['parameter', '?mytype=1', 'type', null],
  ['parameter', '?name=%E7%94', 'name', null],
  ['parameter', '?a.c=1&abc=2', 'a.c', '1'],
  ['page on the web', 'http://10.0.0.5:8080/dist/index.js', page, './index.html?page=/dist/app/home/index'],
  ['page on the web', 'http://10.0.0.5:8080/index.js', page, './index.html?page=app/home/index'],
  ['page on Android', 'file://assets/dist/index.js', page, 'file://assets/distapp/home/index'],
  ['page on iOS', 'file:///var/app.app/bundle/index.js', page, 'file:///var/app.app/bundle/app/home/index'],
  ['page on iOS', 'http://10.0.0.5:8080/web/dist/index.js?v=1', page, 'http://10.0.0.5:8080/web/dist/app/home/index'],
] as const)('finds %s: %s, %s gives %s', (what, address, name, expected) => expect(read[what](address, name)).toBe(expected))
