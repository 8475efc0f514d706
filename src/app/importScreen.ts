// Loads the code of screens, except for those in the main bundle (`main.ts`). The list of all screens is long, so it is a file of
// its own, which the login page doesn't wait for.
import type { Component } from 'vue'

const screenLoaders = import.meta.glob<Component>(
  ['./modules/pages/**/*.vue', '!./modules/pages/{blank,razovazi/slogin}/index.vue'],
  {
    import: 'default',
  },
)

export const importScreen = (file: string) => screenLoaders[`./modules/pages/${file}.vue`]!()
