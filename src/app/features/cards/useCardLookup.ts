// Finds a card's bank while the user types its number.
import { useTimeoutFn } from '@vueuse/core'
import { computed, ref, watch } from 'vue'
import { useWhileMounted } from '@/app/common/composables/useWhileMounted'
import type { BankInfo } from '@/app/records/bank'
import { useStore } from '@/app/store'
import { bankNameOf } from './cards'

interface Options {
  minLength?: number
  /** For a stored card: shows its bank even if the service doesn't confirm the number. */
  isStored?: boolean
}

/** `bank` is undefined until the service confirms that the current number is a card's. */
export function useCardLookup(getNumber: () => string, { minLength = 1, isStored = false }: Options = {}) {
  const store = useStore()
  const whileMounted = useWhileMounted()
  const bank = ref<BankInfo>()
  /** Stays true if the user empties the field. */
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

  /** The bank's name, or a hint to type a card's number; for `lang`. */
  const bankText = computed(() => bank.value?.bankname || (hasTyped.value ? '请输入正确的银行卡号' : '请输入银行卡号'))

  return { bank, bankText }
}
