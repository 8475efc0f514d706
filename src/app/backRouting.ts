// Where "back" leads: the phone's back key and the title bar's back icon. Most pages go one step back; those of a few
// flows (adding a meter, a meter's pages, paying, binding cards) have fixed targets, which depend on what the flow has
// left in the storage, and on the page before.
import { closeTopLayer } from './closeOnBack'
import { toast } from './toast'
import { lang } from './i18n/global'
import type { Code } from './records/common'
import { parseHzmetertype } from './records/utilityKinds'
import { back, backTo, currentPath, findPreviousPage, replace, useParams } from './router'
import type { ScreenParams } from './screenParams'
import { readItemOrNull } from './storageHelper'

/**
 * The page before, and stored texts; null where the key is absent, which is not the same as an empty text. A new login removes all of
 * them, another role all but `noPhone` (`storageKeys.ts`).
 */
export interface FlowState {
  previousPage?: ReturnType<typeof findPreviousPage>
  /** What the present page was opened to pay for (`hzmetertypes`). */
  paidMeterType?: Code
  /** Written by the forms for a new meter and a new address, removed by the list of electricity meters. */
  metername: string | null
  /** Written by a meter's own page, removed by the user's. */
  pointid: string | null
  /** Written by a meter's own page. */
  type: string | null
  /** Written by the sheet with the ways to pay, removed by the lists of meters. */
  hzmetertype: string | null
  /** Written and removed by the dashboard, removed by the personal data, too. */
  noPhone: string | null
}

type Path = `/${string}`

/** Pages about the meter whose flow the user is in. */
type MeterScreen = 'detail' | 'waterdetail' | 'openpay' | 'waterpay' | 'banktest'

export type BackTarget = 'back' | 'stay' | Path | { name: MeterScreen; params: { pointid: string; type: string } }

export type BackControl = 'key' | 'icon'

const allToHome = { meter: '/home', untyped: '/home', none: '/home' } as const
const allToCards = { meter: '/bankcard', untyped: '/bankcard', none: '/bankcard' } as const

/**
 * Targets by page and by what is stored: an add-meter form's number (`adding`), a meter and its type (`meter`), a meter
 * without a type (`untyped`), no meter (`none`). What isn't listed goes one step back. A bare name is that meter's page.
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

/** The recharge page that a bank payment was started from. */
function rechargeScreen({ hzmetertype }: FlowState) {
  const utility = parseHzmetertype(hzmetertype)
  return utility && ({ electricity: 'openpay', water: 'waterpay' } as const)[utility]
}

/**
 * Whether the page before waits for its user, so that "back" returns to it: a room, the form of a new meter while a tariff is
 * made for it, or a payment that needs a card first.
 */
function isPreviousPageWaiting(path: string, { previousPage }: FlowState) {
  // The fixed target of what opens from these is the home screen, where the room is out of reach and what was typed is lost.
  if (previousPage && ['/roominfo', '/add-roomelec', '/addroomwater', '/addwater', '/add-deviceex'].includes(previousPage.path))
    return true
  const isFromShop = previousPage?.path === '/noticeads'
  const payment: ScreenParams['banktest'] | undefined = previousPage?.path === '/banktest' ? previousPage.params : undefined
  if (path === '/bindingsuccess') return isFromShop || !!payment
  // A card bound for electricity leads back to the meter's page (`targets`), which is wrong for water, the shop or a room.
  return path === '/bindingcard' && (isFromShop || !!payment?.chargeType || parseHzmetertype(payment?.hzmetertype) === 'water')
}

const readFlow = async (): Promise<FlowState> => {
  const [metername, pointid, type, hzmetertype, noPhone] = await Promise.all(
    (['metername', 'pointid', 'type', 'hzmetertype', 'noPhone'] as const).map(readItemOrNull),
  )
  const { hzmetertype: paidMeterType } = useParams<'payresult'>()
  return { previousPage: findPreviousPage(), paidMeterType, metername, pointid, type, hzmetertype, noPhone } as FlowState
}

/** The phone's storage is being read: on a slow phone a second tap on "back" in that time doesn't go back two pages. */
let isReadingFlow = false

export async function handleBack(control: BackControl) {
  if (closeTopLayer() || isReadingFlow) return
  isReadingFlow = true
  const flow = await readFlow()
  isReadingFlow = false
  // While the storage was read, the user may have tapped to pay, or opened a dialog.
  if (closeTopLayer()) return
  const target = backTarget(currentPath(), flow, control)
  // The consent that a login asks for has no page before it: "back" leads to the login.
  if (target === 'back') await (flow.previousPage ? back() : replace('/slogin'))
  else if (target === 'stay') toast(lang('请补全联系方式'))
  // The target takes the place of the page that is left: else two pages could send the user to each other for ever.
  else if (typeof target === 'string') await backTo(target)
  else await backTo(target.name, target.params)
}
