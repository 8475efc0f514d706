// Opens every screen in one running app, with the parameters from `standin/shots`.
import { expect, onTestFinished, test, vi } from 'vitest'
import { navigationCount, go, router } from '@/app/router'
import { routes, type ScreenName } from '@/app/routes'
import { setItem } from '@/app/storageHelper'
import type { World } from '../standin/service/world'
import { paramsOf, shots, storedFor } from '../standin/shots'
import { openAnyScreen } from './openScreen'

const screensWithoutBack: ScreenName[] = ['blank', 'SLogin', 'home']

const emptyData = { tariffs: [], fixModes: [], tasks: [], relays: [], fees: [], orders: [], addresses: [], rooms: [], pushes: [] }
const clearData = (world: World) => void Object.assign(world, emptyData, { emptyListsAsText: true })

/** Keeps only ids and outcomes in a reply. */
const stripFields = (reply: unknown): unknown => {
  if (Array.isArray(reply)) return reply.map(stripFields)
  if (typeof reply !== 'object' || !reply) return null
  const isKept = (name: string) => /id$|^(code|success|errmsg)$/i.test(name)
  return Object.fromEntries(Object.entries(reply).map(([name, value]) => [name, isKept(name) ? value : stripFields(value)]))
}

/** On a busy machine, the code of all screens takes long to load. */
const tenMinutes = 600_000

test.each([
  { who: 'a landlord', role: 21 },
  { who: 'a tenant', role: 22 },
  { who: 'a landlord without data', role: 21, changeWorld: clearData },
  { who: 'a tenant without data', role: 22, changeWorld: clearData },
  { who: 'a landlord without a network', role: 21, stub: null },
  { who: 'a landlord with almost empty records', role: 21, stub: stripFields },
  { who: 'a tenant with almost empty records', role: 22, stub: stripFields },
])(
  'every screen opens for $who, shows something, and leads back',
  async ({ role, changeWorld, stub }) => {
    const faults: string[] = []
    let screen = ''
    const noteFault = (what: unknown) => void faults.push(`${screen}: ${what}`)
    const onError = (event: ErrorEvent | PromiseRejectionEvent) => noteFault('reason' in event ? event.reason : event.message)
    for (const type of ['error', 'unhandledrejection'] as const) {
      window.addEventListener(type, onError)
      onTestFinished(() => window.removeEventListener(type, onError))
    }
    const waitUntil = (condition: () => boolean, timeout: number) =>
      vi
        .waitFor(() => expect(condition()).toBe(true), { timeout, interval: 10 })
        .then(
          () => true,
          () => false,
        )

    const app = await openAnyScreen({ role, changeWorld })
    if (stub !== undefined) app.stub('', stub)
    // Errors are collected, so that the next screens still open.
    app.vue.config.errorHandler = noteFault
    app.vue.config.warnHandler = noteFault
    for (const { name } of routes.filter(route => !screensWithoutBack.includes(route.name))) {
      // Each fault costs time: stop early, so that the test prints them before it times out.
      if (faults.length > 7) break
      screen = name
      const shot = shots[name]?.find(shot => !shot.account && (shot.role ?? role) === role) ?? {}
      for (const [key, value] of storedFor(shot)) void setItem(key, value)
      await go(name, paramsOf(shot))
      if (router.value.currentRoute.value.name !== name) noteFault('does not open')
      await app.advanceTime(200)
      const main = document.querySelector('main')!
      const hasContent = () => !!main.innerText.trim() || !!main.querySelector('img, input, iframe')
      if (!(await waitUntil(hasContent, 5000))) noteFault('stays empty')
      const oddText = /undefined|\bnull\b|NaN|\[object|Invalid/.exec(main.innerText)
      if (oddText) noteFault(`says ${oddText[0]}`)
      // Every screen must load only for a landlord with all data: tenants are refused some.
      if (role === 21 && !changeWorld && stub === undefined && main.innerText.includes('数据加载失败')) noteFault('does not load')

      const countBefore = navigationCount.value
      const goBack = (timeout: number) => {
        document.querySelector<HTMLElement>('[aria-label="返回"]')?.click()
        return waitUntil(() => navigationCount.value > countBefore, timeout)
      }
      // The first tap may only close a dialog, or do nothing while a payment is pending.
      if (!(await goBack(500)) && !(await goBack(5000))) noteFault('leads nowhere back')
    }
    expect(faults).toEqual([])
  },
  tenMinutes,
)
