/*
 * Checks that the pictures drawn here keep up with the names in use. Sources are read as raw text
 * and searched for quoted file names, so no screen has to run. The tests then ask `picture` for
 * these names, compare the full list of files with a stored snapshot, and try single paths for
 * bank logos and unknown files.
 */
import { expect, test } from 'vitest'
import { banknames } from '@/app/features/cards/bankname'
import { pictureNames, picture } from './index.ts'

// Guides and manuals have a test of their own, since they name pictures by folder.
const sources = import.meta.glob<string>(['../../src/**/*.{ts,vue}', '!**/*.test.ts', '!**/features/{guides,help}/**'], {
  eager: true,
  query: '?raw',
  import: 'default',
})

/** Pictures that screens name. Those with "img:" always come from the app itself. */
const usedPictures = Object.values(sources).flatMap(source =>
  [...source.matchAll(/(?<=['"`])(img:)?[\w@/-]+\.(png|jpeg)/g)].map(([name]) => name),
)

test('has every picture that a screen names', () => {
  // Guards the next check: if the glob or the pattern found nothing, the empty list would pass
  // unnoticed.
  expect(usedPictures).toContain('back_off.png')
  expect(usedPictures.filter(name => !picture(name.replace('img:', '')))).toEqual([])
})

test('lists all files in docs/pictures.txt (to update it, run `npx vitest run standin/pictures -u`)', async () => {
  const banners = [1, 2, 3].flatMap(number => [`bg${number}_zh.png`, `bg${number}_int.png`])
  const logos = banknames.map(({ title }) => `bank_logo/${title}.png`)
  const shown = usedPictures.filter(name => !name.startsWith('img:')).map(name => name.replace(/^\//, ''))
  // The set is needed because a picture can be both in the tables and named by a screen.
  const files = [...new Set([...pictureNames, ...shown, ...banners, ...logos, 'ds_digital/DS-DIGI.ttf'])].sort()
  await expect(`${files.join('\n')}\n`).toMatchFileSnapshot('../../docs/pictures.txt')
})

test("draws a bank's sign, also for its white logo, and nothing for an unknown path", () => {
  expect(picture('bank_logo/ICBC.png')!.body).toContain('>工<')
  expect(picture('/bank_logo/Bank_CBC_white@2x.png')!.body).toContain('>建<')
  expect(picture('bank_logo/SRCB.png')!.body).toContain('>SR<')
  expect(picture('bank_logo/.png')).toBeUndefined()
  expect(picture('downloadcenter/guide/image1.png')).toBeUndefined()
  expect(picture('../../package.json')).toBeUndefined()
  // Every plain object inherits this key, so a bare lookup would find a function.
  expect(picture('constructor')).toBeUndefined()
})
