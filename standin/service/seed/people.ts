/*
 * Creates the accounts that can log in: one for each way through the app, and the tenants of the
 * sample meters. `addAccounts` passes each through `addAccount`, which fills in defaults and lets
 * the given fields override them. The rest of the seed finds these accounts by `accountid` or by
 * `accountname`, so changing either here breaks links there. `addTenant` does the same for a
 * single tenant who is named with a new meter.
 */
import { newId, Role, tenantName, type Account, type World } from '../world'

/**
 * Shared by the list to print and by the accounts made here, so that the two agree.
 */
const password = 'demo1234'

/** Printed by `npm start`: an account for each way through the app. */
export const accountsToTry = [
  { accountid: 'landlord', password, description: 'landlord with many meters; is asked for consent before acting as a tenant' },
  { accountid: 'oldlord', password, description: 'landlord with an older Alipay binding; closing the account has failed' },
  { accountid: 'tenant', password, description: 'tenant; pays by card or Alipay' },
  {
    accountid: 'cardlord',
    password,
    description: 'landlord who pays by card only; 0.29 verifies the company account; thirty tenants share a lift',
  },
  { accountid: 'cardtenant', password, description: 'tenant who pays by card only' },
  { accountid: 'guest', password, description: 'tenant of cardlord, who can receive no payments by Alipay' },
  { accountid: 'newlord', password, description: 'landlord at the first login: no consent, phone number, tariffs or meters yet' },
  { accountid: 'dealer', password, description: 'dealer' },
  { accountid: 'admin', password, description: 'admin; the login page lets this role no further' },
]

/** Other tenants of `landlord`. They log in with their phone numbers, from 13900000021 on. */
// prettier-ignore
const neighbours = [
  '赵敏', '孙浩然', '周婷', '吴国强', '郑晓燕', '冯磊', '褚一鸣', '卫兰',
  '蒋文博', '沈佳怡', '韩冰', '杨帆', '朱丽华', '秦子轩', '尤建军', '许诺',
]

/**
 * Spread into cards and, without the phone number, into identities, so that a person's name and
 * certificate number are the same everywhere.
 */
interface Holder {
  customernm: string
  certifid: string
  phoneno: string
}
/**
 * The bank comes as a list read by position: card type, code, name. `bankinfo` holds it as JSON
 * text, which a reader has to parse. Spread the result and add fields after it to change a status.
 */
const card = (acccardno: string, [cardType, bank, bankname]: string[], holder: Holder) => ({
  acccardno,
  ...holder,
  type: 1,
  recstatus: 0,
  paystatus: 1,
  bankinfo: JSON.stringify({ cardType, bank, bankname }),
})

const banks = {
  icbc: ['DC', 'ICBC', '工商银行'],
  abc: ['DC', 'ABC', '中国农业银行'],
  cmb: ['CC', 'CMB', '招商银行'],
}
const jianguo = { customernm: '陈建国', certifid: '440307197503120013', phoneno: '13800000001' }
const lina = { customernm: '李娜', certifid: '440305199608230026', phoneno: '13800000011' }
const junjie = { customernm: '王俊杰', certifid: '440303199401170019', phoneno: '13800000012' }
/** An Alipay or WeChat account that the landlord has typed in. */
const manualPayee = {
  bindrealname: '陈建国',
  bindtime: '2024-06-18 09:05:07',
  modifytime: null,
  paytype: 2,
  paystatus: 1,
  restmsg: '房租',
}
const identityOf = ({ customernm, certifid }: Holder) => ({ customernm, certifid })

/**
 * `more` is spread last and wins, even over `mainid`; a new id is drawn all the same.
 * `agreedRoles` starts as a copy, so that a later consent doesn't change `roles`. By default, all
 * roles are agreed to.
 */
function addAccount(world: World, accountid: string, accountname: string, roles: number[], more: Partial<Account> = {}) {
  world.accounts.push({
    mainid: newId(world),
    accountid,
    accountname,
    password,
    triesLeft: 5,
    roles,
    agreedRoles: [...roles],
    phone: null,
    areacode: '+86',
    sex: 1,
    email: '',
    notes: '',
    payright: 1,
    canlandpay: 1,
    minpayvalue: null,
    alipay: { hasbind: false },
    payees: [],
    cards: [],
    payCards: [],
    ...more,
  })
}

/**
 * The phone number is also the `accountid`, and it counts up with the position: the 16 neighbours
 * end in 21 to 36. Inserting a name in the middle shifts the logins after it.
 */
export function addTenants(world: World, names: string[], firstPhone: number) {
  for (const [index, name] of names.entries()) {
    const phone = String(firstPhone + index)
    addAccount(world, phone, name, [Role.Tenant], { phone })
  }
}

/** Adds an account for a new meter's tenant, who can log in with this name (`tenantName`). */
export function addTenant(world: World, name: string) {
  // Compares by `tenantName`, which links meters to tenants, so a second meter for the same tenant
  // adds no second account.
  if (world.accounts.some(account => tenantName(account) === name)) return
  // Reversing puts the phone number first, whether or not there is an area code: 852_91234567
  // gives 91234567 and 852, and a bare number falls back to 86. The new tenant has agreed to
  // nothing yet.
  const [phone, areacode = '86'] = name.split('_').reverse()
  addAccount(world, name, name, [Role.Tenant], { phone, areacode: `+${areacode}`, agreedRoles: [] })
}

/** A `mainid` is for tests and pictures that refer to the account. New accounts need none, or take a free one below 2000. */
export function addAccounts(world: World) {
  const add = (...account: [accountid: string, accountname: string, roles: number[], more?: Partial<Account>]) =>
    addAccount(world, ...account)

  // Has both roles but has agreed only as a landlord.
  add('landlord', '陈建国', [Role.Landlord, Role.Tenant], {
    mainid: 1000,
    phone: '13800000001',
    email: 'jianguo@example.com',
    agreedRoles: [Role.Landlord],
    minpayvalue: 10,
    alipay: {
      hasbind: true,
      isold: false,
      info: { nickname: '建国', avatar: null, province: '广东省', city: '深圳市', gender: 0 },
    },
    payees: [
      { ...manualPayee, mainid: 1, bindtype: 1, bindaccount: 'jianguo@example.com' },
      { ...manualPayee, mainid: 2, bindtype: 2, bindaccount: 'jianguo-wx', modifytime: '2025-03-02 18:20:00' },
    ],
    certified: { ...identityOf(jianguo), createaccount: 1 },
    payee: { ...identityOf(jianguo), createaccount: 1, certtype: '01' },
    cards: [
      { ...card('6222020200000012101', banks.icbc, jianguo), recstatus: 2 },
      card('6225750000002102', banks.cmb, jianguo),
      {
        acccardno: '44201500100050002103',
        customernm: '深圳市龙岗区建国公寓管理有限公司',
        bankcode: '105584000021',
        type: 2,
        recstatus: 0,
      },
    ],
  })
  // `testTransfer` is in cents: 29 is the 0.29 that verifies the company account.
  add('cardlord', '林秀英', [Role.Landlord], {
    mainid: 1001,
    phone: '13800000002',
    sex: 0,
    payright: 2,
    cards: [{ acccardno: '44201500100050002201', customernm: '秀英公寓', bankcode: '105584000021', type: 2, recstatus: 1 }],
    testTransfer: 29,
  })
  add('oldlord', '何永福', [Role.Landlord], {
    mainid: 1002,
    phone: '13800000005',
    alipay: { hasbind: true, isold: true, oldinfo: { bindaccount: 'yongfu@example.com', bindrealname: '何永福', status: 1 } },
    cancellation: { optResult: 0, respMsg: '账户余额未结清，请结清后重新申请' },
  })
  add('newlord', '黄志明', [Role.Landlord], { mainid: 1003, agreedRoles: [] })
  add('tenant', '李娜', [Role.Tenant], {
    mainid: 1004,
    phone: '13800000011',
    sex: 0,
    certified: { ...identityOf(lina), createaccount: 1 },
    cards: [card('6222020200000011201', banks.icbc, lina)],
    payCards: [card('6222020200000011201', banks.icbc, lina), { ...card('6228480200000011202', banks.abc, lina), paystatus: 0 }],
  })
  // The even `payright` rules out Alipay in `addPayments`, although this tenant's landlord has
  // bound it.
  add('cardtenant', '王俊杰', [Role.Tenant], {
    mainid: 1005,
    phone: '13800000012',
    payright: 2,
    certified: { ...identityOf(junjie), createaccount: 0 },
    cards: [card('6222020200000012201', banks.icbc, junjie)],
  })
  // Keeps the default `payright` of 1; here it is the landlord's missing binding that leaves only
  // the card.
  add('guest', '张小雨', [Role.Tenant], { mainid: 1006, phone: '13800000013', sex: 0 })
  add('dealer', '深圳经销商', [Role.Dealer], { mainid: 1007, phone: '13800000003' })
  add('admin', '系统管理员', [Role.Admin], { mainid: 1008, phone: '13800000004' })
  // These names must match `tenant` in the meter samples, or the meters stay without a tenant.
  addTenants(world, neighbours, 13900000021)
  // Added on its own, since `addTenants` would use the bare number as the id and keep the default
  // area code.
  add('852_91234567', 'Emily Wong', [Role.Tenant], { phone: '91234567', areacode: '+852', sex: 0 })
}
