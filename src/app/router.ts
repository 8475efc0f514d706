// Opens screens. The history is kept in memory, as phone apps have no address bar.
import { type App, type Component, computed, ref, shallowRef } from 'vue'
import {
  createMemoryHistory,
  createRouter,
  type RouteLocation,
  type Router as VueRouter,
  type RouteLocationRaw,
  type RouteRecordRaw,
} from 'vue-router'
import { toast } from './toast'
import { lang, loadTexts } from './i18n/global'
import { getAbsoluteUrl } from './locationHelper'
import { routes, type ScreenName } from './routes'
import type { ParamsOf, ScreenParams } from './screenParams'
import { loadLateCode } from './util/loadLateCode'

const loadScreenFile = async (file: string) => (await import('./importScreen')).importScreen(file)

const loadScreen = (screen: ScreenName) => loadScreenFile(routes.find(({ name }) => name === screen)!.file)

/**
 * Loads the code that the user will probably need next. Call it when the page has loaded what it needs, which is more urgent on a
 * slow network.
 */
export function preload(next: ScreenName | (() => Promise<unknown>)) {
  const load = typeof next === 'string' ? () => loadScreen(next) : next
  setTimeout(() => void load().catch(() => undefined), 300)
}

export const router = shallowRef() as { value: VueRouter }

/** Grows with each navigation. As the key of the page, it creates a new one each time, even of the same screen. */
export const navigationCount = ref(0)
let hasReturned = false
let isGoingBack = false
/** Whether the user has come back to this screen, and its fields are restored. Always true for the home screen. */
export const isReturning = () => hasReturned || currentPath() === '/home'

const pendingRoute = shallowRef<RouteLocation>()
export const isNavigating = computed(() => !!pendingRoute.value)

export function Router(app: App, bundledScreens: Partial<Record<ScreenName, Component>>) {
  const newRouter = createRouter({
    history: createMemoryHistory(),
    sensitive: true,
    routes: [
      ...routes.map(({ name, path, title, file }): RouteRecordRaw => ({
        name,
        path,
        component: bundledScreens[name] ?? (() => loadLateCode(loadScreenFile(file), () => pendingRoute.value?.name === name)),
        meta: { title, location: getAbsoluteUrl(window.location.href, `src/app/modules/pages/${file}`) },
      })),
      { path: '/', redirect: '/blank' },
      { path: '/:unknown(.*)*', component: { render: () => null }, meta: { title: '' } },
    ],
  })
  newRouter.beforeEach(to => {
    pendingRoute.value = to
  })
  newRouter.beforeResolve(async () => void (await loadTexts()))
  newRouter.afterEach((_to, _from, failure) => {
    // A newer navigation has replaced this one, perhaps to the same screen, and is still pending.
    if (failure) return
    pendingRoute.value = undefined
    hasReturned = isGoingBack
    isGoingBack = false
    navigationCount.value++
  })
  newRouter.onError((_, to) => {
    // No toast if the user has gone elsewhere: it would look like a failure of what they do there, for example of a payment.
    if (to !== pendingRoute.value) return
    pendingRoute.value = undefined
    isGoingBack = false
    toast(lang('请求失败  请稍后再试'))
  })
  router.value = newRouter
  app.use(newRouter)
  return { router: newRouter }
}

type Target = ScreenName | `/${string}`
type Params = Record<string, any>

function toRouteLocation(to: Target, params: Params = {}): RouteLocationRaw {
  if (to.startsWith('/')) return { path: to, force: true }
  const pathKeys = Array.from(routes.find(({ name }) => name === to)!.path.matchAll(/:(\w+)/g), ([, key]) => key!)
  // A text that was cut within an emoji ends in half a character, which isn't allowed in an address.
  const pathParams = Object.fromEntries(
    pathKeys.map(key => [key, String(params[key] ?? '').replace(/\p{Surrogate}/gu, '') || null]),
  )
  // All other parameters are kept in the history entry, by reference.
  const otherParams = Object.fromEntries(Object.entries(params).filter(([key]) => !pathKeys.includes(key)))
  return { name: to, params: pathParams, state: { params: otherParams } as never, force: true }
}

// If a screen's code can't be loaded, `onError` above shows a toast.
const ignoreFailure = (navigation: Promise<unknown>) =>
  navigation.then(
    () => undefined,
    () => undefined,
  )

function navigate(method: 'push' | 'replace', to: Target, params?: Params, isReturn = false) {
  isGoingBack = isReturn
  return ignoreFailure(router.value[method](toRouteLocation(to, params)))
}

export const go = <To extends Target>(to: To, params?: ParamsOf<To>) => navigate('push', to, params)

export const replace = <To extends Target>(to: To, params?: ParamsOf<To>) => navigate('replace', to, params)

export function back(steps = 1) {
  isGoingBack = true
  router.value.go(-steps)
}

/** Goes one step back if that leads to this screen with these parameters. Otherwise, opens it in place of the present one. */
export async function backTo<To extends Target>(to: To, params?: ParamsOf<To>) {
  if (isPreviousPage(to, params)) back()
  else await navigate('replace', to, params, true)
}

/** Moves in the history without opening a screen. Returns false at its end. */
function moveInHistory(by: 1 | -1) {
  const { history } = router.value.options
  const from = history.state
  history.go(by, false)
  return history.state !== from
}

/** `params` holds only the parameters that aren't part of the path. */
export function findPreviousPage(): { path: string; params: Params } | undefined {
  const { history } = router.value.options
  if (!moveInHistory(-1)) return undefined
  const previousPage = { path: history.location, params: (history.state.params ?? {}) as Params }
  moveInHistory(1)
  return previousPage
}

function isPreviousPage(to: Target, params: Params = {}) {
  const previousPage = findPreviousPage()
  if (previousPage?.path !== router.value.resolve(toRouteLocation(to, params)).path) return false
  // The previous page may be the same screen for another meter.
  return Object.entries(params).every(
    ([key, value]) => !(key in previousPage.params) || String(previousPage.params[key]) === String(value),
  )
}

/**
 * Removes the previous pages from the history, so that the user can't go back to them. With `paths`, stops at the first page that
 * isn't one of these.
 */
export function dropHistory(paths?: readonly string[]) {
  const { history } = router.value.options
  const { location, state } = history
  while (moveInHistory(-1))
    if (paths && !paths.includes(history.location)) {
      moveInHistory(1)
      break
    }
  history.replace(location, state)
}

/** The parameters that the present screen was opened with. Call it during `setup`. */
export function useParams<Screen extends keyof ScreenParams>() {
  const { currentRoute, options } = router.value
  const params = { ...(options.history.state.params as object | undefined), ...currentRoute.value.params }
  return params as Partial<ScreenParams[Screen]>
}

/** Decoded like the routes' paths: a scanned number in it may have characters that addresses encode. */
export const currentPath = () => decodeURIComponent(router.value.currentRoute.value.path)

/** Call it before a request: the returned function then says whether the user is still on the same page. */
export function createSamePageCheck() {
  const countAtStart = navigationCount.value
  return () => countAtStart === navigationCount.value
}
