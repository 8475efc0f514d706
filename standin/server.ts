// Lets the dev server also answer for the service and the picture server, and puts a stand-in phone around the app.
import type { IncomingMessage, ServerResponse } from 'node:http'
import { fileURLToPath } from 'node:url'
import { runnerImport, type Connect, type Plugin } from 'vite'

/** Default addresses of the servers that the stand-ins replace (src/app/environment.ts, otherServers.ts). */
const standInPaths = /^\/(home|abroad|notices|reset|articles|privacy|cards|razovazi|shop|pay|operator)(\/|$|\?)/

/** Loads a module through Vite: Node itself would need file endings in all its imports. */
const load = async <Module>(path: string) => (await runnerImport<Module>(fileURLToPath(new URL(path, import.meta.url)))).module

async function loadStandIns() {
  const { createService } = await load<typeof import('./service')>('./service/index.ts')
  const { picture } = await load<typeof import('./pictures')>('./pictures/index.ts')
  const { fontFile } = await load<typeof import('./pictures/fonts')>('./pictures/fonts.ts')
  const service = createService()
  service.world.onSms = (phone, text) => console.log(`  SMS to ${phone}: ${text}`)
  return { service, findFile: (name: string) => fontFile(name) ?? picture(name) }
}

export function standIns(): Plugin {
  let standInsReady: ReturnType<typeof loadStandIns> | undefined
  const getStandIns = () => (standInsReady ??= loadStandIns())

  const answerCall = async (request: IncomingMessage, response: ServerResponse) => {
    const { service } = await getStandIns()
    const reply = service.answer({
      method: request.method ?? 'GET',
      path: request.url!,
      headers: request.headers as Record<string, string>,
      body: await readBody(request),
    })
    if (!reply) return
    const { status, body } = reply
    const isText = typeof body === 'string'
    response.statusCode = status
    response.setHeader('Content-Type', isText ? 'text/html; charset=utf-8' : 'application/json; charset=utf-8')
    response.end(isText ? body : JSON.stringify(body))
  }

  const answerPicture = async (url: string, response: ServerResponse) => {
    const name = decodeURIComponent(url.slice('/imgserver/'.length).split('?')[0]!)
    const file = (await getStandIns()).findFile(name)
    if (!file) response.statusCode = 404
    else response.setHeader('Content-Type', file.type)
    response.end(file?.body)
  }

  const handle: Connect.NextHandleFunction = (request, response, next) => {
    const url = request.url ?? ''
    // Not `next(error)`: Vite would show the error over every open page. It is no error if the browser has left before the reply.
    const fail = (error: unknown) => {
      if (request.socket.destroyed) return
      console.error(error)
      response.writeHead(500).end()
    }
    if (standInPaths.test(url)) answerCall(request, response).catch(fail)
    else if (!url.startsWith('/imgserver/')) next()
    else answerPicture(url, response).catch(fail)
  }

  // On request, Vite opens files in this machine's editor. Other devices on the network must not do that.
  const guardEditor: Connect.NextHandleFunction = (request, response, next) => {
    if (isLocal(request)) next()
    else response.writeHead(403).end()
  }

  return {
    name: 'stand-ins',
    configureServer: ({ middlewares }) => void middlewares.use('/__open-in-editor', guardEditor).use(handle),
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

const isLocal = ({ socket }: IncomingMessage) => /^(::ffff:)?127\.|^::1$/.test(socket.remoteAddress ?? '')

async function readBody(request: IncomingMessage) {
  let text = ''
  for await (const chunk of request) text += chunk
  return text
}
