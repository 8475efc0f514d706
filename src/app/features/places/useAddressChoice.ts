import { computed, ref, shallowRef } from 'vue'
import { listOrPrevious } from '@/app/util/listOrPrevious'
import { useWhileMounted } from '@/app/common/composables/useWhileMounted'
import { type AddressChoice, loadRootAddresses } from './rootAddresses'

/** Lets the user choose one of the landlord's addresses. `hasDefault`: one is chosen from the start. */
export function useAddressChoice({ hasDefault = false } = {}) {
  const whileMounted = useWhileMounted()
  const choices = shallowRef<AddressChoice[]>()
  const chosen = ref<string>()
  const previousAddresses = ref<string[]>()

  /** The first address; after a reload, the one that was added since, or else the one chosen before. */
  function findDefault(currentAddresses: string[]) {
    if (!previousAddresses.value) return currentAddresses[0]
    const added = currentAddresses.filter(value => !previousAddresses.value!.includes(value))
    return added.length === 1 ? added[0] : chosen.value
  }

  return {
    choices,
    chosen,
    previousAddresses,
    addressId: computed(() => choices.value?.find(({ value }) => value === chosen.value)?.id),
    async load() {
      const loaded = await whileMounted(loadRootAddresses())
      choices.value = listOrPrevious(loaded, choices.value)
      if (!loaded) return
      const currentAddresses = loaded.map(({ value }) => value)
      if (hasDefault) chosen.value = findDefault(currentAddresses)
      previousAddresses.value = currentAddresses
    },
  }
}
