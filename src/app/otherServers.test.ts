/*
 * Checks that server addresses from the settings and fixed paths are joined by a single slash.
 */
import { afterEach, expect, test, vi } from 'vitest'

afterEach(() => void vi.unstubAllEnvs())

test('adds the fixed paths to the addresses in the settings, even if those end in "/"', async () => {
  for (const name of ['HOSTHOME', 'PASSWORD_RESET', 'CARD_LOOKUP', 'PRIVACY_ARTICLES', 'CARD_PROVIDER_TEST', 'SUPPORT_CHAT'])
    vi.stubEnv(`VITE_${name}`, `https://${name.toLowerCase()}.example/`)
  vi.stubEnv('VITE_SUPPORT_CHAT_ACCOUNT', 'a1b2')
  // The addresses are computed while the module loads, so it must be loaded afresh after the
  // settings are stubbed; a copy loaded earlier would keep its old values.
  vi.resetModules()
  expect(await import('./otherServers')).toMatchObject({
    API_SECOND_URL: 'https://password_reset.example/service',
    API_THIRD_URL: 'https://hosthome.example/service',
    CARD_LOOKUP: 'https://card_lookup.example/validateAndCacheCardInfo.json',
    PRIVACY_ARTICLES: 'https://privacy_articles.example/service/article',
    CARD_PROVIDER_TEST: 'https://card_provider_test.example/razovazi/test.aspx',
    SUPPORT_CHAT: 'https://support_chat.example/chat/ChatWin3.aspx?settings=a1b2&UserID=-1&LL=0',
  })
})
