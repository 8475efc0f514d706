/*
 * Checks the lease forms without a screen: the first error found in a draft, and the requests made
 * from drafts. Each form has one valid draft, and the other rows copy it and spoil some fields.
 * The last test switches the time zone of the process to show that the start day doesn't move.
 */
import { afterEach, expect, test } from 'vitest'
import { findFirstError } from '@/app/common/formChecks'
import { dayOf } from './leaseDays'
import { deferralForm, emptyDraft, renewalForm, rentOutForm, toRenewalRequest, toRentOutRequest } from './leaseForms'

const originalTimeZone = process.env.TZ
afterEach(() => void (process.env.TZ = originalTimeZone))

const terms = { monthlyRent: '1500', leaseMonths: '12', prepaidMonths: '3' }
const newLease = { ...emptyDraft(7), ...terms, tenantPhone: '13800138000', startDay: '2027-01-31' }
const renewal = { ...emptyDraft(7), ...terms, currentLease: {}, startDay: '2027-01-31' }
/**
 * The id 0 must count as an agreement, and '014' as 14 days, the longest deferral allowed.
 */
const deferral = { ...emptyDraft(7), currentLeaseId: 0, deferDays: '014' }

// Where several fields are wrong, the order of the checks decides: a new lease reports the rent
// before the term, and a deferral reports too many days before the missing agreement. The phone
// number of ten digits and a space has eleven characters, yet is refused.
test.each([
  [rentOutForm, newLease, undefined],
  [rentOutForm, { ...newLease, tenantPhone: '1380013800 ' }, '手机号码必须为11位数字！'],
  [rentOutForm, { ...newLease, monthlyRent: '', leaseMonths: '', prepaidMonths: '' }, '租金只能为正整数！'],
  [rentOutForm, { ...newLease, leaseMonths: '1.5', prepaidMonths: '' }, '租期只能为正整数！'],
  [rentOutForm, { ...newLease, prepaidMonths: '-3' }, '预付只能为正整数！'],
  [rentOutForm, { ...newLease, monthlyRent: '', hasRent: false }, undefined],
  [renewalForm, renewal, undefined],
  [renewalForm, { ...renewal, currentLease: undefined, monthlyRent: '' }, '房租协议查询失败，无法续租！'],
  [renewalForm, { ...renewal, leaseMonths: '', prepaidMonths: '' }, '预付只能为正整数！'],
  [renewalForm, { ...renewal, startDay: '' }, '请输入起始时间'],
  [deferralForm, deferral, undefined],
  [deferralForm, { ...deferral, deferDays: '15', currentLeaseId: null }, '延期天数不能超过14天！'],
  [deferralForm, { ...deferral, deferDays: '+7' }, '房租延迟天数为正整数！'],
  [deferralForm, { ...deferral, currentLeaseId: undefined }, '此房间没有协议，无法进行延期！'],
])('finds the first error in a form (%#)', (form, draft, error) => expect(findFirstError(form.checks, draft)).toBe(error))

test('sends no terms for a lease without rent, even if some were typed before', () => {
  // The draft still holds the typed rent, months and start day; hasRent alone keeps them out.
  expect(toRentOutRequest({ ...newLease, roomType: 3, hasRent: false })).toEqual({
    type: 1,
    id: 7,
    idtype: 3,
    tenantaccountid: '13800138000',
  })
})

test.each(['Asia/Shanghai', 'America/Los_Angeles', 'Pacific/Auckland'])('a lease begins on the chosen day in %s', TZ => {
  process.env.TZ = TZ
  expect(toRentOutRequest(newLease).obj!.startTime).toBe('2027-01-31 08:00:00')

  const endingAt = (dueTime: string | number) => ({ ...renewal, currentLease: { dueTime }, startDay: dayOf(dueTime) })
  // The number must be computed after the zone is set: it is 20:00 there, which in Los Angeles is
  // already 1 February in UTC.
  for (const dueTime of ['2027-01-31 23:59:59', '2027-01-31', new Date(2027, 0, 31, 20).getTime()]) {
    expect(endingAt(dueTime).startDay).toBe('2027-01-31')
    // With the day unchanged, the due time goes back exactly as it came, text or number. Only
    // another day is sent as 08:00.
    expect(toRenewalRequest(endingAt(dueTime)).obj.startTime).toBe(dueTime)
    expect(toRenewalRequest({ ...endingAt(dueTime), startDay: '2027-02-01' }).obj.startTime).toBe('2027-02-01 08:00:00')
  }
  // Both give an empty day, which the renewal form then rejects with “请输入起始时间”.
  expect([dayOf(null), dayOf('soon')]).toEqual(['', ''])
})
