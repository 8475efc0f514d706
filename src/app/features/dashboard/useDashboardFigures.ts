import { reactive, ref } from 'vue'
import { toNormalFixed } from '@/app/filters'
import { loadPushReceiver } from '@/app/features/messages/pushReceiver'
import { Menutype } from '@/app/resources'
import { useStore } from '@/app/store'
import { succeeded } from '@/app/store/call'
import { asNumber } from '@/app/util/asNumber'
import { getFullMonth } from '@/app/util/dates'

export const formatAmount = (value: unknown) => (asNumber(value) ? toNormalFixed(value) : '--')
export const formatCount = (value: unknown) => (asNumber(value) ? String(value) : '--')

export function useDashboardFigures() {
  const store = useStore()
  const figures = reactive({
    money: '--',
    energy: '--',
    tenants: '--',
    meters: '--',
    waterMeters: '--',
    messages: '--',
    /** The landlord's figures count until then: "2026-05", "04", "10:30". */
    asOf: undefined as { month: string; day: string; time: string } | undefined,
  })
  const isLoading = ref(true)
  const [starttime, endtime] = getFullMonth()
  const month = { starttime, endtime }

  async function loadCounts(systemid: number) {
    const reply = await store.AC_CountList({ systemid })
    if (!succeeded(reply)) return
    figures.tenants = formatCount(reply.tenantcount)
    figures.meters = formatCount(reply.metercount)
    figures.waterMeters = formatCount(reply.watercount)
  }

  async function loadLandlordFigures(systemid: number) {
    const reply = await store.AC_MonthMoneyAndPower({ ...month, datatype: 2, systemid })
    if (!succeeded(reply)) return
    figures.energy = formatAmount(reply.monthUseEnergy)
    figures.money = formatAmount(reply.monthReceiveMoney)
    const [day = '', time = ''] = String(reply.endTime ?? '').split(' ')
    if (day) figures.asOf = { month: day.slice(0, 7), day: day.slice(8, 10), time: time.slice(0, 5) }
  }

  async function loadEnergy(systemid: number) {
    const reply = await store.AC_AccountPointEnergyStatistics({ ...month, datatype: 2, systemid })
    if (succeeded(reply)) figures.energy = formatAmount(reply.value?.importenergy)
  }

  async function loadMoney(systemid: number) {
    if (systemid === Menutype.Admin) return
    const reply = await store.AC_MonthRecvMoney({ ...month, status: 4, systemid })
    if (succeeded(reply)) figures.money = formatAmount(reply.totalamount)
  }

  /** Counts the messages that were pushed to this phone. */
  async function loadMessages(devicetype: number) {
    const receiver = await loadPushReceiver()
    const reply = receiver && (await store.AC_GeTuiHistoryList({ ...receiver, devicetype, pageSize: 1 }))
    if (succeeded(reply)) figures.messages = formatCount(reply.TotalItemCount)
  }

  return {
    figures,
    /** True until all figures but the messages have loaded. */
    isLoading,
    loadMessages,
    async load(role: number) {
      const monthRequests = role === Menutype.Landlord ? [loadLandlordFigures(role)] : [loadEnergy(role), loadMoney(role)]
      await Promise.all([loadCounts(role), ...monthRequests])
      isLoading.value = false
    },
  }
}
