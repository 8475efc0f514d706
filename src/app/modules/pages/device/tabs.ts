import type { TabStyles, Tab } from '@/app/common/components/tabStyles'

export const pageTitles: Tab[] = [{ title: '基本信息' }, { title: '参数/阀值' }, { title: '定时方案' }]

export const pageStyles: TabStyles = {
  width: 250,
  height: 90,
  background: '#2c3b46',
  active: { color: '#6cc788', fontWeight: 'bold' },
  inactive: { color: '#d5dadd' },
}
