/*
 * Manages a landlord's addresses, rooms and concentrators, all kept in `World`. An address must
 * exist first, since rooms and concentrators are added to one that the caller owns and copy its
 * name. Later changes to a concentrator go through withConcentrator, which looks it up among the
 * caller's own.
 */
import { success, list, refusal, isSameId, omit, type Method } from './reply'
import { newId, type Concentrator } from './world'

const [addressType, roomType] = [1, 3]

/** Adds an address (`isroot`), or a room at the address `objectid`. */
export const addPhysicsStruct: Method = ({ isroot, disc, objectid, addressinfo }, me, world) => {
  // A name of spaces only counts as missing, for addresses and rooms alike.
  const name = String(disc ?? '').trim()
  if (!name) return refusal('ParamError')
  const landlord = me.accountid
  if (isroot) {
    if (!addressinfo?.address || !addressinfo.addresscode) return refusal('ParamError')
    world.addresses.push({ id: newId(world), idtype: addressType, name, addressinfo, landlord })
    return success()
  }
  // Another landlord's address gets the same refusal as one that doesn't exist.
  const address = world.addresses.find(row => isSameId(row.id, objectid) && row.landlord === landlord)
  if (!address) return refusal('NotMatchOrOutOfControl')
  const room = { id: newId(world), idtype: roomType, rootid: address.id, name, address: address.name, landlord }
  // A new room starts without meters and without a rent.
  world.rooms.push({ ...room, pointids: [], status: 0, rentmoney: null })
  return success()
}

export const rtuList: Method = (query, me, world) =>
  list(
    world.concentrators.filter(({ landlord }) => landlord === me.accountid).map(row => omit(row, 'landlord')),
    query,
  )

export const addRtu: Method = ({ rtuname, commaddress, id }, me, world) => {
  const address = world.addresses.find(row => isSameId(row.id, id) && row.landlord === me.accountid)
  // The pattern wants 11 to 14 digits. A missing value is tested as the text "undefined" and
  // fails, too.
  if (!address || !rtuname || !/^\d{11,14}$/.test(commaddress)) return refusal('ParamError')
  // Compared with the concentrators of all landlords, so a `commaddress` is unique in the whole
  // world.
  if (world.concentrators.some(row => row.commaddress === commaddress)) return refusal('MeterExist')
  world.concentrators.push({ rtuid: newId(world), disc: rtuname, commaddress, address: address.name, landlord: me.accountid })
  return success()
}

/**
 * Turns a change to one concentrator into a method. The change runs only if the caller owns the
 * record, so it needs no check of its own.
 */
const withConcentrator =
  (change: (concentrator: Concentrator, ...rest: Parameters<Method>) => object): Method =>
  (record, me, world) => {
    const found = world.concentrators.find(({ rtuid, landlord }) => isSameId(rtuid, record.rtuid) && landlord === me.accountid)
    return found ? change(found, record, me, world) : refusal('NotMatchOrOutOfControl')
  }

export const updateRtu = withConcentrator((concentrator, { rtuname }) => {
  if (!rtuname) return refusal('ParamError')
  concentrator.disc = rtuname
  return success()
})

export const delRtu = withConcentrator((concentrator, _, __, world) => {
  // Filters by identity, which works because `concentrator` is the very object from this list. The
  // array is replaced, so code must read it from `world` again.
  world.concentrators = world.concentrators.filter(row => row !== concentrator)
  return success()
})
