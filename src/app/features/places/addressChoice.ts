import { computed, ref, shallowRef } from 'vue'
import { useWhileHere } from '@/app/common/composables/whileHere'
import type { Id } from '@/app/records/common'
import { type AddressChoice, askRootAddresses } from './rootAddresses'

/** The address that something new belongs to, chosen from the landlord's. */
export function useAddressChoice({ proposed = false } = {}) {
  const whileHere = useWhileHere()
  const choices = shallowRef<AddressChoice[]>([])
  const chosen = ref<Id>()

  return {
    choices,
    chosen,
    /** How the service knows the chosen address. */
    node: computed(() => choices.value.find(({ value }) => value === chosen.value)?.node),
    /** Asks for the addresses. `proposed`: the first is chosen until the user chooses another. */
    async ask() {
      choices.value = (await whileHere(askRootAddresses())) ?? []
      if (proposed) chosen.value ??= choices.value[0]?.value
    },
  }
}
