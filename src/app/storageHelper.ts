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
  | 'pickDataIndex' // The order, by its place in `orders`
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
const known = new WeakMap<KeyValueStore, Map<StorageKey, { value: string | null; written: boolean }>>()
const knownHere = () => {
  const store = storage()
  if (!known.has(store)) known.set(store, new Map())
  return known.get(store)!
}

function learn(key: StorageKey, value: string | null, written: boolean) {
  // An answer that comes after this run has written the key may still hold the older value.
  if (sharedKeys.has(key) || (!written && knownHere().get(key)?.written)) return
  knownHere().set(key, { value, written })
}

/** What a page can begin with before the phone answers; undefined where nothing is known yet. */
export const lastKnown = (key: StorageKey) => knownHere().get(key)?.value

let last: Promise<unknown> = Promise.resolve()

/** How long to wait for an answer of the phone, ms: less after it has lost one, until the next one comes. */
const patience = { usual: 5000, afterLoss: 500 }
let patient = true

interface Answer {
  result: 'success' | 'failed'
  data?: string | null
}

function inTurn<T>(ask: (answer: (given: Answer) => void) => void, valueOf: (data: string) => T, refusal: string): Promise<T> {
  const outcome = last.then(
    () =>
      new Promise<T>((done, refuse) => {
        // An answer that the phone has lost must not hold up the calls behind it.
        const lose = () => {
          patient = false
          refuse(refusal)
        }
        const answered = giveUpAfter(patient ? patience.usual : patience.afterLoss, lose)
        const hear = ({ result, data }: Answer) => {
          answered()
          patient = true
          if (result === 'success') done(valueOf(data ?? ''))
          else refuse(refusal)
        }
        attempt(
          () => ask(hear),
          () => hear({ result: 'failed' }),
        )
      }),
  )
  last = outcome.catch(() => undefined)
  // A failure that no caller handles is no error of the app, and its reason may quote a secret: keep it off the console.
  outcome.catch(() => undefined)
  return outcome
}

/** Gives the stored text; fails for a key that was never written or was removed. */
export function getItem(key: StorageKey) {
  const own = knownHere().get(key)
  return inTurn(
    answer => {
      if (own?.written) return answer(own.value === null ? { result: 'failed' } : { result: 'success', data: own.value })
      storeOf(key).getItem(key, given => {
        learn(key, given.result === 'success' ? (given.data ?? '') : null, false)
        answer(given)
      })
    },
    data => data,
    `cannot find ${key}!`,
  )
}

/** Nothing (null, undefined) is stored as the empty text. */
export function setItem<T>(key: StorageKey, value: T) {
  learn(key, String(value ?? ''), true)
  return inTurn(
    answer => storeOf(key).setItem(key, String(value ?? ''), answer),
    () => value,
    `save ${key}:${value} failure!`,
  )
}

export function removeItem(key: StorageKey) {
  learn(key, null, true)
  return inTurn(
    answer => storeOf(key).removeItem(key, answer),
    () => `clear ${key} success`,
    `clear ${key} failure!`,
  )
}

/** The text of a key, null where there is none. What this run knows already needs no answer of the phone. */
export async function recall(key: StorageKey): Promise<string | null> {
  const here = knownHere().get(key)
  // A key that wasn't found is looked for again: the phone may have failed to read it.
  return here && (here.written || here.value !== null) ? here.value : getItem(key).catch(() => null)
}

/** As `recall`, but the empty text for a key that isn't there: most callers treat the two alike. */
export const readItem = async (key: StorageKey) => (await recall(key)) ?? ''
