// Opens every screen of the map once, one after the other in one running app, with what its picture needs (tests/shots).
import { expect, onTestFinished, test, vi } from 'vitest'
import { arrival, go, router } from '@/app/router'
import { routes, type ScreenName } from '@/app/routes'
import { setItem } from '@/app/storageHelper'
import { openScreen } from './openScreen'
import { paramsOf, shots } from './shots'

/** The way into the app, and home, where "back" ends it. */
const withoutBack: ScreenName[] = ['blank', 'SLogin', 'home']

test.each([21, 22] as const)('every screen opens for role %i, shows something, and leads back', async role => {
  const errors = vi.spyOn(console, 'error').mockImplementation(() => undefined)
  onTestFinished(() => errors.mockRestore())
  await openScreen('noticelist', {}, { role })
  const faults: string[] = []

  for (const { name } of routes.filter(screen => !withoutBack.includes(screen.name))) {
    const shot = shots[name]?.find(shot => !shot.account && (shot.role ?? role) === role) ?? {}
    for (const [key, value] of Object.entries(shot.stored ?? {})) void setItem(key, value)
    await go(name, paramsOf(shot))
    if (router.value.currentRoute.value.name !== name) faults.push(`${name} doesn't open`)
    const main = document.querySelector('main')!
    const shows = () => !!main.innerText.trim() || !!main.querySelector('img, input, iframe')
    await vi.waitFor(() => expect(shows()).toBe(true), 5000).catch(() => faults.push(`${name} stays empty`))
    // A tenant is refused what only landlords may see.
    if (role === 21 && main.innerText.includes('数据加载失败')) faults.push(`${name} can't load`)

    const here = arrival.value
    const left = () => vi.waitFor(() => expect(arrival.value).toBeGreaterThan(here), 2000).then(() => true)
    const back = () => (document.querySelector<HTMLElement>('[aria-label="返回"]')?.click(), left().catch(() => false))
    // While money is on its way the first tap waits for the outcome.
    if (!(await back()) && !(await back())) faults.push(`${name} leads nowhere back`)
    for (const [error] of errors.mock.calls.splice(0)) faults.push(`${name}: ${error}`)
  }
  expect(faults).toEqual([])
})
