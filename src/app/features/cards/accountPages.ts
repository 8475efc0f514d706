// Opens the older pages about a saved card or a corporate account, which users can't reach.
import type { BankCardRecord } from '@/app/records/bank'
import { go } from '@/app/router'
import { asNumber } from '@/app/util/asNumber'
import { isCorporate, savedCardParams } from './cards'

export function openAccountPage(card: BankCardRecord, cardNum?: number) {
  if (!isCorporate(card)) return go('bindings', { ...savedCardParams(card), cardNum })
  const { acccardno, customernm, bankcode, recstatus } = card
  return go(asNumber(recstatus) === 1 ? 'verifyamount' : 'publicmodify', { customernm, bankcode, acccardno, recstatus })
}
