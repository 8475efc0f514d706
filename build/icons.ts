export interface Icon {
  code: number
  /** The icon's name in the open icon set (https://tabler.io/icons). */
  outline: string
  /** Another icon of that set: the small sign in its middle is drawn into this one. */
  innerOutline?: string
  /** For an icon that is shown large: a finer line makes it look like the others. */
  thin?: true
}

export const icons = {
  agreement: { code: 0xe602, outline: 'license' },
  history: { code: 0xe603, outline: 'history' },
  powerOff: { code: 0xe607, outline: 'plug-off' },
  barcode: { code: 0xe609, outline: 'barcode' },
  avatar: { code: 0xe60a, outline: 'user-circle' },
  network: { code: 0xe60c, outline: 'access-point' },
  update: { code: 0xe611, outline: 'refresh' },
  fixedConsumption: { code: 0xe613, outline: 'calendar-repeat' },
  unlocked: { code: 0xe614, outline: 'lock-open' },
  receipt: { code: 0xe617, outline: 'receipt-yuan' },
  waterTariff: { code: 0xe619, outline: 'droplet' },
  token: { code: 0xe61d, outline: 'ticket' },
  forward: { code: 0xe621, outline: 'chevron-right' }, // to another page
  lowBalance: { code: 0xe622, outline: 'battery-1' },
  electricityMeter: { code: 0xe624, outline: 'circle', innerOutline: 'recharging' },
  users: { code: 0xe627, outline: 'users' },
  message: { code: 0xe628, outline: 'message-2' },
  recharge: { code: 0xe629, outline: 'coin-yuan' },
  menu: { code: 0xe62a, outline: 'dots' },
  list: { code: 0xe632, outline: 'list-details' },
  wallet: { code: 0xe633, outline: 'wallet' },
  previous: { code: 0xe63a, outline: 'chevron-left' },
  checked: { code: 0xe63d, outline: 'square-rounded-check' },
  next: { code: 0xe63f, outline: 'chevron-right' }, // to the next day or month
  unchecked: { code: 0xe641, outline: 'square-rounded' },
  add: { code: 0xe642, outline: 'plus' },
  bank: { code: 0xe646, outline: 'building-bank' },
  addCircle: { code: 0xe649, outline: 'circle-plus' },
  dot: { code: 0xe64f, outline: 'circle-filled' },
  notice: { code: 0xe654, outline: 'speakerphone' },
  controlMode: { code: 0xe656, outline: 'adjustments-horizontal' },
  minimumRecharge: { code: 0xe657, outline: 'coins' },
  eye: { code: 0xe65c, outline: 'eye' },
  electricityTariff: { code: 0xe65d, outline: 'bolt' },
  qrCode: { code: 0xe65f, outline: 'qrcode' },
  search: { code: 0xe660, outline: 'calendar-search' },
  help: { code: 0xe665, outline: 'help-circle' },
  clearSearch: { code: 0xe66b, outline: 'zoom-cancel' },
  payment: { code: 0xe670, outline: 'credit-card-pay' },
  bell: { code: 0xe677, outline: 'bell-ringing', thin: true },
  expand: { code: 0xe6b9, outline: 'chevron-down' },
  more: { code: 0xe6ba, outline: 'dots-circle-horizontal' },
  support: { code: 0xe704, outline: 'headset' },
  wifi: { code: 0xe71d, outline: 'wifi' },
  waterMeter: { code: 0xe780, outline: 'drop-circle' },
  collapse: { code: 0xe797, outline: 'chevron-up' },
  powerOn: { code: 0xe8cd, outline: 'plug' },
} satisfies Record<string, Icon>

export type IconName = keyof typeof icons
