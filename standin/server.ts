// What the dev server answers beside the app: the service in memory and the picture server, and a phone around the app.
import type { IncomingMessage, ServerResponse } from 'node:http'
import type { Connect, Plugin, ViteDevServer } from 'vite'
import { picture } from './pictures'
import { fontFile } from './pictures/fonts'
import { createService } from './service'

/** Roots of the stand-ins; src/app/environment.ts and sideServers.ts name them as defaults. */
const roots = /^\/(home|abroad|notices|reset|articles|privacy|cards|razovazi|shop|pay)(\/|$|\?)/

export function standIns(): Plugin {
  const service = createService()
  service.world.sms = (phone, text) => console.log(`  SMS to ${phone}: ${text}`)

  const answerCall = async (request: IncomingMessage, response: ServerResponse) => {
    const { status, body } = service.answer({
      method: request.method ?? 'GET',
      path: request.url!,
      headers: request.headers as Record<string, string>,
      body: await read(request),
    })
    const text = typeof body === 'string'
    response.statusCode = status
    response.setHeader('Content-Type', text ? 'text/html; charset=utf-8' : 'application/json; charset=utf-8')
    response.end(text ? body : JSON.stringify(body))
  }

  const handle: Connect.NextHandleFunction = (request, response, next) => {
    const url = request.url ?? ''
    if (roots.test(url)) return void answerCall(request, response).catch(next)
    if (!url.startsWith('/imgserver/')) return next()
    const name = decodeURIComponent(url.slice('/imgserver/'.length).split('?')[0]!)
    const file = fontFile(name) ?? picture(name)
    if (!file) response.statusCode = 404
    else response.setHeader('Content-Type', file.type)
    response.end(file?.body)
  }

  return {
    name: 'stand-ins',
    configureServer: (server: ViteDevServer) => void server.middlewares.use(handle),
    configurePreviewServer: server => void server.middlewares.use(handle),
    transformIndexHtml: {
      order: 'pre',
      // Tests bring a phone of their own.
      handler: (_, { server }) =>
        server && !process.env.VITEST
          ? [{ tag: 'script', attrs: { type: 'module', src: '/standin/phone/index.ts' }, injectTo: 'head-prepend' }]
          : [],
    },
  }
}

async function read(request: IncomingMessage) {
  let text = ''
  for await (const chunk of request) text += chunk
  return text
}
