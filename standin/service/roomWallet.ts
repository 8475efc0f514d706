// The money in a room, from which its energy, water and shared costs are paid.
import { page, same, without } from './reply'
import { aboutRoom } from './scope'
import { cents, stamp, type Room, type World } from './world'

/** `changetype` of a change. */
export const [toppedUp, forDevice, forSharedCost, checkedOut, deviceRefund] = [1, 2, 3, 9, 12]

export const balanceOf = (world: World, { id }: Room) =>
  world.walletChanges.filter(row => row.roomid === id).at(-1)?.totalafter ?? 0

export function changeWallet(world: World, room: Room, changetype: number, changevalue: number, info: string, at?: Date) {
  const totalafter = cents(balanceOf(world, room) + changevalue)
  const { id: roomid, account } = room
  world.walletChanges.push({ roomid, account, createtime: stamp(at), changetype, changevalue, totalafter, info })
}

/** A tenant doesn't see what an earlier one has used. */
export const walletHistory = aboutRoom((room, query, me, world) =>
  page(
    world.walletChanges
      .filter(({ roomid, account }) => same(roomid, room.id) && [room.landlord, account].includes(me.accountid))
      .map(row => without(row, 'roomid', 'account'))
      .reverse(),
    query,
  ),
)
