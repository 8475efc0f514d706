// What a landlord adds to his property: addresses, rooms at them, and concentrators.
import { done, list, refused, same, without, type Method } from './reply'
import { newId, type Concentrator } from './world'

const [addressType, roomType] = [1, 3]

/** An address at the top, or a room at one of the landlord's addresses (`objectid`). */
export const addPhysicsStruct: Method = ({ isroot, disc, objectid, addressinfo }, me, world) => {
  const name = String(disc ?? '').trim()
  if (!name) return refused('ParamError')
  const landlord = me.accountid
  if (isroot) {
    if (!addressinfo?.address || !addressinfo.addresscode) return refused('ParamError')
    world.addresses.push({ id: newId(world), idtype: addressType, name, addressinfo, landlord })
    return done()
  }
  const at = world.addresses.find(row => same(row.id, objectid) && row.landlord === landlord)
  if (!at) return refused('NotMatchOrOutOfControl')
  const room = { id: newId(world), idtype: roomType, rootid: at.id, name, address: at.name, landlord }
  world.rooms.push({ ...room, pointids: [], status: 0, rentmoney: null })
  return done()
}

export const rtuList: Method = (query, me, world) =>
  list(
    world.concentrators.filter(({ landlord }) => landlord === me.accountid).map(row => without(row, 'landlord')),
    query,
  )

export const addRtu: Method = ({ rtuname, commaddress, id }, me, world) => {
  const at = world.addresses.find(row => same(row.id, id) && row.landlord === me.accountid)
  if (!at || !rtuname || !/^\d{11,14}$/.test(commaddress)) return refused('ParamError')
  if (world.concentrators.some(row => row.commaddress === commaddress)) return refused('MeterExist')
  world.concentrators.push({ rtuid: newId(world), disc: rtuname, commaddress, address: at.name, landlord: me.accountid })
  return done()
}

const aboutConcentrator =
  (change: (concentrator: Concentrator, ...rest: Parameters<Method>) => object): Method =>
  (record, me, world) => {
    const found = world.concentrators.find(({ rtuid, landlord }) => same(rtuid, record.rtuid) && landlord === me.accountid)
    return found ? change(found, record, me, world) : refused('NotMatchOrOutOfControl')
  }

export const updateRtu = aboutConcentrator((concentrator, { rtuname }) => {
  if (!rtuname) return refused('ParamError')
  concentrator.disc = rtuname
  return done()
})

export const delRtu = aboutConcentrator((concentrator, _, __, world) => {
  world.concentrators = world.concentrators.filter(row => row !== concentrator)
  return done()
})
