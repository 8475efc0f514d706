import { giveUpAfter } from '@/host'

/** Waits for an answer that never fails, but no longer than so many milliseconds. Tells whether it has come. */
export const isSettledWithin = (milliseconds: number, promise: Promise<unknown>) =>
  new Promise<boolean>(resolve => {
    const cancelTimeout = giveUpAfter(milliseconds, () => resolve(false))
    void promise.then(() => (cancelTimeout(), resolve(true)))
  })
