// The landlord's rooms and concentrators, and the smallest recharge for tenants.
import { addPhysicsStruct, addRtu, delRtu, rtuList, updateRtu } from './estate'
import { roomDevices, rentOut, stopRenting } from './leases'
import { addSharedMeter, addMeterToRoom } from './meterForms'
import { success, refusal, type Service } from './reply'
import { roomList, rootAddresses, roomsAtAddress } from './rooms'
import { ownedMeters } from './scope'
import { roomShares, shareAmongRooms } from './sharedCosts'
import { DeviceType } from './world'

export const NewManageService: Service = {
  RoomList: roomList(ownedMeters),
  RootAddressList: rootAddresses,
  PhysicsStructList: roomsAtAddress,
  DeviceList: roomDevices,
  DeviceListTenant: roomDevices,
  setRoomRentOut: rentOut,
  stopRoomRent: stopRenting,
  // Only a vendingtype of 1 or "1" adds a shared meter. A missing one becomes NaN and adds a meter
  // to a room. The account and the world pass through in `by`.
  addDevice: (device, ...by) => (Number(device.vendingtype) === 1 ? addSharedMeter : addMeterToRoom)(device, ...by),
  ApportionSetting: roomShares,
  setApportion: shareAmongRooms,
  addPhysicsStruct,
  RtuList: rtuList,
  addRtu,
  updateRtu,
  delRtu,

  CountStatistics(_, me, world) {
    const meters = ownedMeters(world, me)
    const water = meters.filter(({ devicetype }) => devicetype === DeviceType.Water).length
    const RoomCount = world.rooms.filter(({ landlord }) => landlord === me.accountid).length
    // MeterCount is everything that isn't water: of 5 meters with 2 for water, it is 3.
    return success({ RoomCount, DeviceCount: meters.length, MeterCount: meters.length - water, WaterCount: water })
  },

  // The value comes from the account, the second argument, and not from the request.
  GetMinPay: (_, { minpayvalue }) => success({ minpayvalue }),

  SetMinPay({ minpayvalue }, me) {
    // The negated comparison also refuses NaN, which a missing value or a word gives and which a
    // test for `< 0` would let through. Zero is allowed.
    if (!(Number(minpayvalue) >= 0)) return refusal('ParamError')
    me.minpayvalue = Number(minpayvalue)
    return success({ returncode: 1 })
  },
}
