import type { TypedId } from '@/app/records/room'
import { useStore } from '@/app/store'
import { succeeded } from '@/app/store/call'
import { afterChangesOrTimeout } from '@/app/store/pendingChanges'

export interface AddressChoice {
  title: string
  value: string
  id: TypedId
}

/** Undefined if they fail to load. */
export async function loadRootAddresses(): Promise<AddressChoice[] | undefined> {
  const query = { pageNum: 1, pageSize: 99999, searchValue: '', vendingtype: 0 } as const
  const reply = await afterChangesOrTimeout(() => useStore().AC_RootAddressList(query))
  if (!succeeded(reply)) return undefined
  return (reply.listitem ?? []).map(({ id, idtype, name, addressinfo }) => ({
    title: addressinfo?.address ? `${name ?? ''}(${addressinfo.address})` : name,
    // Two addresses may have the same id, if their types differ.
    value: `${idtype} ${id}`,
    id: { id, idtype },
  }))
}
