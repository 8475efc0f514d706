// Rooms, each with its meters, and the addresses where they are.
import { list, same, without, type Method } from './reply'
import { find, owned, type Scope } from './scope'
import { searched } from './meters'

export const roomList =
  (scope: Scope): Method =>
  (query, me, world) => {
    const meters = scope(world, me)
    const rooms = world.rooms.flatMap(room => {
      const inside = room.pointids.flatMap(pointid => find(meters, pointid) ?? [])
      const [first] = inside
      // A new room has no meter yet.
      if (!first && !(scope === owned && room.landlord === me.accountid)) return []
      const { metertype = null, mstatus = null, meterno = '', metername = null } = first ?? {}
      return [
        {
          ...without(room, 'landlord', 'account', 'pointids'),
          name: room.name,
          devicecount: inside.length,
          metertype,
          mstatus,
          meterno,
          metername,
        },
      ]
    })
    return list(
      searched(rooms, query, ({ name }) => name ?? ''),
      query,
    )
  }

export const rootAddresses: Method = (query, me, world) =>
  list(
    world.addresses.filter(({ landlord }) => landlord === me.accountid).map(row => without(row, 'landlord')),
    query,
  )

/** Rooms at an address. */
export const roomsAt: Method = ({ objectid, ...page }, me, world) =>
  list(
    world.rooms
      .filter(({ rootid, landlord }) => same(rootid, objectid) && landlord === me.accountid)
      .map(({ id, idtype, name }) => ({ id, idtype, name })),
    page,
  )
