/*
 * Supplies the parts that checkouts share: reading a purchase request, building endpoints for
 * price, order and payment, and writing the price record of a cart. A `ReadCheckout` turns the
 * input into a `Checkout`, which goes on to `priceBaskets` or `placeOrders`. Placing returns a
 * group code, and the payment endpoint finds the orders again by it.
 */
import type { Checkout } from '../orders/placing'
import type { User } from '../people/users'
import type { Call, Numeric } from '../route'
import type { Bill } from '../wallet/money'
import type { World } from '../world'
import { findSpec } from '../goods/goods'
import { cashDue, payOrders } from '../orders/orders'
import { orderPriceRecord } from '../orders/orders.records'
import { placeOrders, priceBaskets } from '../orders/placing'
import { find, post } from '../route'
import { readWish, sum, yuan } from '../wallet/money'

export interface BuyNow {
  /** The id of the spec, although the field is called `goodsId`. */
  goodsId: Numeric
  /**
   * May come as text; `buyNowCheckout` converts it but leaves the range unchecked.
   */
  number: Numeric
  /** Missing if the buyer picks the goods up. */
  addressId?: Numeric
  dePrices?: Parameters<typeof readWish>[0]
  remark?: string
}

/**
 * Searches only the user's own addresses, so another person's id is treated like an unknown one.
 */
export function findOwnAddress(world: World, user: User, id: Numeric) {
  return find(world.addresses.filter(({ userId }) => userId === user.id), id, '收货地址')
}

/**
 * Without an address id the address stays undefined, and it is left to later steps whether that
 * will do.
 */
export function buyNowCheckout({ world, user }: Pick<Call, 'world' | 'user'>, { goodsId, number, addressId, dePrices, remark }: BuyNow): Checkout {
  const choices = [{ ...findSpec(world, goodsId), count: Number(number) }]
  return { kind: 'eCommerce', choices, address: addressId ? findOwnAddress(world, user, addressId) : undefined, wish: readWish(dePrices), remark }
}

type ReadCheckout<Input> = (call: Call<Input>, input: Input) => Checkout

/**
 * The default reader fits `BuyNow` only, and the cast hides this from the type checker: with
 * another `Input`, pass a reader as well.
 */
export function priceEndpoint<Input = BuyNow>(path: string, readCheckout: ReadCheckout<Input> = buyNowCheckout as never) {
  // Shows the first basket alone, so a reader used here should return goods of a single shop.
  return post<Input>(path, call => orderPriceRecord(priceBaskets(call.world, call.user, readCheckout(call, call.input))[0].bill, call.user))
}

export function placeOrderEndpoint<Input = BuyNow>(path: string, readCheckout: ReadCheckout<Input> = buyNowCheckout as never) {
  return post<Input>(path, (call) => {
    // Reads the checkout from the request again, so nothing depends on an earlier price request.
    const orders = placeOrders(call.world, call.user, readCheckout(call, call.input))
    // One price for all orders of the group, whose code is the same on each, so the first can
    // supply it.
    return { price: yuan(sum(orders.map(cashDue))), groupOrderCode: orders[0].groupCode }
  })
}

/** Pays all orders of one checkout together. */
export function payEndpoint(path: string) {
  return post(path, ({ world, user, input }) => {
    // An unknown code, or one of another user, leaves the group empty, and `payOrders` gets an
    // empty list.
    const group = world.orders.filter(order => order.userId === user.id && order.groupCode === input.groupOrderCode)
    return { orderInfo: payOrders(world, user, group, input.payType) }
  })
}

/**
 * `usePrice` and `accPrice` are the whole wallet balances, while the totals tell what this cart
 * would take from them.
 */
export function cartPriceRecord({ wallet }: User, baskets: ReturnType<typeof priceBaskets>) {
  // Adds up first and converts to yuan once at the end, so the sum is made on the bills' own
  // amounts.
  const total = (amountOf: (bill: Bill) => number) => yuan(sum(baskets.map(({ bill }) => amountOf(bill))))
  return {
    moveShopCartInfoList: baskets.map(({ shop, items, bill }) => ({
      shopName: shop.shopName,
      shopMobile: shop.tep,
      shopGoodsCartVoList: items.map(({ goods, spec, count }) => ({ img: spec.img, goodsName: goods.name, goodsSpecItem: spec.specsName, price: yuan(spec.price), goodsNumber: count })),
      shopOrderPrice: yuan(bill.goods),
      freight: yuan(bill.freight),
    })),
    totalOrderPrice: total(bill => bill.goods + bill.freight),
    totalOfferPrice: total(bill => bill.offset),
    totalUsePrice: total(bill => bill.use),
    totalAccPrice: total(bill => bill.money),
    totalRealOrderPrice: total(bill => bill.cash),
    usePrice: yuan(wallet.use),
    accPrice: yuan(wallet.money),
  }
}
