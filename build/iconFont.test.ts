import opentype from 'opentype.js'
import { expect, onTestFinished, test, vi } from 'vitest'
import { makeIconFont } from './iconFont.ts'
import { iconCodes } from './icons.ts'

test('draws each icon in the middle of its line, and gives it a code point of its own', () => {
  const font = opentype.parse(makeIconFont().buffer as ArrayBuffer)
  const middle = (font.ascender + font.descender) / 2

  const codes = Object.values(iconCodes)

  const faults = codes.filter(code => {
    const { x1, y1, x2, y2 } = font.charToGlyph(String.fromCodePoint(code)).path.getBoundingBox()
    return x2 - x1 < 100 || x1 < 0 || x2 > font.unitsPerEm || y1 > middle || y2 < middle
  })

  expect(faults).toEqual([])
  expect(new Set(codes).size).toBe(codes.length)
})

test('makes the same font file from the same icons at any time', () => {
  vi.useFakeTimers({ now: 0 })
  onTestFinished(() => void vi.useRealTimers())
  const font = makeIconFont()
  vi.setSystemTime(new Date(2030, 1))
  expect(makeIconFont()).toEqual(font)
})
