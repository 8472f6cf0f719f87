/*
 * Serves a community's store: its goods, the user's bag, and orders from the bag or from a chain.
 * Both kinds of order are first turned into one `Checkout`, which then goes either to
 * `priceBaskets` for a preview or to `placeOrders`. Preview and order thus run the same checks on
 * the chosen goods. Bag lines live in `world.bags`, one per user and spec, and are removed once
 * their order is placed. Amounts are cents inside and yuan in responses.
 */
import type { Checkout, Choice } from '../orders/placing'
import type { User } from '../people/users'
import type { Call, Numeric } from '../route'
import type { ShopSeed } from '../shops/shops.seed'
import type { Bill } from '../wallet/money'
import type { World } from '../world'
import { findSpec, goodsInCategory } from '../goods/goods'
import { specRecord } from '../goods/goods.records'
import { placeOrders, priceBaskets } from '../orders/placing'
import { del, find, get, post, refuse } from '../route'
import { readWish, yuan } from '../wallet/money'
import { bagOf, chainStatus, storeOf } from './communities'

const ORDER = '/app/community/communityShopOrder'

function shopRecord({ id, shopName, logo, businessInfo, address, runTime = '07:00-22:00', lat, lon }: ShopSeed) {
  return { id, name: shopName, logo, info: businessInfo, pickupAddress: address, runTime, lat, lon }
}

/** Community goods have one spec, and the app uses the goods id for it. */
function goodsRecord(world: World, id: Numeric, visitor?: User) {
  const goods = find(world.goods.filter(({ kind }) => kind === 'community'), id, '商品')
  // Takes `specsName` out of the record, as the goods have a single spec; the spec's id is
  // replaced by the goods id below.
  const { specsName: _, ...record } = specRecord(goods, goods.specs[0], visitor)
  // The amount in the visitor's bag; without a visitor no line matches and it is 0.
  const number = world.bags.find(({ userId, specId }) => userId === visitor?.id && specId === goods.specs[0].id)?.number ?? 0
  return { ...record, id: goods.id, saleNum: goods.saleNum, number }
}

/**
 * Searches the caller's lines alone, so the id of another user's line is not found.
 */
const findOwnBagLine = ({ world, user }: Call, id: Numeric) => find(world.bags.filter(({ userId }) => userId === user.id), id, '商品')

interface Order { dePrices: Parameters<typeof readWish>[0], buyerMobile?: string, remark?: string }

function checkoutOfBag({ world, user, input }: Call<Order & { bagsId: Numeric[] }>): Checkout {
  const lines = bagOf(world, user).filter(({ line }) => input.bagsId.map(Number).includes(line.id))
  // Fewer lines than requested ids means that some have left the bag since the app loaded it. The
  // whole order is refused rather than placed in part.
  if (!lines.length || lines.length < input.bagsId.length)
    refuse('购物袋已更新，请重新选择商品')
  // Drops the bag line and passes on the rest of the entry, with the line's number as the count.
  return checkout(lines.map(({ line, ...choice }) => ({ ...choice, count: line.number })), input)
}

function checkoutOfChain({ world, input }: Call<Order & { shopId: Numeric, solitaireGoodsFormList: { solitaireGoodsId: Numeric, number: Numeric }[] }>): Checkout {
  // The shop where the order is collected comes from the request, because chain goods are seeded
  // with shop id 0 and name no store themselves.
  const shop = find(world.shops, input.shopId, '店铺')
  return checkout(input.solitaireGoodsFormList.map(({ solitaireGoodsId, number }) => {
    const goods = find(world.goods, solitaireGoodsId, '商品')
    const chain = world.chains.find(({ goodsIds }) => goodsIds.includes(goods.id))
    // Goods that belong to no chain are refused like those whose chain isn't in status 2. A single
    // such item stops the whole order.
    if (!chain || chainStatus(world, chain) !== 2)
      refuse('接龙已结束')
    return { goods, spec: goods.specs[0], shop, count: Number(number) }
  }), input)
}

function checkout(choices: Choice[], { dePrices, buyerMobile = '', remark }: Order): Checkout {
  return { kind: 'community', choices, pickupMobile: buyerMobile, wish: readWish(dePrices), remark }
}

/**
 * Shows the first basket. `totalUsePrice` and `totalAccPrice` are what this order takes from the
 * wallet, `usePrice` and `accPrice` what the wallet holds. With an offset of 100, use of 200 and
 * money of 300 cents, `totalDePrice` is 6 yuan.
 */
function priceRecord({ wallet }: User, [{ shop, items, bill }]: { shop: ShopSeed, items: Choice[], bill: Bill }[]) {
  return {
    communityShop: shopRecord(shop),
    shopMobile: shop.tep,
    communityBagsVoList: items.map(({ goods, spec, count }) => ({ img: spec.img, goodsName: goods.name, price: yuan(spec.price), number: count })),
    totalOrderPrice: yuan(bill.goods + bill.freight),
    freight: yuan(bill.freight),
    totalOfferPrice: yuan(bill.offset),
    totalUsePrice: yuan(bill.use),
    usePrice: yuan(wallet.use),
    totalAccPrice: yuan(bill.money),
    accPrice: yuan(wallet.money),
    totalDePrice: yuan(bill.offset + bill.use + bill.money),
    totalRealOrderPrice: yuan(bill.cash),
  }
}

/**
 * The returned price is the cash still due after deductions, so it can be 0.
 */
function place(world: World, user: User, order: Checkout) {
  const [{ orderNo, bill }] = placeOrders(world, user, order)
  return { orderNo, price: yuan(bill.cash) }
}

export default [
  get('/app/community/communityShop/getCommunityShop', ({ world, input }) => {
    const shop = storeOf(world, input.communityInfoId)
    // A community without a store gets an empty answer instead of a refusal.
    return shop && shopRecord(shop)
  }),
  get('/app/community/communityShopGoods/communityShopGoodsUserList', ({ world, visitor, input, page }) =>
    page(goodsInCategory(world, { moveShopId: input.shopId, storeCategoryId: input.storeCategoryId }).map(({ id }) => goodsRecord(world, id, visitor)))),
  get('/app/community/communityShopGoods/communityShopGoodsUserById', ({ world, visitor, input }) => {
    const goods = find(world.goods, input.id, '商品')
    const shop = find(world.shops, goods.shopId, '店铺')
    return {
      ...goodsRecord(world, goods.id, visitor),
      loopImg: JSON.stringify(goods.media),
      goodsInfo: JSON.stringify(goods.description),
      communityShop: shopRecord(shop),
      shopMobile: shop.tep,
    }
  }),

  get('/app/community/communityBags/getCommunityBags', ({ world, user, input }) => bagOf(world, user, input.communityShopId).map(({ line, goods }) => {
    // The record's id is that of the goods. It moves to `communityGoodsId`, since `id` in a bag
    // entry names the line, which changing and deleting need.
    const { id, name, ...record } = goodsRecord(world, goods.id, user)
    return { ...record, id: line.id, communityGoodsId: id, goodsName: name, number: line.number }
  })),
  post('/app/community/communityBags/add', ({ world, user, input }) => {
    const { specs: [spec] } = find(world.goods, input.communityGoodsId, '商品')
    const line = world.bags.find(({ userId, specId }) => userId === user.id && specId === spec.id)
    // Adds to what is in the bag, so the stock check covers the sum: 2 in the bag plus 3 more are
    // refused with a stock of 4.
    const number = Number(input.number) + (line?.number ?? 0)
    // Written as `!(… > 0)` so that text that isn't a number is refused as well: NaN fails every
    // comparison.
    if (!(Number(input.number) > 0) || number > spec.stock)
      refuse('商品库存不足')
    // Raising the existing line keeps one line per user and spec, on which the lookup in
    // `goodsRecord` relies.
    if (line)
      line.number = number
    else
      world.bags.push({ id: world.nextId(), userId: user.id, specId: spec.id, number })
  }),
  post('/app/community/communityBags/updateBagsNum', (call) => {
    const line = findOwnBagLine(call, call.input.id)
    // Replaces the number in the bag, unlike adding, so it is compared with the stock on its own.
    const number = Number(call.input.number)
    if (!(number > 0) || number > findSpec(call.world, line.specId).spec.stock)
      refuse('商品库存不足')
    line.number = number
  }),
  del<Numeric[]>('/app/community/communityBags/deleteById', ({ world, user, input }) => {
    // Keeps all lines of other users, even if their ids are in the request; unknown ids are
    // ignored.
    world.bags = world.bags.filter(({ id, userId }) => userId !== user.id || !input.map(Number).includes(id))
  }),

  post<Parameters<typeof checkoutOfBag>[0]['input']>(`${ORDER}/bagsCalculatePrice`, call => priceRecord(call.user, priceBaskets(call.world, call.user, checkoutOfBag(call)))),
  post<Parameters<typeof checkoutOfBag>[0]['input']>(`${ORDER}/submitOrder`, (call) => {
    const { world, user, input } = call
    // Comes before the bag is emptied, so a refused order leaves the lines in place.
    const order = place(world, user, checkoutOfBag(call))
    // The id is enough here, because `checkoutOfBag` has already matched the requested ids with
    // lines of this user's bag.
    world.bags = world.bags.filter(({ id }) => !input.bagsId.map(Number).includes(id))
    return order
  }),
  post<Parameters<typeof checkoutOfChain>[0]['input']>(`${ORDER}/solitaireCalculatePrice`, call => priceRecord(call.user, priceBaskets(call.world, call.user, checkoutOfChain(call)))),
  post<Parameters<typeof checkoutOfChain>[0]['input']>(`${ORDER}/solitaireSubmitOrder`, call => place(call.world, call.user, checkoutOfChain(call))),
]
