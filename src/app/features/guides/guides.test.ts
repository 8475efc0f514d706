/*
 * Compares what the meter guides say with what they must cover or show. The codes in the
 * transformer meter's table are expanded to single numbers, and the terminals in each wiring
 * diagram's alt text are held against the labels drawn in the picture.
 */
import { expect, test } from 'vitest'
import type { Block, Picture } from '@/app/common/components/documentBlocks'
import { picture } from '../../../../standin/pictures'
import gprsMeter from './gprsMeter'
import nbMeter from './nbMeter'
import transformerMeter from './transformerMeter'
import wifiMeter from './wifiMeter'

/**
 * Blocks may be plain strings, on which `in` would throw, hence the `typeof` check first.
 */
const findTables = (blocks: readonly Block[]) =>
  blocks.flatMap(block => (typeof block === 'object' && 'table' in block ? [block.table] : []))
const findPictures = (blocks: readonly Block[]): Picture[] =>
  blocks.flatMap(block => (typeof block === 'object' && 'figures' in block ? block.figures : []))

test('lists each short code from 0 to 99 once', () => {
  const [head, ...rows] = findTables(transformerMeter).find(rows => rows[0]?.[0] === '代码')!
  // Codes stand in the first and third columns. The whole left half is read before the right, so
  // the codes must ascend down each half.
  const codes = [0, 2].flatMap(column =>
    rows.flatMap(row => {
      // "21-24" stands for 21, 22, 23 and 24, while a single "7" has itself as its end. An empty
      // cell would count as another 0.
      const [first, last = first] = String(row[column]).split('-').map(Number) as [number, number?]
      return Array.from({ length: last - first + 1 }, (_, index) => first + index)
    }),
  )

  expect(head).toHaveLength(4)
  expect(codes).toEqual(Array.from({ length: 100 }, (_, code) => code))
})

test.each([
  ['WiFi', wifiMeter],
  ['NB', nbMeter],
  ['GPRS', gprsMeter],
  ['transformer', transformerMeter],
])('the wiring diagram of the %s meter shows the terminals that its text names', (_, blocks) => {
  const { src, alt } = findPictures(blocks).find(({ alt }) => alt?.startsWith('接线图'))!
  // Takes the content of each text element, so a number and its label must be drawn as separate
  // texts.
  const drawnLabels = [...picture(src)!.body.matchAll(/>([^<>]+)<\/text>/g)].map(([, word]) => word)

  // "1 火线进" is split into "1" and "火线进". Both sides are sorted because the drawing may list its
  // texts in another order.
  expect(
    alt!
      .match(/\d+ [^、]+/g)!
      .map(terminal => terminal.split(' '))
      .flat()
      .sort(),
  ).toEqual(drawnLabels.sort())
})
