// The state of the user's receiving account at the partner bank, and the page for it. No screen uses this yet.
import { toastRefusal } from '@/app/errmsg'
import type { BankCardRecord } from '@/app/records/bank'
import { go } from '@/app/router'
import { useStore } from '@/app/store'
import { isNothingBound, succeeded, type ValueReply } from '@/app/store/call'
import { asNumber } from '@/app/util/asNumber'

type BankScreen = 'bindingcard' | 'bindings' | 'publicbindings' | 'verifyamount'

interface Binding {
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

/** For `lang`; undefined if the state isn't known. Shows a toast if the service refuses. */
export const loadBankStateLabel = async () => (await loadBinding()).stateLabel

export async function openBankPage() {
  const { screen, account } = await loadBinding()
  // Holds the parameters of all pages: `bindings` needs `key`, and `recstatus` 2 for an account that receives money.
  if (screen)
    await go(screen, { ...account, key: account.acccardno!, recstatus: asNumber(account.status) === 1 ? 2 : account.recstatus })
}
