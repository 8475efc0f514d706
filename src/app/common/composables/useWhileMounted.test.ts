import { expect, test, vi } from 'vitest'
import { effectScope } from 'vue'
import { useWhileMounted } from './useWhileMounted'

test('drops replies after the user has left the screen', async () => {
  const screen = effectScope()
  const whileMounted = screen.run(useWhileMounted)!
  await expect(whileMounted(Promise.resolve('in time'))).resolves.toBe('in time')

  const onLateReply = vi.fn()
  void whileMounted(Promise.resolve('late')).then(onLateReply)
  void whileMounted(Promise.reject('late')).catch(onLateReply)
  screen.stop()
  await new Promise(resolve => setTimeout(resolve))
  expect(onLateReply).not.toHaveBeenCalled()
})
