/*
 * Checks which language and edition `editionFor` derives from a phone's locale.
 */
import { expect, test } from 'vitest'
import { Edition, editionFor } from './edition'

// An empty locale counts as domestic Chinese, while "zh_CN" contains neither "-CN" nor "-Hans" and
// so gets English and the edition for abroad.
test.each([
  ['zh-CN', 'zh', Edition.Domestic],
  ['zh-Hans-CN', 'zh', Edition.Domestic],
  ['zh-Hans', 'zh', Edition.Domestic],
  ['en-CN', 'zh', Edition.Domestic],
  ['', 'zh', Edition.Domestic],
  ['zh-Hans-HK', 'zh', Edition.Abroad],
  ['zh-Hans-MO', 'zh', Edition.Abroad],
  ['zh-Hant-TW', 'en', Edition.Abroad],
  ['zh_CN', 'en', Edition.Abroad],
  ['en-US', 'en', Edition.Abroad],
])('recognises the locale "%s"', (locale, language, edition) => expect(editionFor(locale)).toEqual({ language, edition }))
