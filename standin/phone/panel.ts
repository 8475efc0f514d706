// Beside the phone: what it plays, and what the app has called.
import { setClock } from './clock'
import { modules } from './modules'
import { roomToOpen } from './rooms'
import { breakModule, change, type Fault, faultOf, faults, locale, platform, restart, setting } from './settings'
import { element, field, layer, select } from './sheet'
import type { Call } from './watched'

const log = element('ol')

export function showPanel() {
  if (setting('panel') === '0') return
  const panel = element(
    'details',
    { className: setting('panel') ? 'panel asked' : 'panel' },
    element('summary', {}, 'phone'),
    element(
      'section',
      {},
      field('Platform', restarting('platform', ['android', 'iOS', 'Web'], platform())),
      field('Language', restarting('locale', [...new Set(['zh-CN', 'zh-Hans-HK', 'en-US', locale()])], locale())),
      field('Clock', clock()),
      element('button', { onclick: () => window.dispatchEvent(new CustomEvent('androidback')) }, 'Back key'),
      field('Open a screen', screenToOpen()),
      field('Open a room', roomToOpen()),
      element(
        'fieldset',
        {},
        element('legend', {}, 'Published by the operator (shows when the dashboard opens next)'),
        element('label', { className: 'wide' }, noticeToAll(), 'notice, with the shop'),
        element('button', { onclick: () => operate('update/offered') }, 'New version'),
        element('button', { onclick: () => operate('update/forced') }, 'Forced version'),
      ),
      element('fieldset', {}, element('legend', {}, 'Modules'), ...Object.keys(modules).map(state)),
      element('h2', {}, 'Called'),
      log,
    ),
  )
  // Open where there is room for it beside the phone.
  const wide = matchMedia('(min-width: 1060px)')
  const fit = () => void (panel.open = wide.matches)
  wide.addEventListener('change', fit)
  fit()
  layer.append(panel)
}

export function noteCall({ name, args }: Call) {
  log.prepend(element('li', {}, element('b', {}, name), ` ${args.map(plain).join(', ')}`))
}

const secret = /pass|pwd|token|sign/i

/** An argument of a call as the log shows it: short, and without passwords and tokens. */
function plain(arg: unknown) {
  const text = JSON.stringify(arg, (name, value: unknown) => (secret.test(name) ? '…' : value)) ?? ''
  return text.length > 80 ? `${text.slice(0, 80)}…` : text
}

/** The app reads these when it starts. */
function restarting(name: 'platform' | 'locale', options: string[], value: string) {
  const control = select(name, options)
  control.value = value
  control.onchange = () => (change(name, control.value), restart())
  return control
}

function clock() {
  const control = element('input', { type: 'time', value: setting('clock') })
  control.onchange = () => (change('clock', control.value), setClock())
  return control
}

/** Opens a screen by its name, with the parameters of its picture (`npm run shots`) or with others: "detail?pointid=7&type=1". */
function screenToOpen() {
  const names = element('datalist', { id: 'screens' })
  const control = element('input', { autocomplete: 'off', spellcheck: false, placeholder: 'noticelist' })
  control.setAttribute('list', names.id)
  control.onfocus = async () => {
    const { routes } = await import('@/app/routes')
    names.replaceChildren(...routes.map(({ name, title }) => element('option', { value: name, label: title })))
  }
  control.onchange = async () => {
    const [{ go }, { routes }, { setItem }, { paramsOf, shots, storedFor }] = await Promise.all([
      import('@/app/router'),
      import('@/app/routes'),
      import('@/app/storageHelper'),
      import('../shots'),
    ])
    const [wanted, query] = control.value.split('?')
    const screen = routes.find(({ name }) => name === wanted)
    control.setCustomValidity(screen || !wanted ? '' : 'No screen has this name')
    control.reportValidity()
    if (!screen) return
    const sample = shots[screen.name]?.[0] ?? {}
    for (const [key, value] of storedFor(sample)) void setItem(key, value)
    await go(screen.name, query ? Object.fromEntries(new URLSearchParams(query)) : paramsOf(sample))
  }
  return element('div', {}, control, names)
}

const operate = (what: string) => fetch(`/operator/${what}`, { method: 'POST' })

function noticeToAll() {
  const control = element('input', { type: 'checkbox' })
  control.onchange = () => operate(`notice/${control.checked ? 'on' : 'off'}`)
  void fetch('/razovazi/inform/inform.aspx')
    .then(reply => reply.json())
    .then(({ cn_isshow }) => (control.checked = cn_isshow === 'true'))
  return control
}

function state(module: string) {
  const works = 'works'
  const control = select(module, [works, ...faults])
  control.value = faultOf(module) ?? works
  control.onchange = () => breakModule(module, control.value === works ? undefined : (control.value as Fault))
  return field(module, control)
}
