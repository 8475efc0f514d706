// The account that receives a landlord's money, as the wallet knows it, and the page that goes on from there.
import type { BankCardRecord, CertifyRecord } from '@/app/records/bank'
import type { ScreenParams } from '@/app/screenParams'
import { useStore } from '@/app/store'
import { succeeded, type ValueReply } from '@/app/store/call'
import { corporateInfo, isPersonal, isRefused, isVerified, payCardInfo } from './cards'

export interface ReceivingAccount {
  /** A card or a corporate account; none where nothing is bound. */
  account?: BankCardRecord
  /** Who received the money before, while nothing is bound. */
  payee?: CertifyRecord
}

/** Fails without an answer: only an answer can say that nothing is bound. */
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

/** Undefined: the user has to say which kind of account it shall be. */
export function receivingPage({ account, payee }: ReceivingAccount): ReceivingPage | undefined {
  if (account && isPersonal(account)) return ['BankCardDetail', { type: 'person', bindinfo: payCardInfo(account) }]
  if (account) {
    const info = corporateInfo(account)
    if (isVerified(account)) return ['BankCardDetail', { type: 'public', bindinfo: info }]
    // An account that the bank has refused is put right and sent again.
    return ['CorporateCard', { hasCard: !isRefused(account), Info: info }]
  }
  if (!payee) return undefined
  return payee.certtype === '01' ? ['BankCardAdd', { Info: payee }] : ['CorporateCard', { hasCard: false }]
}

/** Whether this card or account receives the money now. After a refusal by the bank it doesn't, though it is still listed. */
export const receivingAccountCheck =
  (cardnum: string) =>
  ({ value }: ValueReply<ReceivingAccount>) =>
    String(value?.account?.acccardno) === String(cardnum) && !isRefused(value!.account!)
