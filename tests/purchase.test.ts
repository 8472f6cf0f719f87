/*
 * Plays two whole purchases against a sandbox server: one from the home tab to the receipt of the
 * parcel, one from the refund request to the refunded wallet. Each test creates its own `world`
 * and passes it to every `visit`, so the app can be reopened while the server keeps its orders.
 * The merchant's steps are called directly on `world` between the buyer's taps.
 */
import { MINUTE } from '@sandbox/time'
import { createWorld } from '@sandbox/world'
import { expect, it } from 'vitest'
import { pressBack } from '@/shell/backPress'
import { route, screen, visit } from './app'
import { payButton, payCash } from './checkout'
import { answer, button, expectMessage, row } from './person'

const go = async (to: string) => await expect.poll(route).toBe(to)

it('buys goods from the home tab, tracks the parcel and receives it', async () => {
  const world = createWorld()
  // Without seeded orders, the first entry is later certain to be the one bought here.
  world.orders = []
  await visit('/pages/tabbar/local', { world, signedIn: true })

  await screen().getByRole('button', { name: /当前可抵扣/ }).first().click()
  await go('pages/buyGoods/goods/detail')
  await button('立即购买').first().click()
  // The screen behind has a button of the same name, so the search is limited to the dialog.
  await screen().getByRole('dialog').getByRole('button', { name: '立即购买' }).click()
  await go('pages/buyGoods/goods/order')

  await row('浙江省').click()
  await go('pages/mine/set/address/list')
  await row('滨江区').click()
  await go('pages/buyGoods/goods/order')
  await payButton().click()
  await payCash()
  await expectMessage('支付成功')
  await go('pages/buyGoods/goods/detail')
  const [order] = world.orders
  expect(order.status).toBe(20)

  const openOrder = async () => {
    await visit(`/pages/mine/order/shop/detail?id=${order.id}`, { world, signedIn: true })
    await expect.element(screen().getByText(order.lines[0].name)).toBeVisible()
  }
  world.merchant.advanceOrder(order.id)
  await openOrder()
  await button('查看物流').click()
  await go('pages/commonUse/logistics/logistics')
  pressBack()
  await go('pages/mine/order/shop/detail')
  await button('确认收货').click()
  await expect.poll(() => order.status).toBe(50)
})

it('refunds an order once after the merchant approves', async () => {
  const world = createWorld()
  const [{ wallet }] = world.users
  const order = world.orders.find(({ kind, goodsKind, status }) => kind === 'eCommerce' && goodsKind === 'mall' && status === 20)!
  // With a single order left, the first refund button must belong to it.
  world.orders = [order]
  world.refunds = []
  await visit('/pages/tabbar/mine', { world, signedIn: true })
  await button('申请退款').first().click()
  await go('pages/mine/order/shop/refund')
  await button('提交退款申请').click()
  await answer()
  await go('pages/tabbar/mine')

  // A copy, because the refund changes this same `wallet` object. Without it, the last check would
  // compare the object with itself.
  const before = { ...wallet }
  const [refund] = world.refunds
  world.merchant.decideRefund(refund.id, true)
  world.advanceClock(2 * MINUTE)
  await visit(`/pages/mine/order/shop/Refund/lists?id=${refund.id}`, { world, signedIn: true })
  await expect.element(screen().getByText('您的退款申请处理成功', { exact: false })).toBeVisible()
  expect(refund.state).toBe(93)
  expect(wallet).not.toEqual(before)
})
