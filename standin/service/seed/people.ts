import { newId, type Account, type World } from '../world'

const password = 'demo1234'

/** One for every road through the app. */
export const accountsToTry = [
  { accountid: 'landlord', password, who: 'landlord with many meters; is asked for consent when he acts as a tenant' },
  { accountid: 'tenant', password, who: 'tenant; pays by card or Alipay' },
  { accountid: 'cardlord', password, who: 'landlord who pays by card only and has no Alipay account' },
  { accountid: 'cardtenant', password, who: 'tenant who pays by card only' },
  { accountid: 'guest', password, who: 'tenant of cardlord, who can receive no payments by Alipay' },
  { accountid: 'newlord', password, who: 'landlord at the first login: no consent, phone number, tariffs or meters yet' },
  { accountid: 'dealer', password, who: 'dealer' },
  { accountid: 'admin', password, who: 'admin; the login page lets this role no further' },
]

/** Other tenants of the main landlord. They log in with their phone numbers: 13900000021 and so on. */
// prettier-ignore
const neighbours = [
  '赵敏', '孙浩然', '周婷', '吴国强', '郑晓燕', '冯磊', '褚一鸣', '卫兰',
  '蒋文博', '沈佳怡', '韩冰', '杨帆', '朱丽华', '秦子轩', '尤建军', '许诺',
]

const card = (acccardno: string, bank: string, bankname: string, customernm: string, certifid: string, phoneno: string) => ({
  ...{ acccardno, customernm, certifid, phoneno, paystatus: 1 },
  bankinfo: JSON.stringify({ cardType: 'DC', bank, bankname }),
})

export function addAccounts(world: World) {
  const add = (accountid: string, accountname: string, roles: number[], more: Partial<Account> = {}) =>
    world.accounts.push({
      mainid: newId(world),
      accountid,
      accountname,
      password,
      triesLeft: 5,
      roles,
      agreed: [...roles],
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
      payCards: [],
      ...more,
    })

  add('landlord', '陈建国', [21, 22], {
    phone: '13800000001',
    email: 'jianguo@example.com',
    agreed: [21],
    minpayvalue: 10,
    alipay: {
      hasbind: true,
      isold: false,
      info: { nickname: '建国', avatar: null, province: '广东省', city: '深圳市', gender: 0 },
    },
    certified: { customernm: '陈建国', certifid: '440307197503120013', createaccount: 1, certtype: '01' },
  })
  add('cardlord', '林秀英', [21], { phone: '13800000002', sex: 0, payright: 2 })
  add('newlord', '黄志明', [21], { agreed: [] })
  add('tenant', '李娜', [22], {
    phone: '13800000011',
    sex: 0,
    certified: { customernm: '李娜', certifid: '440305199608230026', createaccount: 1, certtype: '01' },
    payCards: [
      card('6222020200000011201', 'ICBC', '工商银行', '李娜', '440305199608230026', '13800000011'),
      { ...card('6228480200000011202', 'ABC', '中国农业银行', '李娜', '440305199608230026', '13800000011'), paystatus: 0 },
    ],
  })
  add('cardtenant', '王俊杰', [22], { phone: '13800000012', payright: 2 })
  add('guest', '张小雨', [22], { phone: '13800000013', sex: 0 })
  add('dealer', '深圳经销商', [20], { phone: '13800000003' })
  add('admin', '系统管理员', [15], { phone: '13800000004' })
  for (const [index, name] of neighbours.entries())
    add(String(13900000021 + index), name, [22], { phone: String(13900000021 + index) })
  add('852_91234567', 'Emily Wong', [22], { phone: '91234567', areacode: '+852', sex: 0 })
}
