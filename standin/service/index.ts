// The service in memory: answers requests from the data in `World`.
import { AccountService } from './AccountService'
import { AdminManageService } from './AdminManageService'
import { AnalyseDataService } from './AnalyseDataService'
import { AppService } from './AppService'
import { AuthService } from './AuthService'
import { BankService } from './BankService'
import { InternationalAreaCodeService } from './InternationalAreaCodeService'
import { ManageService } from './ManageService'
import { commserver, smartsensor } from './monitoring'
import { NewManageService } from './NewManageService'
import { OrderService } from './OrderService'
import { runPayments } from './orders'
import { RemoteService } from './RemoteService'
import { RentalAgreementService } from './RentalAgreementService'
import { refusal, noReply, type Method, type Service } from './reply'
import { runRoomPayments } from './roomPayments'
import { seed } from './seed'
import { apportionHistory } from './sharedCosts'
import { isOtherServerPath, answerOtherServerRequest } from './otherServers'
import { TaskDataService } from './TaskDataService'
import { runTasks } from './tasks'
import { TenantService } from './TenantService'
import { Role, type World } from './world'

/**
 * The keys are the segments of a request's path: product, then service, then method. Adding a
 * method to a service is enough to make it callable.
 */
const products: Record<string, Record<string, Service>> = {
  commserver,
  smartsensor,
  smartqeplaboratory: { AppService },
  razovazi: {
    AccountService,
    AdminManageService,
    AnalyseDataService,
    AppService,
    AuthService,
    BankService,
    InternationalAreaCodeService,
    ManageService,
    NewManageService,
    OrderService,
    RemoteService,
    RentalAgreementService,
    TaskDataService,
    TenantService,
  },
}

/**
 * Built once from the table above, so it always lists the calls that can be answered.
 */
const calls = Object.entries(products).flatMap(([product, services]) =>
  Object.entries(services).flatMap(([service, methods]) =>
    Object.keys(methods).map(name => `/service/${product}/${service}/${name}`),
  ),
)

/** For tests. Accepts the end of a call's path ("loginIn"), or a whole path on another server ("/notices/col/txt/G/list"). */
export const isCall = (name: string) => calls.some(call => call.endsWith(name)) || isOtherServerPath(name)

/**
 * Looks only at own properties. A path segment such as "constructor" would otherwise find
 * something inherited from Object. An undefined record gives undefined, so lookups can be nested.
 */
const getOwn = <Value>(record: Record<string, Value> | undefined, name: string) =>
  record && Object.hasOwn(record, name) ? record[name] : undefined

export interface ServiceRequest {
  method: string
  /** Without scheme and host: "/home/service/razovazi/AuthService/loginIn". */
  path: string
  headers: Record<string, string | undefined>
  /**
   * JSON text. A missing or empty body counts as an empty object.
   */
  body?: string
}

export interface ServiceResponse {
  status: number
  /** A record is sent as JSON, a text as a web page. */
  body: object | string
}

/**
 * Replaces empty arrays at any depth with empty text. It works on a copy, so the data in `World`
 * keeps its arrays.
 */
const withEmptyTexts = (data: object) =>
  JSON.parse(JSON.stringify(data, (_, value) => (Array.isArray(value) && !value.length ? '' : value)))

/**
 * All requests to one service share this world and change it. Without an argument, each service
 * gets a newly seeded one.
 */
export function createService(world: World = seed()) {
  /** Returns undefined if no reply ever comes. */
  function answer(request: ServiceRequest): ServiceResponse | undefined {
    // Pending tasks and payments are brought up to date before the request is handled, so that its
    // answer already shows their results.
    runTasks(world)
    runPayments(world)
    runRoomPayments(world)
    // "/home/service/razovazi/AuthService/loginIn" fills all four names. A path with only "/home"
    // fills `root` and leaves the others empty, which ends below as an unknown method without a
    // warning.
    const [, root = '', product = '', service = '', name = ''] =
      /^\/(home|abroad)(?:\/service\/(\w+)\/(\w+)\/(\w+))?/.exec(request.path) ?? []
    // Without "/home" or "/abroad" at the start, the path belongs to another server. The 404
    // applies only if none of those answers.
    if (!root) return answerOtherServerRequest(request, world) ?? { status: 404, body: { code: 404, msg: 'nothing here' } }
    const methods = getOwn(getOwn(products, product), service)
    const method = getOwn(methods, name)
    if (!method) {
      const msg = `there is no ${service}/${name}`
      // The app only shows that no reply came.
      if (name) console.warn(`standin/service: ${msg}`)
      // The HTTP status stays 200 here; only `code` in the body tells of the failure.
      return { status: 200, body: { code: 404, msg } }
    }
    const data = call(method, service, request)
    // Must come before the wrapping below, which would turn the marker into an ordinary reply.
    if (data === noReply) return undefined
    // Refusals take this way as well: they have the code 200, and the reason is inside `data`.
    return { status: 200, body: { code: 200, data: world.emptyListsAsText ? withEmptyTexts(data) : data, msg: '' } }
  }

  function call(method: Method, service: string, { headers, body }: ServiceRequest) {
    const token = headers['HTTP_ACCESS_TOKEN'] ?? headers['http_access_token'] ?? ''
    // An unknown token yields undefined, which matches no account.
    const me = world.accounts.find(({ accountid }) => accountid === world.tokens.get(token))
    // Login is the only method that runs without an account. It is recognized by identity, so it
    // must be the same function that the table holds.
    if (!me && method !== AuthService.loginIn) return refusal('NoAccount')
    // One role other than tenant is enough to pass. An account with no roles is refused, because
    // `every` is true for an empty list.
    if (service === 'ManageService' && method !== apportionHistory && me?.roles.every(role => role === Role.Tenant))
      return refusal('NoLandAuth')
    // `me` is undefined only for the login, which therefore must not rely on it.
    return method(JSON.parse(body || '{}'), me!, world)
  }

  return { world, answer }
}
