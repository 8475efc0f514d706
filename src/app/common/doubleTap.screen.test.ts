import { expect, onTestFinished, test, vi } from 'vitest'
import { h } from 'vue'
import * as finger from '../../../tests/finger'
import { mount } from '../../../tests/mount'
import { ignoreEarlyTaps } from './doubleTap'

/**
 * `down` and `click` at a moment, ms, and at a place, px; `counted`: a click that the browser counts as the second. `heardAt`: the moment when
 * a busy page hears of it. `change`: something else comes under the finger; it is drawn with the second `frame` after that.
 */
type Step = [what: 'down' | 'click' | 'counted' | 'change' | 'frame', at: number, x?: number, heardAt?: number]

/** Each case has a minute of its own. */
let now = performance.now()

test.each<[string, Step[], acceptedTaps: number[]]>([
  [
    'three quick taps',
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
    'two quick taps here and one there, of which a busy page hears at once',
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
    'a tap that a busy phone hears of before it has drawn the new page, and one that it hears of later',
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
    'a tap between two changes, of which only the first has been drawn',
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
    'a tap on the same place, too soon to be an answer to what has come there',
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
    'quick clicks on "back", counted by the browser: the page before was to be seen, or was not',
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
    'a phone that dates touches by another clock, or not at all',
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
    'a click without a touch, as screen readers make it, and a tap long after',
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
