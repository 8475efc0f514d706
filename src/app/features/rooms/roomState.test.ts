import { expect, test, vi } from 'vitest'
import { canCheckOut, daysUntilRent, rentalStateText, roomPicture } from './roomState'

test.each([
  [0, '未出租'],
  ['4', '待确认'],
  [null, '--'],
  [5, ''],
])('shows the rental status %s as "%s"', (status, text) => expect(rentalStateText({ status })).toBe(text))

test.each([
  [{ metertype: 17 }, 'threephasekb.png'],
  [{ metertype: '11', meterno: '40123456789' }, 'gprs2p4j.png'],
  [{ metertype: 11, meterno: '4012345678' }, 'meter1.png'],
  [{ metertype: 10, meterno: '40123456789' }, 'roomOn.png'],
  [{}, 'roomOn.png'],
])('shows a room with %o as the picture %s', (room, picture) => expect(roomPicture(room)).toBe(picture))

test.each([
  [10 * 24, 10],
  [60, 3],
  [-1, 0],
  [-60, -2],
])('a payment due in %i hours has %i days left', (hours, days) => {
  const now = new Date(2026, 4, 20, 15).getTime()
  expect(daysUntilRent({ timeOfPayment: now + hours * 3_600_000 }, now)).toBe(days)
})

test('takes a due date without a time as midnight in local time, not in UTC', () => {
  vi.stubEnv('TZ', 'Asia/Shanghai')
  expect(daysUntilRent({ timeOfPayment: '2026-05-20' }, new Date(2026, 4, 19, 7).getTime())).toBe(1)
  vi.unstubAllEnvs()
})

test('returns no days until the rent if its due date is missing or unreadable', () =>
  expect([undefined, null, '', 0, 'soon'].map(timeOfPayment => daysUntilRent({ timeOfPayment }))).toEqual(Array(5).fill(null)))

test('allows a check-out only while a tenant lives in the room', () =>
  expect([undefined, '0', 0, 4, '2', 2].map(roomStatus => canCheckOut({ roomStatus }))).toEqual([
    ...Array(4).fill(false),
    true,
    true,
  ]))
