import type { CSSProperties } from 'vue'

export interface Tab {
  title: string
  icon?: string
  /** Replaces `icon` while the tab is open. */
  activeIcon?: string
}

export interface TabStyles {
  /** Of one title, in px of a page 750 wide. */
  width: number
  /** In px of a page 750 wide. */
  height: number
  background: string
  active: CSSProperties
  inactive: CSSProperties
}

export const underlinedTabStyles = (width: number, height: number): TabStyles => ({
  width,
  height,
  background: '#fff',
  active: { color: 'var(--accent-strong)', fontWeight: 'bold', borderBottom: 'var(--accent) 2px solid' },
  inactive: { color: 'var(--text-soft)', borderBottom: 'transparent 2px solid' },
})
