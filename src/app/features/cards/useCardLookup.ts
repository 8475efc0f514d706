// Tells the bank of a card while its number is typed.
import { useTimeoutFn } from '@vueuse/core'
import { computed, ref, watch } from 'vue'
import { useWhileMounted } from '@/app/common/composables/whileMounted'
import type { BankInfo } from '@/app/records/bank'
import { useStore } from '@/app/store'
import { bankNameOf } from './cards'

interface Options {
  /** From how many characters on the service is asked. */
  minLength?: number
  /** The number is that of a stored card: its bank counts even where the service doesn't confirm the number. */
  isStored?: boolean
}

/**
 * `bank` belongs to the number as it stands now; it is undefined until the service has confirmed that this is a card's number.
 * Answers to earlier numbers count for nothing. A lookup that got no answer is repeated.
 */
export function useCardLookup(getNumber: () => string, { minLength = 1, isStored = false }: Options = {}) {
  const store = useStore()
  const whileMounted = useWhileMounted()
  const bank = ref<BankInfo>()
  /** There is a number, or there was one before the user emptied the field. */
  const hasTyped = ref(false)
  const { start: retrySoon, stop: cancelRetry } = useTimeoutFn(loadBank, 3000, { immediate: false })

  async function loadBank() {
    const cardnum = getNumber()
    const reply = await whileMounted(store.VN_GetBankInfo({ cardnum }).catch(() => null))
    if (getNumber() !== cardnum) return
    if (!reply) return retrySoon()
    if (!isStored && reply.validated !== true) return
    const { bank: bankCode = '', cardType = '' } = reply
    bank.value = { cardType, bank: bankCode, bankname: bankNameOf(bankCode) }
  }

  watch(
    getNumber,
    (cardnum, previousNumber) => {
      cancelRetry()
      bank.value = undefined
      hasTyped.value = previousNumber !== undefined || !!cardnum
      if (cardnum.length >= minLength) void loadBank()
    },
    { immediate: true, flush: 'sync' },
  )

  /** The bank's name, or else a request to type a card's number; for `lang`. */
  const bankText = computed(() => bank.value?.bankname || (hasTyped.value ? '请输入正确的银行卡号' : '请输入银行卡号'))

  return { bank, bankText }
}
