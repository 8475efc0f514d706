import { expect, test } from 'vitest'
import { go } from '@/app/router'
import { openScreen } from '../../../../tests/openScreen'

const isBlank = () => {
  const canvas = document.querySelector('canvas')!
  return !canvas
    .getContext('2d')!
    .getImageData(0, 0, canvas.width, canvas.height)
    .data.some(value => value > 0)
}

test('draws a chart for each number from 1 to 20, and nothing for others', async () => {
  await openScreen('canvas', { caseId: '03' })
  await expect.poll(isBlank).toBe(true)
  for (let caseId = 1; caseId <= 20; caseId++) {
    await go('canvas', { caseId: String(caseId) })
    await expect.poll(isBlank, { message: `chart ${caseId}` }).toBe(false)
  }
  await go('canvas', { caseId: '21' })
  await expect.poll(isBlank).toBe(true)
})
