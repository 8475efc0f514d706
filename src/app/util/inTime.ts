import { giveUpAfter } from '@/host'

/** Fails when code or texts take longer than 20 s to load: on a stalled connection the user would wait for ever. */
export const inTime = <T>(loading: Promise<T>): Promise<T> =>
  Promise.race([
    loading,
    new Promise<never>((_, fail) => void giveUpAfter(20000, () => fail(new Error('Nothing has come for 20 s')))),
  ])
