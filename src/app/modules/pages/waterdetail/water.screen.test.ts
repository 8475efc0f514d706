import { expect, test, vi } from 'vitest'
import { noReplyText } from '@/app/errmsg'
import { openScreen } from '../../../../../tests/openScreen'

const [ordinaryId, apportionId] = [1070, 1077]

test('shows why a water meter was not deleted, and deletes it at the next try', async () => {
  const app = await openScreen('home', {}, { stored: { homeindex: '2' } })
  await app.tap('A栋201水表')
  await app.expectPath(`/waterdetail${ordinaryId}`)
  await app.expectText('6.35')
  expect([app.stored.get('pointid'), app.stored.get('type')]).toEqual([String(ordinaryId), '1'])
  await app.tap('设置')
  await app.tap('删除')
  await app.expectText('A栋201水表:50020000201？')
  await app.tap('确定')
  expect(app.sent('delWaterMeter')).toEqual([])
  await app.tap(/^确认删除该水表 ?,/)
  app.stub('delWaterMeter', { success: 0, errmsg: 'MeterOutOfControl' })
  await app.tap('确定')
  await app.expectToast('删除水表失败 无权操作此表(水表已存在但不在此账户下) ')

  const confirm = async () => {
    await app.tap('设置')
    await app.tap('删除')
    await app.tap('确定')
  }
  app.stub('delWaterMeter', null)
  await confirm()
  await app.expectToast(noReplyText)
  app.unstub('delWaterMeter')
  await confirm()
  await app.expectToast('删除水表成功 ')
  await app.expectPath('/home')
  await app.expectText('A栋202水表')
  await app.expectNoText('A栋201水表')
})

test.each([
  ['the water meter of a tenant', { role: 22 }, { pointid: ordinaryId }, {}, '剩余水量(m³) 6.35', ['充 值'], ['修改']],
  ['a shared water meter', {}, { pointid: apportionId, type: 9 }, {}, '总水量（m³） 817.00', ['修改', '公摊表'], ['充 值']],
  [
    'a shared water meter with a reading of 0',
    {},
    { pointid: apportionId, type: 9 },
    { totalvalue: 0 },
    '总水量（m³） --',
    [],
    [],
  ],
])('shows the figure and the buttons that suit %s', async (_, options, params, meter, figure, shownTexts, missingTexts) => {
  const app = await openScreen('waterdetail', params, {
    ...options,
    changeWorld: ({ meters }) =>
      void Object.assign(
        meters.find(({ pointid }) => pointid === params.pointid)!,
        meter,
      ),
  })
  await app.expectText('上次任务状态')
  expect(app.screenText().replace(/\s+/g, ' ')).toContain(figure)
  for (const text of [...shownTexts, '查 询', '历 史']) await app.expectText(text)
  for (const text of [...missingTexts, '继电器状态']) await app.expectNoText(text)
})

test('"back" from the records and the recharge of a water meter opens its page', async () => {
  const app = await openScreen('waterdetail', { pointid: ordinaryId, type: 1 }, { role: 22 })
  await app.tap('查 询')
  await app.expectText(/充值水量：6.67m³\(单位4.5元\/m³\)/)
  await app.expectText('类型：修改秘钥')
  expect(app.sent('TenantService/TaskList')).toEqual([{ pointidlist: [ordinaryId], sortType: 13, systemid: 22 }])
  await app.tap('返回')
  await app.expectPath(`/waterdetail${ordinaryId}`)
  await app.tap('充 值')
  await app.expectText('水费单价')
  await app.tap('返回')
  await app.expectPath(`/waterdetail${ordinaryId}`)
})

test('lists the history of a water meter from the earliest reading to the latest', async () => {
  vi.setSystemTime(new Date(2024, 1, 29, 12))
  const app = await openScreen('waterhistory', { pointid: ordinaryId })
  await app.expectText('2024-02-29 11:00:00')
  expect(app.sent('WaterMeterDataList')).toMatchObject([
    { datatype: 1, starttime: '2024-02-29 00:00:00', endtime: '2024-02-29 23:59:59', pageSize: 31 },
  ])
  const times = () => [...document.querySelectorAll('li')].map(row => row.innerText.match(/\d{4}-\S+ \S+/)![0])
  expect(times()).toEqual([...times()].sort())

  await app.tap('年')
  await app.expectText('2024-02-01 00:00:00')
  await app.tap('上一个')
  await app.expectText('2023-12-01 00:00:00')
  await app.tap('日')
  await app.expectText('2023-02-28')
})
