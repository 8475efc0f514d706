// Beside the phone: what it plays, and what the app has called.
import { setClock } from './clock'
import { modules } from './modules'
import { change, locale, platform, restart, setting, without } from './settings'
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
      element('fieldset', {}, element('legend', {}, 'Modules'), ...Object.keys(modules).map(presence)),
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

/** Short, and without what must not be read over a shoulder. */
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

function presence(name: string) {
  const control = element('input', { type: 'checkbox', checked: !without().includes(name) })
  control.onchange = () =>
    change('without', [...without().filter(other => other !== name), ...(control.checked ? [] : [name])].join())
  return element('label', {}, control, name)
}
