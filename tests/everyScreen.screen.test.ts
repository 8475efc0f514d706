// Opens every screen of the map, one after the other in one running app, with what its picture needs (standin/shots).
import { expect, onTestFinished, test, vi } from 'vitest'
import { arrival, go, router } from '@/app/router'
import { routes, type ScreenName } from '@/app/routes'
import { setItem } from '@/app/storageHelper'
import type { World } from '../standin/service/world'
import { paramsOf, shots, storedFor } from '../standin/shots'
import { openScreen } from './openScreen'

/** The way into the app, and home, where "back" ends it. */
const withoutBack: ScreenName[] = ['blank', 'SLogin', 'home']

const young = { tariffs: [], fixModes: [], tasks: [], relays: [], fees: [], orders: [], addresses: [], rooms: [], pushes: [] }
/** There are accounts and meters, and nothing else yet. */
const nothingYet = (world: World) => void Object.assign(world, young, { emptyListsAsText: true })

/** The service's answer with all fields empty but ids and `success`. */
const withoutFields = (answer: unknown): unknown => {
  if (Array.isArray(answer)) return answer.map(withoutFields)
  if (typeof answer !== 'object' || !answer) return null
  const kept = (name: string) => /id$|^(code|success|errmsg)$/i.test(name)
  return Object.fromEntries(Object.entries(answer).map(([name, value]) => [name, kept(name) ? value : withoutFields(value)]))
}

/** On a busy machine the code of all screens takes its time. Whatever else is slow, is a fault, and a few faults end the test. */
const tenMinutes = 600_000

test.each([
  { who: 'a landlord', role: 21 },
  { who: 'a tenant', role: 22 },
  { who: 'a landlord who has nothing, told as ""', role: 21, world: nothingYet },
  { who: 'a tenant who has nothing, told as ""', role: 22, world: nothingYet },
  { who: 'a landlord without a network', role: 21, answers: null },
  { who: 'a landlord of whom little is known', role: 21, answers: withoutFields },
  { who: 'a tenant of whom little is known', role: 22, answers: withoutFields },
])(
  'every screen opens for $who, shows something, and leads back',
  async ({ role, world, answers }) => {
    const faults: string[] = []
    let screen = ''
    const fault = (what: unknown) => void faults.push(`${screen}: ${what}`)
    const note = (event: ErrorEvent | PromiseRejectionEvent) => fault('reason' in event ? event.reason : event.message)
    for (const kind of ['error', 'unhandledrejection'] as const) {
      window.addEventListener(kind, note)
      onTestFinished(() => window.removeEventListener(kind, note))
    }
    const until = (holds: () => boolean, timeout: number) =>
      vi
        .waitFor(() => expect(holds()).toBe(true), { timeout, interval: 10 })
        .then(
          () => true,
          () => false,
        )

    const app = await openScreen('noticelist', {}, { role, world })
    if (answers !== undefined) app.plan('', answers)
    // An error on one screen is noted; the next screens open all the same.
    app.vue.config.errorHandler = fault
    app.vue.config.warnHandler = fault
    for (const { name } of routes.filter(route => !withoutBack.includes(route.name))) {
      // Each fault costs time: this stops early, so that the faults are printed before the test's time is over.
      if (faults.length > 7) break
      screen = name
      const shot = shots[name]?.find(shot => !shot.account && (shot.role ?? role) === role) ?? {}
      for (const [key, value] of storedFor(shot)) void setItem(key, value)
      await go(name, paramsOf(shot))
      if (router.value.currentRoute.value.name !== name) fault('does not open')
      await app.pass(200)
      const main = document.querySelector('main')!
      const shows = () => !!main.innerText.trim() || !!main.querySelector('img, input, iframe')
      if (!(await until(shows, 5000))) fault('stays empty')
      const odd = /undefined|\bnull\b|NaN|\[object|Invalid/.exec(main.innerText)
      if (odd) fault(`says ${odd[0]}`)
      // Only for a landlord with all his data must every screen load: a tenant is refused some.
      if (role === 21 && !world && answers === undefined && main.innerText.includes('数据加载失败')) fault('does not load')

      const here = arrival.value
      const back = (timeout: number) => {
        document.querySelector<HTMLElement>('[aria-label="返回"]')?.click()
        return until(() => arrival.value > here, timeout)
      }
      // The first tap may only close what lies over the page, or wait for money that is on its way.
      if (!(await back(500)) && !(await back(5000))) fault('leads nowhere back')
    }
    expect(faults).toEqual([])
  },
  tenMinutes,
)
