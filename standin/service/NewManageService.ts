// Rooms, and the least that tenants may recharge.
import { addPhysicsStruct, addRtu, delRtu, rtuList, updateRtu } from './estate'
import { devicesIn, rentOut, stopRenting } from './leases'
import { addShared, addToRoom } from './meterForms'
import { done, refused, type Service } from './reply'
import { roomList, rootAddresses, roomsAt } from './rooms'
import { owned } from './scope'
import { roomShares, shareAmongRooms } from './sharedCosts'

export const NewManageService: Service = {
  RoomList: roomList(owned),
  RootAddressList: rootAddresses,
  PhysicsStructList: roomsAt,
  DeviceList: devicesIn,
  DeviceListTenant: devicesIn,
  setRoomRentOut: rentOut,
  stopRoomRent: stopRenting,
  addDevice: (device, ...by) => (Number(device.vendingtype) === 1 ? addShared : addToRoom)(device, ...by),
  ApportionSetting: roomShares,
  setApportion: shareAmongRooms,
  addPhysicsStruct,
  RtuList: rtuList,
  addRtu,
  updateRtu,
  delRtu,

  CountStatistics(_, me, world) {
    const meters = owned(world, me)
    const water = meters.filter(({ devicetype }) => devicetype === 1).length
    const RoomCount = world.rooms.filter(({ landlord }) => landlord === me.accountid).length
    return done({ RoomCount, DeviceCount: meters.length, MeterCount: meters.length - water, WaterCount: water })
  },

  GetMinPay: (_, { minpayvalue }) => done({ minpayvalue }),

  SetMinPay({ minpayvalue }, me) {
    if (!(Number(minpayvalue) >= 0)) return refused('ParamError')
    me.minpayvalue = Number(minpayvalue)
    return done({ returncode: 1 })
  },
}
