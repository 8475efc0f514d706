import { computed, ref, shallowRef } from 'vue'
import { orKnown } from '@/app/common/components/choice'
import { useWhileHere } from '@/app/common/composables/whileHere'
import { type AddressChoice, askRootAddresses } from './rootAddresses'

/** The address that something new belongs to, chosen from the landlord's. */
export function useAddressChoice({ proposed = false } = {}) {
  const whileHere = useWhileHere()
  const choices = shallowRef<AddressChoice[]>()
  const chosen = ref<string>()
  /** Those that the user knows. */
  const former = ref<string[]>()

  /** First the first; later the one that has been added since, or what was chosen. */
  function proposal(now: string[]) {
    if (!former.value) return now[0]
    const added = now.filter(value => !former.value!.includes(value))
    return added.length === 1 ? added[0] : chosen.value
  }

  return {
    choices,
    chosen,
    former,
    /** How the service knows the chosen address. */
    node: computed(() => choices.value?.find(({ value }) => value === chosen.value)?.node),
    /** Asks for the addresses. `proposed`: one of them is chosen until the user chooses. */
    async ask() {
      const answered = await whileHere(askRootAddresses())
      choices.value = orKnown(answered, choices.value)
      if (!answered) return
      const now = answered.map(({ value }) => value)
      if (proposed) chosen.value = proposal(now)
      former.value = now
    },
  }
}
