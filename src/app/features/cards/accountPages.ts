// The older pages about one saved card or corporate account, to which no road leads: which page opens, and what it is handed.
import type { BankCardRecord } from '@/app/records/bank'
import type { Code } from '@/app/records/common'
import { go } from '@/app/router'
import { asNumber } from '@/app/util/asNumber'
import { bankInfoOf, isCorporate } from './cards'

/** A personal card, as `bindings` wants it. */
export interface BoundCardParams {
  /** The card's number. */
  key: string
  banknamevale: string
  bank: string
  cardType: string
  customernm: string
  phoneno: string
  recstatus: Code
  /** How many cards the account has. */
  cardNum?: number
}

/** A corporate account, as `verifyamount` and `publicmodify` want it. */
export type CorporateParams = Pick<BankCardRecord, 'customernm' | 'bankcode' | 'acccardno' | 'recstatus'>

export function openAccountPage(card: BankCardRecord, cardNum?: number) {
  const { acccardno, customernm, bankcode, phoneno, recstatus } = card
  if (isCorporate(card)) {
    const account = { customernm, bankcode, acccardno, recstatus } satisfies Record<keyof CorporateParams, unknown>
    return go(asNumber(recstatus) === 1 ? 'verifyamount' : 'publicmodify', account)
  }
  const { bankname, bank, cardType } = bankInfoOf(card) ?? {}
  const bound = { key: acccardno, banknamevale: bankname, phoneno, recstatus, customernm, cardType, bank, cardNum }
  return go('bindings', bound satisfies Record<keyof BoundCardParams, unknown>)
}
