import { expect, test } from 'vitest'
import { createApp, h } from 'vue'
import PlainBar from './index.vue'

test.each([
  [{ buttonType: 0 }, ['left']],
  [{ buttonType: 1 }, ['left', 'add']],
  [{ buttonType: 2, leftButton: '', isscale: false }, []],
  [{ buttonType: 3 }, ['left']],
  [{ buttonType: 3, rightButton: 'bin.png' }, ['left', 'right']],
  [{ buttonType: 4 }, []],
])('taps on the bar %o report %o', (props, expected) => {
  const heard: string[] = []
  const place = document.createElement('div')
  const app = createApp(() =>
    h(PlainBar, {
      ...props,
      onLeftButtonClicked: () => heard.push('left'),
      onAddMeterClicked: () => heard.push('add'),
      onRightButtonClicked: () => heard.push('right'),
    }),
  )
  app.mount(place)
  place.querySelectorAll('button').forEach(button => button.click())
  expect(heard).toEqual(expected)
  app.unmount()
})
