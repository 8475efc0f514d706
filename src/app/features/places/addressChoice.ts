import { computed, ref, shallowRef } from 'vue'
import { orKnown } from '@/app/common/components/choice'
import { useWhileHere } from '@/app/common/composables/whileHere'
import { type AddressChoice, askRootAddresses } from './rootAddresses'

/** The landlord's addresses, of which the user chooses one for something new. `proposed`: one is chosen until he does. */
export function useAddressChoice({ proposed = false } = {}) {
  const whileHere = useWhileHere()
  const choices = shallowRef<AddressChoice[]>()
  const chosen = ref<string>()
  /** The addresses when they were last loaded. */
  const former = ref<string[]>()

  /** At first the first address; after a reload the one that was added meanwhile, or else the one chosen before. */
  function proposal(now: string[]) {
    if (!former.value) return now[0]
    const added = now.filter(value => !former.value!.includes(value))
    return added.length === 1 ? added[0] : chosen.value
  }

  return {
    choices,
    chosen,
    former,
    /** Id and type of the chosen address, for the service. */
    node: computed(() => choices.value?.find(({ value }) => value === chosen.value)?.node),
    /** Loads the addresses. */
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
