import type { CSSProperties } from 'vue'

export interface TabTitle {
  title: string
  /** Pictures beside the title. */
  icon?: string
  activeIcon?: string
}

export interface TabStyles {
  /** Of a title, in units of a page 750 wide. */
  width: number
  height: number
  background: string
  active: CSSProperties
  resting: CSSProperties
}
