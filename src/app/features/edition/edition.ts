import { environment } from '@/app/environment'
import { setServerRoot } from '@/app/httpClient'
import { switchLang } from '@/app/i18n/global'
import { readItem, setItem } from '@/app/storageHelper'
import { asNumber } from '@/app/util/asNumber'
import { nativeModule } from '@/host'

export const Edition = { Domestic: 1, Abroad: 2 } as const
export type EditionCode = (typeof Edition)[keyof typeof Edition]

/** Phones in simplified Chinese or in mainland China get the domestic edition, those in Hong Kong, Macao and Taiwan don't. */
export function editionFor(locale: string): { language: 'zh' | 'en'; edition: EditionCode } {
  const includesAny = (...parts: string[]) => parts.some(part => locale.includes(part))
  const language = !locale || includesAny('-Hans', '-CN') ? 'zh' : 'en'
  return { language, edition: language === 'zh' && !includesAny('-HK', '-TW', '-MO') ? Edition.Domestic : Edition.Abroad }
}

/** Null until the first start has chosen one. */
export const readEdition = async () => asNumber(await readItem('abroadVersion'))

export function applyEdition(edition: EditionCode) {
  void setItem('abroadVersion', edition)
  setServerRoot(edition === Edition.Domestic ? environment.HOSTHOME : environment.HOSTABROAD)
  nativeModule('physerver')?.setLanguage?.(edition === Edition.Domestic ? '1' : '2')
}

export function applyLocale(locale: string): EditionCode {
  const { language, edition } = editionFor(locale)
  void switchLang(language)
  void setItem('languagetype', language === 'zh' ? 1 : 2)
  applyEdition(edition)
  return edition
}

/** Empty if the phone can't tell it, or doesn't within three seconds. */
export const readLocale = () =>
  new Promise<string>(resolve => {
    const getLanguage = nativeModule('language')?.getLanguage
    if (!getLanguage) return resolve('')
    setTimeout(resolve, 3000, '')
    getLanguage(locale => resolve(locale ?? ''))
  })
