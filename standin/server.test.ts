/*
 * Tests what the dev server offers to other devices: its default host, and its replies to a
 * request from a network address. The second test hands made-up request and response objects
 * straight to Vite's middlewares, so it opens no port.
 */
import { IncomingMessage, ServerResponse } from 'node:http'
import { Socket } from 'node:net'
import { createServer, resolveConfig } from 'vite'
import { expect, onTestFinished, test } from 'vitest'

test('listens to the network only with `npm start`: others there could run code through the test runner', async () => {
  const { server, preview } = await resolveConfig({}, 'serve')
  expect(server.host ?? preview.host).toBeUndefined()
})

// The capital letter checks that the guarded path is matched regardless of case.
test.each([
  ['/__Open-in-editor?file=README.md', 403],
  ['/home/', 200],
])('answers %s from another device on the network with %i', async (url, expected) => {
  const server = await createServer({ server: { middlewareMode: true, ws: false, watch: null }, logLevel: 'silent' })
  onTestFinished(() => server.close())
  // `remoteAddress` is a getter without a setter, so plain assignment wouldn't work.
  const socket = Object.defineProperty(new Socket(), 'remoteAddress', { value: '192.168.1.7' })
  const request = Object.assign(new IncomingMessage(socket), { url, method: 'GET', headers: { host: 'localhost' } })
  const response = new ServerResponse(request)
  const status = new Promise(resolve => {
    response.end = () => {
      resolve(response.statusCode)
      return response
    }
  })
  // Ends the empty body. Without it, a handler that reads the body would wait forever.
  request.push(null)
  server.middlewares(request, response)
  expect(await status).toBe(expected)
})
