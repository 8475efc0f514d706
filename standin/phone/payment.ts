import { ask, element } from './sheet'

/**
 * Lets the user pay or cancel what the payment link names, and tells the service. Or the user decides nothing, and the
 * service hears nothing. Settles when the user is back.
 */
export async function pay(link: string) {
  const order = new URLSearchParams(link.slice(link.indexOf('?')))
  const number = order.get('outtradeno')
  const what = number
    ? [order.get('subject') ?? '', element('strong', {}, `¥ ${order.get('amount')}`), `Order ${number}`]
    : [`No order to pay: ${link}`]
  showApp(false)
  const { choice } = await ask('Alipay', what, 'Pay', 'Cancel', 'Go back')
  const outcome = choice === 'Pay' ? 'paid' : 'cancelled'
  if (number && choice !== 'Go back')
    await fetch(`/pay/${encodeURIComponent(number)}/${outcome}`, { method: 'POST' }).catch(() => undefined)
  showApp(true)
}

/** While Alipay is in front, the app is out of sight. */
function showApp(inSight: boolean) {
  Object.defineProperty(document, 'hidden', { configurable: true, value: !inSight })
  document.dispatchEvent(new Event('visibilitychange'))
}
