import { expect, onTestFinished, test, vi } from 'vitest'
import { h } from 'vue'
import { mount } from '../../../tests/mount'
import { changedUnderFinger } from './doubleTap'

/** `down` and `click` at a moment, ms. `change`: something else comes under the finger; `drawn`: it is seen, at the moment 0. */
type Step = ['down' | 'click' | 'change' | 'drawn', at?: number]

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
    'a slow second tap that was meant for the page before',
    [['down', -900], ['down', -400], ['click', -850], ['change'], ['drawn'], ['click', -350]],
    [-850],
  ],
  [
    'a slow second tap that a busy phone hears of before it has drawn the new page',
    [['down', -900], ['click', -850], ['change'], ['down', -400], ['click', -350], ['drawn'], ['down', 400], ['click', 450]],
    [-850, 450],
  ],
  [
    'a click without a touch, as screen readers make it',
    [['down', -5000], ['click', -4950], ['change'], ['drawn'], ['click', 400]],
    [-4950, 400],
  ],
])('%s', (_, steps, expected) => {
  now += 60_000
  const taken: number[] = []
  const page = mount(() =>
    h('button', { 'data-once': '', onClick: ({ timeStamp }: Event) => taken.push(timeStamp - now) }, '缴费'),
  )
  const button = page.querySelector('button')!
  const finger = new Touch({ identifier: 1, target: button, clientX: 50, clientY: 600 })
  vi.spyOn(performance, 'now').mockReturnValue(now)
  const frames: FrameRequestCallback[] = []
  vi.spyOn(window, 'requestAnimationFrame').mockImplementation(frame => frames.push(frame))
  onTestFinished(() => void vi.restoreAllMocks())
  for (const [what, at = 0] of steps) {
    if (what === 'change') changedUnderFinger()
    if (what === 'drawn') while (frames.length) frames.shift()!(0)
    if (what === 'change' || what === 'drawn') continue
    const event =
      what === 'down'
        ? new TouchEvent('touchstart', { changedTouches: [finger], bubbles: true })
        : new MouseEvent('click', { detail: 1, bubbles: true, cancelable: true })
    Object.defineProperty(event, 'timeStamp', { value: now + at })
    button.dispatchEvent(event)
  }
  expect(taken.map(Math.round)).toEqual(expected)
})
