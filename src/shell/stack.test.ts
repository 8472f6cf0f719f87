import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { route, screen, visit } from '../../tests/app'

test('opens the home tab, and a screen by its address with the home tab beneath', async () => {
  await visit('/pages/mine/vip/currVip?name=a%26b')
  expect(route()).toBe('pages/mine/vip/currVip')
  history.back()
  await expect.poll(route).toBe('pages/tabbar/local')
  await expect.element(page.getByRole('navigation', { name: '主导航' })).toBeVisible()
  await expect.element(screen()).toBeVisible()
})
