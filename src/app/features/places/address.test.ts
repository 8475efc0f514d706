/*
 * Covers the ways an address may be stored, from complete ones to plain text, numbers and null,
 * and makes sure that splitting undoes joining.
 */
import { expect, test } from 'vitest'
import { joinAddress, splitAddress } from './address'

test.each([
  ['北京市/市辖区/东城区/A座', '北京市/市辖区', '北京市/市辖区/东城区', 'A座', false],
  ['河北省/石家庄市/长安区/3栋/2单元/501', '河北省/石家庄市', '河北省/石家庄市/长安区', '3栋/2单元/501', false],
  ['河北省/石家庄市/长安区', '河北省/石家庄市', '河北省/石家庄市/长安区', '', false],
  ['河北省/石家庄市/长安区/undefined', '河北省/石家庄市', '河北省/石家庄市/长安区', '', false],
  ['阳光小区3栋', '', '', '阳光小区3栋', false],
  ['/阳光小区', '', '', '阳光小区', false],
  [501, '', '', '501', false],
  [null, '', '', '', false],
  ['河北省/石家庄市', '', '', '', true],
  ['河北省/石家庄市//3栋', '', '', '', true],
])('splits the address %s', (stored, city, region, detail, isInvalid) => {
  expect(splitAddress(stored)).toEqual({ city, region, detail, isInvalid })
  // With no details the joined text ends in "/", which must split into empty details again.
  if (region) expect(splitAddress(joinAddress(region, detail))).toMatchObject({ region, detail })
})
