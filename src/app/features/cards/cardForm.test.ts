import { expect, test } from 'vitest'
import { findFirstError } from '@/app/common/formChecks'
import { codeChecks, newCardChecks, requireCode, requireMobileNumber, requireSamePhone } from './cardForm'

const validForm = {
  realname: '陈建国',
  identitynum: '440307197503120013',
  cardnum: '6222020200001234567',
  phonenum: '13800000001',
  smscode: '123456',
  validated: true,
  codePhone: '13800000001',
}
const allChecks = [...newCardChecks, requireSamePhone, ...codeChecks]

test.each([
  [{}, undefined],
  [{ phonenum: '10000000000', codePhone: '10000000000' }, undefined],
  [{ realname: '', phonenum: '' }, '真实姓名不能为空!'],
  [{ identitynum: '' }, '身份证号不能为空!'],
  [{ cardnum: '' }, '银行卡号不能为空!'],
  [{ cardnum: '6222 0202' }, '银行卡号应为数字!'],
  [{ validated: false }, '银行卡号验证失败!'],
  [{ phonenum: '' }, '手机号不能为空!'],
  [{ phonenum: '1380000000' }, '用户(手机号)格式不正确'],
  [{ phonenum: '23800000001' }, '用户(手机号)格式不正确'],
  [{ codePhone: '' }, '与接收验证码手机号不一致!'],
  [{ smscode: '' }, '验证码不能为空!'],
  [{ smscode: '12345' }, '验证码应为6位数字!'],
  [{ smscode: '1234567' }, '验证码应为6位数字!'],
])('%j gives the error %s', (change, error) => expect(findFirstError(allChecks, { ...validForm, ...change })).toBe(error))

test('reports the first error in the order of the given checks', () => {
  const form = { ...validForm, phonenum: '1', smscode: '' }
  expect(findFirstError([requireMobileNumber, requireCode], form)).toBe('用户(手机号)格式不正确')
  expect(findFirstError([requireCode, requireMobileNumber], form)).toBe('验证码不能为空!')
})
