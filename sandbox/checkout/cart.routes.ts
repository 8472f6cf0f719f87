/*
 * Keeps the cart and turns chosen lines into a checkout. Requests read the cart through
 * `ownLines`, which hides other people's lines and goods no longer on sale, while deletions work
 * on `world.cart` itself. Pricing and ordering share `checkoutFromCart`, so both read a request in
 * the same way; a placed order then takes its lines out of the cart.
 */
import type { Checkout, Choice } from '../orders/placing'
import type { User } from '../people/users'
import type { Call, Numeric } from '../route'
import type { World } from '../world'
import { CHANNEL_NAMES, findSpec, isOnSale } from '../goods/goods'
import { specRecord } from '../goods/goods.records'
import { priceBaskets } from '../orders/placing'
import { del, get, post, refuse } from '../route'
import { pickupPlaceOf } from '../shops/convenience'
import { readWish, sum } from '../wallet/money'
import { cartPriceRecord, findOwnAddress, placeOrderEndpoint } from './endpoints'

/**
 * Lines whose goods are off sale are only hidden: they stay in `world.cart` and show again if the
 * goods return.
 */
const ownLines = (world: World, user: User) => world.cart.filter(({ userId, specId }) => userId === user.id && isOnSale(world, specId))

/**
 * `goodsId` carries the id of a spec, which is what `findSpec` looks up.
 */
interface CartRow { goodsId: Numeric, number: Numeric }

function addToCart(world: World, user: User, { goodsId, number }: CartRow) {
  const { spec } = findSpec(world, goodsId)
  // One spec has one visible line for each user, so adding it again raises the number instead of
  // making a second line.
  const line = ownLines(world, user).find(({ specId }) => specId === spec.id)
  // What lies in the cart counts towards the stock: with 48 there and 50 in stock, adding 2 passes
  // and adding 3 is refused.
  const count = (line?.number ?? 0) + Number(number)
  // Written as a negated comparison so that NaN is refused along with zero and negative numbers.
  if (!(Number(number) > 0) || count > spec.stock)
    refuse('商品库存不足')
  if (line)
    line.number = count
  else
    world.cart.push({ cartId: world.nextId(), userId: user.id, specId: spec.id, number: count })
}

function chosenItems(world: World, user: User, ids: Numeric[]): Choice[] {
  // Ids may arrive as text, so they are made numbers before the comparison.
  const lines = ownLines(world, user).filter(({ cartId }) => ids.map(Number).includes(cartId))
  // Fewer lines than ids means that one is gone, off sale or someone else's. An id sent twice is
  // refused too, as it finds a single line.
  if (!lines.length || lines.length < ids.length)
    refuse('购物车已更新，请重新选择商品')
  return lines.map(({ specId, number }) => ({ ...findSpec(world, specId), count: number }))
}

interface CartCheckout { cartId: Numeric[], dePrices: Parameters<typeof readWish>[0], addressId?: Numeric, deliveryType?: Numeric, buyerMobile?: string }

/**
 * Returns a reader for one kind, which looks at the cart anew on each call.
 */
function checkoutFromCart(kind: Checkout['kind']) {
  // For delivery type 2 a missing mobile becomes empty text rather than undefined, so the checkout
  // still carries a `pickupMobile`; other types leave it undefined.
  return ({ world, user, input }: Call<CartCheckout>): Checkout => ({
    kind,
    choices: chosenItems(world, user, input.cartId),
    address: input.addressId ? findOwnAddress(world, user, input.addressId) : undefined,
    pickupMobile: Number(input.deliveryType) === 2 ? input.buyerMobile ?? '' : undefined,
    wish: readWish(input.dePrices),
  })
}

/** The endpoints for the price and the order of chosen cart lines. An order removes its lines from the cart. */
function cartCheckoutEndpoints(kind: Checkout['kind'], pricePath: string, createPath: string) {
  // Built only for its `handle`, which the second endpoint below wraps to clear the cart
  // afterwards.
  const orderEndpoint = placeOrderEndpoint(createPath, checkoutFromCart(kind))
  return [
    post<CartCheckout>(pricePath, call => cartPriceRecord(call.user, priceBaskets(call.world, call.user, checkoutFromCart(kind)(call)))),
    post<CartCheckout>(createPath, (call) => {
      const reply = orderEndpoint.handle(call)
      // Runs after the order is placed, so a refusal thrown there keeps the cart. No check of the
      // user is needed, because `chosenItems` has accepted only the caller's own lines.
      call.world.cart = call.world.cart.filter(({ cartId }) => !call.input.cartId.map(Number).includes(cartId))
      return reply
    }),
  ]
}

export default [
  get('/app/region/appRegionGoodsCart/getCartNumber', ({ world, user }) => sum(ownLines(world, user).map(({ number }) => number))),
  get('/app/region/appRegionGoodsCart/getCart', ({ world, user, input: { shopId } }) => {
    // Each line gains its `goods`, `spec` and `shop`. The shop filter compares text and lets
    // everything through when no `shopId` is given.
    const lines = ownLines(world, user).map(line => ({ ...line, ...findSpec(world, line.specId) })).filter(({ shop }) => !shopId || `${shop.id}` === shopId)
    // Type 4 is the convenience store; every other type falls into the first group, so no shop is
    // lost or listed twice.
    const groups = [{ typeName: '电商', isOf: (type: number) => type !== 4 }, { typeName: '便利店', isOf: (type: number) => type === 4 }]
    return Object.fromEntries(groups.flatMap(({ typeName, isOf }) => {
      // The set leaves each shop once, however many lines it has.
      const shops = [...new Set(lines.map(({ shop }) => shop).filter(({ type }) => isOf(type)))]
      const cartInfoList = shops.map(shop => ({
        shopId: shop.id,
        shopName: shop.shopName,
        shopSelfPickupAddress: pickupPlaceOf(world, shop),
        shopGoodsList: lines.filter(line => line.shop === shop).map(({ cartId, number, goods, spec }) => {
          // `specsName` is taken out of the record because it is sent as `specValue` instead.
          const { specsName, ...record } = specRecord(goods, spec, user)
          return { ...record, cartId, number, specValue: specsName, channelName: CHANNEL_NAMES[goods.kind] }
        }),
      }))
      // `flatMap` removes one level, hence the double brackets around the pair. A group without
      // shops adds no entry, so its key is missing from the reply.
      return shops.length ? [[typeName, { typeName, cartInfoList }]] : []
    }))
  }),
  post<CartRow>('/app/region/appRegionGoodsCart/addCart', ({ world, user, input }) => addToCart(world, user, input)),
  post<CartRow[]>('/app/region/appRegionGoodsCart/addCartList', ({ world, user, input }) => input.forEach(row => addToCart(world, user, row))),
  post('/app/region/appRegionGoodsCart/updateCartNum', ({ world, user, input }) => {
    // Lines of other users or off sale count as missing here.
    const line = ownLines(world, user).find(({ cartId }) => cartId === Number(input.id)) ?? refuse('商品已不在购物车中')
    const number = Number(input.number)
    // Also refuses NaN, which a plain `number < 1` would let pass.
    if (!(number >= 1))
      refuse('至少购买一件')
    // The new number replaces the old one, so it is compared with the stock by itself.
    if (number > findSpec(world, line.specId).spec.stock)
      refuse('商品库存不足')
    line.number = number
  }),
  del<Numeric[]>('/app/region/appRegionGoodsCart/deleteById', ({ world, user, input }) => {
    // Drops a line only if it is the caller's and its id is listed; foreign ids are ignored
    // without an error.
    world.cart = world.cart.filter(({ userId, cartId }) => userId !== user.id || !input.map(Number).includes(cartId))
  }),
  del('/app/region/appRegionGoodsCart/deleteCart', ({ world, user }) => {
    // Works on the whole cart, so the caller's hidden lines go as well.
    world.cart = world.cart.filter(({ userId }) => userId !== user.id)
  }),

  cartCheckoutEndpoints('eCommerce', '/app/region/appRegionOrder/cartCalculatePrice', '/app/region/appRegionOrder/submitOrder'),
  cartCheckoutEndpoints('supermarket', '/app/supermarket/shopSupermarketOrder/cartCalculatePrice', '/app/supermarket/shopSupermarketOrder/submitOrder'),
].flat()
