/*
 * Sends the same redeem request as three different users and checks the answer and the order's
 * status after each stage.
 */
import { expect, it } from 'vitest'
import { asking } from '../testing'
import { createWorld } from '../world'

const [OWNER, STRANGER, CASHIER] = ['13800000001', '13800000005', '13800000019']

it('a code is redeemed by whoever works in the selling shop, once; not by the buyer, nor by staff without that right', async () => {
  const world = createWorld()
  const order = world.orders.find(({ kind, status }) => kind === 'supermarket' && status === 31)!
  const shop = world.shops.find(({ id }) => id === 3011)!
  // Moves the order to shop 3011, so that access depends on this shop and its company.
  order.shopId = shop.id
  const redeem = (mobile: string) => asking(world, mobile)('/supermarket/shopSupermarketOrder/scanConfirm', { qrCode: order.pickupCode }, 'GET')

  const keeper = world.subjects.find(({ id }) => id === shop.businessId)!
  // Clears the company's owner, so that nobody gets in through the former `ownerId`.
  Object.assign(keeper, { ownerId: 0 })
  expect(await redeem(OWNER)).toMatchObject({ code: 500 })
  expect(await redeem(STRANGER)).toMatchObject({ code: 500 })
  // Refused attempts must leave the order open.
  expect(order.status).toBe(31)
  expect(await redeem(CASHIER)).toMatchObject({ code: 200, data: { id: order.id } })
  // This cashier has just succeeded, so the refusal comes from the code being used up, not from a
  // missing right.
  expect(await redeem(CASHIER)).toMatchObject({ code: 500 })
  expect(order.status).toBe(50)
})
