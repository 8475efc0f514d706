// Moving between screens. The history lives in memory: a phone app has no address bar.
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
 * Loads the code of the screen, or the part of one, that the user will most likely open next. Call it once the present page has
 * what it needs: that comes first on a slow network.
 */
export const preload = (next: ScreenName | (() => Promise<unknown>)) =>
  void setTimeout(() => void (typeof next === 'string' ? loadScreen(next) : next()).catch(() => undefined), 300)

export const router = shallowRef() as { value: VueRouter }

/** Grows with each arrival at a screen: the page area makes a new screen for each, also for the same one again. */
export const navigationCount = ref(0)
/** The user has come back to the present screen; it wasn't opened anew. */
let hasReturned = false
let isGoingBack = false
/** Whether the user has come back to the present screen, which then looks as he left it. The home screen always does. */
export const isReturning = () => hasReturned || currentPath() === '/home'

/** The screen that is on its way: its code is being loaded. */
const pendingRoute = shallowRef<RouteLocation>()
export const isNavigating = computed(() => !!pendingRoute.value)

/** `bundledScreens`: screens whose code comes with the app, not when they are opened. */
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
      // An address that no screen has shows an empty page; the title bar leads back.
      { path: '/:unknown(.*)*', component: { render: () => null }, meta: { title: '' } },
    ],
  })
  newRouter.beforeEach(to => void (pendingRoute.value = to))
  newRouter.beforeResolve(async () => void (await loadTexts()))
  newRouter.afterEach((_to, _from, failure) => {
    // Another tap has overtaken this step. The screen that it opens is still on its way, even where it is the same.
    if (failure) return
    pendingRoute.value = undefined
    hasReturned = isGoingBack
    isGoingBack = false
    navigationCount.value++
  })
  newRouter.onError((_, to) => {
    // The user has gone elsewhere meanwhile: what he reads now would pass for the failure of what he does there, a payment, say.
    if (to !== pendingRoute.value) return
    pendingRoute.value = undefined
    isGoingBack = false
    toast(lang('请求失败  请稍后再试'))
  })
  router.value = newRouter
  app.use(newRouter)
  return { router: newRouter }
}

/** A screen's name, or a path. */
type Target = ScreenName | `/${string}`
type Params = Record<string, any>

function toRouteLocation(to: Target, params: Params = {}): RouteLocationRaw {
  if (to.startsWith('/')) return { path: to, force: true }
  const pathKeys = Array.from(routes.find(({ name }) => name === to)!.path.matchAll(/:(\w+)/g), ([, key]) => key!)
  // A text that was cut within an emoji ends in half a character, which can't stand in an address.
  const pathParams = Object.fromEntries(
    pathKeys.map(key => [key, String(params[key] ?? '').replace(/\p{Surrogate}/gu, '') || null]),
  )
  // Parameters that the path has no place for travel in the history entry, by reference, and come back with it.
  const otherParams = Object.fromEntries(Object.entries(params).filter(([key]) => !pathKeys.includes(key)))
  return { name: to, params: pathParams, state: { params: otherParams } as never, force: true }
}

// A failed navigation (its code could not be loaded) has been told to the user above.
const ignoreFailure = (navigation: Promise<unknown>) =>
  navigation.then(
    () => undefined,
    () => undefined,
  )

function navigate(method: 'push' | 'replace', to: Target, params?: Params, isReturn = false) {
  isGoingBack = isReturn
  return ignoreFailure(router.value[method](toRouteLocation(to, params)))
}

/** Opens a screen, by its name with what `ScreenParams` says, or by a path. */
export const go = <To extends Target>(to: To, params?: ParamsOf<To>) => navigate('push', to, params)

/** Opens a screen in the place of the present one. */
export const replace = <To extends Target>(to: To, params?: ParamsOf<To>) => navigate('replace', to, params)

export function back(steps = 1) {
  isGoingBack = true
  router.value.go(-steps)
}

/**
 * Comes back to a screen. Where it is the one before, that is one step, and it is opened as it was then; else it takes the
 * place of the present one. Nobody finds the same screen twice on his way back.
 */
export async function backTo<To extends Target>(to: To, params?: ParamsOf<To>) {
  if (isPreviousPage(to, params)) back()
  else await navigate('replace', to, params, true)
}

/** Moves in the history without opening anything; false at its end. */
function moveInHistory(by: 1 | -1) {
  const { history } = router.value.options
  const from = history.state
  history.go(by, false)
  return history.state !== from
}

/** The page before the present one, with the parameters that its path doesn't name. */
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
  // The same screen may be about another meter.
  return Object.entries(params).every(
    ([key, value]) => !(key in previousPage.params) || String(previousPage.params[key]) === String(value),
  )
}

/**
 * Takes the pages that lead to the present one out of the history, or those of them with these paths: nobody comes back to
 * them.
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

/** The parameters that the present screen was opened with. Ask while the screen is being set up. */
export function useParams<Screen extends keyof ScreenParams>() {
  const { currentRoute, options } = router.value
  const params = { ...(options.history.state.params as object | undefined), ...currentRoute.value.params }
  return params as Partial<ScreenParams[Screen]>
}

/** Decoded, as the routes are written: a scanned text in it may hold characters that the address encodes. */
export const currentPath = () => decodeURIComponent(router.value.currentRoute.value.path)
