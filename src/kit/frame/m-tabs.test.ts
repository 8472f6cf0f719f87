/*
 * Mounts the tabs with reactive props and changes these step by step, so each step starts from the
 * tab that the last one left selected. Taps, the disabled state and the prop are covered in turn.
 */
import { screen } from '@tests/app'
import { visitHost } from '@tests/host'
import { tab } from '@tests/person'
import { expect, it, vi } from 'vitest'
import { h, reactive } from 'vue'
import MTabs from './m-tabs.vue'

const active = () => screen().getByRole('tab', { selected: true }).element().textContent

it('selects tabs by taps and by prop, and refuses taps while disabled', async () => {
  const tabClick = vi.fn()
  const refused = vi.fn()
  const props = reactive({ list: [] as { id: number, name: string }[], currentIndex: 1, disabled: false })
  await visitHost(() => h(MTabs<{ id: number, name: string }>, { ...props, onTabClick: tabClick, onDisabled: refused }))
  // The tabs arrive after mounting, when `currentIndex` is already 1, so the second one must be
  // selected as soon as it exists.
  props.list = ['全部', '待付款', '待发货', '待收货', '已完成', '售后退款', '已取消'].map((name, id) => ({ id, name }))
  await expect.element(tab('待付款')).toHaveAttribute('aria-selected', 'true')

  await tab('售后退款').click()
  expect(tabClick).toHaveBeenCalledExactlyOnceWith({ id: 5, name: '售后退款', index: 5 })
  expect(active()).toBe('售后退款')

  props.disabled = true
  // Waits until the disabled state is drawn, because the direct click that follows doesn't wait
  // for anything.
  await expect.element(tab('全部')).toHaveAttribute('aria-disabled', 'true')
  ;(tab('全部').element() as HTMLElement).click()
  expect(refused).toHaveBeenCalledOnce()
  expect(tabClick).toHaveBeenCalledOnce()
  expect(active()).toBe('售后退款')

  // Still disabled: only taps are refused, not a change by the prop.
  props.currentIndex = 6
  await expect.poll(active).toBe('已取消')
  // The line is under the active tab, and the tab is visible.
  const [line, label] = ['i', '[aria-selected=true]'].map(selector => screen().element().querySelector(`[role=tablist] ${selector}`)!)
  await expect.poll(() => line.getBoundingClientRect().left - label.getBoundingClientRect().left).toBeCloseTo(0, 0)
  await expect.poll(() => label.getBoundingClientRect().right).toBeLessThan(innerWidth + 1)
})
