import { expect, onTestFinished, test, vi } from 'vitest'
import { h } from 'vue'
import * as finger from '../../../tests/finger'
import { mount } from '../../../tests/mount'
import { ignoreEarlyTaps } from './doubleTap'

/**
 * `counted`: a click that the browser counts as the second. `heardAt`: when a busy page gets the event. `change`: something new
 * appears, which is drawn with the second `frame` after that.
 */
type Step = [what: 'down' | 'click' | 'counted' | 'change' | 'frame', at: number, x?: number, heardAt?: number]

/** Each case starts a minute later, so that they don't affect each other. */
let now = performance.now()

test.each<[string, Step[], acceptedTaps: number[]]>([
  [
    'accepts only the first of three quick taps',
    [
      ['down', 0],
      ['click', 50],
      ['down', 200],
      ['click', 250],
      ['down', 400],
      ['click', 450],
    ],
    [50],
  ],
  [
    'accepts the first of two quick taps, and one elsewhere, if a busy page gets all at once',
    [
      ['down', 0, 50, 900],
      ['down', 200, 50, 900],
      ['down', 500, 200, 900],
      ['click', 901],
      ['click', 902],
      ['click', 903, 200],
    ],
    [901, 903],
  ],
  [
    'ignores taps from before the new page was drawn, even if the page gets them later',
    [
      ['down', 0],
      ['click', 50],
      ['change', 60],
      ['down', 500],
      ['click', 550],
      ['frame', 700],
      ['frame', 710],
      ['down', 600, 200, 715],
      ['click', 650, 200, 715],
      ['down', 720, 100],
      ['click', 770, 100],
    ],
    [50, 770],
  ],
  [
    'ignores a tap between two changes if only the first one has been drawn',
    [
      ['change', 0],
      ['frame', 10],
      ['change', 15],
      ['frame', 20],
      ['down', 30],
      ['click', 80],
      ['frame', 600],
      ['down', 610, 200],
      ['click', 650, 200],
    ],
    [650],
  ],
  [
    'ignores a tap on the same place that comes too soon after a change',
    [
      ['down', 0],
      ['click', 50],
      ['change', 60],
      ['frame', 500],
      ['frame', 510],
      ['down', 600],
      ['click', 650],
      ['down', 1000],
      ['click', 1050],
    ],
    [50, 1050],
  ],
  [
    'accepts quick clicks on "back" only if the user can have seen the page',
    [
      ['down', 0],
      ['click', 50],
      ['change', 60],
      ['frame', 70],
      ['frame', 100],
      ['down', 460],
      ['counted', 510],
      ['change', 520],
      ['frame', 530],
      ['frame', 550],
      ['down', 740],
      ['counted', 790],
    ],
    [50, 510],
  ],
  [
    'accepts taps on a phone that dates touches by another clock',
    [
      ['change', 0],
      ['frame', 10],
      ['frame', 20],
      ['down', -1e9, 50, 300],
      ['click', 50 - 1e9, 50, 350],
    ],
    [50 - 1e9],
  ],
  [
    'accepts clicks without a touch, as by screen readers',
    [
      ['down', -5000],
      ['click', -4950],
      ['change', 0],
      ['click', 400],
      ['frame', 410],
      ['frame', 420],
      ['down', 9000],
      ['click', 9050],
    ],
    [-4950, 400, 9050],
  ],
])('%s', (_, steps, expected) => {
  now += 60_000
  const acceptedTaps: number[] = []
  const onClick = ({ timeStamp }: Event) => acceptedTaps.push(timeStamp - now)
  const page = mount(() => h('p', [h('button', { 'data-once': '', onClick }, '缴费'), h('button', { onClick }, '返回')]))
  const frames: FrameRequestCallback[] = []
  vi.spyOn(window, 'requestAnimationFrame').mockImplementation(frame => frames.push(frame))
  const clock = vi.spyOn(performance, 'now')
  onTestFinished(() => void vi.restoreAllMocks())
  const [pay, back] = page.querySelectorAll('button')
  for (const [what, at, x, heardAt = at] of steps) {
    const time = now + at
    clock.mockReturnValue(now + heardAt)
    if (what === 'down') finger.touchDown(pay!, { time, x })
    if (what === 'click') finger.click(pay!, { time, x })
    if (what === 'counted') finger.click(back!, { time, x, detail: 2 })
    if (what === 'change') ignoreEarlyTaps()
    if (what === 'frame') frames.splice(0).forEach(frame => frame(0))
  }
  expect(acceptedTaps.map(Math.round)).toEqual(expected)
})
