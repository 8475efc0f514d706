// The older monitoring pages and the developers' own. No screen of the app leads to them.
import type { Shots } from './index'

const top = { objid: 6, objtype: 98 }
const workshop = { objid: 611, objtype: 98 }

export const shots: Shots = {
  'serch-ch': [{ params: top }],
  'serch-th': [{ params: { objid: 61, objtype: 98 } }, { name: 'nothing', params: workshop }],
  'serch-device': [
    { params: workshop },
    { name: 'switch', params: workshop, tap: ['远程开关：'] },
    { name: 'nothing', params: { objid: 612, objtype: 98 } },
    { name: 'refused', params: {} },
  ],
}
