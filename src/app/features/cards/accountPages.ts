// The older pages about one saved card or corporate account, to which no road leads: which page opens, and what it is handed.
import type { BankCardRecord } from '@/app/records/bank'
import { go } from '@/app/router'
import { asNumber } from '@/app/util/asNumber'
import { isCorporate, savedCardParams } from './cards'

export function openAccountPage(card: BankCardRecord, cardNum?: number) {
  if (!isCorporate(card)) return go('bindings', { ...savedCardParams(card), cardNum })
  const { acccardno, customernm, bankcode, recstatus } = card
  return go(asNumber(recstatus) === 1 ? 'verifyamount' : 'publicmodify', { customernm, bankcode, acccardno, recstatus })
}
