// The data that the service starts with. Nothing is random, and dates are relative to today.
import type { World } from './world'
import { addLeases } from './seed/leaseSamples'
import { addMeters } from './seed/meterSamples'
import { monitoringSample } from './seed/monitoringSample'
import { addAccounts } from './seed/people'
import { articles, notices } from './seed/publications'
import { addCommands, addMessages, addOpenOrders, addPayments, addSharedCosts } from './seed/historySamples'
import { addTariffs } from './seed/tariffSamples'
import { addTower } from './seed/tower'

export { accountsToTry } from './seed/people'

/**
 * Builds a new world at each call. The empty lists come first, because the steps below push into
 * them and look up what earlier steps have added.
 */
export function seed(): World {
  const world: World = {
    accounts: [],
    tokens: new Map(),
    oldestApp: { jsCode: 9, versionCode: 0 },
    meters: [],
    tariffs: [],
    fixModes: [],
    tasks: [],
    relays: [],
    fees: [],
    orders: [],
    addresses: [],
    rooms: [],
    agreements: [],
    questions: [],
    roomPayments: [],
    walletChanges: [],
    concentrators: [],
    pushes: [],
    notices: notices(),
    articles,
    versions: [{ versioncode: 109, updateforce: 0 }],
    appNotice: {
      cn_isshow: 'false',
      en_isshow: 'false',
      cn_title: '商城上线',
      cn_value: '智能锁、电表配件，房东专享价，点击进入商城',
      en_title: 'The shop is open',
      en_value: 'Smart locks and meter parts at a price for landlords. Tap to visit.',
      cn_url: '/shop',
    },
    resets: new Map(),
    bankSmsCodes: new Map(),
    analyses: new Map(),
    monitoring: monitoringSample(),
    onSms: () => undefined,
    nothingBoundAsRefusal: false,
    emptyListsAsText: false,
    // Smaller ids are for samples that name their own.
    nextId: 2000,
  }
  // Accounts and tariffs must precede the meters: a meter takes its tenant from `accounts` by name
  // and needs a tariff of its landlord for `priceid`. A missing tenant would only leave the meter
  // empty, a missing tariff throws.
  addAccounts(world)
  addTariffs(world)
  addMeters(world)
  // Must run before the payments, since last month's recharge looks for a fee created two months
  // ago.
  addSharedCosts(world)
  addPayments(world, world.meters)
  addOpenOrders(world)
  addCommands(world)
  addMessages(world)
  addTower(world)
  // Goes through the rooms present by now, so rooms added later would get no lease.
  addLeases(world)
  return world
}
