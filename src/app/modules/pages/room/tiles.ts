interface Tile {
  name: string
  picture: string
  screen: 'energy_recharge' | 'room_recharge' | 'energy_history' | 'wallet_history'
  /** The page only needs the room's id, so it opens without waiting for the room's record. */
  canOpenAtOnce?: boolean
}

export const tiles: readonly Tile[] = [
  { name: '水电费充值', picture: 'energy_recharge.png', screen: 'energy_recharge' },
  { name: '房租缴纳', picture: 'room_recharge.png', screen: 'room_recharge' },
  { name: '水电费记录', picture: 'energy_history.png', screen: 'energy_history', canOpenAtOnce: true },
  { name: '交房租记录', picture: 'room_history.png', screen: 'wallet_history' },
]
