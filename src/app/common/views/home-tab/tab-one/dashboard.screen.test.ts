import { expect, test } from 'vitest'
import { useParams } from '@/app/router'
import { openScreen, type ScreenOptions } from '../../../../../../tests/openScreen'

const open = (options: ScreenOptions = {}) => openScreen('home', {}, { ...options, stored: { homeindex: '0', show: '1' } })

test('leads from its figures to the meters and messages', async () => {
  const app = await open({ changeWorld: ({ meters }) => void meters.splice(24) })
  await app.tap(/^24 ?电表数$/)
  await app.expectText('A栋201')
  await app.tap('首 页')
  await app.tap(/^15 ?消息数$/)
  await app.expectPath('/warn')
})

test('shows amounts with two decimals, "--" for 0, and the time up to which they count', async () => {
  const app = await open()
  const figures = { monthReceiveMoney: 0, monthUseEnergy: 12.5, endTime: '2026-05-04 10:30:00' }
  app.stub('LandlordIndexData', { success: 1, ...figures })
  await app.tap('个人中心')
  await app.tap('首 页')
  await app.expectText('2026-05 04 10:30')
  await app.expectText('本月收款金额 -- 元')
  await app.expectText('本月消耗电量 12.50 kWh')
})

test('keeps the figures usable below a banner that is too tall', async () => {
  const app = await open()
  await app.expectText('本月收款金额')
  const tall = `data:image/svg+xml,<svg xmlns='http://www.w3.org/2000/svg' width='750' height='1500'/>`
  for (const banner of document.querySelectorAll<HTMLImageElement>('.banner img')) {
    banner.src = tall
    await banner.decode()
  }
  await app.tap(/^本月收款金额/)
  await app.expectPath('/receivables')
})

test('sends landlords without a phone number to the page where they can add one', async () => {
  const app = await open({ account: 'newlord' })
  await app.tap('前往补全信息')
  await app.expectPath('/openperson')
  expect(useParams()).toEqual({ mainid: expect.any(Number), buttontype: 3 })
  expect(app.stored.get('noPhone')).toBe('true')
})

test('opens the shop from the notice of the operator, with the login of the user', async () => {
  const app = await open({ changeWorld: ({ appNotice }) => (appNotice.cn_isshow = 'true') })
  await app.expectText('商城上线')
  await app.tap(/点击进入商城$/)
  await app.expectPath('/noticeads')
  expect(useParams()).toEqual({ cn_url: `${location.origin}/shop/?accountId=landlord&token=test-token` })
})

test('does not open a notice whose address is a script', async () => {
  const app = await open({
    changeWorld: ({ appNotice }) => Object.assign(appNotice, { cn_isshow: 'true', cn_url: 'javascript:alert(1)' }),
  })
  await app.tap(/点击进入商城$/)
  await app.tap('关闭')
  await app.expectNoText('商城上线')
  await app.expectPath('/home')
})
