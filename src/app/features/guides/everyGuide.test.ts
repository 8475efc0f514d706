// Checks all guides, manuals and answers of the help centre. A file whose default export is a list of blocks is a guide.
import { describe, expect, test } from 'vitest'
import type { Block, Picture } from '@/app/common/components/documentBlocks'
import { codeListSourceText } from './manufacturerData'
import { questionGroups } from '../help/questions'
import { picture } from '../../../../standin/pictures'

/**
 * Gives the default export of each module by its path. Test files are left out, since importing
 * them here would register their tests a second time.
 */
const files = import.meta.glob<unknown>(['../{guides,help}/**/*.ts', '!**/*.test.ts'], { eager: true, import: 'default' })
const guides = Object.entries(files).filter((file): file is [string, Block[]] => Array.isArray(file[1]))
const answers = questionGroups.map(({ title, answers }) => [title, answers] as const)

/**
 * A block that is a plain string or lacks the field adds nothing. `flatMap` also opens lists by
 * one level, so the entries of several `marked` lists come out as one list.
 */
const collectField = <T>(blocks: Block[], name: string) =>
  blocks.flatMap(block => (block as unknown as Record<string, T>)[name] ?? [])

/**
 * Walks through nested arrays and objects, so pictures inside table cells are found as well as
 * those in `figures`.
 */
function findPictures(part: unknown): Picture[] {
  if (typeof part !== 'object' || !part) return []
  return 'src' in part ? [part as Picture] : Object.values(part).flatMap(findPictures)
}

/** "1.2" may be followed by "1.3", "2" or "1.2.1". */
function canFollow(number: string, previousNumber: string) {
  const previousParts = previousNumber.split('.').map(Number)
  // Raises the number at each level and cuts off what is deeper: after "1.2.3" come "2", "1.3" and
  // "1.2.4".
  const nextNumbers = previousParts.map((part, level) => [...previousParts.slice(0, level), part + 1].join('.'))
  return [...nextNumbers, `${previousNumber}.1`].includes(number)
}

// If the pattern matched no guide, the tests below would run for the answers alone and still pass.
test('finds the guides', () => expect(guides.map(([file]) => file)).not.toEqual([]))

describe.each([...guides, ...answers])('%s', (_, blocks) => {
  test('numbers its headings without a gap', () => {
    const numbers = collectField<string>(blocks, 'heading').flatMap(heading => heading.match(/^\d+(\.\d+)*/)?.[0] ?? [])

    expect(numbers[0]).toBe('1')
    // Index 0 is falsy, which skips the first heading: it has no predecessor and is checked above.
    expect(numbers.filter((number, index) => index && !canFollow(number, numbers[index - 1]!))).toEqual([])
  })

  test('numbers its steps without a gap, and starts again below each heading', () => {
    // Lives outside the callback because a list of steps may run on over several blocks.
    let lastStep = 0
    const misnumberedSteps = blocks.flatMap(block => {
      if (typeof block === 'object' && 'heading' in block) lastStep = 0
      return collectField<[string]>([block], 'marked').flatMap(([mark]) => {
        // Marks such as "*" or "A" give NaN and are passed over without moving the counter; "3)"
        // gives 3.
        const step = Number(mark.match(/^(\d+)\)/)?.[1] ?? NaN)
        return !step || step === ++lastStep ? [] : mark
      })
    })

    expect(misnumberedSteps).toEqual([])
  })

  test('says where to get the list of codes at its first mention, and only there', () => {
    // Each piece runs from one mention to the next, and the text before the first is dropped. The
    // source must therefore stand between the first and second mention.
    const [, ...mentions] = JSON.stringify(blocks).split('制造商代码表')

    // Three mentions expect true, false, false; a guide without any compares two empty lists and
    // passes.
    expect(mentions.map(text => text.includes(codeListSourceText))).toEqual(mentions.map((_, index) => !index))
  })

  test('numbers each figure once, with a picture that exists and is not stretched', () => {
    const figures = findPictures(blocks)
    const numbers = figures.flatMap(({ caption }) => caption?.match(/\d+(-\d+)+/)?.[0] ?? [])
    const pictureChecks = figures.map(({ src, width, height }) => {
      // The proportions may differ by less than a tenth: a drawing of 300 by 200 shown at 400 by
      // 250 gives 1.5 / 1.6, about 6% off, and fits.
      const [, w, h] = picture(src)?.body.match(/width="([\d.]+)" height="([\d.]+)"/) ?? []
      return w
        ? `${src} ${Math.abs(Number(w) / Number(h) / (width / height) - 1) < 0.1 ? 'fits' : 'is stretched'}`
        : `${src} is missing`
    })

    expect(new Set(numbers).size).toBe(numbers.length)
    expect(pictureChecks.filter(check => !check.endsWith('fits'))).toEqual([])
  })
})
