// The account that receives a landlord's money, and the page that the wallet opens for it.
import type { BankCardRecord, CertifyRecord } from '@/app/records/bank'
import type { ScreenParams } from '@/app/screenParams'
import { useStore } from '@/app/store'
import { succeeded, type ValueReply } from '@/app/store/call'
import { corporateInfo, isPersonal, isRefused, isVerified, payCardInfo } from './cards'

export interface ReceivingAccount {
  /** A card or a corporate account; missing if nothing is bound. */
  account?: BankCardRecord
  /** Who received the money earlier; only set while nothing is bound. */
  payee?: CertifyRecord
}

/** Undefined without a reply: only a reply can say that nothing is bound. */
export async function loadReceivingAccount(): Promise<ValueReply<ReceivingAccount> | undefined> {
  const store = useStore()
  const reply = await store.VN_bank_recCard({})
  if (!succeeded(reply)) return reply && { ...reply, value: undefined }
  if (reply.value) return { success: 1, value: { account: reply.value } }
  const formerPayee = await store.VN_OnceCertifyInfo({})
  return { success: 1, value: { payee: (succeeded(formerPayee) && formerPayee.value) || undefined } }
}

type ReceivingPage =
  | ['BankCardDetail', ScreenParams['BankCardDetail']]
  | ['BankCardAdd', ScreenParams['BankCardAdd']]
  | ['CorporateCard', ScreenParams['CorporateCard']]

/** Undefined if the user must choose the kind of account first. */
export function receivingPage({ account, payee }: ReceivingAccount): ReceivingPage | undefined {
  if (account && isPersonal(account)) return ['BankCardDetail', { type: 'person', bindinfo: payCardInfo(account) }]
  if (account) {
    const info = corporateInfo(account)
    if (isVerified(account)) return ['BankCardDetail', { type: 'public', bindinfo: info }]
    // After a refusal by the bank, the user corrects the account and sends it again.
    return ['CorporateCard', { hasCard: !isRefused(account), Info: info }]
  }
  if (!payee) return undefined
  return payee.certtype === '01' ? ['BankCardAdd', { Info: payee }] : ['CorporateCard', { hasCard: false }]
}

/** Checks that this card or account is bound. The service also returns one that the bank has refused. */
export const receivingAccountCheck =
  (cardnum: string) =>
  ({ value }: ValueReply<ReceivingAccount>) =>
    String(value?.account?.acccardno) === String(cardnum) && !isRefused(value!.account!)
