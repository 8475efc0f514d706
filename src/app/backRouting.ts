// Decides where the back key and the back icon lead: mostly one step back. When the user adds a meter, pays or binds a card, some
// pages have fixed targets, which depend on stored keys and on the previous page.
import { closeTopLayer } from './closeOnBack'
import { toast } from './toast'
import { lang } from './i18n/global'
import type { Code } from './records/common'
import { parseHzmetertype } from './records/utilityKinds'
import { back, backTo, currentPath, findPreviousPage, replace, useParams } from './router'
import type { ScreenParams } from './screenParams'
import { readItemOrNull } from './storageHelper'

/** The previous page, and stored texts. Null means that the key is missing, which isn't the same as an empty text. */
export interface FlowState {
  previousPage?: ReturnType<typeof findPreviousPage>
  /** What the present page was opened to pay for (`hzmetertypes`). */
  paidMeterType?: Code
  /** Written by `openaddmeter` and `add-address`, removed by the list of electricity meters. */
  metername: string | null
  /** Written by the page of a meter, as is `type`. Removed by the user's own page. */
  pointid: string | null
  type: string | null
  /** Written when the user chooses how to pay, removed by the lists of meters. */
  hzmetertype: string | null
  noPhone: string | null
}

type Path = `/${string}`

type MeterScreen = 'detail' | 'waterdetail' | 'openpay' | 'waterpay' | 'banktest'

export type BackTarget = 'back' | 'stay' | Path | { name: MeterScreen; params: { pointid: string; type: string } }

export type BackControl = 'key' | 'icon'

const allToHome = { meter: '/home', untyped: '/home', none: '/home' } as const
const allToCards = { meter: '/bankcard', untyped: '/bankcard', none: '/bankcard' } as const

/**
 * The targets of each page if there is a new meter's number in the storage (`adding`), a meter with its type (`meter`), a meter
 * without a type (`untyped`), or none of these (`none`). All others are one step back.
 */
const targets: Record<string, { adding?: Path; meter?: Path | MeterScreen; untyped?: Path; none?: Path }> = {
  '/add-device': { adding: '/home' },
  '/electricvalue': { adding: '/add-device', ...allToHome },
  '/fixedConsumption': { adding: '/add-device', ...allToHome },
  '/iossearch': { meter: 'detail' },
  '/payresult': { meter: 'detail' },
  '/openpay': { meter: 'detail' },
  '/waterpay': { meter: 'waterdetail' },
  '/bindingcard': { ...allToCards, meter: 'detail' },
  '/bindingsuccess': { ...allToCards, meter: 'banktest' },
  '/publicsuccess': allToCards,
  '/verifyamount': allToCards,
  '/bankcard': { none: '/home' },
  '/openperson': allToHome,
  '/waterprice': allToHome,
  '/payment': allToHome,
}

export function backTarget(path: string, flow: FlowState, control: BackControl): BackTarget {
  const { metername, pointid, type } = flow
  if (metername === '' || isPreviousPageWaiting(path, flow)) return 'back'
  if (metername) {
    const isAddForm = path === `/openaddmeter/${metername}` || path === `/openaddappmeter/${metername}`
    return isAddForm ? '/add-device' : (targets[path]?.adding ?? 'back')
  }
  if (path === '/openperson' && control === 'icon' && flow.noPhone) return 'stay'
  if (!pointid) return targets[path]?.none ?? 'back'
  if (path === `/detail${pointid}` || path === `/waterdetail${pointid}`) return '/home'
  if (!type) return targets[path]?.untyped ?? 'back'

  const forWater =
    path === '/watersearch' ? control === 'icon' : path === '/payresult' && parseHzmetertype(flow.paidMeterType) === 'water'
  let target = forWater ? 'waterdetail' : targets[path]?.meter
  if (path === '/banktest') target = rechargeScreen(flow)
  if (!target) return 'back'
  return target.startsWith('/') ? (target as Path) : { name: target as MeterScreen, params: { pointid, type } }
}

function rechargeScreen({ hzmetertype }: FlowState) {
  const utility = parseHzmetertype(hzmetertype)
  return utility && ({ electricity: 'openpay', water: 'waterpay' } as const)[utility]
}

/**
 * Whether the user must return to the previous page: to a room, to the form of a new meter after adding a tariff for it, or to a
 * payment that needed a card first.
 */
function isPreviousPageWaiting(path: string, { previousPage }: FlowState) {
  // Pages opened from these have the home screen as their target: the user couldn't reach the room from there, and would lose
  // what they have typed.
  if (previousPage && ['/roominfo', '/add-roomelec', '/addroomwater', '/addwater', '/add-deviceex'].includes(previousPage.path))
    return true
  const isFromShop = previousPage?.path === '/noticeads'
  const payment: ScreenParams['banktest'] | undefined = previousPage?.path === '/banktest' ? previousPage.params : undefined
  if (path === '/bindingsuccess') return isFromShop || !!payment
  // By `targets`, a new card leads to the page of an electricity meter: that is wrong for water, the shop and rooms.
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
  if (closeTopLayer() || isReadingFlow) return
  isReadingFlow = true
  const flow = await readFlow()
  isReadingFlow = false
  // In the meantime, the user may have started a payment or opened a dialog.
  if (closeTopLayer()) return
  const target = backTarget(currentPath(), flow, control)
  // The agreement after a login has no previous page: "back" leads to the login page.
  if (target === 'back') await (flow.previousPage ? back() : replace('/slogin'))
  else if (target === 'stay') toast(lang('请补全联系方式'))
  // `backTo` doesn't keep the present page in the history: otherwise, "back" could lead from one page to another for ever.
  else if (typeof target === 'string') await backTo(target)
  else await backTo(target.name, target.params)
}
