// For tests of rules that answer whole texts: they have no phone that would know the language.
import { beforeAll } from 'vitest'
import { readLanguage } from '@/app/i18n/global'

export const inChinese = () =>
  beforeAll(async () => {
    const nothingStored = { getItem: (_: string, answer: (a: { result: 'failed' }) => void) => answer({ result: 'failed' }) }
    Object.assign(globalThis, { window: { phoneShell: { storage: nothingStored } } })
    await readLanguage()
  })
