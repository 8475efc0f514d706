// No screen shows `TabComplex`, `TabEight` and `TabSquare`.
import { type Component, defineAsyncComponent } from 'vue'
import { createSamePageCheck } from '@/app/router'
import { loadLateCode } from '@/app/util/loadLateCode'
import TabFive from './tab-five/index.vue'
import TabSix from './tab-six/index.vue'

const lazyTab = (loader: () => Promise<{ default: Component }>) =>
  defineAsyncComponent({
    loader: () => loadLateCode(loader(), createSamePageCheck()),
    loadingComponent: TabSix,
    // The home screen gets its `loadFailed`: Vue passes the listeners of an async component on to whatever it shows.
    errorComponent: TabFive,
  })

export { TabFive, TabSix }

// Users see the dashboard after a login: load it with the home screen, not after it.
const dashboardReady = import('./tab-one/index.vue')
dashboardReady.catch(() => undefined)
export const TabOne = lazyTab(() => dashboardReady.catch(() => import('./tab-one/index.vue')))
export const TabTwo = lazyTab(() => import('./tab-two/index.vue'))
export const TabThree = lazyTab(() => import('./tab-three/index.vue'))
export const TabFour = lazyTab(() => import('./tab-four/index.vue'))
export const TabEight = lazyTab(() => import('./tab-eight/index.vue'))
export const TabComplex = lazyTab(() => import('./tab-complex/index.vue'))
export const TabSquare = lazyTab(() => import('./tab-square/index.vue'))
