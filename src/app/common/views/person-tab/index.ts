export { default as PersonOne } from './person-one/index.vue'
export { default as PersonTwo } from './person-two/index.vue'
export { default as PersonThree } from './person-three/index.vue'
