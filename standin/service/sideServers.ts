// Servers beside the main one, each under a root of its own, and the payment service behind the phone's Alipay.
import { cardInfo } from './bank'
import type { ServiceRequest, ServiceResponse } from './index'
import { pay } from './orders'
import { done, refused, same, without } from './reply'
import { resetPassword } from './passwordReset'
import { shop } from './shop'
import type { World } from './world'

interface Asked {
  /** Where this service is. */
  origin: string
  query: URLSearchParams
  record: Record<string, any>
}
type Answer = (found: string[], asked: Asked, world: World) => object | string | undefined

/** The notice and password-reset servers answer in the same envelope as the main service. */
const enveloped =
  (answer: Answer): Answer =>
  (...asked) => ({ code: 200, data: answer(...asked), msg: '' })

const answers: [path: RegExp, answer: Answer][] = [
  [/^\/notices\/col\/txt\/G\/list$/, enveloped((_, __, { notices }) => notices.map(row => without(row, 'letter', 'pictureUrl')))],
  [/^\/notices\/col\/txt\/G\/$/, enveloped(noticeDetail)],
  [
    /^\/reset\/service\/acountreset\/(AvailableMethod|SendSms|VerifySmsCode|ResetPassword)$/,
    enveloped(([, step = ''], { record }, world) => resetPassword(step, record, world)),
  ],
  [
    /^\/articles\/article\/find\/list\/qepstate$/,
    (_, __, { articles }) => ({ data: { content: articles.map(({ id, title }) => ({ id, title })) } }),
  ],
  [/^\/(?:articles|privacy\/service\/article)\/article\/find\/view\/get\/(?:\w+\/)?(\d+)$/, articlePage],
  [/^\/cards\/validateAndCacheCardInfo\.json$/, (_, { query }) => cardInfo(query.get('cardNo') ?? '')],
  [/^\/razovazi\/inform\/inform\.aspx$/, noticeToAll],
  [/^\/shop\/?$/, () => shop],
  [/^\/pay\/(\w+)\/(paid|cancelled)$/, settle],
  [/^\/operator\/notice\/(on|off)$/, showNotice],
  [/^\/operator\/update\/(offered|forced)$/, publishVersion],
]

export const isSidePath = (path: string) => answers.some(([pattern]) => pattern.test(path))

export function sideServers({ path, headers, body }: ServiceRequest, world: World): ServiceResponse | undefined {
  const here = headers.host ? `http://${headers.host}` : (globalThis.location?.origin ?? 'http://localhost')
  const { origin, pathname, searchParams: query } = new URL(path, here)
  for (const [pattern, answer] of answers) {
    const found = pattern.exec(pathname)
    const reply = found && answer(found, { origin, query, record: JSON.parse(body || '{}') }, world)
    if (reply) return { status: 200, body: reply }
  }
  return undefined
}

function articlePage([, id]: string[], _: unknown, { articles }: World) {
  const article = articles.find(row => same(row.id, id))
  return article && page(article.title, `<h1>${article.title}</h1>${article.html}`)
}

const page = (title: string, body: string) =>
  `<!doctype html><html lang="zh"><meta name="viewport" content="width=device-width"><title>${title}</title>
<style>body { margin: 0; padding: 20px; font: 16px/1.7 system-ui, sans-serif; color: #333 } h1 { font-size: 20px }</style>${body}</html>`

// Notices hold whole addresses: the app looks for a mere path on its own server, and opens no shop by it.

const whole = (address: string | null | undefined, { origin }: Asked) => address && new URL(address, origin).href

function noticeDetail(_: unknown, asked: Asked, { notices }: World) {
  const notice = notices.find(({ id }) => same(id, asked.record.id))
  return notice && { ...notice, pictureUrl: whole(notice.pictureUrl, asked) }
}

function noticeToAll(_: unknown, asked: Asked, { appNotice }: World) {
  return { ...appNotice, cn_url: whole(appNotice.cn_url, asked) }
}

// What the operator does by hand: the panel beside the phone stands in for him.

function showNotice([, shown]: string[], _: unknown, { appNotice }: World) {
  appNotice.cn_isshow = appNotice.en_isshow = String(shown === 'on')
  return done()
}

function publishVersion([, how]: string[], _: unknown, { versions }: World) {
  const newest = Math.max(...versions.map(({ versioncode }) => Number(versioncode)))
  versions.push({ versioncode: newest + 1, updateforce: how === 'forced' ? 1 : 0 })
  return done()
}

/** What the user did in the phone's Alipay. */
function settle([, outtradeno, outcome]: string[], _: unknown, world: World) {
  const order = world.orders.find(row => row.outtradeno === outtradeno)
  if (order?.status !== 0) return refused('NotMatchOrOutOfControl')
  if (outcome === 'paid') pay(world, order)
  else order.status = 3
  return done()
}
