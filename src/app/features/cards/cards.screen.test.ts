import { expect, test } from 'vitest'
import { noReplyText } from '@/app/errmsg'
import { go, findPreviousPage } from '@/app/router'
import { openScreen, type TestApp } from '../../../../tests/openScreen'

const number = '6222020200000034567'

/** The landlord has no account that receives money, and never had one. */
const nothingBound = {
  changeWorld: (world: any) => {
    const me = world.accounts.find(({ accountid }: any) => accountid === 'landlord')
    Object.assign(me, { cards: [], payee: undefined, certified: undefined })
  },
}

async function fillCard(app: TestApp, cardnum = number) {
  await app.type('真实姓名：', '陈建国')
  await app.type(/^身份证号/, '440307197503120013')
  await app.type(/^银行卡/, cardnum)
  await app.type(/^手机号/, '13800000001')
  await app.typeCode()
}

test('a landlord binds a card from the wallet and unbinds it again', async () => {
  const app = await openScreen('AccountMenuBind', { mainid: 1 }, nothingBound)
  await app.tap(/^绑定收款账户/)
  await app.tap('个人银行卡')
  await fillCard(app)
  await app.tap('提交')
  await app.tap('不同意')
  expect(app.sent('BankService/BindPrivate')).toEqual([])
  await app.tap('提交')
  const releaseReplies = app.holdReplies('BankService/BindPrivate')
  await app.tap('同意')
  await expect
    .poll(() => app.sent('BankService/BindPrivate'))
    .toMatchObject([{ cardnum: number, realname: '陈建国', bankinfo: { bank: 'ICBC', cardType: 'DC', bankname: '工商银行' } }])
  // The user leaves before the reply. The wallet waits for it, or it would say that no account is bound.
  await app.tap('返回')
  await app.expectPath('/Account-menu-bind')
  await app.advanceTime(1000)
  expect(findPreviousPage()?.path).not.toBe('/Account-menu-bind')
  expect(app.sent('recCard')).toHaveLength(1)
  releaseReplies()
  await app.tap(/^工商银行 收款卡 \(尾号4567\)/)
  await app.expectText('陈*国')
  await app.tap('解绑')
  // The card is unbound, but there is no reply.
  app.holdReplies('HzUnBind')
  await app.tap('确定')
  await expect.poll(() => app.sent('HzUnBind')).toHaveLength(1)
  await app.advanceTime(16_000)
  await app.expectToast('解绑成功!')
  await app.advanceTime(1000)
  // The bank knows the holder now: the form doesn't ask for name and ID number again.
  await app.tap(/^绑定收款账户/)
  await app.type(/陈\*国/, number)
  await app.expectNoText('真实姓名：')
})

test('loads the list of meters while a change at the bank is pending', async () => {
  const bindinfo = { cardnum: number }
  const app = await openScreen('BankCardDetail', { type: 'person', bindinfo }, { stored: { homeindex: '1' } })
  const releaseReplies = app.holdReplies('HzUnBind')
  await app.tap('解绑')
  await app.tap('确定')
  await expect.poll(() => app.sent('HzUnBind')).toHaveLength(1)
  await go('home')
  await app.expectText('A栋201')
  releaseReplies()
  await app.advanceTime(1000)
  expect(app.sent('MeterList')).toHaveLength(1)
})

test('offers to bind accounts if none is bound, even if the service reports that as a refusal', async () => {
  const app = await openScreen(
    'AccountMenuBind',
    {},
    { account: 'newlord', changeWorld: world => (world.nothingBoundAsRefusal = true) },
  )
  await app.expectText(/^绑定收款账户/)
  await app.expectText(/^绑定支付宝/)
  await app.expectText('添加银行卡')
  await go('iospersonconfig')
  await app.expectText('[新增]')
  await go('publicbindings')
  await app.expectText('对公账号：')
  expect(app.toasts).toEqual([])
})

test('lets an account without certification bind a card, whatever code the service sends for it', async () => {
  const app = await openScreen('home')
  for (const errmsg of ['NoBind', 'NoData']) {
    app.stub('CertifyInfo', { success: 0, errmsg })
    await go('bindingcard')
    await app.expectText('真实姓名：')
  }
})

test('offers no binding in the wallet until it is known what is bound', async () => {
  const app = await openScreen('AccountMenuBind', {}, nothingBound)
  await app.expectText(/^绑定收款账户/)

  app.stub('BankService/recCard', null)
  await app.tap(/^添加银行卡/)
  await app.expectPath('/paymentcardadd')
  await app.tap('返回')
  await app.expectToast('获取收款卡信息异常!')
  await app.expectNoText(/^绑定收款账户/)
  app.unstub('BankService/recCard')
  await app.tap('重新加载')
  await app.expectText(/^绑定收款账户/)
})

test('checks whether a card is bound if there is no reply, and keeps the typed fields if it is not', async () => {
  const app = await openScreen('BankCardAdd', {}, nothingBound)
  await fillCard(app)
  app.stub('BankService/BindPrivate', null)
  await app.tap('提交')
  await app.tap('同意')
  await app.expectToast('应答超时!')
  expect(document.querySelector<HTMLInputElement>('input[type=tel]')!.value).toBe(number)
  expect(app.toasts).not.toContain('绑定成功')

  // This card is bound, but there is no reply.
  app.unstub('BankService/BindPrivate')
  await app.type('银行卡号:', '6222020200000000003')
  await app.tap('提交')
  await app.tap('同意')
  await expect.poll(() => app.sent('BankService/BindPrivate')).toHaveLength(2)
  await app.advanceTime(16_000)
  await app.expectToast('绑定成功')
})

test("binds a company's account and verifies it by the amount of the bank's test transfer", async () => {
  const app = await openScreen('AccountMenuBind', {}, nothingBound)
  await app.tap(/^绑定收款账户/)
  await app.tap('企业对公账号')
  await app.type('账户名：', '建国公寓管理有限公司')
  await app.type('对公账号：', '44201500100050002103')
  await app.type('联行号：', '105584000021')
  await app.type('单位法人或负责人姓名：', '陈建国')
  await app.type('单位法人或负责人身份证：', '440307197503120013')
  await app.type('统一社会信用代码：', '91440300MA5DXXXX0X')
  await app.tap('确认绑定')
  await app.tap(/请选择企业类型/)
  await app.tap('个体工商户')
  await app.tap('确认绑定')
  await app.tap('确定')
  await app.expectToast('绑定成功')
  expect(app.sent('BankService/BindPublic')).toMatchObject([
    { entitytype: 'P', agentname: '陈建国', agentid: '440307197503120013' },
  ])

  await app.expectText('建国公寓****')
  await app.type('验证金额（元）：', '1.234')
  await app.tap('提交')
  await app.expectToast('输入有误,示例:0.01')
  // An empty reply to a reset means that it was done.
  app.stub('BindPublicVerify', {})
  await app.tap('重置')
  await app.expectToast('重置成功')
  app.unstub('BindPublicVerify')
  await app.advanceTime(1000)
  await app.tap(/建国公寓管理有限公司 信息待验证/)
  const { testTransfer } = app.world.accounts.find(({ accountid }) => accountid === 'landlord')!
  await app.type('验证金额（元）：', String(testTransfer! / 100))
  await app.tap('提交')
  await app.expectToast('验证成功')
  expect(app.sent('BankService/BindPublicVerify')).toEqual([{ transfee: 10000 }, { transfee: testTransfer }])
  await app.advanceTime(1000)
  await app.expectText(/建国公寓管理有限公司 收款卡/)
})

test('does not report an account as verified without a reply, even if another one receives the money', async () => {
  const Info = { realname: '建国公寓管理有限公司', cardnum: '44201500100050002103', bankcode: '105584000021' }
  const app = await openScreen('CorporateCard', { hasCard: true, Info })
  app.stub('BankService/BindPublicVerify', null)
  await app.type('验证金额（元）：', '0.12')
  await app.tap('提交')
  await app.expectToast('验证失败')
})

test('binds a card on the older pages, and keeps the typed fields if there is no reply', async () => {
  const app = await openScreen('bankcard', {}, nothingBound)
  await app.tap('添加银行卡')
  await app.expectNoText('绑定对公账号')
  await fillCard(app)
  await app.tap('银行列表')
  await app.expectPath('/banklist')
  await app.tap('返回')
  await app.expectText('工商银行')
  app.stub('AuthService/BindPrivate', null)
  await app.tap('确认绑定')
  // Nothing is sent before the box is ticked.
  await app.tap('确定')
  await app.tap('确认绑定该银行卡账号')
  await app.tap('确定')
  await app.expectToast('应答超时,前往绑定状态!')
  await app.expectPath('/home')
  expect(app.sent('AuthService/BindPrivate')).toMatchObject([
    { realname: '陈建国', identitynum: '440307197503120013', cardnum: number, bankinfo: { bank: 'ICBC' } },
  ])

  await go('/bindingcard')
  app.unstub('AuthService/BindPrivate')
  await app.expectText('工商银行')
  await app.tap('确认绑定')
  await app.tap('确认绑定该银行卡账号')
  await app.tap('确定')
  await app.expectPath('/bindingsuccess')
  // Neither the card's number nor the ID number is left in the storage or in an address.
  const exposedTexts =
    JSON.stringify([...app.stored]) +
    app.requests
      .map(({ path }) => path)
      .join()
      .replaceAll(/cardNo=\d+/g, '')
  for (const secret of [number, '440307197503120013']) expect(exposedTexts).not.toContain(secret)
})

test('accepts an SMS code that arrives before the reply to its request, even after a visit to the list of banks', async () => {
  const app = await openScreen('bindingcard', {}, nothingBound)
  const releaseReplies = app.holdReplies('AuthService/BindPrivateSms')
  await fillCard(app)
  await app.tap('银行列表')
  await app.tap('返回')
  await app.tap('确认绑定')
  await app.tap('确认绑定该银行卡账号')
  await app.tap('确定')
  await app.advanceTime(1000)
  expect(app.sent('AuthService/BindPrivate')).toEqual([])
  releaseReplies()
  await app.expectPath('/bindingsuccess')
})

const savedCard = {
  key: number,
  banknamevale: '工商银行',
  bank: 'ICBC',
  cardType: 'DC',
  customernm: '陈建国',
  phoneno: '13800000001',
}

test.each([
  [{ recstatus: '0', cardNum: 3 }, true, true],
  [{ recstatus: 2, cardNum: 3 }, false, false],
  [{ recstatus: 2, cardNum: 1 }, true, false],
  [{ recstatus: 3 }, true, false],
])('a card with %j can be deleted: %s, can become the receiving card: %s', async (state, canDelete, canBind) => {
  const app = await openScreen('bindings', { ...savedCard, ...state })
  await app.expectText('6222***********4567')
  await (canDelete ? app.expectText('更多') : app.expectNoText('更多'))
  await (canBind ? app.expectText('设为收款卡') : app.expectNoText('设为收款卡'))
})

test('makes a saved card the receiving one, and deletes another', async () => {
  const app = await openScreen('bankcard')
  await app.tap(/^招商银行/)
  await app.tap('设为收款卡')
  await app.expectToast('验证码不能为空!')
  await app.typeCode()
  await app.type('手机号：', '13800000002')
  await app.tap('设为收款卡')
  await app.expectToast('与接收验证码手机号不一致!')
  await app.type('手机号：', '13800000001')
  await app.tap('设为收款卡')
  await app.tap('确认将该银行卡设为收款卡')
  await app.tap('确定')
  await app.expectPath('/bindingsuccess')
  await app.tap('返回')

  await go('/bankcard')
  await app.expectText(/^招商银行 收款卡/)
  await app.tap(/^工商银行/)
  await app.tap('更多')
  await app.tap('删除银行卡')
  await app.tap('确认删除该银行卡')
  app.stub('HzDelCard', null)
  await app.tap('确定')
  await app.expectToast(noReplyText)
  app.unstub('HzDelCard')
  await app.tap('更多')
  await app.tap('删除银行卡')
  await app.tap('确定')
  await app.expectPath('/bankcard')
  await app.expectNoText(/^工商银行/)
})

test("allows one try in the older check of a company's account, not counting texts that are no numbers", async () => {
  const app = await openScreen('bankcard', {}, { account: 'cardlord' })
  await app.tap(/^秀英公寓 信息待验证/)
  await app.tap('确认提交')
  await app.expectToast('收款金额不能为空!')
  await app.type('验证金额(元)：', 'O.29')
  await app.tap('确认提交')
  await app.expectToast('输入有误,示例:0.01')
  await app.type('验证金额(元)：', '0.3')
  await app.tap('确认提交')
  await app.expectToast('验证金额不正确')
  await app.type('验证金额(元)：', '0.29')
  await app.tap('确认提交')
  expect(app.sent('AuthService/BindPublicVerify')).toMatchObject([{ cardnum: '44201500100050002201', transfee: '30' }])

  await app.tap('返回')
  await app.tap(/^秀英公寓/)
  await app.type('验证金额(元)：', '0.29')
  await app.tap('确认提交')
  await app.expectPath('/publicsuccess')
})

test('changes a receiving card', async () => {
  const app = await openScreen('bindingmodify', { key: '6222020200000012101', phoneno: '13800000001' })
  await app.type('银行卡：', number)
  await app.typeCode()
  await app.tap('确认修改')
  await app.expectText('4403071975****0013')
  await app.tap('确认修改该银行卡账号')
  await app.tap('确定')
  await app.expectPath('/bindingsuccess')
  const [request] = app.sent('AuthService/BindPrivate')
  expect(request).toMatchObject({ cardnum: number, realname: '陈建国', identitynum: '440307197503120013' })
  expect(request).not.toHaveProperty('bankinfo')
})
