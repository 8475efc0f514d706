// The code of all screens but those that come with the app itself (main.ts). The list grows with each screen, so it is a
// file of its own, which the login page doesn't wait for.
import type { Component } from 'vue'

const screenLoaders = import.meta.glob<Component>(
  ['./modules/pages/**/*.vue', '!./modules/pages/{blank,razovazi/slogin}/index.vue'],
  {
    import: 'default',
  },
)

export const importScreen = (file: string) => screenLoaders[`./modules/pages/${file}.vue`]!()
