import type { Shots } from './index'

export const shots: Shots = {
  'add-room': [{}, { name: 'nowhere', account: 'newlord' }],
  'add-address': [{}, { name: 'region', tap: ['所在地区:'] }],
  rtumanage: [
    {},
    { name: 'rename', tap: ['[修改]'] },
    { name: 'delete', tap: ['[删除]'] },
    { name: 'nothing', account: 'newlord' },
  ],
}
