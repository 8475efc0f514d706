// Which rooms at an address share the cost of a meter, and with which weight. Users can't reach the page for it yet.
import type { ApportionShare } from '@/app/records/apportion'
import type { Amount, Id } from '@/app/records/common'

export interface RoomShare {
  id: Id
  name: string
  checked: boolean
  weight: Amount
}

/** Without `settings`, which the service may refuse, no room is ticked and no weight is filled in. */
export const sharesOf = (rooms: { id: Id; name: string }[], settings?: ApportionShare[]): RoomShare[] =>
  rooms.map(({ id, name }) => {
    const share = settings?.filter(({ roomid }) => String(roomid) === String(id)).at(-1)
    const weight = Number(share?.weight) ? share!.weight : 1
    return { id, name, checked: !!share, weight: settings ? weight : '' }
  })

export function validateWeight({ weight }: Pick<RoomShare, 'weight'>): string | undefined {
  const text = String(weight ?? '')
  if (!text) return '权重值错误!'
  if (!/^\d+$/.test(text)) return '权重值必须为数值!'
  return Number(text) < 1 || Number(text) > 99 ? '1≤权重值≤99!' : undefined
}
