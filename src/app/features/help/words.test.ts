import { expect, test } from 'vitest'
import { lang as en } from '@/app/i18n/en'
import { questionGroups } from './questions'

// Leaves out the manual of the web system: it quotes that system's screens.
const guides = import.meta.glob<unknown>(['./*.ts', '../guides/*.ts', '!**/*.test.ts', '!**/web*.ts'], {
  eager: true,
  import: 'default',
})

const trimText = (text: string) => text.replace(/^[\s:：]+|[\s:：]+$/g, '')

test('finds every text that guides and answers quote on a screen', () => {
  const screenTexts = new Set(Object.keys(en).map(trimText))
  const guideTexts = JSON.stringify([guides, questionGroups])
  // Quotes without two letters are signs or terminals of a meter, not texts on a screen.
  const quotes = [...guideTexts.matchAll(/“([^”]+)”/g)].map(([, quote]) => quote!).filter(quote => /\p{L}.*\p{L}/u.test(quote))

  expect(quotes).toContain('登 录')
  expect([...new Set(quotes)].filter(quote => !screenTexts.has(quote))).toEqual([])
})
