// The last recharge that was ordered by Alipay. The storage keeps it, as the user may be told of it on a later visit.
import { defineStore } from 'pinia'
import { users } from '@/app/httpClient'
import { readItem, setItem } from '@/app/storageHelper'
import { code } from '@/app/util/code'

export const useKeptOrder = defineStore('keptOrder', () => {
  /** Whose it is, by `users`. One that was made before the app was started is the first one's. */
  let owner = 0
  let isOvertaken = false

  return {
    keep(number: string | null | undefined) {
      owner = users.value
      isOvertaken = false
      void setItem('outtradeno', number)
      void setItem('outtradenostatus', 1)
    },
    /** The user has paid otherwise since. */
    overtake: () => void (isOvertaken = true),
    /** He knows whether it was paid. */
    settle: () => void setItem('outtradenostatus', 0),
    /** Undefined if it is settled, or another user's. */
    async find() {
      const [status, number] = await Promise.all((['outtradenostatus', 'outtradeno'] as const).map(readItem))
      return code(status) === 1 && number && owner === users.value ? { number, isOvertaken } : undefined
    },
  }
})
