/*
 * Checks the legends of the app manual against its pictures: each legend opens a group, which
 * collects the letters drawn in the figures up to the next legend.
 */
import { expect, test } from 'vitest'
import { picture } from '../../../../standin/pictures'
import appManual from './appManual'

const findLetters = (src: string) =>
  [...picture(src)!.body.matchAll(/font-weight="700"[^>]*>([A-Z])</g)].map(([, letter]) => letter!)

test('explains exactly the letters that the following figures show', () => {
  const groups = [{ explained: '', drawn: new Set<string>() }]
  // A repeated figure was explained where it first appeared.
  const seenPictures = new Set<string>()
  for (const block of appManual) {
    if (typeof block !== 'object') continue
    if ('marked' in block) {
      const explained = block.marked.map(([mark]) => mark.match(/^([A-Z])：$/)?.[1] ?? '').join('')
      if (explained) groups.push({ explained, drawn: new Set() })
    } else if ('figures' in block) {
      // Without this, a repeated figure would add its letters to a later legend.
      const newPictures = block.figures.map(({ src }) => src).filter(src => !seenPictures.has(src))
      for (const src of newPictures) {
        seenPictures.add(src)
        for (const letter of findLetters(src)) groups.at(-1)!.drawn.add(letter)
      }
    }
  }

  // If neither pattern matched anything, the comparison below would pass with one empty group.
  expect(groups.length).toBeGreaterThan(10)
  expect(groups.map(({ drawn }) => [...drawn].sort().join(''))).toEqual(groups.map(({ explained }) => explained))
})
