// The tabs of the help pages.
export { default as DetailOne } from './detail-one/index.vue'
export { default as DetailTwo } from './detail-two/index.vue'
export { default as DetailThree } from '../device-tab/device-three/index.vue'
