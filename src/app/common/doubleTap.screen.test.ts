import { expect, onTestFinished, test, vi } from 'vitest'
import { h } from 'vue'
import * as finger from '../../../tests/finger'
import { mount } from '../../../tests/mount'
import { changedUnderFinger } from './doubleTap'

/**
 * `down` and `click` at a moment, ms, and at a place, px. `change`: something else comes under the finger; it is drawn with the second
 * `frame` after that.
 */
type Step = [what: 'down' | 'click' | 'change' | 'frame', at: number, x?: number]

/** Each case has a minute of its own. */
let now = performance.now()

test.each<[string, Step[], taken: number[]]>([
  [
    'two quick taps that a busy page hears of late',
    [
      ['down', -900],
      ['down', -700],
      ['click', -850],
      ['click', -650],
    ],
    [-850],
  ],
  [
    'three of them',
    [
      ['down', -900],
      ['down', -700],
      ['down', -500],
      ['click', -850],
      ['click', -650],
      ['click', -450],
    ],
    [-850],
  ],
  [
    'a tap that a busy phone hears of before it has drawn the new page, and one that it hears of later',
    [
      ['down', 0],
      ['click', 50],
      ['change', 60],
      ['down', 500],
      ['click', 550],
      ['down', 600, 200],
      ['frame', 700],
      ['frame', 710],
      ['click', 650],
      ['down', 720, 100],
      ['click', 770],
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
      ['click', 650],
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
    'a click without a touch, as screen readers make it',
    [
      ['down', -5000],
      ['click', -4950],
      ['change', 0],
      ['click', 400],
    ],
    [-4950, 400],
  ],
])('%s', (_, steps, expected) => {
  now += 60_000
  const taken: number[] = []
  const page = mount(() =>
    h('button', { 'data-once': '', onClick: ({ timeStamp }: Event) => taken.push(timeStamp - now) }, '缴费'),
  )
  const frames: FrameRequestCallback[] = []
  vi.spyOn(window, 'requestAnimationFrame').mockImplementation(frame => frames.push(frame))
  const clock = vi.spyOn(performance, 'now')
  onTestFinished(() => void vi.restoreAllMocks())
  const button = page.querySelector('button')!
  for (const [what, at, x] of steps) {
    const time = now + at
    clock.mockReturnValue(time)
    if (what === 'down') finger.comesDown(button, { time, x })
    if (what === 'click') finger.clicks(button, { time })
    if (what === 'change') changedUnderFinger()
    if (what === 'frame') frames.splice(0).forEach(frame => frame(0))
  }
  expect(taken.map(Math.round)).toEqual(expected)
})
