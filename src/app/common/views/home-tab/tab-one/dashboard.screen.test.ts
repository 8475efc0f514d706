import { expect, test } from 'vitest'
import { useParams } from '@/app/router'
import { openScreen, type ScreenOptions } from '../../../../../../tests/openScreen'

const open = (options: ScreenOptions = {}) => openScreen('home', {}, { ...options, stored: { homeindex: '0', show: '1' } })

test('a landlord sees his month, and what is behind each figure', async () => {
  const app = await open({ changeWorld: ({ meters }) => void meters.splice(24) })
  await app.tap(/^24 ?电表数$/)
  await app.sees('A栋201')
  await app.tap('首 页')
  await app.tap(/^15 ?消息数$/)
  await app.isAt('/warn')
})

test('figures have two decimals, nothing at all is "--", and all of it runs until the time beside it', async () => {
  const app = await open()
  const figures = { monthReceiveMoney: 0, monthUseEnergy: 12.5, endTime: '2026-05-04 10:30:00' }
  app.stub('LandlordIndexData', { success: 1, ...figures })
  await app.tap('个人中心')
  await app.tap('首 页')
  await app.sees('2026-05 04 10:30')
  await app.sees('本月收款金额 -- 元')
  await app.sees('本月消耗电量 12.50 kWh')
})

test('a banner of another shape leaves the figures free', async () => {
  const app = await open()
  await app.sees('本月收款金额')
  const tall = `data:image/svg+xml,<svg xmlns='http://www.w3.org/2000/svg' width='750' height='1500'/>`
  for (const banner of document.querySelectorAll<HTMLImageElement>('.banner img')) {
    banner.src = tall
    await banner.decode()
  }
  await app.tap(/^本月收款金额/)
  await app.isAt('/receivables')
})

test('a landlord without a phone number has to give one', async () => {
  const app = await open({ account: 'newlord' })
  await app.tap('前往补全信息')
  await app.isAt('/openperson')
  expect(useParams()).toEqual({ mainid: expect.any(Number), buttontype: 3 })
  expect(app.stored.get('noPhone')).toBe('true')
})

test("the operator's notice leads to the shop, and takes the login along", async () => {
  const app = await open({ changeWorld: ({ appNotice }) => (appNotice.cn_isshow = 'true') })
  await app.sees('商城上线')
  await app.tap(/点击进入商城$/)
  await app.isAt('/noticeads')
  expect(useParams()).toEqual({ cn_url: `${location.origin}/shop/?accountId=landlord&token=test-token` })
})

test('a notice with a script for an address leads nowhere, and is closed', async () => {
  const app = await open({
    changeWorld: ({ appNotice }) => Object.assign(appNotice, { cn_isshow: 'true', cn_url: 'javascript:alert(1)' }),
  })
  await app.tap(/点击进入商城$/)
  await app.tap('关闭')
  await app.misses('商城上线')
  await app.isAt('/home')
})
