// What can be opened from a room's page.
import type { ScreenName } from '@/app/routes'

interface Tile {
  name: string
  picture: string
  opens: ScreenName
}

/** For its landlord and its tenant. */
export const tiles: readonly Tile[] = [
  { name: '水电费充值', picture: 'energy_recharge.png', opens: 'energy_recharge' },
  { name: '房租缴纳', picture: 'room_recharge.png', opens: 'room_recharge' },
  { name: '水电费记录', picture: 'energy_history.png', opens: 'energy_history' },
  { name: '交房租记录', picture: 'room_history.png', opens: 'wallet_history' },
]

/** For the landlord alone. Without a page of its own: the check-out, which is asked for in place. */
export const operations: readonly (Omit<Tile, 'opens'> & Partial<Tile>)[] = [
  { name: '出租', picture: 'room-rent.png', opens: 'roomrent' },
  { name: '续租', picture: 'room-relet-new.png', opens: 'roomrelet' },
  { name: '退租', picture: 'room-checkout.png' },
  { name: '延期', picture: 'room-delay.png', opens: 'roomdelay' },
  { name: '协议', picture: 'room-protocol.png', opens: 'roomprotocol' },
]
