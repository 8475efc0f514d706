// Opens every screen of the map, one after the other in one running app, with what its picture needs (standin/shots).
import { expect, onTestFinished, test, vi } from 'vitest'
import { navigationCount, go, router } from '@/app/router'
import { routes, type ScreenName } from '@/app/routes'
import { setItem } from '@/app/storageHelper'
import type { World } from '../standin/service/world'
import { paramsOf, shots, storedFor } from '../standin/shots'
import { openScreen } from './openScreen'

/** The way into the app, and home, where "back" ends it. */
const screensWithoutBack: ScreenName[] = ['blank', 'SLogin', 'home']

const emptyData = { tariffs: [], fixModes: [], tasks: [], relays: [], fees: [], orders: [], addresses: [], rooms: [], pushes: [] }
/** There are accounts and meters, and nothing else yet. */
const clearData = (world: World) => void Object.assign(world, emptyData, { emptyListsAsText: true })

/** The service's answer with all fields empty but ids and `success`. */
const stripFields = (answer: unknown): unknown => {
  if (Array.isArray(answer)) return answer.map(stripFields)
  if (typeof answer !== 'object' || !answer) return null
  const isKept = (name: string) => /id$|^(code|success|errmsg)$/i.test(name)
  return Object.fromEntries(Object.entries(answer).map(([name, value]) => [name, isKept(name) ? value : stripFields(value)]))
}

/** On a busy machine the code of all screens takes its time. Whatever else is slow, is a fault, and a few faults end the test. */
const tenMinutes = 600_000

test.each([
  { who: 'a landlord', role: 21 },
  { who: 'a tenant', role: 22 },
  { who: 'a landlord who has nothing, told as ""', role: 21, changeWorld: clearData },
  { who: 'a tenant who has nothing, told as ""', role: 22, changeWorld: clearData },
  { who: 'a landlord without a network', role: 21, stub: null },
  { who: 'a landlord of whom little is known', role: 21, stub: stripFields },
  { who: 'a tenant of whom little is known', role: 22, stub: stripFields },
])(
  'every screen opens for $who, shows something, and leads back',
  async ({ role, changeWorld, stub }) => {
    const faults: string[] = []
    let screen = ''
    const noteFault = (what: unknown) => void faults.push(`${screen}: ${what}`)
    const onError = (event: ErrorEvent | PromiseRejectionEvent) => noteFault('reason' in event ? event.reason : event.message)
    for (const kind of ['error', 'unhandledrejection'] as const) {
      window.addEventListener(kind, onError)
      onTestFinished(() => window.removeEventListener(kind, onError))
    }
    const waitUntil = (condition: () => boolean, timeout: number) =>
      vi
        .waitFor(() => expect(condition()).toBe(true), { timeout, interval: 10 })
        .then(
          () => true,
          () => false,
        )

    const app = await openScreen('noticelist', {}, { role, changeWorld })
    if (stub !== undefined) app.stub('', stub)
    // An error on one screen is noted; the next screens open all the same.
    app.vue.config.errorHandler = noteFault
    app.vue.config.warnHandler = noteFault
    for (const { name } of routes.filter(route => !screensWithoutBack.includes(route.name))) {
      // Each fault costs time: this stops early, so that the faults are printed before the test's time is over.
      if (faults.length > 7) break
      screen = name
      const shot = shots[name]?.find(shot => !shot.account && (shot.role ?? role) === role) ?? {}
      for (const [key, value] of storedFor(shot)) void setItem(key, value)
      await go(name, paramsOf(shot))
      if (router.value.currentRoute.value.name !== name) noteFault('does not open')
      await app.wait(200)
      const main = document.querySelector('main')!
      const hasContent = () => !!main.innerText.trim() || !!main.querySelector('img, input, iframe')
      if (!(await waitUntil(hasContent, 5000))) noteFault('stays empty')
      const oddText = /undefined|\bnull\b|NaN|\[object|Invalid/.exec(main.innerText)
      if (oddText) noteFault(`says ${oddText[0]}`)
      // Only for a landlord with all his data must every screen load: a tenant is refused some.
      if (role === 21 && !changeWorld && stub === undefined && main.innerText.includes('数据加载失败')) noteFault('does not load')

      const countBefore = navigationCount.value
      const goBack = (timeout: number) => {
        document.querySelector<HTMLElement>('[aria-label="返回"]')?.click()
        return waitUntil(() => navigationCount.value > countBefore, timeout)
      }
      // The first tap may only close what lies over the page, or wait for money that is on its way.
      if (!(await goBack(500)) && !(await goBack(5000))) noteFault('leads nowhere back')
    }
    expect(faults).toEqual([])
  },
  tenMinutes,
)
