// The contents of tabs, each loaded when it is first shown.
import { type Component, defineAsyncComponent } from 'vue'
import { samePage } from '@/app/common/composables/whileHere'
import { lateCode } from '@/app/util/lateCode'
import TabFive from './tab-five/index.vue'
import TabSix from './tab-six/index.vue'

const tab = (loader: () => Promise<{ default: Component }>) =>
  defineAsyncComponent({ loader: () => lateCode(loader(), samePage()), loadingComponent: TabSix, errorComponent: TabFive })

export { TabFive, TabSix }

// A login leads to the dashboard: it comes along with the home screen, not after it.
const dashboard = import('./tab-one/index.vue')
dashboard.catch(() => undefined)
export const TabOne = tab(() => dashboard.catch(() => import('./tab-one/index.vue')))
export const TabTwo = tab(() => import('./tab-two/index.vue'))
export const TabThree = tab(() => import('./tab-three/index.vue'))
export const TabFour = tab(() => import('./tab-four/index.vue'))
export const TabEight = tab(() => import('./tab-eight/index.vue'))
export const TabComplex = tab(() => import('./tab-complex/index.vue'))
export const TabSquare = tab(() => import('./tab-square/index.vue'))
