/*
 * Drives the help pages the way a user would: each test opens a screen by name, taps visible texts
 * and checks the path or text that follows. The first test is one long walk from the personal
 * centre through both tabs, a guide and back, so each of its steps depends on the one before. The
 * others start from a screen of their own.
 */
import { expect, test } from 'vitest'
import { openScreen } from '../../../../tests/openScreen'

const answer = /^答：计量。/

test('the personal centre leads to the answers and guides, and back', async () => {
  const app = await openScreen('home', {}, { stored: { homeindex: '3' } })
  await app.tap('帮助')
  await app.expectPath('/ioshelp')

  await app.tap('常见问题')
  await app.tap('WiFi表')
  await app.tap('三相GPRS表')
  // Opening a second group leaves the first one open, so the WiFi answer is still there. The next
  // tap on the same title closes only the second group.
  await app.expectText(answer)
  await app.tap('三相GPRS表')
  await app.expectNoText('三相GPRS表快速安装指南')

  // The answer stays open after a visit to the guides' tab, but not after a visit to another page.
  await app.tap('说明中心')
  await app.expectNoText(answer)
  await app.tap('常见问题')
  await app.expectText(answer)
  await app.tap('说明中心')
  await app.tap('APP操作说明书')
  await app.expectPath('/keyboardquestions')
  await app.tap('返回')
  await app.expectPath('/ioshelp')
  await app.expectText('APP操作说明书')
  await app.tap('常见问题')
  await app.expectText('以上功能，只有房东/管理员有权限操作。')
  // The WiFi and keypad answers start with “答：”, so its absence shows that the group opened
  // earlier is closed again.
  expect(app.screenText()).not.toMatch('答：')

  await app.tap('返回')
  await app.expectPath('/home')
  await app.expectText('帮助')
})

test('translates the help centre into English, but not its guides and answers', async () => {
  const app = await openScreen('help', {}, { locale: 'en-US' })
  await app.expectText('键盘表说明书')
  await app.tap('Common problem')
  await app.tap('WiFi Table')
  await app.expectText(answer)
})

test('opens the timer plans, which have no tab, by a swipe past the questions on the older page', async () => {
  const app = await openScreen('help')
  await app.expectText('键盘表说明书')
  const pages = document.querySelector('.strip')!
  // Scrolling to the full width ends at the last page, as the browser limits scrollLeft to the
  // furthest position possible.
  pages.scrollLeft = pages.scrollWidth
  await app.tap('查看')
  await app.expectPath('/device-detail')
})

test('says that the chat is not available if it has no provider', async () => {
  const app = await openScreen('intelligent-robot')
  await app.expectText('在线咨询暂未开通')
})
