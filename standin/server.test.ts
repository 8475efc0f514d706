import { resolveConfig } from 'vite'
import { expect, test } from 'vitest'

test('only `npm start` listens to the network: others there could run code through the test runner', async () => {
  const { server, preview } = await resolveConfig({}, 'serve')
  expect(server.host ?? preview.host).toBeUndefined()
})
