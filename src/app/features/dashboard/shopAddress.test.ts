import { expect, test } from 'vitest'
import { shopAddress } from './shopAddress'

test.each([
  ['https://shop.test', 'https://service.test', 'https://notices.test', true],
  ['http://shop.test', 'https://service.test', 'https://notices.test', false],
  ['https://shop.test', 'https://service.test', 'http://notices.test', false],
  ['http://shop.test', 'http://service.test', 'http://notices.test', true],
  ['javascript:alert(1)//https://', 'http://service.test', 'http://notices.test', false],
  [null, 'http://service.test', 'http://notices.test', false],
])('a link to the shop %s, with the service at %s and the notice from %s, is allowed: %s', (shop, service, notice, isAllowed) =>
  expect(shopAddress(shop, service, notice)).toBe(isAllowed ? shop : undefined),
)
