import { dropHistory, replace } from '@/app/router'
import type { ScreenName } from '@/app/routes'
import type { ParamsOf } from '@/app/screenParams'

/** Opens the page that follows a payment. "Back" skips the lists of cards, where the user could pay the same again. */
export async function openAfterPayment<Screen extends ScreenName>(to: Screen, params: ParamsOf<Screen>) {
  await replace(to, params)
  dropHistory(['/banktest', '/paymentcardlist'])
}

/** Opens the bills by bank card. They also show payments that have no meter, or no known outcome yet. */
export const openBills = () => openAfterPayment('payment', { buttonIndex: 2 })
