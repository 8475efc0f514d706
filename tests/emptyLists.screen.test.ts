import { expect, onTestFinished, test } from 'vitest'
import { go } from '@/app/router'
import { routes } from '@/app/routes'
import { openScreen } from './openScreen'
import { shots } from './shots'

/** There are accounts and meters, and nothing else yet. */
const young = { tariffs: [], fixModes: [], tasks: [], relays: [], fees: [], orders: [], addresses: [], rooms: [], pushes: [] }

test.each([21, 22])('every screen opens where empty lists come as "" (role %i)', async role => {
  const faults: string[] = []
  let screen = ''
  const note = (event: ErrorEvent | PromiseRejectionEvent) =>
    void faults.push(`${screen}: ${'reason' in event ? event.reason : event.message}`)
  for (const kind of ['error', 'unhandledrejection'] as const) {
    window.addEventListener(kind, note)
    onTestFinished(() => window.removeEventListener(kind, note))
  }

  const app = await openScreen('home', {}, { role, world: world => void Object.assign(world, young, { emptyListsAsText: true }) })
  for (const { name } of routes) {
    screen = name
    await go(name, shots[name]?.[0]?.params)
    await app.pass(200)
  }
  expect(faults).toEqual([])
})
