// How names and numbers of cards, phones and people are shown. What is sent is never masked.
// The service sends some of them as numbers.
type Text = string | number | null | undefined

const applyMask = (text: Text, mask: (text: string) => string) => (text ? mask(String(text)) : '')

/** The last four characters; with a `head` the first ones too, and stars between. */
export function hideMiddle(text: Text, head = 0) {
  const whole = String(text ?? '')
  return (head ? `${whole.slice(0, head)}****` : '') + whole.slice(-4)
}

/** One star for each character between head and tail; a text that has none there is shown whole. */
export const starMiddle = (text: Text, head: number, tail: number) =>
  applyMask(text, whole => {
    const chars = [...whole]
    return chars.length <= head + tail ? whole : chars.fill('*', head, chars.length - tail).join('')
  })

/** "6222************4567": always twelve stars. */
export const toFormatBankCard = (text: Text) => applyMask(text, card => card.slice(0, 4) + '*'.repeat(12) + card.slice(-4))

/** "138****0001". */
export const toFormatPhoneNum = (text: Text) => applyMask(text, phone => `${phone.slice(0, 3)}****${phone.slice(-4)}`)

/** The same for numbers of any length: all that follows the hidden four is shown. */
export const toFormatPhone = (text: Text) => applyMask(text, phone => `${phone.slice(0, 3)}****${phone.slice(7)}`)

/** "陈*国", "李*". */
export const toFormatRealName = (text: Text) =>
  applyMask(text, name => {
    const chars = [...name]
    return `${chars[0]}*${chars.length > 2 ? chars.at(-1) : ''}`
  })

export const last4 = (text: Text) => applyMask(text, whole => `****${whole.slice(-4)}`)
export const top4 = (text: Text) => applyMask(text, whole => `${whole.slice(0, 4)}****`)
