import { showSheet, element } from './sheet'

/** Lets the user pay or cancel, and reports it to the service; "Go back" reports nothing. Settles when the user is back. */
export async function payByAlipay(link: string) {
  const order = new URLSearchParams(link.slice(link.indexOf('?')))
  const number = order.get('outtradeno')
  const content = number
    ? [order.get('subject') ?? '', element('strong', {}, `¥ ${order.get('amount')}`), `Order ${number}`]
    : [`No order to pay: ${link}`]
  setAppVisible(false)
  const { choice } = await showSheet('Alipay', content, 'Pay', 'Cancel', 'Go back')
  const outcome = choice === 'Pay' ? 'paid' : 'cancelled'
  if (number && choice !== 'Go back')
    await fetch(`/pay/${encodeURIComponent(number)}/${outcome}`, { method: 'POST' }).catch(() => undefined)
  setAppVisible(true)
}

/** While Alipay is open, the phone hides the app. */
function setAppVisible(visible: boolean) {
  Object.defineProperty(document, 'hidden', { configurable: true, value: !visible })
  document.dispatchEvent(new Event('visibilitychange'))
}
