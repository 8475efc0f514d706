import { expect, test } from 'vitest'
import type { Block } from '@/app/common/components/documentBlocks'
import { usageNotice } from './usageNotice'

test.each([
  { role: 20, title: undefined, sections: 4, clauses: 8, refund: '退押金标准8.1.1' },
  { role: 21, title: 'Ostrel使用须知（出租方功能使用须知）', sections: 5, clauses: 10, refund: '退押金标准10.1.1' },
  { role: 22, title: 'Ostrel使用须知（承租方功能使用须知）', sections: 5, clauses: 9, refund: undefined },
])('role $role reads its own version', ({ role, title, sections, clauses, refund }) => {
  const notice = usageNotice(role)
  const findBlockWith = (key: string) =>
    notice.find(block => Object.hasOwn(block as object, key)) as Record<string, Block> | undefined
  const headings = notice.flatMap(block => (typeof block === 'object' && 'heading' in block ? block.heading : []))

  expect(findBlockWith('title')?.title).toBe(title)
  expect(headings).toHaveLength(1 + sections)
  expect(notice).toContainEqual(expect.objectContaining({ text: headings.slice(1).join('\n') }))
  expect(notice).toContainEqual(expect.stringMatching(`^${clauses}\\. `))
  expect(notice).not.toContainEqual(expect.stringMatching(`^${clauses + 1}\\. `))
  expect(findBlockWith('caption')?.caption).toBe(refund)
})

test.each([15, null])('role %j has no terms of use', role => {
  expect(usageNotice(role)).toEqual([])
})
