/*
 * Answers the requests of the shopping cart, from adding goods to placing the orders. All lines
 * lie in one list, `world.cart`, and `own` narrows it to the user before anything is read or
 * changed. A line stores only a spec's id and a count; shop, goods and price are looked up anew
 * with `findSpec`. Pricing and submitting both pass through `chosen` and the same address and
 * wish, but only submitting places orders and empties the chosen lines.
 */
import type { Choice } from '../books/orders'
import type { User } from '../books/users'
import type { Numeric } from '../route'
import type { World } from '../world'
import { CHANNELS, findSpec } from '../books/goods'
import { sum, wishOf, yuan } from '../books/money'
import { placeOrders, priceChoices } from '../books/orders'
import { pickupOf, specRecord } from '../records/goods'
import { del, get, post, refuse } from '../route'
import { addressOf } from './checkout'

/**
 * The array is new but its lines are those of `world.cart`, so setting `number` on one changes the
 * cart itself.
 */
const own = (world: World, user: User) => world.cart.filter(({ userId }) => userId === user.id)

interface Row { goodsId: Numeric, number: Numeric }

/**
 * Adds to what is already there: with 2 in the cart and a stock of 5, adding 3 gives 5 and passes,
 * while adding 4 is refused.
 */
function add(world: World, user: User, { goodsId, number }: Row) {
  const { spec } = findSpec(world, goodsId)
  // `goodsId` is looked up as a spec, so one line is kept per spec and two specs of the same goods
  // stay separate.
  const line = own(world, user).find(({ specId }) => specId === spec.id)
  const count = (line?.number ?? 0) + Number(number)
  // Written as `!(… > 0)` so that a number that can't be parsed, which becomes NaN, is refused as
  // well as zero and negatives. The check comes before any change to the cart.
  if (!(Number(number) > 0) || count > spec.stock)
    refuse('商品库存不足')
  if (line)
    line.number = count
  else
    world.cart.push({ cartId: world.nextId(), userId: user.id, specId: spec.id, number: count })
}

/** The chosen lines, as goods to buy. */
function chosen(world: World, user: User, ids: Numeric[]): Choice[] {
  // Ids may arrive as text or numbers, while `cartId` is compared as a number.
  const lines = own(world, user).filter(({ cartId }) => ids.map(Number).includes(cartId))
  // One missing line refuses the whole choice: if ids 7 and 8 are sent and 8 has been deleted, 1 <
  // 2. An id sent twice is refused too, since it matches one line.
  if (!lines.length || lines.length < ids.length)
    refuse('购物车已更新，请重新选择商品')
  return lines.map(({ specId, number }) => ({ ...findSpec(world, specId), count: number }))
}

interface Checkout { cartId: Numeric[], dePrices: Parameters<typeof wishOf>[0], addressId: Numeric }

export default [
  get('/app/region/appRegionGoodsCart/getCartNumber', ({ world, user }) => sum(own(world, user).map(({ number }) => number))),
  get('/app/region/appRegionGoodsCart/getCart', ({ world, user, input: { shopId } }) => {
    // Text is compared because `shopId` comes from the query; without it, lines of all shops
    // remain.
    const lines = own(world, user).map(line => ({ ...line, ...findSpec(world, line.specId) })).filter(({ shop }) => !shopId || `${shop.id}` === shopId)
    // Shops of type 4 go under the second heading, all others under the first, so no shop appears
    // in both. These names are also the keys of the answer.
    const groups = [{ typeName: '电商', isOf: (type: number) => type !== 4 }, { typeName: '便利店', isOf: (type: number) => type === 4 }]
    return Object.fromEntries(groups.flatMap(({ typeName, isOf }) => {
      // The set removes duplicates by object identity, as does `line.shop === shop` below. Both
      // rely on `findSpec` giving the same shop object for every line of a shop.
      const shops = [...new Set(lines.map(({ shop }) => shop).filter(({ type }) => isOf(type)))]
      const cartInfoList = shops.map(shop => ({
        shopId: shop.id,
        shopName: shop.shopName,
        shopSelfPickupAddress: pickupOf(shop),
        shopGoodsList: lines.filter(line => line.shop === shop).map(({ cartId, number, goods, spec }) => {
          // The cart calls the spec's name `specValue`, so it is taken out of the record and put
          // back under that key.
          const { specsName, ...record } = specRecord(goods, spec, user)
          return { ...record, cartId, number, specValue: specsName, channelName: CHANNELS[goods.kind] }
        }),
      }))
      // A group without shops is left out of the answer instead of appearing empty.
      return shops.length ? [[typeName, { typeName, cartInfoList }]] : []
    }))
  }),
  post<Row>('/app/region/appRegionGoodsCart/addCart', ({ world, user, input }) => add(world, user, input)),
  post<Row[]>('/app/region/appRegionGoodsCart/addCartList', ({ world, user, input }) => input.forEach(row => add(world, user, row))),
  post('/app/region/appRegionGoodsCart/updateCartNum', ({ world, user, input }) => {
    // Searches only the user's lines, so the id of someone else's line counts as not found.
    const line = own(world, user).find(({ cartId }) => cartId === Number(input.id)) ?? refuse('商品已不在购物车中')
    // Replaces the count, unlike adding, so the new number alone is compared with the stock.
    const number = Number(input.number)
    if (!(number >= 1) || number > findSpec(world, line.specId).spec.stock)
      refuse('商品库存不足')
    line.number = number
  }),
  del<Numeric[]>('/app/region/appRegionGoodsCart/deleteById', ({ world, user, input }) => {
    // Keeps a line if it belongs to someone else or wasn't named, so foreign ids in the request
    // have no effect.
    world.cart = world.cart.filter(({ userId, cartId }) => userId !== user.id || !input.map(Number).includes(cartId))
  }),
  del('/app/region/appRegionGoodsCart/deleteCart', ({ world, user }) => {
    world.cart = world.cart.filter(({ userId }) => userId !== user.id)
  }),

  post<Checkout>('/app/region/appRegionOrder/cartCalculatePrice', ({ world, user, input }) => {
    // Gives one part per shop, each with its own bill; nothing is stored here.
    const parts = priceChoices(user, chosen(world, user, input.cartId), addressOf(world, user, input.addressId), wishOf(input.dePrices))
    // Adds one amount over all parts and formats only the sum. With goods of 30 and 20 and freight
    // of 5 and 0, the order total is 55.
    const total = (of: (bill: typeof parts[0]['bill']) => number) => yuan(sum(parts.map(({ bill }) => of(bill))))
    return {
      moveShopCartInfoList: parts.map(({ shop, chosen, bill }) => ({
        shopName: shop.shopName,
        shopMobile: shop.tep,
        shopGoodsCartVoList: chosen.map(({ goods, spec, count }) => ({ img: spec.img, goodsName: goods.name, goodsSpecItem: spec.specsName, price: yuan(spec.price), goodsNumber: count })),
        shopOrderPrice: yuan(bill.goods),
        freight: yuan(bill.freight),
      })),
      totalOrderPrice: total(bill => bill.goods + bill.freight),
      totalOfferPrice: total(bill => bill.offset),
      totalUsePrice: total(bill => bill.use),
      totalAccPrice: total(bill => bill.money),
      totalRealOrderPrice: total(bill => bill.cash),
      usePrice: yuan(user.wallet.use),
      accPrice: yuan(user.wallet.money),
    }
  }),
  post<Checkout>('/app/region/appRegionOrder/submitOrder', ({ world, user, input }) => {
    // Must be read before the lines are removed below, since the choices come from the cart.
    const choices = chosen(world, user, input.cartId)
    const orders = placeOrders(world, user, { kind: 'eCommerce', choices, address: addressOf(world, user, input.addressId), wish: wishOf(input.dePrices) })
    // Runs after `placeOrders`, so a refused order leaves the cart as it was.
    world.cart = world.cart.filter(({ cartId }) => !input.cartId.map(Number).includes(cartId))
    // One checkout can place several orders. The price is their cash together, and the first
    // order's group code stands for them all.
    return { price: yuan(sum(orders.map(({ bill }) => bill.cash))), groupOrderCode: orders[0].groupCode }
  }),
]
