import { promiseTimeout } from '@vueuse/core'

export const waitForVisibilityChange = () =>
  new Promise(resolve => document.addEventListener('visibilitychange', resolve, { once: true }))

/** Resolves once Alipay is in front, or after 5 s. In the meantime, an impatient user might pay again. */
export const waitForAlipay = () => Promise.race([waitForVisibilityChange(), promiseTimeout(5000)])
