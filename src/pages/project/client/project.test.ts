/*
 * Follows a buyer from a project's detail page through the spec sheet and the order page to
 * payment. createProject prepares the world, the specs and the delivery ways, and buy takes the
 * shortest way to the order page. The tests then compare the amounts on screen with the requests
 * sent and the orders stored. They cover payment in cash, from the balance, of a deposit alone,
 * and of a deposit in cash with the rest from the balance.
 */
import { createWorld } from '@sandbox/world'
import { route, screen, visit } from '@tests/app'
import { deduct, payButton, payCash } from '@tests/checkout'
import { button, expectMessage, me, tab } from '@tests/person'
import { expect, it } from 'vitest'

const BASE = '/app/project/projectOrder'
const DETAIL = '/pages/project/client/goods/detail'

/** Creates a project with these specs. Prices and deposits are in yuan. */
function createProject(specs: [price: number, stock: number, deposit?: number][], ways: (1 | 2)[] = [2]) {
  const world = createWorld()
  // Empties the orders so that the checks below see only the order placed by the test.
  world.orders = []
  Object.assign(me(world).wallet, { use: 5000, money: 200_000, offset: 0 })
  const goods = world.goods.find(({ kind }) => kind === 'project')!
  goods.project!.ways = ways
  // Yuan become cents, so a price of 200 is stored as 20000. Ids count up from 900 and names from
  // 第1种; the incomes are 500, 1000, 1500 and so on.
  goods.specs = specs.map(([price, stock, deposit = 0], index) => ({ ...goods.specs[0], id: 900 + index, specsName: `第${index + 1}种`, price: price * 100, stock, deposit: deposit * 100, income: (index + 1) * 500 }))
  return { world, goods, url: `${DETAIL}?id=${goods.id}` }
}

async function buy() {
  await button('立即购买').click()
  await screen().getByRole('dialog').getByRole('button', { name: '立即购买' }).click()
  await expect.poll(route).toBe('pages/project/client/goods/order')
}
const expectText = (text: string) => expect.element(screen().getByText(text, { exact: true }).first()).toBeVisible()

it('shows the cheapest price and orders the first spec in stock', async () => {
  // The first spec is dearer and sold out, and the other two cost the same. Choosing by price
  // alone could not tell them apart, so the second must win by its position.
  const { world, goods, url } = createProject([[300, 0], [200, 7], [200, 9]])
  me(world).vipCode = 'vip4'
  await visit(url, { world, signedIn: true })
  await expectText('200')
  // Matches the third spec's income of 1500 cents, the highest of the three, although the second
  // spec is ordered.
  await expectText('15元')
  await button('关注').click()
  await expect.element(button('已关注')).toBeVisible()

  await button('立即购买').click()
  const sheet = screen().getByRole('dialog')
  await expect.element(sheet.getByRole('button', { pressed: true })).toHaveTextContent('第2种')
  // The limit is 1 although 7 are in stock.
  await expect.element(sheet.getByRole('spinbutton')).toHaveAttribute('aria-valuemax', '1')
  await sheet.getByRole('button', { name: '立即购买' }).click()
  await expect.poll(route).toBe('pages/project/client/goods/order')
  await expectText('应付现金：¥200')
  await screen().getByLabelText('核销电话').fill('13900000000')
  await payButton().click()
  await payCash()
  await expectMessage('支付成功')

  const request = { deliveryType: 2, projectSquareId: goods.shopId, projectId: 901, number: 1, projectSpecItem: '第2种' }
  // The price is calculated once with the buyer's own number and once more after another number is
  // typed. projectId 901 is the second spec, 900 plus its index 1.
  expect(world.requestInputs(`${BASE}/nowCalculatePrice`)).toEqual(['13800000001', '13900000000'].map(buyerMobile => expect.objectContaining({ ...request, buyerMobile })))
  expect(world.requestInputs(`${BASE}/buyNowSubmitOrder`)).toEqual([expect.objectContaining({ ...request, buyerMobile: '13900000000', remark: '' })])
  // A cash payment sends type 20, while the order paid wholly from the balance below sends 99. The
  // id is the order's group code.
  expect(world.requestInputs(`${BASE}/payOrder`)).toEqual([{ payType: 20, id: world.orders[0].groupCode }])
  expect(world.orders).toMatchObject([{ status: 30, receiver: { mobile: '13900000000' } }])
  expect(goods.specs[1].stock).toBe(6)
  // The route has no leading slash, so it is cut from the page's path.
  await expect.poll(route).toBe(DETAIL.slice(1))
})

it('needs an address for delivery, and pays an order from the balance', async () => {
  const { world, url } = createProject([[200, 7]], [1, 2])
  const [address] = world.addresses
  // The address is taken away before the visit and put back later, so that the order page first
  // meets a buyer without one.
  world.addresses = []
  await visit(url, { world, signedIn: true })
  await buy()
  await expectText('应付现金：¥200')
  await tab('物流配送').click()
  await expect.element(payButton()).toBeDisabled()
  await expectText('请先选择地址')
  // Still only the request from opening the page: no price is asked for while the address is
  // missing.
  expect(world.requestInputs(`${BASE}/nowCalculatePrice`)).toHaveLength(1)

  world.addresses = [address]
  // Sets the chosen address directly in the store, which saves a trip to the address page.
  $store.sysConfig.updateChooseReceiveAddress(address)
  await expectText('免运费')
  await deduct('使用余额')
  await expectText('应付现金：¥0')
  await payButton().click()
  await expectMessage('支付成功')
  expect(world.requestInputs(`${BASE}/payOrder`)).toEqual([{ payType: 99, id: world.orders[0].groupCode }])
  // A paid order for delivery gets status 31, where an order used at the venue gets 30.
  expect(world.orders).toMatchObject([{ status: 31, receiver: { address: address.addressDetail } }])
})

it('charges only the deposit', async () => {
  const { world, url } = createProject([[1000, 7, 300]])
  await visit(url, { world, signedIn: true })
  await buy()
  await expectText('应付定金：¥300')
  await expectText('剩余尾款：¥700')
  // The project has a single delivery way, so there is nothing to choose between.
  expect(screen().getByRole('tab').elements()).toEqual([])
  await payButton().click()
  await payCash()
  await expectMessage('支付成功')
  expect(world.payments.at(-1)).toMatchObject({ cents: 30_000, state: 'paid' })
  // 700 of the 1000 yuan are still owed, so the order stays at 20 instead of reaching 30.
  expect(world.orders).toMatchObject([{ status: 20 }])
})

it('completes the payment if the balance covers all but the deposit', async () => {
  const { world, url } = createProject([[1500, 7, 300]])
  await visit(url, { world, signedIn: true })
  await buy()
  await deduct('使用余额')
  // The balance takes 1200 of the 1500 yuan, and the deposit of 300 remains to be paid in cash.
  // Nothing is owed afterwards, so the order goes straight to status 30.
  await expectText('应付现金：¥300')
  await payButton().click()
  await payCash()
  await expectMessage('支付成功')
  expect(world.orders).toMatchObject([{ status: 30 }])
})
