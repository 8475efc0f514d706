import { test } from 'vitest'
import { h } from 'vue'
import { mount } from '../../../../../tests/mount'
import { openAnyScreen } from '../../../../../tests/openScreen'
import RollNotice from './index.vue'

test('opens the list of announcements from the latest one', async () => {
  const app = await openAnyScreen()
  mount(() => h(RollNotice))
  await app.tap('系统维护通知: 每日23:59至00:01为系统维护时间，期间无法充值。')
  await app.expectPath('/noticelist')
})

test('opens the list even if there are no announcements', async () => {
  const app = await openAnyScreen()
  app.stub('/notices/col/txt/G/list', [])
  mount(() => h(RollNotice))
  await app.expectToast('获取消息公告失败')
  await app.tap('公告列表')
  await app.expectPath('/noticelist')
})
