// Tells the bank of a card while its number is typed.
import { useTimeoutFn } from '@vueuse/core'
import { computed, ref, watch } from 'vue'
import { useWhileHere } from '@/app/common/composables/whileHere'
import type { BankInfo } from '@/app/records/bank'
import { useStore } from '@/app/store'
import { bankNameOf } from './cards'

interface Options {
  /** From how many characters on the service is asked. */
  from?: number
  /** The number is that of a stored card: its bank counts even where the service doesn't confirm the number. */
  stored?: boolean
}

/**
 * `bank` belongs to the number as it stands now; it is undefined until the service has confirmed that this is a card's number.
 * Answers to earlier numbers count for nothing. A lookup that got no answer is repeated.
 */
export function useCardLookup(number: () => string, { from = 1, stored = false }: Options = {}) {
  const store = useStore()
  const whileHere = useWhileHere()
  const bank = ref<BankInfo>()
  /** There is a number, or there was one before the user emptied the field. */
  const typed = ref(false)
  const { start: askAgainSoon, stop } = useTimeoutFn(ask, 3000, { immediate: false })

  async function ask() {
    const cardnum = number()
    const answer = await whileHere(store.VN_GetBankInfo({ cardnum }).catch(() => null))
    if (number() !== cardnum) return
    if (!answer) return askAgainSoon()
    if (!stored && answer.validated !== true) return
    const { bank: title = '', cardType = '' } = answer
    bank.value = { cardType, bank: title, bankname: bankNameOf(title) }
  }

  watch(
    number,
    (cardnum, before) => {
      stop()
      bank.value = undefined
      typed.value = before !== undefined || !!cardnum
      if (cardnum.length >= from) void ask()
    },
    { immediate: true, flush: 'sync' },
  )

  /** The bank's name, or else a request to type a card's number; for `lang`. */
  const bankText = computed(() => bank.value?.bankname || (typed.value ? '请输入正确的银行卡号' : '请输入银行卡号'))

  return { bank, bankText }
}
