import type { SwitchCommand } from '@/app/records/monitoring'

const { VITE_SWITCH_REQUESTID } = import.meta.env

/** The service knows which device this reaches, and turns it to its other state. */
export const switchCommand = (): SwitchCommand => ({
  objecttype: 10,
  afn: '1',
  isresive: 0,
  objectid: 35,
  content: { name: 'H210', data: '1,99,FFFF' },
  requestid: VITE_SWITCH_REQUESTID || '00000000',
  taskid: 1000 + Math.floor(Math.random() * 8999),
})
