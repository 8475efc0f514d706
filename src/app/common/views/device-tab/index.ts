// The tabs of the older pages that show one device.
export { default as DeviceOne } from './device-one/index.vue'
export { default as DeviceTwo } from './device-two/index.vue'
export { default as DeviceThree } from './device-three/index.vue'
