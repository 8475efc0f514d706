// Opens the real app on any screen, over the service in memory and a fake phone.
import { expect, onTestFailed, vi } from 'vitest'
import { userEvent } from 'vitest/browser'
import { type App, watch } from 'vue'
import { clearSavedStates } from '@/app/common/composables/savedStates'
import { toasts as visibleToasts } from '@/app/toast'
import { commonHeaders, userSwitchCount } from '@/app/httpClient'
import { currentPath, go, router } from '@/app/router'
import type { ScreenName } from '@/app/routes'
import type { ParamsOf } from '@/app/screenParams'
import { startApp } from '@/main'
import type { HostEnvironment, HostEvent, HostReply, HostRequest, NativeModules } from '@/host'
import { createFakePhone } from '../standin/phone/fakePhone'
import { createService, isCall } from '../standin/service'
import type { World } from '../standin/service/world'
import { retry } from './timing'

export interface ScreenOptions {
  /** Logs in as the sample account with this role: 21 landlord, 22 tenant, 20 dealer, 15 admin. */
  role?: number
  /** Logs in as this account; null for no login. */
  account?: string | null
  platform?: HostEnvironment['platform']
  locale?: string
  /** Added to what a login has stored on the phone. */
  stored?: Record<string, string>
  modules?: Partial<NativeModules>
  /** Changes the service's data before the app starts. */
  changeWorld?: (world: World) => void
}

export type TestApp = Awaited<ReturnType<typeof openScreen>>

type Stub = object | null | 'silence' | ((reply: unknown) => unknown)

const accounts: Record<number, string> = { 15: 'admin', 20: 'dealer', 21: 'landlord', 22: 'tenant' }

/** A mistyped call would look like one that was never sent. */
function checkCall(call: string) {
  if (isCall(call)) return call
  throw new Error(`there is no call ${call} (one of another server is named by its whole path: /notices/col/txt/G/list)`)
}

const isCallTo = (path: string, call: string) => path.split('?')[0]!.endsWith(call)

let runningApp: { app: App; element: Element; unwatch: () => void } | undefined

export function closeApp() {
  runningApp?.unwatch()
  runningApp?.app.unmount()
  runningApp?.element.remove()
  runningApp = undefined
  visibleToasts.length = 0
}

/** `name` null: the app starts on its first page, as it does for users. */
export async function openScreen<Screen extends ScreenName>(
  name: Screen | null,
  params: Partial<ParamsOf<Screen>> = {},
  options: ScreenOptions = {},
) {
  closeApp()
  clearSavedStates()
  // Otherwise each request would carry the login of the previous test.
  commonHeaders.clear()
  userSwitchCount.value = 0
  const { role = 21, account = accounts[role], platform = 'android', locale = 'zh-CN' } = options
  const service = createService()
  const smsTexts: string[] = []
  service.world.onSms = (_, text) => smsTexts.push(text)
  options.changeWorld?.(service.world)

  const requests: { path: string; record: any; headers: Record<string, string> }[] = []
  const stubs = new Map<string, Stub>()
  const heldCalls = new Map<string, Promise<void>>()

  async function answer(request: HostRequest): Promise<HostReply | undefined> {
    const path = request.url.replace(/^https?:\/\/[^/]+/, '')
    const record = request.body ? JSON.parse(request.body) : undefined
    requests.push({ path, record, headers: request.headers ?? {} })
    const reply = replyTo(request, path)
    await [...heldCalls].find(([call]) => isCallTo(path, call))?.[1]
    return reply
  }

  function replyTo(request: HostRequest, path: string): HostReply | undefined {
    const stub = [...stubs].find(([call]) => isCallTo(path, call))?.[1]
    if (stub === 'silence') return undefined
    if (stub === null) return { status: 0, statusText: 'lost', ok: false }
    if (typeof stub === 'object') return { status: 200, statusText: 'OK', ok: true, data: { code: 200, data: stub } }
    const response = service.answer({ method: request.method, path, headers: request.headers ?? {}, body: request.body })
    if (!response) return undefined
    const { status, body } = response
    return { status, statusText: String(status), ok: status < 300, data: stub ? stub(body) : body }
  }

  const loggedInAccount = account && service.world.accounts.find(({ accountid }) => accountid === account)
  if (loggedInAccount) service.world.tokens.set('test-token', loggedInAccount.accountid)
  const phone = createFakePhone({
    platform,
    locale,
    answer,
    modules: options.modules,
    secureStorage: loggedInAccount ? { token: 'test-token' } : {},
    storage: {
      language: locale.startsWith('zh') ? 'zh' : 'en',
      languagetype: locale.startsWith('zh') ? '1' : '2',
      abroadVersion: locale.startsWith('zh') ? '1' : '2',
      ...(loggedInAccount && {
        menutypelist: JSON.stringify(loggedInAccount.roles),
        menutype: String(role),
        payright: String(loggedInAccount.payright),
        canlandpay: String(loggedInAccount.canlandpay),
        accountid: loggedInAccount.accountid,
        cid: 'test-phone',
      }),
      ...options.stored,
    },
  })
  window.phoneShell = phone.shell

  const toasts: string[] = []
  const seenToastIds = new Set<number>()
  const unwatch = watch(
    () => visibleToasts.at(-1),
    latest => {
      if (!latest || seenToastIds.has(latest.id)) return
      seenToastIds.add(latest.id)
      toasts.push(latest.text)
    },
    { flush: 'sync' },
  )
  onTestFailed(({ task }) => {
    const error = task.result?.errors?.[0]
    if (error) error.message += `\n\nToasts so far: ${toasts.join(' | ') || 'none'}`
  })
  const element = document.body.appendChild(document.createElement('div'))
  element.id = 'app'
  runningApp = { app: startApp(element, name ? () => go(name, params as ParamsOf<Screen>) : undefined), element, unwatch }

  const app = {
    vue: runningApp.app,
    world: service.world,
    stored: phone.stored,
    secrets: phone.secrets,
    moduleCalls: phone.moduleCalls,
    toasts,
    smsTexts,

    /** Taps the control with this text or label. */
    async tap(text: string | RegExp) {
      for (let tries = 3; tries; tries--) {
        const control = await findElement(text, 'tap')
        // A tap on a disabled button does nothing, but the browser's driver would wait until the button is enabled.
        if (control.matches(':disabled')) return
        // A busy driver may time out although it has tapped.
        let wasTapped = false
        control.addEventListener('click', () => (wasTapped = true), { capture: true, once: true })
        try {
          return await userEvent.click(control, { timeout: 5000 })
        } catch (error) {
          if (wasTapped) return
          // The control may have vanished with its dialog: the next try finds another one with this name.
          if (tries === 1) throw error
        }
      }
    },
    /** Types into the field with this label or placeholder. */
    async type(label: string | RegExp, value: string) {
      await userEvent.fill(await findElement(label, 'type'), value, { timeout: 15_000 })
    },
    /** Requests an SMS code and types it. */
    async typeCode() {
      const smsCount = smsTexts.length
      await app.tap('获取验证码')
      await retry(() => expect(smsTexts.length).toBeGreaterThan(smsCount))
      await app.type(/^(请输入)?验证码/, smsTexts.at(-1)!)
    },
    /** Waits until the text is on the screen. */
    expectText: (text: string | RegExp) => findElement(text, 'see'),
    async expectNoText(text: string | RegExp) {
      // A dialog that is opening is transparent in its first frame.
      for (let frame = 0; frame < 3; frame++) await new Promise(requestAnimationFrame)
      await retry(() => expect(queryElement(text, 'see'), `${text} is on the screen`).toBeUndefined())
    },
    /** Waits for a toast. */
    expectToast: (text: string | RegExp) =>
      retry(() => expect(toasts).toContainEqual(typeof text === 'string' ? text : expect.stringMatching(text))),
    expectPath: (path: string) => retry(() => expect(currentPath()).toBe(path)),
    screenText: () => (document.querySelector('main') as HTMLElement).innerText,

    /** The records posted to a call, the latest last. */
    sent(call: string) {
      checkCall(call)
      return requests.filter(({ path }) => isCallTo(path, call)).map(({ record }) => record)
    },
    requests,
    /** Sets the call's reply. null: no connection; 'silence': no reply. A function changes the service's reply. */
    stub: (call: string, reply: Stub) => void stubs.set(checkCall(call), reply),
    unstub: (call: string) => void stubs.delete(checkCall(call)),
    /** Holds back replies to this call until the returned function is called. */
    holdReplies(call: string) {
      let release!: () => void
      heldCalls.set(checkCall(call), new Promise<void>(resolve => (release = resolve)))
      return () => {
        heldCalls.delete(call)
        release()
      }
    },

    advanceTime: (milliseconds: number) => vi.advanceTimersByTimeAsync(milliseconds),
    raiseEvent: (event: HostEvent, detail?: unknown) => void window.dispatchEvent(new CustomEvent(event, { detail })),
    async pullToRefresh() {
      for (const scroller of scrollers()) scroller.scrollTop = 0
      const list = document.querySelector('.van-pull-refresh__track')!
      const touch = (type: string, y: number) => {
        const finger = new Touch({ identifier: 1, target: list, clientX: 100, clientY: y })
        list.dispatchEvent(new TouchEvent(type, { touches: [finger], changedTouches: [finger], bubbles: true, cancelable: true }))
      }
      touch('touchstart', 200)
      for (let y = 220; y <= 500; y += 40) touch('touchmove', y)
      touch('touchend', 500)
    },
    async scrollToEnd() {
      for (const scroller of scrollers()) scroller.scrollTop = scroller.scrollHeight
    },
  }
  await retry(() => expect(router.value.currentRoute.value.matched.length).toBeGreaterThan(0))
  return app
}

/** For tests that set the service's replies before their own screen opens, and for those that need any running app. */
export const openAnyScreen = (options?: ScreenOptions) => openScreen('help', {}, options)

const scrollers = () =>
  [...document.querySelectorAll('main, main *')].filter(({ scrollHeight, clientHeight }) => scrollHeight > clientHeight + 1)

const controlSelectors = {
  tap: 'button, a, label, summary, [role=button], [role=tab], [role=radio], [role=checkbox], [role=option], [role=menuitem]',
  type: 'input, textarea',
}

/** Icons are characters of a font, and no part of a control's text. */
const iconCharacters = /[\ue000-\uf8ff]/g
const clean = (text: string | null | undefined) => (text ?? '').replace(/\s+/g, ' ').trim()

const isVisible = (element: Element) =>
  element.checkVisibility({ visibilityProperty: true, opacityProperty: true }) && element.getClientRects().length > 0

function queryElement(text: string | RegExp, purpose: 'tap' | 'type' | 'see'): Element | undefined {
  const matches = (candidate: string | null | undefined) => {
    const shown = clean(candidate?.replace(iconCharacters, ''))
    return typeof text === 'string' ? shown === clean(text) : text.test(shown)
  }
  const hasName = (element: Element) =>
    [element.getAttribute('aria-label'), element.getAttribute('placeholder'), (element as HTMLElement).innerText].some(matches) ||
    [...((element as HTMLInputElement).labels ?? [])].some(label => matches(label.innerText))

  // Searches the top dialog or sheet first, then those below. Waits for one that is opening: its first frame is transparent.
  const openLayers = [...document.querySelectorAll('[role=dialog], .van-popup')].filter(layer => layer.getClientRects().length)
  if (purpose !== 'see' && !openLayers.every(isVisible)) return undefined
  const layers = openLayers.filter(isVisible).reverse()
  for (const layer of [...layers, document.body]) {
    // Controls below a dialog, or in one that fades out, can be seen but not used.
    const isUsable = (element: Element) => purpose === 'see' || !element.closest('[inert], .over-leave-active')
    const all = (selector: string) =>
      [...layer.querySelectorAll(selector)].filter(element => isVisible(element) && isUsable(element))
    const controls = purpose === 'see' ? [] : all(controlSelectors[purpose])
    const control = controls.find(hasName)
    if (control || purpose === 'type') {
      if (control) return control
      continue
    }
    // Otherwise, finds the innermost element with this text.
    const matchingElements = all('*').filter(hasName)
    if (matchingElements.length) return matchingElements.at(-1)
    if (purpose === 'see' && matches((layer as HTMLElement).innerText)) return layer
  }
  return undefined
}

const findElement = (text: string | RegExp, purpose: 'tap' | 'type' | 'see') =>
  retry(() => {
    const element = queryElement(text, purpose)
    if (!element) throw new Error(`nothing to ${purpose} named ${text} on:\n${document.body.innerText.slice(0, 800)}`)
    return element
  })
