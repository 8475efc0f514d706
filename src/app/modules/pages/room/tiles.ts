// What can be paid and looked up from a room's page, by its landlord and its tenant.
import type { ScreenName } from '@/app/routes'

interface Tile {
  name: string
  picture: string
  opens: ScreenName
  /** Opens without waiting for the room's record: the page needs only the room's id. */
  atOnce?: boolean
}

export const tiles: readonly Tile[] = [
  { name: '水电费充值', picture: 'energy_recharge.png', opens: 'energy_recharge' },
  { name: '房租缴纳', picture: 'room_recharge.png', opens: 'room_recharge' },
  { name: '水电费记录', picture: 'energy_history.png', opens: 'energy_history', atOnce: true },
  { name: '交房租记录', picture: 'room_history.png', opens: 'wallet_history' },
]
