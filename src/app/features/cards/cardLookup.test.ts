import { expect, test, vi } from 'vitest'
import { effectScope, ref } from 'vue'
import { useCardLookup } from './cardLookup'

type Answer = { validated: boolean; bank?: string; cardType?: string }
const asked: { cardnum: string; answer: (answer: Answer) => void; fail: () => void }[] = []
vi.mock('@/app/store', () => ({
  useStore: () => ({
    VN_GetBankInfo: ({ cardnum }: { cardnum: string }) =>
      new Promise((answer, fail) => asked.push({ cardnum, answer, fail: () => fail('lost') })),
  }),
}))

const icbc = { validated: true, bank: 'ICBC', cardType: 'DC' }

function open(options: Parameters<typeof useCardLookup>[1], typed = '') {
  vi.useFakeTimers()
  asked.length = 0
  const number = ref(typed)
  const scope = effectScope()
  const { bank } = scope.run(() => useCardLookup(() => number.value, options))!
  const type = (length: number) => (number.value = '6222020200001234567'.slice(0, length))
  const settled = () => vi.advanceTimersByTimeAsync(0)
  return { bank, type, settled, scope }
}

test('only an answer for the number as it stands tells the bank', async () => {
  const { bank, type, settled } = open({ from: 10 })
  type(9)
  expect(asked).toHaveLength(0)
  type(10)
  type(11)
  asked[1]!.answer(icbc)
  await settled()
  expect(bank.value).toEqual({ bank: 'ICBC', cardType: 'DC', bankname: '工商银行' })
  asked[0]!.answer({ ...icbc, bank: 'CCB' })
  await settled()
  expect(bank.value?.bank).toBe('ICBC')
  type(12)
  expect(bank.value).toBeUndefined()
  asked[2]!.answer({ ...icbc, validated: false })
  await settled()
  expect(bank.value).toBeUndefined()
})

test('a lost answer is asked for again, for as long as the page is there', async () => {
  const { bank, type, settled, scope } = open({ from: 16 })
  type(19)
  asked[0]!.fail()
  await vi.advanceTimersByTimeAsync(3000)
  expect(asked).toHaveLength(2)
  asked[1]!.answer({ ...icbc, bank: 'NEWBANK' })
  await settled()
  expect(bank.value).toEqual({ bank: 'NEWBANK', cardType: 'DC', bankname: '' })

  type(18)
  scope.stop()
  asked[2]!.fail()
  await vi.advanceTimersByTimeAsync(9000)
  expect(asked).toHaveLength(3)
})

test('the bank of a stored card is shown even if the service does not confirm the number', async () => {
  const { bank, settled } = open({ stored: true }, '6222')
  asked[0]!.answer({ ...icbc, validated: false })
  await settled()
  expect(bank.value?.bankname).toBe('工商银行')
})
