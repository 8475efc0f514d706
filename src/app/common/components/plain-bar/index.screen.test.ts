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
])('reports taps on the buttons of a bar with %o: %o', (props, expected) => {
  const reportedTaps: string[] = []
  const place = document.createElement('div')
  const app = createApp(() =>
    h(PlainBar, {
      ...props,
      onLeftButtonClicked: () => reportedTaps.push('left'),
      onAddMeterClicked: () => reportedTaps.push('add'),
      onRightButtonClicked: () => reportedTaps.push('right'),
    }),
  )
  app.mount(place)
  place.querySelectorAll('button').forEach(button => button.click())
  expect(reportedTaps).toEqual(expected)
  app.unmount()
})
