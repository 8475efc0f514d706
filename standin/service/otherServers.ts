// The servers beside the main one, each with a path of its own, and the payment service behind the stand-in for Alipay.
import { cardInfo } from './bank'
import type { ServiceRequest, ServiceResponse } from '.'
import { pay } from './orders'
import { success, refusal, isSameId, omit } from './reply'
import { resetPassword } from './passwordReset'
import { shopPage } from './shop'
import { OrderStatus, type World } from './world'

interface OtherServerRequest {
  origin: string
  query: URLSearchParams
  record: Record<string, any>
}
type OtherServerHandler = (match: string[], request: OtherServerRequest, world: World) => object | string | undefined

const withEnvelope =
  (answer: OtherServerHandler): OtherServerHandler =>
  (...args) => ({ code: 200, data: answer(...args), msg: '' })

const routes: [path: RegExp, answer: OtherServerHandler][] = [
  [/^\/notices\/col\/txt\/G\/list$/, withEnvelope((_, __, { notices }) => notices.map(row => omit(row, 'letter', 'pictureUrl')))],
  [/^\/notices\/col\/txt\/G\/$/, withEnvelope(noticeDetail)],
  [
    /^\/reset\/service\/acountreset\/(AvailableMethod|SendSms|VerifySmsCode|ResetPassword)$/,
    withEnvelope(([, step = ''], { record }, world) => resetPassword(step, record, world)),
  ],
  [
    /^\/articles\/article\/find\/list\/qepstate$/,
    (_, __, { articles }) => ({ data: { content: articles.map(({ id, title }) => ({ id, title })) } }),
  ],
  [/^\/(?:articles|privacy\/service\/article)\/article\/find\/view\/get\/(?:\w+\/)?(\d+)$/, articlePage],
  [/^\/cards\/validateAndCacheCardInfo\.json$/, (_, { query }) => cardInfo(query.get('cardNo') ?? '')],
  [/^\/razovazi\/inform\/inform\.aspx$/, getAppNotice],
  [/^\/shop\/?$/, () => shopPage],
  [/^\/pay\/(\w+)\/(paid|cancelled)$/, settlePayment],
  [/^\/operator\/notice\/(on|off)$/, switchNotice],
  [/^\/operator\/update\/(offered|forced)$/, publishVersion],
]

export const isOtherServerPath = (path: string) => routes.some(([pattern]) => pattern.test(path))

export function answerOtherServerRequest({ path, headers, body }: ServiceRequest, world: World): ServiceResponse | undefined {
  const baseUrl = headers.host ? `http://${headers.host}` : (globalThis.location?.origin ?? 'http://localhost')
  const { origin, pathname, searchParams: query } = new URL(path, baseUrl)
  for (const [pattern, answer] of routes) {
    const match = pattern.exec(pathname)
    const reply = match && answer(match, { origin, query, record: JSON.parse(body || '{}') }, world)
    if (reply) return { status: 200, body: reply }
  }
  return undefined
}

function articlePage([, id]: string[], _: unknown, { articles }: World) {
  const article = articles.find(row => isSameId(row.id, id))
  return article && htmlPage(article.title, `<h1>${article.title}</h1>${article.html}`)
}

const htmlPage = (title: string, body: string) =>
  `<!doctype html><html lang="zh"><meta name="viewport" content="width=device-width"><title>${title}</title>
<style>body { margin: 0; padding: 20px; font: 16px/1.7 system-ui, sans-serif; color: #333 } h1 { font-size: 20px }</style>${body}</html>`

// Notices need whole addresses: the app looks for a mere path on its own server, and wouldn't open the shop by it.

const absoluteUrl = (address: string | null | undefined, { origin }: OtherServerRequest) =>
  address && new URL(address, origin).href

function noticeDetail(_: unknown, request: OtherServerRequest, { notices }: World) {
  const notice = notices.find(({ id }) => isSameId(id, request.record.id))
  return notice && { ...notice, pictureUrl: absoluteUrl(notice.pictureUrl, request) }
}

function getAppNotice(_: unknown, request: OtherServerRequest, { appNotice }: World) {
  return { ...appNotice, cn_url: absoluteUrl(appNotice.cn_url, request) }
}

// What the operator does by hand, and the panel beside the phone does here.

function switchNotice([, shown]: string[], _: unknown, { appNotice }: World) {
  appNotice.cn_isshow = appNotice.en_isshow = String(shown === 'on')
  return success()
}

function publishVersion([, how]: string[], _: unknown, { versions }: World) {
  const newest = Math.max(...versions.map(({ versioncode }) => Number(versioncode)))
  versions.push({ versioncode: newest + 1, updateforce: how === 'forced' ? 1 : 0 })
  return success()
}

function settlePayment([, outtradeno, outcome]: string[], _: unknown, world: World) {
  const order = world.orders.find(row => row.outtradeno === outtradeno)
  if (order?.status !== OrderStatus.Pending) return refusal('NotMatchOrOutOfControl')
  if (outcome === 'paid') pay(world, order)
  else order.status = OrderStatus.Failed
  return success()
}
