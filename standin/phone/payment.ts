import { ask, element } from './sheet'

/** Lets the user pay or cancel the order in the payment text, and tells the service. Settles when the user is back. */
export async function pay(payment: string) {
  const order = /outtradeno=([^&"]+)/.exec(payment)?.[1]
  const shown = [...new URLSearchParams(payment.replace(/^[^?]*\?/, ''))].map(([name, value]) => `${name}: ${value}`)
  const { choice } = await ask('Alipay', [element('pre', {}, shown.join('\n') || payment)], 'Pay', 'Cancel')
  if (order) await fetch(`/pay/${order}/${choice === 'Pay' ? 'paid' : 'cancelled'}`, { method: 'POST' }).catch(() => undefined)
}
