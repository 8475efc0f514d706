import { expect, test } from 'vitest'
import { callNative, hostFetch, type HostReply, type HostRequest, nativeModule, type PhoneShell } from '.'

test.each([
  { when: 'when called', fail: () => expect.fail('broken') },
  { when: 'in a promise', fail: () => Promise.reject(new Error('broken')) },
])('survives methods of the phone app that fail $when', async ({ fail }) => {
  const phoneShell: PhoneShell = { fetch: fail, modules: { alipay: { hasAlipayApp: fail, aliPay: fail } } }
  Object.assign(globalThis, { window: { phoneShell } })
  nativeModule('alipay')!.hasAlipayApp!(() => undefined)
  callNative('alipay', 'aliPay', 'order')
  const reply = await new Promise(answer => hostFetch({ method: 'GET', url: '' }, answer))
  expect(reply).toMatchObject({ ok: false })
})

test("calls the phone app's fetch as a method of its object", async () => {
  class Shell {
    status = 200
    fetch(_: HostRequest, answer: (reply: HostReply) => void) {
      answer({ status: this.status, ok: true })
    }
  }
  Object.assign(globalThis, { window: { phoneShell: new Shell() } })
  const reply = await new Promise(answer => hostFetch({ method: 'GET', url: '' }, answer))
  expect(reply).toEqual({ status: 200, ok: true })
})
