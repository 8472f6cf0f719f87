import type { Checkout, Choice } from '../orders/placing'
import type { User } from '../people/users'
import type { Call, Numeric } from '../route'
import type { World } from '../world'
import { CHANNEL_NAMES, findSpec, isOnSale } from '../goods/goods'
import { specRecord } from '../goods/goods.records'
import { priceBaskets } from '../orders/placing'
import { del, get, post, refuse } from '../route'
import { pickupPlaceOf } from '../shops/convenience'
import { sum, wishOf } from '../wallet/money'
import { cartPriceRecord, findOwnAddress, placeOrderEndpoint } from './endpoints'

const own = (world: World, user: User) => world.cart.filter(({ userId, specId }) => userId === user.id && isOnSale(world, specId))

interface Row { goodsId: Numeric, number: Numeric }

function add(world: World, user: User, { goodsId, number }: Row) {
  const { spec } = findSpec(world, goodsId)
  const line = own(world, user).find(({ specId }) => specId === spec.id)
  const count = (line?.number ?? 0) + Number(number)
  if (!(Number(number) > 0) || count > spec.stock)
    refuse('商品库存不足')
  if (line)
    line.number = count
  else
    world.cart.push({ cartId: world.nextId(), userId: user.id, specId: spec.id, number: count })
}

/** The chosen lines, as goods to buy. */
function chosen(world: World, user: User, ids: Numeric[]): Choice[] {
  const lines = own(world, user).filter(({ cartId }) => ids.map(Number).includes(cartId))
  if (!lines.length || lines.length < ids.length)
    refuse('购物车已更新，请重新选择商品')
  return lines.map(({ specId, number }) => ({ ...findSpec(world, specId), count: number }))
}

interface CartCheckout { cartId: Numeric[], dePrices: Parameters<typeof wishOf>[0], addressId?: Numeric, deliveryType?: Numeric, buyerMobile?: string }

function fromCart(kind: Checkout['kind']) {
  return ({ world, user, input }: Call<CartCheckout>): Checkout => ({
    kind,
    choices: chosen(world, user, input.cartId),
    address: input.addressId ? findOwnAddress(world, user, input.addressId) : undefined,
    pickupMobile: Number(input.deliveryType) === 2 ? input.buyerMobile ?? '' : undefined,
    wish: wishOf(input.dePrices),
  })
}

/** Pricing and ordering what is in the cart. What was ordered leaves it. */
function cartCheckout(kind: Checkout['kind'], pricePath: string, createPath: string) {
  const create = placeOrderEndpoint(createPath, fromCart(kind))
  return [
    post<CartCheckout>(pricePath, call => cartPriceRecord(call.user, priceBaskets(call.world, call.user, fromCart(kind)(call)))),
    post<CartCheckout>(createPath, (call) => {
      const reply = create.handle(call)
      call.world.cart = call.world.cart.filter(({ cartId }) => !call.input.cartId.map(Number).includes(cartId))
      return reply
    }),
  ]
}

export default [
  get('/app/region/appRegionGoodsCart/getCartNumber', ({ world, user }) => sum(own(world, user).map(({ number }) => number))),
  get('/app/region/appRegionGoodsCart/getCart', ({ world, user, input: { shopId } }) => {
    const lines = own(world, user).map(line => ({ ...line, ...findSpec(world, line.specId) })).filter(({ shop }) => !shopId || `${shop.id}` === shopId)
    const groups = [{ typeName: '电商', isOf: (type: number) => type !== 4 }, { typeName: '便利店', isOf: (type: number) => type === 4 }]
    return Object.fromEntries(groups.flatMap(({ typeName, isOf }) => {
      const shops = [...new Set(lines.map(({ shop }) => shop).filter(({ type }) => isOf(type)))]
      const cartInfoList = shops.map(shop => ({
        shopId: shop.id,
        shopName: shop.shopName,
        shopSelfPickupAddress: pickupPlaceOf(world, shop),
        shopGoodsList: lines.filter(line => line.shop === shop).map(({ cartId, number, goods, spec }) => {
          const { specsName, ...record } = specRecord(goods, spec, user)
          return { ...record, cartId, number, specValue: specsName, channelName: CHANNEL_NAMES[goods.kind] }
        }),
      }))
      return shops.length ? [[typeName, { typeName, cartInfoList }]] : []
    }))
  }),
  post<Row>('/app/region/appRegionGoodsCart/addCart', ({ world, user, input }) => add(world, user, input)),
  post<Row[]>('/app/region/appRegionGoodsCart/addCartList', ({ world, user, input }) => input.forEach(row => add(world, user, row))),
  post('/app/region/appRegionGoodsCart/updateCartNum', ({ world, user, input }) => {
    const line = own(world, user).find(({ cartId }) => cartId === Number(input.id)) ?? refuse('商品已不在购物车中')
    const number = Number(input.number)
    if (!(number >= 1))
      refuse('至少购买一件')
    if (number > findSpec(world, line.specId).spec.stock)
      refuse('商品库存不足')
    line.number = number
  }),
  del<Numeric[]>('/app/region/appRegionGoodsCart/deleteById', ({ world, user, input }) => {
    world.cart = world.cart.filter(({ userId, cartId }) => userId !== user.id || !input.map(Number).includes(cartId))
  }),
  del('/app/region/appRegionGoodsCart/deleteCart', ({ world, user }) => {
    world.cart = world.cart.filter(({ userId }) => userId !== user.id)
  }),

  cartCheckout('eCommerce', '/app/region/appRegionOrder/cartCalculatePrice', '/app/region/appRegionOrder/submitOrder'),
  cartCheckout('supermarket', '/app/supermarket/shopSupermarketOrder/cartCalculatePrice', '/app/supermarket/shopSupermarketOrder/submitOrder'),
].flat()
