import { expect, test } from 'vitest'
import { articleAddress } from './articleAddress'

test.each([
  ['agreement', '/articles/article/find/view/get/small/101'],
  ['newRule', '/privacy/service/article/article/find/view/get/small/55616203840688'],
  ['faqs', '/articles/article/find/view/get/faq/101'],
  ['', '/articles/article/find/view/get/faq/101'],
  [null, '/articles/article/find/view/get/101'],
  [undefined, '/articles/article/find/view/get/101'],
])('an article of type %j is at %s', (type, path) => {
  expect(new URL(articleAddress({ type, value: 101 })).pathname).toBe(path)
})
