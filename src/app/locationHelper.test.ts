import { expect, test } from 'vitest'
import { getAbsoluteUrl, getUrlSearch } from './locationHelper'

test.each([
  ['http://a/b?pointid=7&type=1', 'type', '1'],
  ['http://a/b?pointid=7&type=1', 'PointId', '7'],
  ['name=%E7%94%B5%E8%A1%A8', 'name', '电表'],
  ['?key=a=b&empty=', 'key', 'a=b'],
  ['?key=a=b&empty=', 'empty', ''],
  ['?mytype=1', 'type', null],
  ['?name=%E7%94', 'name', null],
  ['?a.c=1&abc=2', 'a.c', '1'],
])('in %s the parameter %s is %s', (url, name, value) => expect(getUrlSearch(url, name)).toBe(value))

test.each([
  ['Web', 'http://10.0.0.5:8080/dist/index.js', './index.html?page=/dist/app/home/index'],
  ['Web', 'http://10.0.0.5:8080/index.js', './index.html?page=app/home/index'],
  ['android', 'file://assets/dist/index.js', 'file://assets/distapp/home/index'],
  ['iOS', 'file:///var/app.app/bundle/index.js', 'file:///var/app.app/bundle/app/home/index'],
  ['iOS', 'http://10.0.0.5:8080/web/dist/index.js?v=1', 'http://10.0.0.5:8080/web/dist/app/home/index'],
] as const)('on %s, loaded from %s, a page is at %s', (platform, bundle, address) => {
  globalThis.window = { phoneShell: { environment: { platform } } } as never
  expect(getAbsoluteUrl(bundle, 'src/app/home/index')).toBe(address)
})
