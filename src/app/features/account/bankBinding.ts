// The account at the partner bank that receives the user's money: how its state is called, and the page that fits it.
// No screen asks yet.
import { toastRefusal } from '@/app/errmsg'
import type { BankCardRecord } from '@/app/records/bank'
import { go } from '@/app/router'
import { useStore } from '@/app/store'
import { isNothingBound, succeeded, type ValueReply } from '@/app/store/call'
import { asNumber } from '@/app/util/asNumber'

type BankScreen = 'bindingcard' | 'bindings' | 'publicbindings' | 'verifyamount'

interface Binding {
  /** What the state is called, for `lang`. */
  stateLabel: string
  screen?: BankScreen
}

const cardPages = new Map<number | null, BankScreen>([
  [1, 'bindings'],
  [2, 'publicbindings'],
])

export function bankBindingOf(reply: ValueReply<BankCardRecord> | undefined): Binding | undefined {
  if (!succeeded(reply)) return isNothingBound(reply) ? { stateLabel: '未绑定', screen: 'bindingcard' } : undefined
  const { status, type } = reply.value ?? {}
  switch (asNumber(status)) {
    case 0:
      return { stateLabel: '未绑定', screen: 'verifyamount' }
    case 1:
      return { stateLabel: '已绑定', screen: cardPages.get(asNumber(type)) }
    case 2:
      return { stateLabel: '对公输金额', screen: 'verifyamount' }
  }
}

async function loadBinding() {
  const reply = await useStore().AC_HzBindInfo({})
  const binding = bankBindingOf(reply)
  if (!binding && !succeeded(reply)) toastRefusal(reply)
  return { ...binding, account: reply?.value ?? {} }
}

/** What the account's state is called; undefined when it isn't known. A toast has told a refusal. */
export const loadBankStateLabel = async () => (await loadBinding()).stateLabel

export async function openBankPage() {
  const { screen, account } = await loadBinding()
  // Each page takes what it needs of this. `bindings` reads the number as `key`; `recstatus` 2 says that it receives the money.
  if (screen)
    await go(screen, { ...account, key: account.acccardno!, recstatus: asNumber(account.status) === 1 ? 2 : account.recstatus })
}
