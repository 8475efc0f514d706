import type { Shots } from './index'

// Rooms of the landlord's houses.
const roomId = 201

export const shots: Shots = {
  roomrent: [
    { params: { roomId, roomType: 1, roomInfo: { roomDisc: 'A栋201' } } },
    { name: 'free', params: { roomId, roomType: 1, roomInfo: { roomDisc: 'A栋201' } }, tap: ['禁用房租'] },
  ],
  roomrelet: [{ params: { roomId } }],
  roomdelay: [{ params: { roomId, agreementId: 1 } }],
  roomprotocol: [{ params: { roomId, accountType: '21' } }],
  rentdelay: [{}],
  renewal: [{}],
  rentprotocol: [{}],
  rentprotocolhistory: [{}],
  rentpayrecord: [{}],
  rentroomrecord: [{}],
}
