import type { Shots } from './index'

export const shots: Shots = {
  tentant: [{}, { name: 'meters', tap: ['1'] }, { name: 'many', account: 'cardlord' }, { name: 'none', account: 'newlord' }],
  imeiinput: [{ type: { '设备号:': '44020000302', 'IMEI:': '868120241234567' } }],
}
