// For unit tests of functions that return texts: `lang` returns none until the language has loaded.
import { beforeAll } from 'vitest'
import { readLanguage } from '@/app/i18n/global'

export const switchToChinese = () =>
  beforeAll(async () => {
    const emptyStorage = { getItem: (_: string, answer: (a: { result: 'failed' }) => void) => answer({ result: 'failed' }) }
    Object.assign(globalThis, { window: { phoneShell: { storage: emptyStorage } } })
    await readLanguage()
  })
