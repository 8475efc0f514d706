// The last recharge that was ordered by Alipay. The storage keeps it, as the user may be told of it on a later visit.
import { defineStore } from 'pinia'
import { lastKnown, readItem, setItem } from '@/app/storageHelper'
import { code } from '@/app/util/code'

export const useKeptOrder = defineStore('keptOrder', () => {
  /** Who has made it. Unknown if that was before the app was started. */
  let account: string | null | undefined
  let isOvertaken = false

  return {
    keep(number: string | null | undefined) {
      account = lastKnown('accountid')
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
      const isOwn = !account || account === lastKnown('accountid')
      return code(status) === 1 && number && isOwn ? { number, isOvertaken } : undefined
    },
  }
})
