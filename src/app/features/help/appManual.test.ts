import { expect, test } from 'vitest'
import { picture } from '../../../../standin/pictures'
import appManual from './appManual'

const lettersIn = (src: string) =>
  [...picture(src)!.body.matchAll(/font-weight="700"[^>]*>([A-Z])</g)].map(([, letter]) => letter!)

test('the letters that the manual explains stand in the figures that follow, and no others', () => {
  const groups = [{ told: '', shown: new Set<string>() }]
  // A figure that is shown again later was explained where it first stood.
  const known = new Set<string>()
  for (const block of appManual) {
    if (typeof block !== 'object') continue
    if ('marked' in block) {
      const told = block.marked.map(([mark]) => mark.match(/^([A-Z])：$/)?.[1] ?? '').join('')
      if (told) groups.push({ told, shown: new Set() })
    } else if ('figures' in block) {
      const fresh = block.figures.map(({ src }) => src).filter(src => !known.has(src))
      for (const src of fresh) {
        known.add(src)
        for (const letter of lettersIn(src)) groups.at(-1)!.shown.add(letter)
      }
    }
  }

  expect(groups.length).toBeGreaterThan(10)
  expect(groups.map(({ shown }) => [...shown].sort().join(''))).toEqual(groups.map(({ told }) => told))
})
