/*
 * Exercises the supermarket checkout for pickup and delivery. Each test starts with a new world,
 * and `checkOut` stores the goods and address that the screen reads before it opens. The tests
 * then switch modes, change the address through the store and hold or lose replies, comparing the
 * cash shown with the recorded price, order and map requests. The base sum is 3 × 4 = 12 yuan, to
 * which a delivery adds its fee.
 */
import { setFreight } from '@sandbox/testing'
import { createWorld } from '@sandbox/world'
import { route, screen, visit } from '@tests/app'
import { payButton, payCash } from '@tests/checkout'
import { button, expectMessage, me, row } from '@tests/person'
import { beforeEach, expect, it } from 'vitest'

const ORDER = '/app/supermarket/shopSupermarketOrder'
const PRICE = `${ORDER}/nowCalculatePrice`
const MAP = '/v3/geocode/geo'

let world: ReturnType<typeof createWorld>
beforeEach(() => {
  world = createWorld()
  world.orders = []
  // The sandbox counts in hundredths of a yuan. The wallet is filled so that the balance can't be
  // what stops a payment.
  Object.assign(me(world).wallet, { use: 5000, money: 50_000, offset: 0 })
})

/** Opens the checkout with three pieces at 4 yuan each; the delivery costs 5 yuan. */
async function checkOut({ address = world.addresses[0] as object | null, fee = 5 } = {}) {
  const shop = world.shops.find(({ id }) => id === 3010)!
  setFreight(world, shop.id, fee)
  const { specs: [spec] } = world.goods.find(({ shopId }) => shopId === shop.id)!
  // 400 in the world is the same price as the 4 yuan in the stored goods below; the two must agree
  // for the expected sums to hold.
  Object.assign(spec, { price: 400, stock: 9 })
  const { id, shopName, tep, address: shopAddress, lat, lon } = shop
  const supermarketOrderGoodsInfo = { id: spec.id, name: '茉莉花茶', goodsImg: '/media/tea.jpg', price: 4, buyNum: 3, storeInfo: { id, shopName, tep, shopAddress, lat, lon }, shopSelfPickupAddress: { id, address: '仓库后门' } }
  await visit('/pages/supermarket/goods/order', { world, signedIn: true, stored: { supermarketOrderGoodsInfo, VLM_DEFAULT_RECEIVE_ADDRESS: address } })
  return { goodsId: spec.id, number: 3, moveShopId: id, selfPickupAddressId: id, buyerMobile: me(world).mobile }
}

const expectCash = (amount: string) => expect.element(screen().getByText(`应付现金：¥${amount}`, { exact: true })).toBeVisible()
const mode = (name: string) => screen().getByRole('radio', { name })
/**
 * Reads the label's parent, so the result is the label and its amount in one string, such as
 * "配送金额¥5".
 */
const freight = () => screen().getByText('配送金额').element().parentElement!.textContent

it('prices a pickup at once, and orders it when an address is chosen', async () => {
  // Without a default address, and with none stored, the checkout opens with no address at all.
  world.addresses[0].isDefault = 0
  const choice = await checkOut({ address: null })
  await expectCash('12')
  await expect.element(screen().getByText('仓库后门')).toBeVisible()
  await payButton().click()
  await expectMessage('请先选择地址')
  await expect.element(row('请先选择地址')).toBeVisible()

  // Sets the address in the store directly, in place of a visit to the address list.
  $store.sysConfig.updateChooseReceiveAddress({ ...world.addresses[1] })
  await payButton().click()
  await payCash()
  await expectMessage('支付成功')
  const place = { lat: '', lon: '' }
  // The first price was requested before an address was chosen, so it has empty coordinates and no
  // `addressId`.
  expect(world.requestInputs(PRICE)[0]).toMatchObject({ ...choice, ...place, deliveryType: 2 })
  expect(world.requestInputs(PRICE)[0]).not.toHaveProperty('addressId')
  // A pickup order still names the chosen address, but its coordinates stay empty.
  expect(world.requestInputs(`${ORDER}/buyNowSubmitOrder`)).toMatchObject([{ ...choice, ...place, deliveryType: 2, addressId: 2002, goodsImg: '/media/tea.jpg', remark: '' }])
  // Three pieces at 400 make 1200, and a pickup adds no freight.
  expect(world.orders).toMatchObject([{ status: 20, receiver: { mobile: choice.buyerMobile }, bill: { freight: 0, cash: 1200 } }])
  await expect.poll(route).toBe('pages/tabbar/local')
  expect(localStorage.getItem('supermarketOrderGoodsInfo')).toBeNull()
})

it('says that the first price is loading when a deduction is tapped', async () => {
  // Must be set up before the checkout opens, because the first price is requested right away.
  const releaseReply = world.holdReply(PRICE)
  await checkOut()
  await row('用消费金').click()
  await expectMessage('金额计算中，请稍后')
  releaseReply()
  await expectCash('12')
})

it('prices a delivery for the current address', async () => {
  const choice = await checkOut()
  await expectCash('12')
  const releaseReply = world.holdReply(PRICE)
  await mode('配送').click()
  // The first request priced the pickup on opening, the second prices the delivery. Waiting for it
  // makes sure that the taps below fall into the loading time.
  await expect.poll(() => world.requestInputs(PRICE)).toHaveLength(2)
  // The buyer can't change the order while its price loads.
  for (const change of [mode('到店'), row('西湖区'), row('用消费金')]) {
    await change.click()
    await expectMessage('金额计算中，请稍后')
  }
  // The tap on "到店" during loading must not have switched the mode.
  await expect.element(mode('配送')).toBeChecked()
  releaseReply()
  await expectCash('17')
  expect(freight()).toBe('配送金额¥5')

  await mode('到店').click()
  await expectCash('12')
  $store.sysConfig.updateChooseReceiveAddress({ ...world.addresses[1] })
  await mode('配送').click()
  await expectCash('17')
  const priceRequests = world.requestInputs(PRICE)
  // 2 stands for pickup and 3 for delivery. Every switch asks for a new price, even for a mode
  // that was priced before.
  expect(priceRequests.map(({ deliveryType }) => deliveryType)).toEqual([2, 3, 2, 3])
  expect(priceRequests.at(-1)).toMatchObject({ ...choice, addressId: 2002, lon: expect.stringMatching(/^120\./), lat: expect.stringMatching(/^30\./) })
  // The map is asked once for each of the two delivery addresses, and not for the pickups.
  expect(world.requestInputs(MAP).map(({ address }) => address)).toEqual(world.addresses.slice(0, 2).map(({ addressDetail }) => addressDetail))
})

it('shows no amounts for a delivery without an address', async () => {
  world.addresses[0].isDefault = 0
  await checkOut({ address: null, fee: 0 })
  await expectCash('12')
  await mode('配送').click()
  await expectCash('--')
  expect(screen().getByText('请先选择地址').elements()).toHaveLength(4)
  await expect.element(payButton()).toBeDisabled()

  // The address lookup fails first, so choosing an address brings no price until the buyer taps
  // "重新计算".
  world.fault(MAP, { lost: true })
  $store.sysConfig.updateChooseReceiveAddress({ ...world.addresses[0] })
  await button('重新计算').click()
  await expectCash('12')
  // A fee of 0 shows as free delivery and not as "¥0", and the total stays at 12.
  expect(freight()).toBe('配送金额免邮')
  // One request priced the pickup and one the final delivery. Neither the missing address nor the
  // failed lookup may send another.
  expect(world.requestInputs(PRICE)).toHaveLength(2)
})
