import { giveUpAfter } from '@/host'

/** Code or texts that are being loaded: a connection that stalls fails in the end, so that nobody waits for ever. */
export const inTime = <T>(loading: Promise<T>): Promise<T> =>
  Promise.race([
    loading,
    new Promise<never>((_, fail) => void giveUpAfter(20000, () => fail(new Error('Nothing has come for 20 s')))),
  ])
