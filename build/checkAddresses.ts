import type { Plugin } from 'vite'

const addressVariables = [
  'VITE_HOSTHOME',
  'VITE_HOSTABROAD',
  'VITE_RESOURCEHOME',
  'VITE_NOTICES',
  'VITE_ARTICLES',
  'VITE_PRIVACY_ARTICLES',
  'VITE_PASSWORD_RESET',
  'VITE_CARD_LOOKUP',
  'VITE_BANK_LOGOS',
  'VITE_LAB_RESOURCEHOME',
  'VITE_CARD_PROVIDER_TEST',
  'VITE_SUPPORT_CHAT',
]

/** An address without its "https://" would lead to the app's own server, or leave the page white. */
export function checkAddresses(): Plugin {
  return {
    name: 'check-addresses',
    configResolved({ env }) {
      for (const name of addressVariables)
        if (env[name] && !(/^https?:\/\//.test(env[name]) && URL.canParse(env[name])))
          throw new Error(`${name} has to be a whole address, with "https://": ${env[name]}`)
    },
  }
}
