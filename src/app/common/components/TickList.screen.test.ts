import { expect, test } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { h, reactive } from 'vue'
import { mount } from '../../../../tests/mount'
import SidePanel from './SidePanel.vue'
import TickList from './TickList.vue'

const rows = ['A栋201', 'A栋202', 'A栋203'].map((title, index) => ({ title, value: index + 1 }))

test('keeps the ticked rows when a tap beside the panel closes it', async () => {
  // The service may send as text what is a number in the list.
  const state = reactive({ show: true, ticked: ['3'] as (number | string)[] })
  mount(() =>
    h(
      SidePanel,
      { show: state.show, title: '参与公摊', 'onUpdate:show': show => (state.show = show) },
      { default: () => h(TickList, { rows, modelValue: state.ticked, 'onUpdate:modelValue': ids => (state.ticked = [...ids]) }) },
    ),
  )
  await page.getByText('A栋201').click()
  expect(state.ticked).toEqual([1, 3])
  await page.getByText('A栋203').click()
  expect(state.ticked).toEqual([1])

  const panel = page.getByRole('dialog').element()
  expect(panel.clientWidth / document.body.clientWidth).toBeCloseTo(600 / 750, 2)
  await userEvent.click(document.querySelector('.shade')!, { position: { x: 20, y: 300 } })
  expect(state).toEqual({ show: false, ticked: [1] })
})
