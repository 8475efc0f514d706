/*
 * Answers three lookups: the rooms behind a scope's meters, an account's own addresses, and its
 * rooms at one address. Each filters the world by the caller, strips or picks fields, and hands
 * the rows to `list` with the query for paging.
 */
import { list, isSameId, omit, type Method } from './reply'
import { findMeter, ownedMeters, type MeterScope } from './scope'
import { searchAndSort } from './meters'

/**
 * The scope is compared by identity, so a wrapped one such as `onlyWater(ownedMeters)` hides rooms
 * without a matching meter even from their landlord.
 */
export const roomList =
  (scope: MeterScope): Method =>
  (query, me, world) => {
    const meters = scope(world, me)
    const rooms = world.rooms.flatMap(room => {
      const roomMeters = room.pointids.flatMap(pointid => findMeter(meters, pointid) ?? [])
      // The first meter in scope, in the order of `pointids`, describes the whole room.
      const [first] = roomMeters
      // Only the landlord sees rooms without a meter.
      if (!first && !(scope === ownedMeters && room.landlord === me.accountid)) return []
      const { metertype = null, mstatus = null, meterno = '', metername = null } = first ?? {}
      return [
        {
          ...omit(room, 'landlord', 'account', 'pointids'),
          name: room.name,
          devicecount: roomMeters.length,
          metertype,
          mstatus,
          meterno,
          metername,
        },
      ]
    })
    return list(
      searchAndSort(rooms, query, ({ name }) => name ?? ''),
      query,
    )
  }

export const rootAddresses: Method = (query, me, world) =>
  list(
    world.addresses.filter(({ landlord }) => landlord === me.accountid).map(row => omit(row, 'landlord')),
    query,
  )

export const roomsAtAddress: Method = ({ objectid, ...page }, me, world) =>
  list(
    world.rooms
      .filter(({ rootid, landlord }) => isSameId(rootid, objectid) && landlord === me.accountid)
      .map(({ id, idtype, name }) => ({ id, idtype, name })),
    page,
  )
