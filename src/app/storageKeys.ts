// All that the app keeps on the phone, and until when. `storageHelper.ts` reads and writes it.
import { HomeTab } from './resources'

/** Until when a key is kept. */
export type KeyEnd =
  | 'nextPayment' // The next payment for electricity begins, or somebody logs in or out
  | 'roleChange' // The user takes another role, or somebody logs in
  | 'login' // Somebody logs in, be it the same user again
  | 'userChange' // Another user logs in
  | 'logOut' // The user logs out
  | 'overwritten' // None of these: it stays, also for the next user, until the code that writes it replaces or removes it

interface KeyRules {
  until: KeyEnd
  /** What is stored from then on; without it the key is removed. */
  resetTo?: number
  /** Goes to the phone's secure storage. */
  isSecret?: true
  /** What another tab of the browser has written counts here, too, as it does for secrets. */
  isShared?: true
}

/** Phones in use hold these texts already: a key keeps its name, even one that misleads. */
const keys = {
  // Who is logged in, and what they may do: each login writes these anew
  token: { until: 'overwritten', isSecret: true }, // Proves the login to the service
  accountid: { until: 'overwritten' }, // The account, as the service names it
  menutype: { until: 'overwritten' }, // The role that the user acts in (`Menutype`)
  menutypelist: { until: 'overwritten' }, // The roles to choose from, as a JSON list
  payright: { until: 'overwritten' }, // Whether the user may pay and be paid by Alipay (`allowsAlipay`), or by bank card alone
  canlandpay: { until: 'overwritten' }, // 1: a landlord may recharge electricity, and anybody water
  cid: { until: 'overwritten' }, // The push service's id of this phone

  // What the login page fills in
  account: { until: 'overwritten', isShared: true }, // The login name that was typed for the last login
  password: { until: 'overwritten', isSecret: true }, // Its password, if the user wants it remembered
  rememberMe: { until: 'overwritten' }, // 1: they do

  // Language and edition: the login page chooses them anew
  language: { until: 'overwritten' }, // "zh" or "en": what the texts are in. `i18n/global.ts` alone reads and writes it
  languagetype: { until: 'overwritten' }, // 1 Chinese, 2 English: what the phone's own language asks for
  abroadVersion: { until: 'logOut' }, // The edition, and with it the server (`Edition`)

  // The home screen
  homeindex: { until: 'login', resetTo: HomeTab.Dashboard }, // The tab that was shown last (`HomeTab`)
  switchIndex: { until: 'overwritten' }, // The list below the counts of `tab-complex`: 0 rooms, 1 electricity meters
  show: { until: 'login', resetTo: 0 }, // 1: the user has refused the newer version, and isn't asked again
  noPhone: { until: 'login' }, // There while a landlord's account has no phone number: they have to give one first
  informShow: { until: 'overwritten' }, // Never written; the dashboard removes it

  // The search in the list of electricity meters, then in that of water meters (`CriteriaKeys`)
  pickDataIndex: { until: 'roleChange' }, // The order, by its place in `sortOrders`
  searchValue: { until: 'roleChange' }, // The text
  searchType: { until: 'roleChange' }, // Where to look for it: 1 in names, 0 in numbers
  pickWaterDataIndex: { until: 'roleChange' },
  searchWaterValue: { until: 'roleChange' },
  searchWaterType: { until: 'roleChange' },
  meterDataList: { until: 'overwritten' }, // The electricity meters that the list showed last, in JSON. The app never reads it

  // Where "back" leads (`backRouting.ts`)
  pointid: { until: 'roleChange' }, // The meter whose page was opened last
  type: { until: 'roleChange' }, // Its `type`
  metername: { until: 'roleChange' }, // Not a name: the scanned number of the meter that is being added, or "-1" if it is typed
  hzmetertype: { until: 'roleChange' }, // The page that a payment began on: 1 for electricity, 2 for water

  // A payment on its way
  outtradeno: { until: 'overwritten' }, // The last recharge that was ordered by Alipay
  outtradenostatus: { until: 'userChange', resetTo: 0 }, // 1: the user hasn't been told yet what became of it
  operationType: { until: 'overwritten' }, // Why the list of paying cards is open: "recharge" to pay, "manage" to look after them
  bankRechargeData: { until: 'overwritten' }, // The recharge that a card is to pay, in JSON (`cardPayment/purchase.ts`)

  // What was typed to pay by a new card
  realname: { until: 'nextPayment', isSecret: true },
  identitynum: { until: 'nextPayment', isSecret: true },
  cardnum: { until: 'nextPayment', isSecret: true },
  phonenum: { until: 'nextPayment', isSecret: true },
  smscode: { until: 'nextPayment', isSecret: true },

  // The older monitoring pages
  warnType: { until: 'overwritten' }, // With the next three: the alarms to list. No page of the app writes them
  warnStatus: { until: 'overwritten' },
  startTime: { until: 'overwritten' },
  endTime: { until: 'overwritten' },
  devSn: { until: 'overwritten' }, // The device that was opened last. The app itself doesn't read it
} satisfies Record<string, KeyRules>

export type StorageKey = keyof typeof keys
export const storageKeys: Readonly<Record<StorageKey, KeyRules>> = keys
