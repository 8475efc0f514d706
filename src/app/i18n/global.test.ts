import { afterEach, expect, test, vi } from 'vitest'

afterEach(() => void vi.useRealTimers())

test('English texts that were lost come with the next screen', async () => {
  vi.resetModules()
  vi.doMock('./en', () => {
    throw new Error('lost')
  })
  const { lang, switchLang, loadTexts } = await import('./global')
  Object.assign(globalThis, { window: {} })
  await switchLang('en')
  await loadTexts()
  expect(lang('确定')).toBe('确定')
  vi.doUnmock('./en')
  await loadTexts()
  expect(lang('确定')).toBe('OK')
})

test.each([
  ['silent', () => undefined],
  [
    'broken',
    () => {
      throw new Error('no bridge')
    },
  ],
])('on a phone whose storage is %s the app shows its texts all the same', async (_, storageMethod) => {
  vi.useFakeTimers()
  vi.resetModules()
  const { lang, readLanguage, switchLang } = await import('./global')
  Object.assign(globalThis, { window: { phoneShell: { storage: { getItem: storageMethod, setItem: storageMethod } } } })
  const languageReady = [readLanguage(), switchLang('en')]
  await vi.advanceTimersByTimeAsync(3000)
  await Promise.all(languageReady)
  expect(lang('确定')).toBe('OK')
})
