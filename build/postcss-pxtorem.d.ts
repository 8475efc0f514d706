declare module 'postcss-pxtorem' {
  import type { Plugin } from 'postcss'
  export default function pxtorem(options: {
    rootValue: number | ((input: { file: string }) => number)
    propList?: string[]
    minPixelValue?: number
    selectorBlackList?: RegExp[]
  }): Plugin
}
