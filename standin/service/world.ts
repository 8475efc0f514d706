// All data of the service in memory. Every call reads and writes here, so that figures agree: what a recharge adds to a
// meter stands in its records, in the bills and in the month's sums.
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

export interface Account extends AccountRecord {
  /** The login name. */
  accountid: string
  mainid: number
  password: string
  /** Wrong passwords left until the account is locked. */
  triesLeft: number
  /** 15 admin, 20 dealer, 21 landlord, 22 tenant; the first is the one of a new login. */
  roles: number[]
  /** Roles whose agreement has been accepted. */
  agreedRoles: number[]
  /** Odd: may pay by Alipay. */
  payright: number
  canlandpay: 0 | 1
  /** The least that the landlord's tenants may recharge. */
  minpayvalue: number | null
  alipay: AliBindRecord
  /** What Alipay has last been asked to allow for this account, until it is confirmed. */
  alipayTarget?: string
  payees: BindRecord[]
  /** Who the account belongs to, once certified. */
  certified?: CertifyRecord
  /** Cards and corporate accounts that can receive the user's money; at most one of them does. */
  cards: BankCardRecord[]
  /** Who received money last. */
  payee?: CertifyRecord
  /** Fen: what the bank has sent to a corporate account to prove it. */
  testTransfer?: number
  /** The cards that the account pays with. */
  payCards: BankCardRecord[]
  /** The card of the last payment. */
  lastPayCard?: BankCardRecord
  /** The last request to give up the account. */
  cancellation?: CancellationResultRecord
}

export interface Meter extends MeterRecord {
  pointid: number
  /** Account of the landlord who owns it. */
  landlord: string
  /** 0 electricity, 1 water. */
  devicetype: 0 | 1
  meterno: string
  metername: string
  enablevalue: number | null
  totalvalue: number
  ctrlmodel?: 0 | 1
  /** What it uses on an ordinary day, kWh or m³. */
  daily: number
  /** Those who share its cost have been charged for it until then. */
  chargedUntil?: string
  /** Of a meter that rooms share: which, and with which weight. */
  rooms?: ApportionShare[]
}

export interface Task extends TaskRecord {
  payrecordid: number
  pointid: number
  tokentype: Tokentype
  /** When it was asked for, ms. It runs by time: waiting, in progress, finished. */
  requestedAt: number
}

export interface Order {
  outtradeno: string
  /** Who pays. */
  account: string
  /** Who gets the money. */
  landlord: string
  pointid: number
  devicetype: 0 | 1
  /** 0 waiting for the payment, 2 paid, 3 cancelled or failed. */
  status: 0 | 2 | 3
  info: Required<OrderMeterInfo> & { money: number; apmoney: number; mrent: number; othermoney: number; aplist: number[] }
  createtime: string
  /** 1 Alipay, 2 bank card, 128 without a payment. */
  ordertype: 1 | 2 | 128
  /** 6 app, 8 iOS, 9 Android. */
  vendingtype: number
  /** The tasks that carry its tokens, once paid. */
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
  /** Number of the order that paid it. */
  payrecordid: string | null
}

export interface Room extends RoomRecord {
  landlord: string
  /** Who lives there, or has been asked to. */
  account?: string | null
  /** Its meters; the first is the one that lists show. */
  pointids: number[]
}

/** About the rent of a room. */
export interface Agreement extends AgreementRecord {
  agreementId: number
  roomid: Room['id']
  state: 'proposed' | 'accepted' | 'refused' | 'ended'
  /** It follows another one. */
  isRenewal: boolean
  startTime: string
  dueTime: string
  rentMoney: number
  prepaid: number
  /** All rent so far. */
  paid: number
  /** A payment, counted from 0, that may come so many days later. */
  deferred?: { payment: number; days: number }
}

/** What a tenant is asked to agree to. */
export interface Question extends Pick<AgreementMessage, 'messageId'> {
  type: 1 | 2 | 3
  account: string
  roomid: Room['id']
  agreementId?: number
}

/** An order for a room's money for energy and water or, with an agreement, for its rent. */
export interface RoomPayment extends RentPaymentRecord {
  orderid: number
  account: string
  roomid: Room['id']
  agreementId?: number
  status: number
  totalmoney: number
  createtime: string
  /** How it is being paid. */
  bill?: Order
}

export interface WalletChange extends WalletChangeRecord {
  roomid: Room['id']
  /** Whose money it was. */
  account?: string | null
  totalafter: number
}

/** Where rooms are. */
export interface Address extends RootAddressRecord {
  landlord: string
}

/** A code that the bank has sent by SMS. */
export interface BankSmsCode {
  accountid: string
  phonenum: string
  smscode: string
  use: 'bind' | 'pay'
  /** What it pays. */
  amount: number
}

export interface Concentrator extends RtuRecord {
  rtuid: number
  landlord: string
}

/** A password being reset. */
export interface ResetRequest {
  accountid: string
  smscode?: string
  /** Proof that the code was right. */
  requestcode?: string
}

export interface World {
  accounts: Account[]
  /** Login token to account. */
  tokens: Map<string, string>
  /** The oldest app that may log in. */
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
  /** Its box covers the dashboard, so it is off unless somebody switches it on (`cn_isshow`, `en_isshow`). */
  appNotice: AppNoticeRecord
  resets: Map<string, ResetRequest>
  /** By `msgid`. */
  bankSmsCodes: Map<string, BankSmsCode>
  /** When each analysis of the laboratory was asked for first, ms. */
  analyses: Map<string, number>
  /** What the older monitoring product watches. */
  monitoring: {
    places: (DeviceTreeNode & { parentId: number })[]
    devices: { id: number; place: number; record: DeviceRecord }[]
    alarms: WarnRecord[]
  }
  /** What would go out by SMS: shown to whoever runs the stand-in, never in a reply. */
  onSms: (phone: string, text: string) => void
  /** Where nothing is bound yet, a refusal says so with its code. The real service sends either. */
  nothingBoundAsRefusal: boolean
  /** An empty list goes out as "". The real service sends either. */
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

/** Parts in proportion to the weights, each to the cent; together they are the whole. Without any weight all are equal. */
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

/** The 20 digits that a meter takes; a task gets the same ones in every run. */
export function newToken(task: number) {
  let state = task * 7919 + 104729
  return Array.from({ length: 20 }, () => (state = (state * 48271) % 2147483647) % 10).join('')
}

/** What goes out by SMS. */
export const newSmsCode = () => String(100000 + (crypto.getRandomValues(new Uint32Array(1))[0]! % 900000))

/** A text that nobody guesses. */
export const newSecret = () =>
  Array.from(crypto.getRandomValues(new Uint8Array(16)), byte => byte.toString(16).padStart(2, '0')).join('')

/** The account as meters name their tenant. */
export const tenantName = ({ areacode, phone }: AccountRecord) =>
  !areacode || areacode === '+86' ? phone : `${areacode.slice(1)}_${phone}`

export const monthSoFar = () => ({
  starttime: formatTime(new Date(now().getFullYear(), now().getMonth(), 1)),
  endtime: formatTime(),
})
