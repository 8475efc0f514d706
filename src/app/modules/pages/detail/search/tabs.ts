import type { TabStyles, TabTitle } from '@/app/common/components/tabPages'

export const pageTitles: TabTitle[] = [
  { title: '实时数据查询', icon: 'home.png', activeIcon: 'homeActived.png' },
  { title: '操作记录查询', icon: 'home.png', activeIcon: 'homeActived.png' },
]

export const pageStyles: TabStyles = {
  width: 370,
  height: 100,
  background: '#fff',
  active: { color: '#2b90d9', fontWeight: 'bold', borderBottom: 'red 1px solid' },
  resting: { color: '#ccc', borderBottom: 'white 1px solid' },
}
