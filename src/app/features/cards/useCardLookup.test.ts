import { expect, test, vi } from 'vitest'
import { effectScope, ref } from 'vue'
import { useCardLookup } from './useCardLookup'

type Answer = { validated: boolean; bank?: string; cardType?: string }
const lookups: { cardnum: string; answer: (answer: Answer) => void; fail: () => void }[] = []
vi.mock('@/app/store', () => ({
  useStore: () => ({
    VN_GetBankInfo: ({ cardnum }: { cardnum: string }) =>
      new Promise((answer, fail) => lookups.push({ cardnum, answer, fail: () => fail('lost') })),
  }),
}))

const icbc = { validated: true, bank: 'ICBC', cardType: 'DC' }

function open(options: Parameters<typeof useCardLookup>[1], typed = '') {
  vi.useFakeTimers()
  lookups.length = 0
  const number = ref(typed)
  const scope = effectScope()
  const { bank } = scope.run(() => useCardLookup(() => number.value, options))!
  const type = (length: number) => (number.value = '6222020200001234567'.slice(0, length))
  const flushPromises = () => vi.advanceTimersByTimeAsync(0)
  return { bank, type, flushPromises, scope }
}

test('takes the bank only from the reply for the current number', async () => {
  const { bank, type, flushPromises } = open({ minLength: 10 })
  type(9)
  expect(lookups).toHaveLength(0)
  type(10)
  type(11)
  lookups[1]!.answer(icbc)
  await flushPromises()
  expect(bank.value).toEqual({ bank: 'ICBC', cardType: 'DC', bankname: '工商银行' })
  lookups[0]!.answer({ ...icbc, bank: 'CCB' })
  await flushPromises()
  expect(bank.value?.bank).toBe('ICBC')
  type(12)
  expect(bank.value).toBeUndefined()
  lookups[2]!.answer({ ...icbc, validated: false })
  await flushPromises()
  expect(bank.value).toBeUndefined()
})

test('repeats a failed lookup until the user leaves the page', async () => {
  const { bank, type, flushPromises, scope } = open({ minLength: 16 })
  type(19)
  lookups[0]!.fail()
  await vi.advanceTimersByTimeAsync(3000)
  expect(lookups).toHaveLength(2)
  lookups[1]!.answer({ ...icbc, bank: 'NEWBANK' })
  await flushPromises()
  expect(bank.value).toEqual({ bank: 'NEWBANK', cardType: 'DC', bankname: '' })

  type(18)
  scope.stop()
  lookups[2]!.fail()
  await vi.advanceTimersByTimeAsync(9000)
  expect(lookups).toHaveLength(3)
})

test('shows the bank of a stored card even if the service does not confirm the number', async () => {
  const { bank, flushPromises } = open({ isStored: true }, '6222')
  lookups[0]!.answer({ ...icbc, validated: false })
  await flushPromises()
  expect(bank.value?.bankname).toBe('工商银行')
})
