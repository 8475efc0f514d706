/*
 * Draws a panel beside the app that shows the phone's settings and lists the module calls. Its
 * controls write to the address through `changeSetting` or `setModuleFault`; platform and language
 * then reload the page, while the clock takes effect at once. Other controls open screens and
 * rooms, send the Back key as an event or post to the operator's part of the service.
 */
import { setClock } from './clock'
import { modules } from './modules'
import { roomSelect } from './roomSelect'
import { setModuleFault, changeSetting, type Fault, faultOf, faults, locale, platform, restart, setting } from './settings'
import { element, field, shadowRoot, select } from './sheet'
import type { ModuleCall } from './watchCalls'

/**
 * Made on load, outside `showPanel`, because calls are noted even when no panel is shown.
 */
const callLog = element('ol')

export function showPanel() {
  // `0` gives no panel; any other value also keeps it visible on narrow windows, where the styles
  // would hide it.
  if (setting('panel') === '0') return
  const panel = element(
    'details',
    { className: setting('panel') ? 'panel always-shown' : 'panel' },
    element('summary', {}, 'phone'),
    element(
      'section',
      {},
      field('Platform', selectWithRestart('platform', ['android', 'iOS', 'Web'], platform())),
      field('Language', selectWithRestart('locale', [...new Set(['zh-CN', 'zh-Hans-HK', 'en-US', locale()])], locale())),
      field('Clock', clockInput()),
      element('button', { onclick: () => window.dispatchEvent(new CustomEvent('androidback')) }, 'Back key'),
      field('Open a screen', screenInput()),
      field('Open a room', roomSelect()),
      element(
        'fieldset',
        {},
        element('legend', {}, 'Published by the operator (shows when the dashboard opens next)'),
        element('label', { className: 'wide' }, noticeCheckbox(), 'notice, with the shop'),
        element('button', { onclick: () => postAsOperator('update/offered') }, 'New version'),
        element('button', { onclick: () => postAsOperator('update/forced') }, 'Forced version'),
      ),
      element('fieldset', {}, element('legend', {}, 'Modules'), ...Object.keys(modules).map(faultSelect)),
      element('h2', {}, 'Called'),
      callLog,
    ),
  )
  const wide = matchMedia('(min-width: 1060px)')
  function fit() {
    // Opens or closes the panel when the window crosses the limit; in between, the user's own
    // toggling stays.
    panel.open = wide.matches
  }
  wide.addEventListener('change', fit)
  fit()
  shadowRoot.append(panel)
}

export function noteCall({ name, args }: ModuleCall) {
  callLog.prepend(element('li', {}, element('b', {}, name), ` ${args.map(formatArg).join(', ')}`))
}

const secretName = /pass|pwd|token|sign/i

/** Shortens an argument for the log, and hides passwords and tokens. */
function formatArg(arg: unknown) {
  // The replacer runs at any depth, so a nested `authToken` becomes "…" before the text is cut.
  // `stringify` gives `undefined` for a function, such as a callback, which then logs as empty
  // text.
  const text = JSON.stringify(arg, (name, value: unknown) => (secretName.test(name) ? '…' : value)) ?? ''
  return text.length > 80 ? `${text.slice(0, 80)}…` : text
}

/** For settings that the app reads only when it starts. */
function selectWithRestart(name: 'platform' | 'locale', options: string[], value: string) {
  const control = select(name, options)
  control.value = value
  control.onchange = () => {
    changeSetting(name, control.value)
    restart()
  }
  return control
}

function clockInput() {
  const control = element('input', { type: 'time', value: setting('clock') })
  control.onchange = () => {
    changeSetting('clock', control.value)
    setClock()
  }
  return control
}

/** Opens a screen by name, with the parameters of its picture (`npm run shots`) or with other ones: "detail?pointid=7&type=1". */
function screenInput() {
  const names = element('datalist', { id: 'screens' })
  const control = element('input', { autocomplete: 'off', spellcheck: false, placeholder: 'noticelist' })
  // The `list` property of an input is read-only, so the attribute links the suggestions.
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
    // "detail?pointid=7&type=1" gives the name "detail" and the query "pointid=7&type=1"; without
    // a "?" the query is undefined and the sample's parameters are used.
    const [screenName, query] = control.value.split('?')
    const screen = routes.find(({ name }) => name === screenName)
    // An empty message clears the error of an earlier try; an empty field is no error either, but
    // opens nothing.
    control.setCustomValidity(screen || !screenName ? '' : 'No screen has this name')
    control.reportValidity()
    if (!screen) return
    const sample = shots[screen.name]?.[0] ?? {}
    for (const [key, value] of storedFor(sample)) void setItem(key, value)
    await go(screen.name, query ? Object.fromEntries(new URLSearchParams(query)) : paramsOf(sample))
  }
  return element('div', {}, control, names)
}

const postAsOperator = (path: string) => fetch(`/operator/${path}`, { method: 'POST' })

function noticeCheckbox() {
  const control = element('input', { type: 'checkbox' })
  control.onchange = () => postAsOperator(`notice/${control.checked ? 'on' : 'off'}`)
  // Ticks the box as the service reports the notice now; the flag is the text "true", not a
  // boolean.
  void fetch('/razovazi/inform/inform.aspx')
    .then(reply => reply.json())
    .then(({ cn_isshow }) => (control.checked = cn_isshow === 'true'))
  return control
}

function faultSelect(module: string) {
  const works = 'works'
  const control = select(module, [works, ...faults])
  control.value = faultOf(module) ?? works
  // "works" is not a fault: it becomes `undefined`, which takes the module off every fault's list.
  control.onchange = () => setModuleFault(module, control.value === works ? undefined : (control.value as Fault))
  return field(module, control)
}
