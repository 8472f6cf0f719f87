/*
 * Tests the community store from the goods list and the bag to a paid order, including lost
 * replies, changes from another phone and sold-out goods. Each test starts with a new world
 * without orders and with a filled wallet, and `open` leads to the store of a chosen community.
 * The helpers find controls by their accessible names, and the tests compare what the app shows
 * with the bags, orders and requests in the shared world.
 */
import type { World } from '@sandbox/world'
import { createWorld } from '@sandbox/world'
import { route, screen, visit } from '@tests/app'
import { deduct, payButton, payCash } from '@tests/checkout'
import { answer, button, expectMessage, me } from '@tests/person'
import { beforeEach, expect, it } from 'vitest'
import { page } from 'vitest/browser'

const ORDER = '/app/community/communityShopOrder'
/** The store of the first community. */
const SHOP = 7811
/**
 * Has no leading slash because `route` reports it that way; `open` adds the slash for navigation.
 */
const STORE = 'pages/community/client/supermarket/store/index'

let world: World
beforeEach(() => {
  world = createWorld()
  world.orders = []
  // The sums are in cents, so ¥50 in `use` is enough to cover the order of ¥29.97 in the first
  // test.
  Object.assign(me(world).wallet, { use: 5000, money: 50_000, offset: 0 })
})

async function open(communityIndex = 0) {
  await visit('/pages/tabbar/local', { world, signedIn: true })
  $store.community.updateChooseCommunityData(world.communities[communityIndex])
  $navigateToPage(`/${STORE}`)
  await expect.poll(route).toBe(STORE)
}

const card = (name: string) => screen().getByRole('article').filter({ hasText: name })
/**
 * The count is part of the button's name, so finding `bag(3)` also proves that the app counts
 * three pieces.
 */
const bag = (count: number) => screen().getByRole('button', { name: `购物袋，${count}件商品`, exact: true })
/**
 * Expects the bag to be open already, since the button tapped here belongs to it.
 */
async function checkOut() {
  await button('立即购买').click()
  await expect.poll(route).toBe('pages/community/client/supermarket/store/order')
}
/**
 * Gives one number for each line of the bag, so `[3]` is a single line with three pieces, not
 * three lines.
 */
const bagNumbers = () => world.bags.map(({ number }) => number)

it('adds goods from the list and the detail, then orders the whole bag', async () => {
  const [milk] = world.goods.filter(({ shopId, storeCategoryId }) => shopId === SHOP && storeCategoryId === 7822)
  // With 999 cents, three pieces cost 2997, a sum that would reveal a rounding error.
  milk.specs[0].price = 999
  await open()
  // The server adds the goods, but its reply is lost.
  world.fault('/app/community/communityBags/add', { lost: true, carriedOut: true })
  await card(milk.name).getByRole('button', { name: '加入购物袋' }).click()
  await expect.element(bag(1)).toBeVisible()

  await button(milk.name).click()
  await expect.poll(route).toBe('pages/community/client/supermarket/goods/detail')
  await button('加入购物袋').click()
  // The stepper goes from 1 to 2. Together with the piece whose reply was lost, the bag then holds
  // 1 + 2 = 3.
  document.querySelector<HTMLElement>('.van-stepper__plus')!.click()
  await screen().getByRole('dialog').getByRole('button', { name: '加入购物袋' }).click()
  await expectMessage('购物袋+2')
  // On the detail screen, a tap on the bag leads back to the store.
  await bag(3).click()
  await expect.poll(route).toBe(STORE)
  await expect.element(card(milk.name).getByRole('status')).toHaveTextContent('3')
  // Both ways of adding must end in the same line of the bag.
  expect(bagNumbers()).toEqual([3])

  await bag(3).click()
  await checkOut()
  await expect.element(screen().getByText('应付现金：¥29.97', { exact: true })).toBeVisible()
  // No amount is given, and the deduction covers the whole 29.97.
  await deduct('用消费金')
  await expect.element(screen().getByText('应付现金：¥0', { exact: true })).toBeVisible()
  await payButton().click()
  await expectMessage('支付成功')
  await expect.poll(route).toBe(STORE)
  expect(world.orders).toMatchObject([{ kind: 'community', status: 20, shopId: 7811, receiver: { mobile: me(world).mobile }, bill: { goods: 2997, use: 2997, cash: 0 } }])
  // Although no cash is due, the order still needs one payment request, here with `payType` 99.
  expect(world.requestInputs(`${ORDER}/payOrder`)).toEqual([{ payType: 99, orderNo: world.orders[0].orderNo }])
  await expect.element(bag(0)).toBeVisible()
  // The stored bag id must be gone after the payment, or a later visit could refer to a bag that
  // has been ordered.
  expect(localStorage.getItem('communitySupermarketCartId')).toBeNull()
})

it('adds goods again after another phone has removed them from the bag', async () => {
  const [goods] = world.goods.filter(({ shopId }) => shopId === SHOP)
  await open()
  $navigateToPage(`/pages/community/client/supermarket/goods/detail?goodsId=${goods.id}`)
  await expect.poll(route).toBe('pages/community/client/supermarket/goods/detail')
  // If the bag can't be read, nothing is added, and the next tap asks nothing.
  await button('加入购物袋').click()
  // The request is set to fail after the dialog has opened, so the failure hits the tap that adds
  // the goods.
  world.fault('/app/community/communityBags/getCommunityBags', { lost: true })
  await screen().getByRole('dialog').getByRole('button', { name: '加入购物袋' }).click()
  await expectMessage('服务器维护中，无法请求')
  await screen().getByRole('dialog').getByRole('button', { name: '关闭' }).click()
  // The first pass ends by emptying the bag in the world without telling the app. The second pass
  // must then create a new line with one piece instead of raising the number of a line that is
  // gone.
  for (let piece = 0; piece < 2; piece++) {
    await button('加入购物袋').click()
    await screen().getByRole('dialog').getByRole('button', { name: '加入购物袋' }).click()
    // The dialog closes when the goods have been added, so the bag isn't read too early.
    await expect.element(screen().getByRole('dialog')).not.toBeInTheDocument()
    expect(bagNumbers()).toEqual([1])
    world.bags = []
  }
})

it('shows an empty bag for a community without a store', async () => {
  await open(3)
  await expect.element(screen().getByText('该社区暂时没有便利店')).toBeVisible()
  await bag(0).click()
  await button('立即购买').click()
  await expectMessage('购物袋还没有商品哦')
  // Without a store there is no bag to ask for, so opening the empty bag must not send a request.
  expect(world.requestInputs('/app/community/communityBags/getCommunityBags')).toEqual([])
})

it('loads a failed price again and pays the order in cash', async () => {
  const [{ specs: [spec] }] = world.goods.filter(({ shopId }) => shopId === SHOP)
  world.bags = [{ id: 1, userId: me(world).id, specId: spec.id, number: 1 }]
  await open()
  // Makes the first price calculation fail. The order screen then offers to load it again, and
  // payment continues from there.
  world.fault(`${ORDER}/bagsCalculatePrice`, { lost: true })
  await bag(1).click()
  await checkOut()
  await button('重新加载').click()
  await payButton().click()
  await payCash()
  await expectMessage('支付成功')
  await expect.poll(route).toBe(STORE)
  // Without deductions, the full price of the one piece is paid in cash, in cents on both sides.
  expect(world.orders).toMatchObject([{ status: 20, bill: { cash: spec.price } }])
})

it('marks goods that are out of stock after a refused order', async () => {
  const [{ specs: [scarce] }, { specs: [other] }] = world.goods.filter(({ shopId }) => shopId === SHOP)
  // Two lines with two pieces each, which is why the bag shows 4.
  world.bags = [scarce, other].map(({ id: specId }, index) => ({ id: index + 1, userId: me(world).id, specId, number: 2 }))
  await open()
  await bag(4).click()
  await checkOut()
  // The stock drops after the order screen has opened, so the app can learn about it only from the
  // refused order.
  scarce.stock = 1
  await payButton().click()
  await expectMessage('商品库存不足')
  await answer()
  await button('返回').click()
  await bag(4).click()
  // The locator is evaluated again at each use, so its count falls to 0 as soon as the line loses
  // the warning.
  const scarceLine = page.getByRole('group').filter({ hasText: '库存不足，剩1件' })
  await expect.poll(() => scarceLine.elements().length).toBe(1)
  // One piece less makes 2 - 1 = 1, which the remaining stock covers.
  await scarceLine.getByRole('button', { name: '减少' }).click()
  await expect.poll(() => scarceLine.elements().length).toBe(0)
  expect(world.orders).toEqual([])
})
