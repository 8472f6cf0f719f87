/*
 * Runs the higo tab in a browser against a simulated server and checks its category tabs, refresh,
 * specialties and recovery after a network loss. Tests act through taps and drags, then compare
 * the visible cards with the requests the world has recorded. Replies can be held or replaced
 * through the world before the action that triggers them, so that order matters.
 */
import type { World } from '@sandbox/world'
import { createWorld } from '@sandbox/world'
import { route, screen, settled, visit } from '@tests/app'
import { drag, expectMessage, tab } from '@tests/person'
import { expect, it } from 'vitest'

const GOODS = '/app/mall/mallPageGoods'
const CATEGORIES = '/app/mall/mallCategory'

const requestsTo = (world: World, path: string) => world.requests.filter(request => request.path === path)
/**
 * Cards in hidden panels may stay in the document, so checkVisibility limits the result to what
 * the user can see.
 */
const cards = () => Array.from(document.querySelectorAll('[data-route="pages/tabbar/higo"] .waterfall-card')).filter(card => card.checkVisibility()).map(card => card.textContent)

/** Pulls the list down to refresh it. */
const pullToRefresh = () => drag(document.querySelector('[data-route="pages/tabbar/higo"] .strip')!, [100, 100], [100, 700])

it('ignores late goods of another category', async () => {
  const world = await visit('/pages/tabbar/higo')
  await expect.element(tab('食品')).toBeVisible()
  expect(requestsTo(world, GOODS)).toEqual([])
  // Has to be set before the tap on 食品, so that the held reply belongs to the category the user
  // leaves next.
  const releaseReply = world.holdReply(GOODS)
  await tab('食品').click()
  await tab('家居').click()
  await expect.element(screen().getByText('锅具厨具')).toBeVisible()
  await expect.poll(() => cards().join()).toContain('锅')
  releaseReply()
  // Gives the late reply time to be handled; without this wait the check below would pass before
  // the goods could appear.
  await settled()
  expect(cards().join()).not.toContain('坚果')
})

it('refreshes the category, or returns to the showcase if it was removed', async () => {
  const world = await visit('/pages/tabbar/higo')
  await tab('食品').click()
  await expect.poll(() => requestsTo(world, GOODS).length).toBe(1)
  pullToRefresh()
  await expect.poll(() => requestsTo(world, GOODS).length).toBe(2)
  await expect.element(tab('食品')).toHaveAttribute('aria-selected', 'true')

  // The next category reply no longer contains 食品, so the selected tab disappears during the
  // refresh.
  world.fault(CATEGORIES, { data: [{ id: 1, name: '新品', sub: [] }] })
  pullToRefresh()
  await expect.element(tab('首页')).toHaveAttribute('aria-selected', 'true')
  // Still two requests, one from the tap and one from the first pull: the removed category's goods
  // are not asked for again.
  expect(requestsTo(world, GOODS).length).toBe(2)
  world.fault(GOODS, { data: { datas: [] } })
  await tab('新品').click()
  await expect.element(screen().getByText('新品类商品筹备中')).toBeVisible()
})

it('loads specialties by landform and asks visitors to sign in', async () => {
  const world = await visit('/pages/tabbar/higo')
  await tab('县域特产').click()
  await expect.poll(() => cards().length).toBeGreaterThan(0)
  await tab('高原').click()
  const { input } = requestsTo(world, '/app/region/appRegionGoods/selectGoodsByCity').at(-1)!
  expect(input).toMatchObject({ current: '1', size: '10' })
  await expect.poll(() => cards().length).toBeGreaterThan(0)
  document.querySelector<HTMLElement>('[data-route="pages/tabbar/higo"] .waterfall-card button')!.click()
  await expect.poll(route).toBe('pages/login/login')
})

it('loads the categories when the phone is online again', async () => {
  const world = createWorld()
  world.fault(CATEGORIES, { status: 500 })
  await visit('/pages/tabbar/higo', { world })
  await expectMessage('错误码:500')
  // The categories failed once with status 500. Waiting for the network type to become none makes
  // sure the app has noticed the loss before the online event arrives.
  dispatchEvent(new Event('offline'))
  await expect.poll(() => $store.sysConfig.getNetworkType).toBe('none')
  dispatchEvent(new Event('online'))
  await expect.element(tab('食品')).toBeVisible()
})
