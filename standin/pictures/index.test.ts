import { expect, test } from 'vitest'
import { picture } from './index.ts'

// Guides and manuals name theirs by folder; a test of their own looks at them.
const sources = import.meta.glob<string>(['../../src/**/*.{ts,vue}', '!**/*.test.ts', '!**/features/{guides,help}/**'], {
  eager: true,
  query: '?raw',
  import: 'default',
})

test('every picture that a screen names is there', () => {
  const names = Object.values(sources).flatMap(source =>
    [...source.matchAll(/(?<=['"`](?:img:)?)[\w@/-]+\.(png|jpeg)/g)].map(([name]) => name),
  )

  expect(names).toContain('back_off.png')
  expect(names.filter(name => !picture(name))).toEqual([])
})

test('a bank shows its sign, in the white edition too; a path that names no picture gets none', () => {
  expect(picture('bank_logo/ICBC.png')!.body).toContain('>工<')
  expect(picture('/bank_logo/Bank_CBC_white@2x.png')!.body).toContain('>建<')
  expect(picture('bank_logo/SRCB.png')!.body).toContain('>SR<')
  expect(picture('bank_logo/.png')).toBeUndefined()
  expect(picture('downloadcenter/guide/image1.png')).toBeUndefined()
  expect(picture('../../package.json')).toBeUndefined()
  expect(picture('constructor')).toBeUndefined()
})
