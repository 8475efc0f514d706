import { createPinia } from 'pinia'
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest'
import { commonHeaders, setServerRoot } from '@/app/httpClient'
import { setRecordInfo } from '@/app/util/deviceHeaders'
import type { HostRequest, KeyValueStore, PhoneShell } from '@/host'
import { useStore } from '.'
import { afterAllChanges } from './pendingChanges'

let requests: HostRequest[]
let reply: { ok: boolean; status: number; statusText: string; data?: unknown }

const createStorage = (items: Record<string, string>): KeyValueStore => ({
  getItem: (key, answer) => answer(key in items ? { result: 'success', data: items[key] } : { result: 'failed' }),
  setItem(key, value, answer) {
    items[key] = value
    answer({ result: 'success' })
  },
  removeItem(key, answer) {
    delete items[key]
    answer({ result: 'success' })
  },
})

const phoneShell: PhoneShell = {
  storage: createStorage({}),
  secureStorage: createStorage({ token: 'T' }),
  fetch: (request, answer) => {
    requests.push(request)
    answer(reply)
  },
}
globalThis.window = { phoneShell } as never

const store = useStore(createPinia())
type Call = (record?: object) => Promise<unknown>
const call = (action: string, record?: object) => (store as unknown as Record<string, Call>)[action]!(record)

const envelope = (data: unknown) => ({ ok: true, status: 200, statusText: '', data: { code: 200, data } })

beforeEach(() => {
  commonHeaders.clear()
  setServerRoot('http://localhost/home')
  requests = []
  reply = envelope({ success: 1 })
})

async function pathOf(action: string, record?: object) {
  await call(action, record)
  return new URL(requests.at(-1)!.url).pathname.replace(/^\/home\/(service\/razovazi\/)?/, '')
}

test('posts the record unchanged, with the token, and returns the reply', async () => {
  reply = envelope({ success: 51, errmsg: null })
  const record = { pricename: ' 夜间', pricevalue: '0.60', remarks: '' }
  expect(await store.AC_addPrice(record)).toEqual({ success: 51, errmsg: null })
  expect(requests).toMatchObject([
    {
      method: 'POST',
      url: 'http://localhost/home/service/razovazi/ManageService/addPrice',
      headers: { HTTP_ACCESS_TOKEN: 'T' },
    },
  ])
  expect(JSON.parse(requests[0]!.body!)).toEqual(record)
})

test.each([
  [{}, undefined],
  [{ success: null, errmsg: '' }, undefined],
  [{ errmsg: 'NoAuth' }, { errmsg: 'NoAuth' }],
  [{ success: '0' }, { success: '0' }],
])('resolves a change with its reply only if that tells the outcome: %j becomes %j', async (record, expectedReply) => {
  reply = envelope(record)
  expect(await store.AC_delMeter({ pointid: 1 })).toEqual(expectedReply)
})

test('changes cards and accounts one after another, and loads them after the last change', async () => {
  const sendReplies: (() => void)[] = []
  const { fetch } = phoneShell
  phoneShell.fetch = (request, answer) => {
    requests.push(request)
    sendReplies.push(() => answer(reply))
  }
  onTestFinished(() => void (phoneShell.fetch = fetch))
  for (const cardnum of ['1', '2', '3']) void store.VN_RecCardPublicBind({ cardnum } as never)
  void afterAllChanges(() => store.VN_bank_recCard({}), 'bank')
  for (let step = 0; step < 4; step++) {
    await vi.waitFor(() => expect(sendReplies).toHaveLength(step + 1))
    await new Promise(resolve => setTimeout(resolve))
    sendReplies[step]!()
  }
  expect(requests.map(({ body }) => JSON.parse(body!))).toEqual([{ cardnum: '1' }, { cardnum: '2' }, { cardnum: '3' }, {}])
})

test('drops rows that are null', async () => {
  const row = { pointid: 1, fees: [null, { apid: 2 }], remark: null }
  reply = envelope({ success: 1, listitem: [null, row, null, null], value: null })
  expect(await store.AC_MeterList({} as never)).toEqual({ success: 1, listitem: [{ ...row, fees: [{ apid: 2 }] }], value: null })
})

// Landlord, tenant, admin, dealer. An empty path is the server's root.
test.each([
  ['AC_MeterList', 'ManageService/MeterList', 'TenantService/MeterList', 'ManageService/MeterList', ''],
  [
    'AC_MonthRecvMoney',
    'AnalyseDataService/MonthTotalMoney',
    'TenantService/MonthTotalPayMoney',
    'TaskDataService/RecieveStatistic',
    '',
  ],
  [
    'AC_AccountPointEnergyStatistics',
    'AnalyseDataService/PointEnergyStatistics',
    'TenantService/PointEnergyStatistics',
    'AnalyseDataService/AccountPointEnergyStatistics',
    '',
  ],
  ['AC_NoTokenTaskList', 'TaskDataService/queryRCRecordList', 'TenantService/queryRCRecordList', '', ''],
  [
    'AC_AppRecharge',
    'TaskDataService/Recharge',
    'TenantService/Recharge',
    'TaskDataService/Recharge',
    'TaskDataService/Recharge',
  ],
  [
    'AC_WaterAppRecharge',
    'TaskDataService/WaterRecharge',
    'TenantService/WaterRecharge',
    'TaskDataService/WaterRecharge',
    'TaskDataService/Recharge',
  ],
  ['AC_HzPay', 'ManageService/HzPay', 'TenantService/HzPay', 'ManageService/HzPay', 'ManageService/HzPay'],
  [
    'AC_HzPayWater',
    'ManageService/HzPayWater',
    'TenantService/HzPayWater',
    'ManageService/HzPayWater',
    'ManageService/HzPayWater',
  ],
  ['AC_PayParam', ...Array<string>(4).fill('AuthService/HzPayParam')],
])('%s uses the path for the role in systemid', async (action, landlord, tenant, admin, dealer) => {
  for (const [systemid, path] of Object.entries({ 21: landlord, 22: tenant, 15: admin, 20: dealer })) {
    expect(await pathOf(action, { systemid: Number(systemid) })).toBe(path)
    expect(await pathOf(action, { systemid })).toBe(path)
  }
  expect(await pathOf(action, {})).toBe(dealer)
})

test.each([
  ['AC_QueryRoomRechargeRecord', 'OrderService/RoomRentList', 'OrderService/RoomRentListTenant'],
  ['AC_CreateRentOrder', 'OrderService/CreateRentOrder', 'TenantService/CreateRentOrder'],
  ['AC_PayOrderBank', 'OrderService/PayOrderBank', 'TenantService/PayOrderBank'],
])("%s uses the tenant's path for every role but the landlord's", async (action, landlord, tenant) => {
  for (const [accountType, path] of [
    [21, landlord],
    ['21', landlord],
    ['22', tenant],
    [15, tenant],
    [undefined, tenant],
  ])
    expect(await pathOf(action, { accountType })).toBe(path)
})

test('keeps the addresses of other servers when the app switches to the servers abroad', async () => {
  setServerRoot('http://localhost/abroad')
  await store.AC_NoticeList()
  await store.VN_EnergyConsume({ datatype: 2, querytime: '2024-05-07', systemid: 21 })
  await store.AC_CardList({})
  expect(requests.map(({ url, body }) => [url, body])).toEqual([
    ['http://localhost/notices/col/txt/G/list', undefined],
    ['http://localhost/home/service/smartqeplaboratory/AppService/ZorvEnergyConsume', expect.any(String)],
    ['http://localhost/abroad/service/razovazi/AuthService/CardList', '{}'],
  ])
})

test('keeps sending the empty service header until the next login', async () => {
  const service = () => requests.at(-1)!.headers!.service
  await store.AC_CardList({})
  expect(service()).toBeUndefined()
  await store.AC_AddImei({ isImport: 0, imei: '1', meterno: '2' })
  expect(service()).toBe('')
  await store.AC_CardList({})
  expect(service()).toBe('')
  // A login doesn't send the previous token either.
  await store.AC_Login({ accountid: '', password: '', cid: '', devicetype: -1, jsCode: 9, iosCode: null, versionCode: null })
  expect(requests.at(-1)!.headers!.HTTP_ACCESS_TOKEN).toBe('')
  await store.AC_CardList({})
  expect(service()).toBeUndefined()
})

test.each([
  ['abc', { xoq_id: 'xoq0abc' }],
  [null, {}],
])("sends the phone's details as texts, and its id if it has one: %j", async (id, idHeader) => {
  const environment = { platform: 'android', osVersion: 33, deviceModel: null, deviceWidth: 360, deviceHeight: 780 } as const
  const modules: PhoneShell['modules'] = { deviceid: { getDeviceId: answer => answer(id) } }
  window.phoneShell = { ...phoneShell, environment, modules }
  onTestFinished(() => void (window.phoneShell = phoneShell))
  await setRecordInfo()
  await store.AC_CardList({})
  expect(requests[0]!.headers).toEqual({
    Accept: 'application/json',
    'Content-Type': 'application/json',
    HTTP_ACCESS_TOKEN: expect.any(String),
    app_type: '2',
    app_version: '',
    resolution: '360X780',
    device_model: '',
    os_version: '33',
    os: '',
    ...idHeader,
  })
})

test('looks up cards and loads articles by plain GETs, which reject if the server refuses', async () => {
  reply = { ok: true, status: 200, statusText: '', data: { validated: true, bank: 'ICBC', cardType: 'DC' } }
  expect(await store.VN_GetBankInfo({ cardnum: '62 1&2' })).toEqual({ validated: true, bank: 'ICBC', cardType: 'DC' })
  await store.VN_StateList()
  expect(requests).toMatchObject([
    {
      method: 'GET',
      url: 'http://localhost/cards/validateAndCacheCardInfo.json?_input_charset=utf-8&cardBinCheck=true&cardNo=62+1%262',
      headers: {},
    },
    { method: 'GET', url: 'http://localhost/articles/article/find/list/qepstate', headers: {} },
  ])
  expect(requests.map(({ headers }) => headers)).toEqual([{}, {}])

  reply = { ok: false, status: 503, statusText: 'busy' }
  await expect(store.VN_StateList()).rejects.toBe('busy')
  expect(await store.AC_CardList({})).toBeUndefined()
})
