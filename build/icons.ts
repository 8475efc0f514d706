export interface Icon {
  code: number
  /** Name of the outline in the open icon set (https://tabler.io/icons). */
  outline: string
  /** An outline that has a small sign in its middle, which is set into the first one. */
  sign?: string
  /** Shown so large that it needs a finer line to look like the others. */
  large?: true
  means: string
}

/** The glyphs of the font `iconfont`, at the code points that the screens write. */
export const icons: Icon[] = [
  { code: 0xe602, outline: 'license', means: 'agreements' },
  { code: 0xe603, outline: 'history', means: 'history' },
  { code: 0xe607, outline: 'plug-off', means: 'power off' },
  { code: 0xe609, outline: 'barcode', means: 'IMEI' },
  { code: 0xe60a, outline: 'user-circle', means: 'avatar' },
  { code: 0xe60c, outline: 'access-point', means: 'network sign, large' },
  { code: 0xe611, outline: 'refresh', means: 'update' },
  { code: 0xe613, outline: 'calendar-repeat', means: 'fixed consumption' },
  { code: 0xe614, outline: 'lock-open', means: 'password, shown' },
  { code: 0xe617, outline: 'receipt-yuan', means: 'receipts' },
  { code: 0xe619, outline: 'droplet', means: 'water price' },
  { code: 0xe61d, outline: 'ticket', means: 'token records' },
  { code: 0xe621, outline: 'chevron-right', means: 'forward' },
  { code: 0xe622, outline: 'battery-1', means: 'low power' },
  { code: 0xe624, outline: 'circle', sign: 'recharging', means: 'electricity meters' },
  { code: 0xe627, outline: 'users', means: 'tenants, users' },
  { code: 0xe628, outline: 'message-2', means: 'messages' },
  { code: 0xe629, outline: 'coin-yuan', means: 'recharge' },
  { code: 0xe62a, outline: 'dots', means: 'menu, more' },
  { code: 0xe632, outline: 'list-details', means: 'section of a list' },
  { code: 0xe633, outline: 'wallet', means: 'wallet' },
  { code: 0xe63a, outline: 'chevron-left', means: 'previous' },
  { code: 0xe63d, outline: 'square-rounded-check', means: 'tick, set' },
  { code: 0xe63f, outline: 'chevron-right', means: 'next' },
  { code: 0xe641, outline: 'square-rounded', means: 'tick, not set' },
  { code: 0xe642, outline: 'plus', means: 'add' },
  { code: 0xe646, outline: 'building-bank', means: 'list of banks' },
  { code: 0xe649, outline: 'circle-plus', means: 'add, on a card' },
  { code: 0xe64f, outline: 'circle-filled', means: 'filled disc: a state, a mark, the ground of a button' },
  { code: 0xe654, outline: 'speakerphone', means: 'notice' },
  { code: 0xe656, outline: 'adjustments-horizontal', means: 'other control mode' },
  { code: 0xe657, outline: 'coins', means: 'minimum recharge' },
  { code: 0xe65c, outline: 'eye', means: 'show the password' },
  { code: 0xe65d, outline: 'bolt', means: 'electricity price' },
  { code: 0xe65f, outline: 'qrcode', means: 'QR code' },
  { code: 0xe660, outline: 'calendar-search', means: 'query; fixed consumption' },
  { code: 0xe665, outline: 'help-circle', means: 'help' },
  { code: 0xe66b, outline: 'zoom-cancel', means: 'show all, clear the search' },
  { code: 0xe670, outline: 'credit-card-pay', means: 'payments' },
  { code: 0xe677, outline: 'bell-ringing', large: true, means: 'push message' },
  { code: 0xe6b9, outline: 'chevron-down', means: 'opens a list, folded' },
  { code: 0xe6ba, outline: 'dots-circle-horizontal', means: 'more, as a tile' },
  { code: 0xe704, outline: 'headset', means: 'customer service' },
  { code: 0xe71d, outline: 'wifi', means: 'WiFi' },
  { code: 0xe780, outline: 'drop-circle', means: 'water meters' },
  { code: 0xe797, outline: 'chevron-up', means: 'unfolded' },
  { code: 0xe8cd, outline: 'plug', means: 'power on' },
]
