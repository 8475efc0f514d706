// Decides where the back key and the back icon lead: mostly one step back. When the user adds a meter, pays or binds a card, some
// pages have fixed targets, which depend on stored keys and on the previous page.
import { toast } from './toast'
import { lang } from './i18n/global'
import type { Code } from './records/common'
import { parseHzmetertype } from './records/utilityKinds'
import { back, backTo, currentPath, findPreviousPage, replace, useParams } from './router'
import type { ScreenParams } from './screenParams'
import { readItemOrNull } from './storageHelper'
import { runBackHandler } from './useBackHandler'

/** The previous page, and stored texts. Null means that the key is missing, which isn't the same as an empty text. */
export interface FlowState {
  previousPage?: ReturnType<typeof findPreviousPage>
  /** What the present page was opened to pay for (`hzmetertypes`). */
  paidMeterType?: Code
  /** Written by `openaddmeter` and `add-address`, removed by the list of electricity meters. */
  metername: string | null
  /** Written by the page of a meter, as is `type`. Removed by the tab `Me` of the home screen, which leaves `type`. */
  pointid: string | null
  type: string | null
  /** Written when the user chooses how to pay, removed by the lists of meters. */
  hzmetertype: string | null
  noPhone: string | null
}

type Path = `/${string}`

type MeterScreen = 'detail' | 'waterdetail' | 'openpay' | 'waterpay' | 'banktest'

export type BackTarget = 'back' | 'askForPhone' | Path | { name: MeterScreen; params: { pointid: string; type: string } }

/** The key and the icon have different targets on `/openperson` and `/watersearch`. */
export type BackControl = 'key' | 'icon'

/** What the storage holds: the first that applies. */
type Situation =
  | 'adding' // The number of a new meter
  | 'meter' // The meter that was opened last
  | 'untypedMeter' // The same, but without its `type`
  | 'none'

/** Undefined if the stored number of a new meter is empty, for example because the scanned code was. */
function findSituation({ metername, pointid, type }: FlowState): Situation | undefined {
  if (metername !== null) return metername ? 'adding' : undefined
  if (!pointid) return 'none'
  return type ? 'meter' : 'untypedMeter'
}

/** The targets of each page, by situation. All others are one step back. */
function listTargets(flow: FlowState, control: BackControl): Record<string, Partial<Record<Situation, BackTarget>>> {
  const { metername, pointid, type } = flow
  /** For the situation `meter` only. */
  const meterScreen = (name: MeterScreen) => ({ name, params: { pointid: pointid!, type: type! } })
  const unlessAdding = (target: BackTarget) => ({ meter: target, untypedMeter: target, none: target })
  const rechargeScreens = { electricity: meterScreen('openpay'), water: meterScreen('waterpay') }
  const rechargedUtility = parseHzmetertype(flow.hzmetertype)

  return {
    // Adding a meter. From the tariffs, "back" leads past the form to the page that scans meters. If the user chooses to type the
    // number there, they return to the form (`ScanOrType.vue`).
    '/add-device': { adding: '/home' },
    [`/openaddmeter/${metername}`]: { adding: '/add-device' },
    [`/openaddappmeter/${metername}`]: { adding: '/add-device' },
    '/electricvalue': { ...unlessAdding('/home'), adding: '/add-device' },
    '/fixedConsumption': { ...unlessAdding('/home'), adding: '/add-device' },

    // A meter and its payments
    [`/detail${pointid}`]: { meter: '/home', untypedMeter: '/home' },
    [`/waterdetail${pointid}`]: { meter: '/home', untypedMeter: '/home' },
    '/iossearch': { meter: meterScreen('detail') },
    '/watersearch': { meter: control === 'icon' ? meterScreen('waterdetail') : 'back' },
    '/openpay': { meter: meterScreen('detail') },
    '/waterpay': { meter: meterScreen('waterdetail') },
    '/payresult': { meter: meterScreen(parseHzmetertype(flow.paidMeterType) === 'water' ? 'waterdetail' : 'detail') },
    '/banktest': { meter: rechargedUtility && rechargeScreens[rechargedUtility] },

    // Cards and accounts
    '/bindingcard': { ...unlessAdding('/bankcard'), meter: meterScreen('detail') },
    '/bindingsuccess': { ...unlessAdding('/bankcard'), meter: meterScreen('banktest') },
    '/publicsuccess': unlessAdding('/bankcard'),
    '/verifyamount': unlessAdding('/bankcard'),
    '/bankcard': { none: '/home' },

    // Pages of the home screen
    '/openperson': unlessAdding(control === 'icon' && flow.noPhone ? 'askForPhone' : '/home'),
    '/waterprice': unlessAdding('/home'),
    '/payment': unlessAdding('/home'),
  }
}

export function backTarget(path: string, flow: FlowState, control: BackControl): BackTarget {
  const situation = findSituation(flow)
  if (!situation || isPreviousPageWaiting(path, flow)) return 'back'
  return listTargets(flow, control)[path]?.[situation] ?? 'back'
}

/**
 * Pages opened from these have the home screen as their target in `listTargets`: users couldn't reach the room from there, and
 * would lose what they have typed.
 */
const waitingPages = ['/roominfo', '/add-roomelec', '/addroomwater', '/addwater', '/add-deviceex']

/** Whether "back" must return to the previous page: to a room, to a form, or to a payment that needed a card first. */
function isPreviousPageWaiting(path: string, { previousPage }: FlowState) {
  if (previousPage && waitingPages.includes(previousPage.path)) return true
  const isFromShop = previousPage?.path === '/noticeads'
  const payment: ScreenParams['banktest'] | undefined = previousPage?.path === '/banktest' ? previousPage.params : undefined
  if (path === '/bindingsuccess') return isFromShop || !!payment
  // By `listTargets`, a new card leads to the page of an electricity meter: that is wrong for water, the shop and rooms.
  return path === '/bindingcard' && (isFromShop || !!payment?.chargeType || parseHzmetertype(payment?.hzmetertype) === 'water')
}

const readFlow = async (): Promise<FlowState> => {
  const [metername, pointid, type, hzmetertype, noPhone] = await Promise.all(
    (['metername', 'pointid', 'type', 'hzmetertype', 'noPhone'] as const).map(readItemOrNull),
  )
  const { hzmetertype: paidMeterType } = useParams<'payresult'>()
  return { previousPage: findPreviousPage(), paidMeterType, metername, pointid, type, hzmetertype, noPhone } as FlowState
}

/** On a slow phone, a second tap on "back" while the storage is read must not go back two pages. */
let isReadingFlow = false

export async function handleBack(control: BackControl) {
  if (runBackHandler() || isReadingFlow) return
  isReadingFlow = true
  const flow = await readFlow()
  isReadingFlow = false
  // In the meantime, the user may have started a payment or opened a dialog.
  if (runBackHandler()) return
  const target = backTarget(currentPath(), flow, control)
  // The agreement after a login has no previous page: "back" leads to the login page.
  if (target === 'back') await (flow.previousPage ? back() : replace('/slogin'))
  else if (target === 'askForPhone') toast(lang('请补全联系方式'))
  // `backTo` doesn't keep the present page in the history: otherwise, "back" could lead from one page to another for ever.
  else if (typeof target === 'string') await backTo(target)
  else await backTo(target.name, target.params)
}
