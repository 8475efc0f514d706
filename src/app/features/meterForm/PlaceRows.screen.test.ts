import { expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { openScreen } from '../../../../tests/openScreen'

const cities = vi.hoisted(() => {
  let finishLoading!: () => void
  return { codeReady: new Promise<void>(resolve => (finishLoading = resolve)), finishLoading }
})
vi.mock('@/app/features/places/CityChooser.vue', async load => {
  await cities.codeReady
  return load()
})

test('ignores taps and typing in other fields while the list of cities loads', async () => {
  const app = await openScreen('openaddmeter', { metername: '40020009999' })
  await app.tap(/^所在城市/)
  const name = page.getByLabelText('电表名称:')
  await name.click({ force: true })
  await userEvent.keyboard('一号房')
  cities.finishLoading()
  await app.expectText('阿拉善盟')
  app.raiseEvent('androidback')
  await app.expectNoText('阿拉善盟')
  expect(name.element()).toHaveProperty('value', '')
})
