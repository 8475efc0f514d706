import { expect, test } from 'vitest'
import { rentalState, roomPicture } from './room'

test.each([
  [0, '未出租'],
  ['4', '待确认'],
  [null, '--'],
  [5, ''],
])('status %s reads "%s"', (status, text) => expect(rentalState({ status })).toBe(text))

test.each([
  [{ metertype: 17 }, 'threephasekb.png'],
  [{ metertype: '11', meterno: '40123456789' }, 'gprs2p4j.png'],
  [{ metertype: 11, meterno: '4012345678' }, 'meter1.png'],
  [{ metertype: 10, meterno: '40123456789' }, 'roomOn.png'],
  [{}, 'roomOn.png'],
])('%o has the picture %s', (room, picture) => expect(roomPicture(room)).toBe(picture))
