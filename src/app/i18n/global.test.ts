import { afterEach, expect, test, vi } from 'vitest'

afterEach(() => void vi.useRealTimers())

test('loads the English texts again before the next screen if they failed to load', async () => {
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
  ['unresponsive', () => undefined],
  [
    'broken',
    () => {
      throw new Error('no bridge')
    },
  ],
])("shows texts even if the phone's storage is %s", async (_, storageMethod) => {
  vi.useFakeTimers()
  vi.resetModules()
  const { lang, readLanguage, switchLang } = await import('./global')
  Object.assign(globalThis, { window: { phoneShell: { storage: { getItem: storageMethod, setItem: storageMethod } } } })
  const languageReady = [readLanguage(), switchLang('en')]
  await vi.advanceTimersByTimeAsync(3000)
  await Promise.all(languageReady)
  expect(lang('确定')).toBe('OK')
})
