import { expect, test, vi } from 'vitest'
import { effectScope } from 'vue'
import { useWhileMounted } from './whileMounted'

test('an answer arrives as long as the screen is there', async () => {
  const screen = effectScope()
  const whileHere = screen.run(useWhileMounted)!
  await expect(whileHere(Promise.resolve('in time'))).resolves.toBe('in time')

  const late = vi.fn()
  void whileHere(Promise.resolve('late')).then(late)
  void whileHere(Promise.reject('late')).catch(late)
  screen.stop()
  await new Promise(resolve => setTimeout(resolve))
  expect(late).not.toHaveBeenCalled()
})
