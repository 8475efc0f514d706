import { expect, test } from 'vitest'
import { Edition } from '@/app/features/edition/edition'
import { sectionsFor } from './rows'

const everybody = ['我的钱包', 'Wi-Fi电表网络配置', '二维码下载', '智能客服', '帮助', '服务协议', '检查更新']
const prices = ['充值金额设置', '电价设置', '水价设置']
/** The test ignores all other rows. */
const knownLabels = new Set([...everybody, ...prices, '固定消费模式设置', 'IMEI录入'])

test.each([
  ['a landlord', 21, Edition.Domestic, prices],
  ['a landlord abroad', 21, Edition.Abroad, ['固定消费模式设置', ...prices]],
  ['a tenant abroad', 22, Edition.Abroad, []],
  ['a dealer', 20, Edition.Domestic, []],
  ['an admin', 15, Edition.Abroad, ['IMEI录入']],
  ['a user without a role', null, Edition.Abroad, []],
])('shows %s only the rows that fit the role, the edition and the phone', (_, role, edition, own) => {
  const rows = (isIOS: boolean) => sectionsFor({ role, edition, isIOS }).flat()
  const labels = (ios: boolean) => rows(ios).flatMap(({ label }) => (knownLabels.has(label) ? [label] : []))
  expect(labels(false)).toEqual([...everybody.slice(0, 2), ...own, ...everybody.slice(2)])
  expect(labels(true)).toEqual(labels(false).slice(0, -1))
})
