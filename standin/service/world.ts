// All data of the service in memory. All calls share it, so that figures agree: a recharge also shows in the bills and in the
// month's sums.
import type {
  AccountRecord,
  AliBindRecord,
  BindRecord,
  CancellationResultRecord,
  PushRecord,
  VersionRecord,
} from '@/app/records/account'
import type { ApportionFeeRecord, ApportionShare } from '@/app/records/apportion'
import type { BankCardRecord, CertifyRecord } from '@/app/records/bank'
import type { MeterRecord } from '@/app/records/meter'
import type { DeviceRecord, DeviceTreeNode, WarnRecord } from '@/app/records/monitoring'
import type { AppNoticeRecord, ArticleListItem, NoticeDetail, NoticeRecord } from '@/app/records/notice'
import type { OrderMeterInfo } from '@/app/records/recharge'
import type {
  AgreementMessage,
  AgreementRecord,
  RentPaymentRecord,
  RoomRecord,
  RootAddressRecord,
  RtuRecord,
  WalletChangeRecord,
} from '@/app/records/room'
import type { FixModeRecord, PriceRecord } from '@/app/records/tariff'
import type { RelayRecord, TaskRecord } from '@/app/records/task'
import type { Tokentype } from '@/app/records/tokenKinds'

export const Role = { Admin: 15, Dealer: 20, Landlord: 21, Tenant: 22 } as const
export const DeviceType = { Electricity: 0, Water: 1 } as const
export const OrderStatus = { Pending: 0, Paid: 2, Failed: 3 } as const

export interface Account extends AccountRecord {
  /** The login name. */
  accountid: string
  mainid: number
  password: string
  triesLeft: number
  /** `Role`s. A login begins in the first one. */
  roles: number[]
  /** Roles whose usage agreement the user has accepted. */
  agreedRoles: number[]
  /** An odd number allows payments by Alipay. */
  payright: number
  canlandpay: 0 | 1
  /** The smallest recharge that the landlord's tenants may make, in yuan. */
  minpayvalue: number | null
  alipay: AliBindRecord
  /** Id of the latest request to link Alipay to the account, or to unlink it. Missing once it is confirmed. */
  alipayTarget?: string
  payees: BindRecord[]
  /** The owner, once the bank has certified them. */
  certified?: CertifyRecord
  /** Cards and corporate accounts that can receive money; at most one of them does. */
  cards: BankCardRecord[]
  /** The holder of the card or corporate account that was bound last. */
  payee?: CertifyRecord
  /** The amount that the bank has sent to verify a corporate account, in fen. */
  testTransfer?: number
  payCards: BankCardRecord[]
  lastPayCard?: BankCardRecord
  /** The last request to close the account. */
  cancellation?: CancellationResultRecord
}

export interface Meter extends MeterRecord {
  pointid: number
  /** The owner's `accountid`, as in all records here. */
  landlord: string
  devicetype: 0 | 1
  meterno: string
  metername: string
  enablevalue: number | null
  totalvalue: number
  ctrlmodel?: 0 | 1
  /** In kWh or m³. */
  dailyConsumption: number
  /** Until when its cost has been charged to the meters that share it. */
  chargedUntil?: string
  /** The rooms that share its cost, each with its weight. */
  rooms?: ApportionShare[]
}

export interface Task extends TaskRecord {
  payrecordid: number
  pointid: number
  tokentype: Tokentype
  /** In ms. The task's state follows from the time since then. */
  requestedAt: number
}

export interface Order {
  outtradeno: string
  /** The payer. */
  account: string
  /** The payee. */
  landlord: string
  pointid: number
  devicetype: 0 | 1
  /** `Failed` also if the user has cancelled it. */
  status: (typeof OrderStatus)[keyof typeof OrderStatus]
  info: Required<OrderMeterInfo> & { money: number; apmoney: number; mrent: number; othermoney: number; aplist: number[] }
  createtime: string
  /** 1 Alipay, 2 bank card, 128 without a payment. */
  ordertype: 1 | 2 | 128
  /** 6 app, 8 iOS, 9 Android. */
  vendingtype: number
  /** The recharges of the meter; none until the order is paid. */
  tasks: Task[]
}

export interface Tariff extends PriceRecord {
  priceid: number
  pricevalue: number
  landlord: string
  devicetype: 0 | 1
}

export interface FixMode extends FixModeRecord {
  fixmid: number
  landlord: string
}

export interface Fee extends ApportionFeeRecord {
  apportionid: number
  /** The meter that is charged. */
  pointid: number
  /** The meter whose cost is shared. */
  apid: number
  apvalue: number | null
  /** `outtradeno` of the order that has paid it. */
  payrecordid: string | null
}

export interface Room extends RoomRecord {
  landlord: string
  /** The tenant, also one who hasn't accepted the lease yet. */
  account?: string | null
  /** Lists of rooms show the first meter. */
  pointids: number[]
}

export interface Agreement extends AgreementRecord {
  agreementId: number
  roomid: Room['id']
  state: 'proposed' | 'accepted' | 'refused' | 'ended'
  isRenewal: boolean
  startTime: string
  dueTime: string
  rentMoney: number
  prepaid: number
  paidRent: number
  /** The payment that may come later, counted from 0, and by how many days. */
  deferred?: { payment: number; days: number }
}

/** Waits for the tenant to accept or refuse. */
export interface Question extends Pick<AgreementMessage, 'messageId'> {
  type: 1 | 2 | 3
  account: string
  roomid: Room['id']
  agreementId?: number
}

/** An order that tops up a room's wallet or, with an agreement, pays its rent. */
export interface RoomPayment extends RentPaymentRecord {
  orderid: number
  account: string
  roomid: Room['id']
  agreementId?: number
  status: number
  totalmoney: number
  createtime: string
  /** The order under which the payment shows among the bills. */
  bill?: Order
}

export interface WalletChange extends WalletChangeRecord {
  roomid: Room['id']
  /** The tenant at that time. */
  account?: string | null
  totalafter: number
}

export interface Address extends RootAddressRecord {
  landlord: string
}

export interface BankSmsCode {
  accountid: string
  phonenum: string
  smscode: string
  use: 'bind' | 'pay'
  /** The payment that it confirms, in yuan; 0 if it binds a card. */
  amount: number
}

export interface Concentrator extends RtuRecord {
  rtuid: number
  landlord: string
}

export interface ResetRequest {
  accountid: string
  smscode?: string
  /** Proves that the SMS code was right. */
  requestcode?: string
}

export interface World {
  accounts: Account[]
  /** The `accountid` for each login token. */
  tokens: Map<string, string>
  oldestApp: { jsCode: number; versionCode: number }
  meters: Meter[]
  tariffs: Tariff[]
  fixModes: FixMode[]
  tasks: Task[]
  relays: (RelayRecord & { pointid: number })[]
  fees: Fee[]
  orders: Order[]
  addresses: Address[]
  rooms: Room[]
  agreements: Agreement[]
  questions: Question[]
  roomPayments: RoomPayment[]
  walletChanges: WalletChange[]
  concentrators: Concentrator[]
  pushes: (PushRecord & { accountid: string })[]
  notices: (NoticeRecord & NoticeDetail)[]
  articles: (ArticleListItem & { html: string })[]
  versions: VersionRecord[]
  /** Covers the dashboard, so it is hidden by default (`cn_isshow`, `en_isshow`). */
  appNotice: AppNoticeRecord
  resets: Map<string, ResetRequest>
  /** By `msgid`. */
  bankSmsCodes: Map<string, BankSmsCode>
  /** When each analysis of the laboratory was first requested, in ms. */
  analyses: Map<string, number>
  monitoring: {
    places: (DeviceTreeNode & { parentId: number })[]
    devices: { id: number; place: number; record: DeviceRecord }[]
    alarms: WarnRecord[]
  }
  /** Gets the texts that the real service would send by SMS. They are never part of a reply. */
  onSms: (phone: string, text: string) => void
  /** Refuses calls that find nothing bound, instead of replying without a value. The real service does either. */
  nothingBoundAsRefusal: boolean
  /** Sends empty lists as "". The real service does either. */
  emptyListsAsText: boolean
  nextId: number
}

export const newId = (world: World) => world.nextId++

export const now = () => new Date()

const pad = (value: number, length = 2) => String(value).padStart(length, '0')

/** "YYYY-MM-DD HH:mm:ss" in the local time zone. */
export const formatTime = (date = now()) =>
  `${date.getFullYear()}-${pad(date.getMonth() + 1)}-${pad(date.getDate())} ` +
  `${pad(date.getHours())}:${pad(date.getMinutes())}:${pad(date.getSeconds())}`

/** Dates come with and without leading zeros. */
export function parseTime(text: unknown): Date {
  const [year = NaN, month = 1, day = 1, hour = 0, minute = 0, second = 0] = (String(text).match(/\d+/g) ?? []).map(Number)
  return new Date(year, month - 1, day, hour, minute, second)
}

export const roundToCents = (value: number) => Math.round(value * 100) / 100

/** Splits an amount by weights, to the cent and without remainder; into equal parts if all weights are 0. */
export function splitByWeights(whole: number, weights: number[]): number[] {
  const all = weights.reduce((sum, weight) => sum + weight, 0)
  if (!all) return splitByWeights(whole, Array(weights.length).fill(1))
  let before = 0
  return weights.map(weight => {
    const start = roundToCents((whole * before) / all)
    before += weight
    return roundToCents(roundToCents((whole * before) / all) - start)
  })
}

/** 20 digits, the same for a task in every run. */
export function newToken(task: number) {
  let state = task * 7919 + 104729
  return Array.from({ length: 20 }, () => (state = (state * 48271) % 2147483647) % 10).join('')
}

export const newSmsCode = () => String(100000 + (crypto.getRandomValues(new Uint32Array(1))[0]! % 900000))

export const newSecret = () =>
  Array.from(crypto.getRandomValues(new Uint8Array(16)), byte => byte.toString(16).padStart(2, '0')).join('')

/** The name by which meters refer to a tenant: "13800000011", or abroad "852_91234567". */
export const tenantName = ({ areacode, phone }: AccountRecord) =>
  !areacode || areacode === '+86' ? phone : `${areacode.slice(1)}_${phone}`

export const monthSoFar = () => ({
  starttime: formatTime(new Date(now().getFullYear(), now().getMonth(), 1)),
  endtime: formatTime(),
})
