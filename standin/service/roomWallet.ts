import { listWithoutTotal, isSameId, omit } from './reply'
import { withRoom } from './scope'
import { roundToCents, formatTime, type Room, type World } from './world'

/** `changetype` in the records. */
export const [topUp, deviceCharge, sharedCostCharge, checkOutPayout, deviceRefund] = [1, 2, 3, 9, 12]

export const balanceOf = (world: World, { id }: Room) =>
  world.walletChanges.filter(row => row.roomid === id).at(-1)?.totalafter ?? 0

export function changeWallet(world: World, room: Room, changetype: number, changevalue: number, info: string, at?: Date) {
  const totalafter = roundToCents(balanceOf(world, room) + changevalue)
  const { id: roomid, account } = room
  world.walletChanges.push({ roomid, account, createtime: formatTime(at), changetype, changevalue, totalafter, info })
}

/** Tenants don't see what earlier tenants have used. */
export const walletHistory = withRoom((room, query, me, world) =>
  listWithoutTotal(
    world.walletChanges
      .filter(({ roomid, account }) => isSameId(roomid, room.id) && [room.landlord, account].includes(me.accountid))
      .map(row => omit(row, 'roomid', 'account'))
      .reverse(),
    query,
  ),
)
