// Masks names and numbers for display. Requests always hold the full ones.
// The service sends some of them as numbers.
type Text = string | number | null | undefined

const applyMask = (text: Text, mask: (text: string) => string) => (text ? mask(String(text)) : '')

/** Shows the last four characters, and with `head` also that many first ones. */
export function hideMiddle(text: Text, head = 0) {
  const whole = String(text ?? '')
  return (head ? `${whole.slice(0, head)}****` : '') + whole.slice(-4)
}

/** Shows a star for each hidden character. A text without any between `head` and `tail` stays whole. */
export const starMiddle = (text: Text, head: number, tail: number) =>
  applyMask(text, whole => {
    const chars = [...whole]
    return chars.length <= head + tail ? whole : chars.fill('*', head, chars.length - tail).join('')
  })

/** "6222************4567": always twelve stars. */
export const toFormatBankCard = (text: Text) => applyMask(text, card => card.slice(0, 4) + '*'.repeat(12) + card.slice(-4))

/** "138****0001". */
export const toFormatPhoneNum = (text: Text) => applyMask(text, phone => `${phone.slice(0, 3)}****${phone.slice(-4)}`)

/** For numbers of any length: shows all that follows the four hidden digits. */
export const toFormatPhone = (text: Text) => applyMask(text, phone => `${phone.slice(0, 3)}****${phone.slice(7)}`)

/** "陈*国", "李*". */
export const toFormatRealName = (text: Text) =>
  applyMask(text, name => {
    const chars = [...name]
    return `${chars[0]}*${chars.length > 2 ? chars.at(-1) : ''}`
  })

export const last4 = (text: Text) => applyMask(text, whole => `****${whole.slice(-4)}`)
export const top4 = (text: Text) => applyMask(text, whole => `${whole.slice(0, 4)}****`)
