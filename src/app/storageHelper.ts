// The one door to what the app keeps on the phone. Values are texts; secrets go to the secure storage, which callers
// need not know. Calls take effect in the order in which they are made, over both stores together, so that a screen may
// write a key and the next one read it without either waiting.
import { attempt, giveUpAfter, type KeyValueStore, secureStorage, storage } from '@/host'

/**
 * All that the app keeps. Phones in use hold these texts already: a key keeps its name, even one that misleads. A secret also
 * belongs into `secureKeys`.
 */
export type StorageKey =
  // Who is logged in, and what he may do
  | 'token' // Proves the login to the service
  | 'accountid' // His account, as the service names it
  | 'menutype' // The role that he acts in (`Menutype`)
  | 'menutypelist' // The roles that he may choose from, as a JSON list
  | 'payright' // Whether he may pay and be paid by Alipay (`allowsAlipay`), or by bank card alone
  | 'canlandpay' // 1: a landlord may recharge electricity, and anybody water
  | 'cid' // The push service's id of this phone
  // What the login page fills in
  | 'account' // The login name that was typed for the last login
  | 'password' // Its password, if the user wants it remembered
  | 'rememberMe' // 1: he does
  // Language and edition
  | 'language' // "zh" or "en": what the texts are in. `i18n/global.ts` alone reads and writes it
  | 'languagetype' // 1 Chinese, 2 English: what the phone's own language asks for
  | 'abroadVersion' // The edition, and with it the server (`Edition`)
  // The home screen
  | 'homeindex' // The tab that was shown last (`HomeTab`)
  | 'switchIndex' // The list below the counts of `tab-complex`: 0 rooms, 1 electricity meters
  | 'show' // 1: the user has refused the newer version, and isn't asked again before the next login
  | 'noPhone' // There while a landlord's account has no phone number: he has to give one first
  | 'informShow' // Written by nobody; the dashboard removes it
  // The search in the list of electricity meters, then in that of water meters (`CriteriaKeys`)
  | 'pickDataIndex' // The order, by its place in `sortOrders`
  | 'searchValue' // The text
  | 'searchType' // Where to look for it: 1 in names, 0 in numbers
  | 'pickWaterDataIndex'
  | 'searchWaterValue'
  | 'searchWaterType'
  | 'meterDataList' // The electricity meters that the list showed last, in JSON. The app itself doesn't read it
  // Where "back" leads (`backRouting.ts`)
  | 'pointid' // The meter whose page was opened last
  | 'type' // Its `type`
  | 'metername' // Not a name: the number of the meter that is being added, as scanned, or "-1" where it is typed
  | 'hzmetertype' // The page that a payment began on: 1 for electricity, 2 for water
  // A payment on its way
  | 'outtradeno' // The last recharge that was ordered by Alipay
  | 'outtradenostatus' // 1: the user hasn't been told yet what became of it
  | 'operationType' // What the list of paying cards is open for: "recharge" to pay with one, "manage" to look after them
  | 'bankRechargeData' // The recharge that a card is to pay, in JSON (`cardPayment/purchase.ts`)
  // What was typed to pay by a new card: all of it goes with the next login
  | 'realname'
  | 'identitynum'
  | 'cardnum'
  | 'phonenum'
  | 'smscode'
  // The older monitoring pages
  | 'warnType' // With the next three: the alarms to list. No page of the app writes them
  | 'warnStatus'
  | 'startTime'
  | 'endTime'
  | 'devSn' // The device that was opened last. The app itself doesn't read it

const secureKeys = new Set<StorageKey>(['token', 'password', 'realname', 'identitynum', 'cardnum', 'phonenum', 'smscode'])
const storeOf = (key: StorageKey) => (secureKeys.has(key) ? secureStorage() : storage())

/**
 * Two tabs of a browser share what is stored, and each may have another user. So a tab that has written a key (the role, the
 * right to pay) goes by that, whatever another tab has written since. Only the login name that is filled in the next time is
 * read anew: it belongs to the stored password.
 */
const sharedKeys = new Set<StorageKey>([...secureKeys, 'account'])

/** What this run has last read from or written to the plain storage; null for a key that isn't there. No secrets. */
const cache = new WeakMap<KeyValueStore, Map<StorageKey, { value: string | null; isWritten: boolean }>>()
const currentCache = () => {
  const store = storage()
  if (!cache.has(store)) cache.set(store, new Map())
  return cache.get(store)!
}

function updateCache(key: StorageKey, value: string | null, isWritten: boolean) {
  // An answer that comes after this run has written the key may still hold the older value.
  if (sharedKeys.has(key) || (!isWritten && currentCache().get(key)?.isWritten)) return
  currentCache().set(key, { value, isWritten })
}

/** What a page can begin with before the phone answers; undefined where nothing is known yet. */
export const cachedItem = (key: StorageKey) => currentCache().get(key)?.value

let queue: Promise<unknown> = Promise.resolve()

/** How long to wait for an answer of the phone, ms: less after it has lost one, until the next one comes. */
const timeouts = { usual: 5000, afterLoss: 500 }
let isPhoneAnswering = true

interface StorageReply {
  result: 'success' | 'failed'
  data?: string | null
}

function enqueue<T>(
  request: (answer: (reply: StorageReply) => void) => void,
  convert: (data: string) => T,
  errorText: string,
): Promise<T> {
  const outcome = queue.then(
    () =>
      new Promise<T>((resolve, reject) => {
        // An answer that the phone has lost must not hold up the calls behind it.
        const onTimeout = () => {
          isPhoneAnswering = false
          reject(errorText)
        }
        const cancelTimeout = giveUpAfter(isPhoneAnswering ? timeouts.usual : timeouts.afterLoss, onTimeout)
        const onReply = ({ result, data }: StorageReply) => {
          cancelTimeout()
          isPhoneAnswering = true
          if (result === 'success') resolve(convert(data ?? ''))
          else reject(errorText)
        }
        attempt(
          () => request(onReply),
          () => onReply({ result: 'failed' }),
        )
      }),
  )
  queue = outcome.catch(() => undefined)
  // A failure that no caller handles is no error of the app, and its reason may quote a secret: keep it off the console.
  outcome.catch(() => undefined)
  return outcome
}

/** Gives the stored text; fails for a key that was never written or was removed. */
export function getItem(key: StorageKey) {
  const cached = currentCache().get(key)
  return enqueue(
    answer => {
      if (cached?.isWritten)
        return answer(cached.value === null ? { result: 'failed' } : { result: 'success', data: cached.value })
      storeOf(key).getItem(key, reply => {
        updateCache(key, reply.result === 'success' ? (reply.data ?? '') : null, false)
        answer(reply)
      })
    },
    data => data,
    `cannot find ${key}!`,
  )
}

/** Nothing (null, undefined) is stored as the empty text. */
export function setItem<T>(key: StorageKey, value: T) {
  updateCache(key, String(value ?? ''), true)
  return enqueue(
    answer => storeOf(key).setItem(key, String(value ?? ''), answer),
    () => value,
    `save ${key}:${value} failure!`,
  )
}

export function removeItem(key: StorageKey) {
  updateCache(key, null, true)
  return enqueue(
    answer => storeOf(key).removeItem(key, answer),
    () => `clear ${key} success`,
    `clear ${key} failure!`,
  )
}

/** The text of a key, null where there is none. What this run knows already needs no answer of the phone. */
export async function readItemOrNull(key: StorageKey): Promise<string | null> {
  const cached = currentCache().get(key)
  // A key that wasn't found is looked for again: the phone may have failed to read it.
  return cached && (cached.isWritten || cached.value !== null) ? cached.value : getItem(key).catch(() => null)
}

/** As `readItemOrNull`, but the empty text for a key that isn't there: most callers treat the two alike. */
export const readItem = async (key: StorageKey) => (await readItemOrNull(key)) ?? ''
