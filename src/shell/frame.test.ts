/*
 * Checks in a browser how a screen recovers from a rendering error, and which swipes count as
 * going back.
 */
import { Capacitor } from '@capacitor/core'
import { route } from '@tests/app'
import { visitHost } from '@tests/host'
import { button, drag } from '@tests/person'
import { expect, it, vi } from 'vitest'
import { page } from 'vitest/browser'
import { defineComponent, h, ref } from 'vue'

it('offers a retry and a way back when a screen can\'t be rendered', async () => {
  const record = ref<{ lines?: string[] }>({ lines: ['茶'] })
  // The rejected promise comes from an event handler, so the screen must stay as it is.
  const List = defineComponent(() => () => h('button', { onClick: () => Promise.reject(new Error('refused')) }, record.value.lines!.join()))
  await visitHost(() => h('div', [h(List)]))
  await button('茶').click()
  await expect.element(button('茶')).toBeVisible()

  // Without `lines`, the next rendering throws at `join`.
  record.value = {}
  await expect.element(button('返回')).toBeVisible()
  // The data is repaired first, because a retry renders the same component with the current
  // record.
  record.value = { lines: ['米'] }
  await button('重新加载').click()
  await expect.element(button('米')).toBeVisible()

  record.value = {}
  await button('返回').click()
  await expect.poll(route).toBe('pages/tabbar/local')
})

it('goes back after a swipe from the left edge on an iPhone', async () => {
  const phone = [vi.spyOn(Capacitor, 'isNativePlatform').mockReturnValue(true), vi.spyOn(Capacitor, 'getPlatform').mockReturnValue('ios')]
  await visitHost(() => h('p', '茶'))
  const target = page.getByText('茶').element()
  // Drags 120 pixels to the right and `up` pixels upwards.
  const swipe = (from: number, up = 0) => drag(target, [from, 600], [from + 120, 600 - up])
  // Starts too far from the edge to count.
  swipe(90)
  // A left thumb scrolls near the edge.
  swipe(5, 300)
  expect(route()).toBe('pages/host')
  swipe(5)
  expect(route()).toBe('pages/tabbar/local')
  phone.forEach(mock => mock.mockRestore())
})
