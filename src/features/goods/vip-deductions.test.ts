/*
 * Checks the deduction texts at two levels: the component mounted alone with fixed prices, and
 * whole goods screens in a sandbox world whose data the test changes midway.
 */
import { createWorld } from '@sandbox/world'
import { route, screen, visit } from '@tests/app'
import { visitHost } from '@tests/host'
import { me, row } from '@tests/person'
import { expect, it } from 'vitest'
import { h } from 'vue'
import VipDeductions from './vip-deductions.vue'

it('rounds deductions down to whole cents', async () => {
  // 100 - 88.888 = 11.112 gives 11.11, and 0.005 gives 0. In floating point 19.9 - 18.8 falls just
  // below 1.1, so plain truncation would give 1.09. The last pair shows that prices may be
  // strings.
  const levels = [[100, 88.888], [10, 9.995], [19.9, 18.8], ['16.90', '15']].map(([price, vipPrice]) => ({ price, vipPrice }))
  await visitHost(() => h(VipDeductions, { levels }))
  await expect.poll(() => screen().getByRole('listitem').elements().map(({ textContent }) => textContent))
    .toEqual(['11.11', '0', '1.1', '1.9'].map(amount => `${amount}可用抵扣金`))
})

it.each([
  ['area', 'areaSpecialty/goods/detail'],
  ['community', 'community/client/supermarket/goods/detail'],
])('updates the deduction after a membership upgrade: %s', async (kind, path) => {
  const world = createWorld()
  const goods = world.goods.find(goods => goods.kind === kind)!
  goods.specs = [{ ...goods.specs[0], price: 10_000, deductible: 1000 }]
  me(world).vipCode = 'vip1'
  await visit(`/pages/${path}?goodsId=${goods.id}`, { world, signedIn: true })
  await expect.element(screen().getByText(/^当前可抵扣/)).toBeVisible()
  await row('联营会员').click()
  await expect.poll(route).toBe('pages/mine/vip/currVip')
  // Changed while the membership screen is open, so going back must show the new level's amount.
  me(world).vipCode = 'vip4'
  history.back()
  await expect.element(screen().getByText('当前可抵扣10元')).toBeVisible()
})
