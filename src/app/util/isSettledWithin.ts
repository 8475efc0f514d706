import { giveUpAfter } from '@/host'

/** `promise` must never reject. */
export const isSettledWithin = (milliseconds: number, promise: Promise<unknown>) =>
  new Promise<boolean>(resolve => {
    const cancelTimeout = giveUpAfter(milliseconds, () => resolve(false))
    void promise.then(() => {
      cancelTimeout()
      resolve(true)
    })
  })
