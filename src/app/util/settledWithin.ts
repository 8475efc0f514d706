import { giveUpAfter } from '@/host'

/** Waits for an answer that never fails, but no longer than so many milliseconds. Tells whether it has come. */
export const settledWithin = (milliseconds: number, answer: Promise<unknown>) =>
  new Promise<boolean>(settle => {
    const answered = giveUpAfter(milliseconds, () => settle(false))
    void answer.then(() => (answered(), settle(true)))
  })
