// The account at the partner bank that receives the user's money: how its state is called, and the page that fits it.
// No screen asks yet.
import { toastRefusal } from '@/app/errmsg'
import type { BankCardRecord } from '@/app/records/bank'
import { go } from '@/app/router'
import type { ScreenName } from '@/app/routes'
import { useStore } from '@/app/store'
import { isNothing, succeeded, type ValueReply } from '@/app/store/call'
import { code } from '@/app/util/code'

interface Binding {
  /** What the state is called, for `lang`. */
  state: string
  page?: ScreenName
}

const cardPages = new Map<number | null, ScreenName>([
  [1, 'bindings'],
  [2, 'publicbindings'],
])

export function bankBindingOf(reply: ValueReply<BankCardRecord> | undefined): Binding | undefined {
  if (!succeeded(reply)) return isNothing(reply) ? { state: '未绑定', page: 'bindingcard' } : undefined
  const { status, type } = reply.value ?? {}
  switch (code(status)) {
    case 0:
      return { state: '未绑定', page: 'verifyamount' }
    case 1:
      return { state: '已绑定', page: cardPages.get(code(type)) }
    case 2:
      return { state: '对公输金额', page: 'verifyamount' }
  }
}

async function ask() {
  const reply = await useStore().AC_HzBindInfo({})
  const binding = bankBindingOf(reply)
  if (!binding && !succeeded(reply)) toastRefusal(reply)
  return { ...binding, account: reply?.value ?? {} }
}

/** What the account's state is called; undefined when it isn't known. A toast has told a refusal. */
export const bankState = async () => (await ask()).state

export async function openBankPage() {
  const { page, account } = await ask()
  // Each page takes what it needs of this. `bindings` reads the number as `key`; `recstatus` 2 says that it receives the money.
  if (page) await go(page, { ...account, key: account.acccardno, recstatus: code(account.status) === 1 ? 2 : account.recstatus })
}
