import type { TabStyles, Tab } from '@/app/common/components/tabStyles'

export const pageTitles: Tab[] = [
  { title: '实时数据查询', icon: 'home.png', activeIcon: 'homeActived.png' },
  { title: '操作记录查询', icon: 'home.png', activeIcon: 'homeActived.png' },
]

export const pageStyles: TabStyles = {
  width: 370,
  height: 100,
  background: '#fff',
  active: { color: 'var(--accent-strong)', fontWeight: 'bold', borderBottom: 'red 1px solid' },
  inactive: { color: 'var(--text-faint)', borderBottom: 'white 1px solid' },
}
