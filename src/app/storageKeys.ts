// All keys that the app stores on the phone, and how long they stay.
import { HomeTab } from './resources'

export type KeyEnd =
  | 'nextPayment' // The next payment for electricity begins, or a user logs in or out
  | 'roleChange' // The user takes another role, or a user logs in
  | 'login' // A user logs in, even the same one again
  | 'userChange'
  | 'logOut'
  | 'overwritten' // None of these: the key stays, even for the next user, until the app writes or removes it

interface KeyRules {
  until: KeyEnd
  /** Replaces the value then. By default, the key is removed. */
  resetTo?: number
  /** Stored in the phone's secure storage. */
  isSecret?: true
  /** Read again each time, like secrets, as another tab of the browser may have changed it. */
  isShared?: true
}

/** Phones have stored these keys: never rename one, even if its name misleads. */
const keys = {
  // The user and their rights, written by each login
  token: { until: 'overwritten', isSecret: true },
  accountid: { until: 'overwritten' }, // The account's name
  menutype: { until: 'overwritten' }, // The user's role (`Menutype`)
  menutypelist: { until: 'overwritten' }, // The user's roles, in JSON
  payright: { until: 'overwritten' }, // Whether the user may use Alipay or only bank cards (`allowsAlipay`)
  canlandpay: { until: 'overwritten' }, // 1: landlords may recharge electricity, and all users water
  cid: { until: 'overwritten' }, // The id of this phone at the push service

  // For the login page
  account: { until: 'overwritten', isShared: true }, // The login name of the last login
  password: { until: 'overwritten', isSecret: true },
  rememberMe: { until: 'overwritten' }, // 1: remember the password

  // Language and edition, chosen again by the login page
  language: { until: 'overwritten' }, // The language of the texts, "zh" or "en". Only `i18n/global.ts` uses it
  languagetype: { until: 'overwritten' }, // The language of the phone: 1 Chinese, 2 English
  abroadVersion: { until: 'logOut' }, // The edition (`Edition`), which decides the server

  // The home screen
  homeindex: { until: 'login', resetTo: HomeTab.Dashboard }, // The tab that was shown last (`HomeTab`)
  switchIndex: { until: 'overwritten' }, // The list below the counts of `tab-complex`: 0 rooms, 1 electricity meters
  show: { until: 'login', resetTo: 0 }, // 1: the user has refused an update, and isn't asked again
  noPhone: { until: 'login' }, // Set while a landlord has no phone number, and must add one
  informShow: { until: 'overwritten' }, // Never written; the dashboard removes it

  // The searches in the lists of electricity meters and of water meters (`CriteriaKeys`)
  pickDataIndex: { until: 'roleChange' }, // The index of the sort order in `sortOrders`
  searchValue: { until: 'roleChange' },
  searchType: { until: 'roleChange' }, // 1: search in names, 0: search in numbers
  pickWaterDataIndex: { until: 'roleChange' },
  searchWaterValue: { until: 'roleChange' },
  searchWaterType: { until: 'roleChange' },
  meterDataList: { until: 'overwritten' }, // The electricity meters that were shown last, in JSON. The app never reads them

  // Where "back" leads (`backRouting.ts`)
  pointid: { until: 'roleChange' }, // The meter that was opened last
  type: { until: 'roleChange' }, // Its `type`
  metername: { until: 'roleChange' }, // Not a name: the scanned number of a new meter, or "-1" if the user types it
  hzmetertype: { until: 'roleChange' }, // Where a payment began: 1 electricity, 2 water

  // Payments
  outtradeno: { until: 'overwritten' }, // The order number of the last recharge by Alipay
  outtradenostatus: { until: 'userChange', resetTo: 0 }, // 1: the user hasn't seen its outcome yet
  operationType: { until: 'overwritten' }, // Why the list of paying cards is open: "recharge" to pay, "manage" to edit the cards
  bankRechargeData: { until: 'overwritten' }, // The recharge to pay by card, in JSON (`StoredRecharge`)

  // Details of a new card, typed for a payment
  realname: { until: 'nextPayment', isSecret: true },
  identitynum: { until: 'nextPayment', isSecret: true },
  cardnum: { until: 'nextPayment', isSecret: true },
  phonenum: { until: 'nextPayment', isSecret: true },
  smscode: { until: 'nextPayment', isSecret: true },

  // The older monitoring pages
  warnType: { until: 'overwritten' }, // With the next three keys: the alarms to list. No page of the app writes them
  warnStatus: { until: 'overwritten' },
  startTime: { until: 'overwritten' },
  endTime: { until: 'overwritten' },
  devSn: { until: 'overwritten' }, // The device that was opened last. The app never reads it
} satisfies Record<string, KeyRules>

export type StorageKey = keyof typeof keys
export const storageKeys: Readonly<Record<StorageKey, KeyRules>> = keys
