// Sheets that the phone shows over the app. They are in a shadow root, where the app's styles don't reach them.
import { phoneStyles } from './phoneStyles'

const host = document.createElement('div')
export const shadowRoot = host.attachShadow({ mode: 'open' })
shadowRoot.append(element('style', { textContent: phoneStyles }))
document.documentElement.append(host)

export function element<K extends keyof HTMLElementTagNameMap>(
  tag: K,
  properties: Partial<HTMLElementTagNameMap[K]> = {},
  ...children: (Node | string)[]
): HTMLElementTagNameMap[K] {
  const created = Object.assign(document.createElement(tag), properties)
  created.append(...children)
  return created
}

export const field = (label: string, control: HTMLElement) => element('label', {}, element('span', {}, label), control)

export const select = (name: string, options: string[]) =>
  element('select', { name }, ...options.map(option => element('option', {}, option)))

/** Returns the user's choice and the fields' values. Enter takes the first choice; Escape the last, even with invalid fields. */
export async function showSheet<Choice extends string>(title: string, content: (Node | string)[], ...choices: Choice[]) {
  const buttons = choices.map((value, at) =>
    element('button', { value, formNoValidate: at > 0 && at === choices.length - 1 }, value),
  )
  const heading = element('h2', { id: `sheet-${shadowRoot.childElementCount}` }, title)
  const form = element(
    'form',
    { method: 'dialog' },
    element('small', {}, 'phone'),
    heading,
    ...content.map(part => (typeof part === 'string' ? element('p', {}, part) : part)),
    element('footer', {}, ...buttons),
  )
  const sheet = element('dialog', {}, form)
  sheet.setAttribute('aria-labelledby', heading.id)
  shadowRoot.append(sheet)
  sheet.showModal()
  await new Promise(resolve => sheet.addEventListener('close', resolve))
  const values = Object.fromEntries(new FormData(form)) as Record<string, string>
  sheet.remove()
  return { choice: (sheet.returnValue || choices.at(-1)) as Choice, values }
}
