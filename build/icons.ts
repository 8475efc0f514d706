export interface Icon {
  /** The code point, as the screens write it. */
  code: string
  /** Name of the outline in the open icon set (https://tabler.io/icons). */
  outline: string
  /** An outline that has a small sign in its middle, which is set into the first one. */
  sign?: string
  /** Shown so large that it needs a finer line to look like the others. */
  large?: true
  means: string
}

/** The glyphs of the font `iconfont`. */
export const icons = [
  { code: 'e602', outline: 'license', means: 'agreements' },
  { code: 'e603', outline: 'history', means: 'history' },
  { code: 'e607', outline: 'plug-off', means: 'power off' },
  { code: 'e609', outline: 'barcode', means: 'IMEI' },
  { code: 'e60a', outline: 'user-circle', means: 'avatar' },
  { code: 'e60c', outline: 'access-point', means: 'network sign, large' },
  { code: 'e611', outline: 'refresh', means: 'update' },
  { code: 'e613', outline: 'calendar-repeat', means: 'fixed consumption' },
  { code: 'e614', outline: 'lock-open', means: 'password, shown' },
  { code: 'e617', outline: 'receipt-yuan', means: 'receipts' },
  { code: 'e619', outline: 'droplet', means: 'water price' },
  { code: 'e61d', outline: 'ticket', means: 'token records' },
  { code: 'e621', outline: 'chevron-right', means: 'forward' },
  { code: 'e622', outline: 'battery-1', means: 'low power' },
  { code: 'e624', outline: 'circle', sign: 'recharging', means: 'electricity meters' },
  { code: 'e627', outline: 'users', means: 'tenants, users' },
  { code: 'e628', outline: 'message-2', means: 'messages' },
  { code: 'e629', outline: 'coin-yuan', means: 'recharge' },
  { code: 'e62a', outline: 'dots', means: 'menu, more' },
  { code: 'e632', outline: 'list-details', means: 'section of a list' },
  { code: 'e633', outline: 'wallet', means: 'wallet' },
  { code: 'e63a', outline: 'chevron-left', means: 'previous' },
  { code: 'e63d', outline: 'square-rounded-check', means: 'tick, set' },
  { code: 'e63f', outline: 'chevron-right', means: 'next' },
  { code: 'e641', outline: 'square-rounded', means: 'tick, not set' },
  { code: 'e642', outline: 'plus', means: 'add' },
  { code: 'e646', outline: 'building-bank', means: 'list of banks' },
  { code: 'e649', outline: 'circle-plus', means: 'add, on a card' },
  { code: 'e64f', outline: 'circle-filled', means: 'filled disc: a state, a mark, the ground of a button' },
  { code: 'e654', outline: 'speakerphone', means: 'notice' },
  { code: 'e656', outline: 'adjustments-horizontal', means: 'other control mode' },
  { code: 'e657', outline: 'coins', means: 'minimum recharge' },
  { code: 'e65c', outline: 'eye', means: 'show the password' },
  { code: 'e65d', outline: 'bolt', means: 'electricity price' },
  { code: 'e65f', outline: 'qrcode', means: 'QR code' },
  { code: 'e660', outline: 'calendar-search', means: 'query; fixed consumption' },
  { code: 'e665', outline: 'help-circle', means: 'help' },
  { code: 'e66b', outline: 'zoom-cancel', means: 'show all, clear the search' },
  { code: 'e670', outline: 'credit-card-pay', means: 'payments' },
  { code: 'e677', outline: 'bell-ringing', large: true, means: 'push message' },
  { code: 'e6b9', outline: 'chevron-down', means: 'opens a list, folded' },
  { code: 'e6ba', outline: 'dots-circle-horizontal', means: 'more, as a tile' },
  { code: 'e704', outline: 'headset', means: 'customer service' },
  { code: 'e71d', outline: 'wifi', means: 'WiFi' },
  { code: 'e780', outline: 'drop-circle', means: 'water meters' },
  { code: 'e797', outline: 'chevron-up', means: 'unfolded' },
  { code: 'e8cd', outline: 'plug', means: 'power on' },
] as const satisfies Icon[]

/** What a screen can show. */
export type IconCode = (typeof icons)[number]['code']
