/*
 * Drives the payee screens against a simulated service: taps and typed text go in, and toasts,
 * paths and the recorded requests are checked. Request bodies are compared in full, since a
 * changed account is saved whole. A stub replaces the reply until it is removed, so the same form
 * can be refused first and accepted later.
 */
import { expect, test } from 'vitest'
import { openScreen } from '../../../../tests/openScreen'

test('lists, changes and deletes the accounts that receive money', async () => {
  const app = await openScreen('information')
  await app.expectText('jianguo-wx')
  await app.tap('[删除]')
  await app.tap('取消')
  await app.expectToast('取消删除')
  await app.tap('[删除]')
  await app.tap('确定')
  await app.expectToast('删除成功')
  await app.expectNoText('jianguo@example.com')
  // The cancelled dialog sent nothing, so there is one request, and it names the account by id and
  // type.
  expect(app.sent('DelBind')).toEqual([{ mainid: 1, bindtype: 1 }])

  await app.tap('[修改]')
  await app.type('绑定账号:', 'other-wx')
  await app.type('绑定实名:', '')
  await app.tap('确 定')
  await app.expectToast('绑定实名不能为空！')
  await app.type('绑定实名:', '陈小国')
  app.stub('ModifyBind', { success: 0, errmsg: 'NoBind' })
  await app.tap('确 定')
  await app.tap('确定')
  await app.expectToast('信息修改失败 无此收款信息 ')
  app.unstub('ModifyBind')
  // The form is still open with the typed values after the refusal, so the same data can be sent
  // again.
  await app.tap('确 定')
  await app.tap('确定')
  await app.expectToast('信息修改成功')
  await app.expectPath('/personconfig')
  const payee = {
    mainid: 2,
    bindtype: 2,
    bindaccount: 'other-wx',
    bindrealname: '陈小国',
    paytype: 2,
    paystatus: 1,
    restmsg: '房租',
  }
  // The refused request is recorded too. Both hold the whole account: payment type, status and
  // remark go along although the user didn't touch them.
  expect(app.sent('ModifyBind')).toEqual([payee, payee])

  // "Back" leads to the changed account, not to the form with the old one.
  await app.tap('返回')
  await app.expectPath('/information')
  await app.expectText('other-wx')
})

test('shows only the Alipay account on the older page, and lets the user add a missing one', async () => {
  const app = await openScreen('iospersonconfig', {}, { platform: 'iOS' })
  await app.expectText('jianguo@example.com')
  await app.expectNoText('jianguo-wx')
  await app.tap('[删除]')
  await app.tap('确定')
  await app.tap('[新增]')
  await app.type('绑定账号:', '13800000001')
  await app.type('绑定实名:', '陈建国')
  await app.type('备注：', '新号')
  await app.tap('确 定')
  await app.tap('确定')
  await app.expectPath('/iospersonconfig')
  expect(app.sent('AddBind')).toEqual([{ bindtype: 1, bindaccount: '13800000001', bindrealname: '陈建国', restmsg: '新号' }])
  await app.expectText('13800000001')
})

test("changes a person's account to a company's on the older page", async () => {
  const app = await openScreen('informodify', { mainid: 1, bindtype: 1, bindaccount: 'a', bindrealname: 'b', paytype: 2 })
  await app.tap(/^支付类型/)
  await app.tap('企业账户')
  await app.expectNoText('绑定实名:')
  await app.tap('确 定')
  await app.tap('确定')
  await app.expectToast('信息修改成功')
  // The name field is hidden for a company, yet the old name is still sent.
  expect(app.sent('ModifyBind')).toEqual([{ mainid: 1, bindtype: 1, bindaccount: 'a', bindrealname: 'b', paytype: 1 }])
})

test('keeps typed personal data while the older page shows another tab', async () => {
  const app = await openScreen('personconfig')
  await app.tap('个人信息')
  await app.type('身份证号:', '440307197503120013')
  await app.type('电子邮箱:', '')
  await app.tap('确 定')
  await app.expectToast('邮箱格式不正确!')
  await app.type('电子邮箱:', 'a@b.cn')
  await app.tap('收款账号')
  await app.tap('个人信息')
  await app.tap('确 定')
  await app.expectToast('用户信息修改成功')
  expect(app.sent('ModifyAccount')).toEqual([expect.objectContaining({ email: 'a@b.cn', areacode: '+86' })])
  // The typed identity number must not appear in any request, so the whole log is searched and not
  // just this one.
  expect(JSON.stringify(app.requests)).not.toContain('440307197503120013')
})
