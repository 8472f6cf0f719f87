/*
 * Turns a "buy now" request into the checkout that pricing and ordering share. `buyNow` looks up
 * the spec, address and wish. `priceEndpoint` only calculates from that, while `createEndpoint`
 * places the order, so both work from the same reading of the input.
 */
import type { Choice } from '../books/orders'
import type { User } from '../books/users'
import type { Call, Numeric } from '../route'
import type { World } from '../world'
import { findSpec } from '../books/goods'
import { wishOf, yuan } from '../books/money'
import { placeOrders, priceChoices } from '../books/orders'
import { regionPrice } from '../records/orders'
import { find, post } from '../route'

// What the checkouts of several areas have in common.

export type Checkout = Parameters<typeof placeOrders>[2]

export interface BuyNow {
  /** The spec; every checkout calls it the goods. */
  goodsId: Numeric
  number: Numeric
  addressId: Numeric
  dePrices?: Parameters<typeof wishOf>[0]
  remark?: string
}

/**
 * Only the user's own addresses are searched, so another user's id is treated like an unknown one.
 */
export function addressOf(world: World, user: User, id: Numeric) {
  return find(world.addresses.filter(({ userId }) => userId === user.id), id, '收货地址')
}

/**
 * Builds exactly one choice. Callers with another kind of order spread the result and override
 * `kind` afterwards.
 */
export function buyNow({ world, user }: Pick<Call, 'world' | 'user'>, { goodsId, number, addressId, dePrices, remark }: BuyNow): Checkout {
  const choices: Choice[] = [{ ...findSpec(world, goodsId), count: Number(number) }]
  return { kind: 'eCommerce', choices, address: addressOf(world, user, addressId), wish: wishOf(dePrices), remark }
}

/**
 * A single choice means a single shop, so the first part's bill is the whole price.
 */
export const priceNow = (user: User, { choices, address, wish }: Checkout) => priceChoices(user, choices, address, wish)[0].bill

export function priceEndpoint(path: string) {
  return post<BuyNow>(path, call => regionPrice(priceNow(call.user, buyNow(call, call.input)), call.user))
}

/**
 * Answers with the group code, not the order's id, which is what the client gets to refer to the
 * new order.
 */
export function createEndpoint(path: string) {
  return post<BuyNow>(path, (call) => {
    const [{ bill, groupCode }] = placeOrders(call.world, call.user, buyNow(call, call.input))
    return { price: yuan(bill.cash), groupOrderCode: groupCode }
  })
}
