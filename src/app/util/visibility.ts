import { promiseTimeout } from '@vueuse/core'

/** Settles when the app goes out of sight, or is back. */
export const waitForVisibilityChange = () =>
  new Promise(resolve => document.addEventListener('visibilitychange', resolve, { once: true }))

/** Settles once Alipay, which was called just now, is in front. That takes a moment, and an impatient user pays the same once more. */
export const waitForAlipay = () => Promise.race([waitForVisibilityChange(), promiseTimeout(5000)])
