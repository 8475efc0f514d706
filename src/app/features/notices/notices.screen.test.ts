import { expect, test } from 'vitest'
import { go } from '@/app/router'
import { openScreen } from '../../../../tests/openScreen'

test('shows a notice with its formatting, but without scripts, pictures, links and forms', async () => {
  const executed = ((window as any).executed = [] as string[])
  const app = await openScreen(
    'noticelist',
    {},
    {
      changeWorld(world) {
        world.notices[0]!.letter = `
          <h3 onclick="executed.push('click')" style="color: red; position: fixed; background-image: url(/x.png)">Heading</h3>
          <p align="center">in <b>bold</b></p>
          <img src="missing.png" onerror="executed.push('error')"><script>executed.push('script')</script>
          <svg onload="executed.push('load')"></svg><iframe srcdoc="<script>parent.executed.push('frame')</script>"></iframe>
          <a href="javascript:executed.push('link')">a link</a><form action="/login"><input name="password"></form>`
      },
    },
  )
  await app.tap(app.world.notices[0]!.title!)
  const heading = (await app.expectText('Heading')) as HTMLElement
  await app.tap('Heading')
  await app.expectText(/a link/)
  const letter = heading.parentElement!
  expect(heading.outerHTML).toBe('<h3 style="color: red;">Heading</h3>')
  expect(letter.querySelector('p')!.outerHTML).toBe('<p align="center">in <b>bold</b></p>')
  expect([...letter.querySelectorAll('*')].map(({ localName }) => localName)).toEqual(['h3', 'p', 'b'])
  await app.advanceTime(100)
  expect(executed).toEqual([])
})

test('shows a picture only if the notice has one, and the heading even without a reply', async () => {
  const app = await openScreen('noticedetail', { id: 2, title: '夏季用电安全提醒' })
  await app.expectText('大功率电器请单独使用插座。')
  expect(document.querySelector('article img')).not.toBeNull()
  app.stub('/notices/col/txt/G/', null)
  await go('noticedetail', { id: 1, title: '系统维护通知' })
  await app.expectText('系统维护通知')
  expect(document.querySelector('article img')).toBeNull()
})

test('opens a notice whose title was cut in the middle of an emoji', async () => {
  const app = await openScreen(
    'noticelist',
    {},
    { changeWorld: world => void (world.notices[0]!.title = '中秋快乐😀'.slice(0, -1)) },
  )
  await app.tap(/^中秋快乐/)
  await app.expectPath('/detail中秋快乐')
})
