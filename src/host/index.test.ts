import { expect, test } from 'vitest'
import { fetch, native, type PhoneShell, tryNative } from '.'

test.each([
  { when: 'at once', fail: () => expect.fail('broken') },
  { when: 'in a promise', fail: () => Promise.reject(new Error('broken')) },
])('what a phone app fails to do $when is no error of the app', async ({ fail }) => {
  const phoneShell: PhoneShell = { fetch: fail, modules: { alipay: { hasAlipayApp: fail, aliPay: fail } } }
  Object.assign(globalThis, { window: { phoneShell } })
  native('alipay')!.hasAlipayApp!(() => undefined)
  tryNative(({ alipay }) => alipay!.aliPay!('order'))
  const reply = await new Promise(answer => fetch({ method: 'GET', url: '' }, answer))
  expect(reply).toMatchObject({ ok: false })
})
