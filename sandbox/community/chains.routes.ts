/*
 * Serves group purchases to residents and lets the regional company create, edit and hide them. A
 * group purchase doesn't sell the company's pool goods directly but its own copies, which point
 * back to their source through `poolId` and carry their own prices. The company's shop id is also
 * the city id, so one number selects its pool, its group purchases and the access check. Both
 * saving endpoints go through `save`, which checks the form before `saveChainGoods` touches any
 * goods.
 */
import type { User } from '../people/users'
import type { Numeric } from '../route'
import type { World } from '../world'
import type { Chain } from './communities'
import { allGoods, copyForStore, parseList, putOnSale, takeOffSale } from '../goods/editing'
import { shopCategoriesOf } from '../goods/goods'
import { find, get, post, refuse } from '../route'
import { requireShopAccess } from '../selling/subjects'
import { DAY, dayOf, startOfDay, timeText } from '../time'
import { cents, sum, yuan } from '../wallet/money'
import { chainStatus, participationsOf } from './communities'
import { sharesOf } from './stores.seed'

// Endpoints for group purchases: what residents see, and how the regional company manages them.

const CHAINS = '/app/community/communityCoreSolitaireInfo'

/**
 * Keeps the order of `goodsIds`, which is the order of the rows in the saved form.
 */
const goodsOf = (world: World, { goodsIds }: Chain) => goodsIds.map(id => find(world.goods, id, '接龙商品'))

function chainSummary(world: World, chain: Chain) {
  const { id, name, media, startTime, endTime } = chain
  // The media list is sent as JSON text, the same form in which `save` gets it back.
  return { id, name, img: JSON.stringify(media), status: chainStatus(world, chain), startTime: dayOf(startTime), endTime: dayOf(endTime) }
}

/**
 * Replaces each `userId` with the whole user, so that callers can read the icon, name and code
 * without another search.
 */
const participants = (world: World, chain: Chain) => participationsOf(world, chain).map(({ userId, ...fields }) => ({ user: find(world.users, userId, '用户'), ...fields }))

/**
 * Amounts are in yuan here and are converted to cents on saving. `goodsId` holds the id of the
 * pool goods' first spec, not of the goods, as `selectById` returns it.
 */
interface ChainForm {
  id?: Numeric
  cityId: Numeric
  img: string
  name: string
  startTime: string
  endTime: string
  num: Numeric
  info: string
  communityCoreSolitaireGoodsList: { goodsId: Numeric, subTitle?: string, purchasePrice: Numeric, price: Numeric }[]
}

/** Copies the chosen pool goods into the group purchase. Goods that residents have ordered can't be removed. */
function saveChainGoods(world: World, cityId: number, rows: ChainForm['communityCoreSolitaireGoodsList'], chain?: Chain) {
  // These are the group purchase's present copies, none for a new one. They are compared with the
  // form's rows to find out which to keep, add or take off sale.
  const current = chain ? goodsOf(world, chain) : []
  // The pool consists of the goods whose `shopId` is the city's id, so a company can't pick goods
  // from another city.
  const pool = allGoods(world).filter(({ shopId }) => shopId === cityId)
  const wanted = rows.map(({ goodsId, subTitle, purchasePrice, price }) => {
    // Ids are compared as text because a request may send them as numbers or strings.
    const source = pool.find(({ specs: [{ id }] }) => `${id}` === `${goodsId}`) ?? refuse('商品不存在')
    const prices = { price: cents(price), purchase: cents(purchasePrice) }
    // The negated comparison also refuses a price that is NaN, which `prices.price <= 0` would let
    // through.
    if (!(prices.price > 0) || prices.price < prices.purchase)
      refuse('接龙特惠价不能低于供应结算价')
    // The commission is capped at the margin between price and settlement price. With a price of
    // 1000 cents and a purchase price of 950, at most 50 cents remain for it, whatever share
    // `sharesOf` returns.
    const { commission, deductible } = sharesOf(prices.price)
    return { source, subtitle: subTitle ?? '', prices: { ...prices, deductible, commission: Math.min(commission, prices.price - prices.purchase) } }
  })
  // A copy counts as removed when no row of the form names its source any more.
  const removed = current.filter(({ poolId }) => !wanted.some(({ source }) => source.id === poolId))
  // Seeded participations have no order, so they are checked separately. Orders count in any
  // state, even cancelled ones, because their lines still refer to the copy's id.
  const ordered = removed.find(({ id }) => chain?.seeded.some(({ goodsIds }) => goodsIds.includes(id)) || world.orders.some(({ lines }) => lines.some(({ goodsId }) => goodsId === id)))
  if (ordered)
    refuse(`${ordered.name}已有邻居下单，不能移除`)
  // This is the first change to the world in this function. The row checks and the check for
  // ordered goods come before it, so a refusal leaves the goods as they were.
  takeOffSale(world, removed)
  // An existing copy is reused, so its id stays the same and past orders still match the group
  // purchase. A new copy gets fresh ids, no sales and the source's present stock. The returned ids
  // replace the group purchase's `goodsIds`.
  return wanted.map(({ source, subtitle, prices }) => {
    const goods = current.find(({ poolId }) => poolId === source.id)
      ?? copyForStore(source, { id: world.nextId(), shopId: 0, saleNum: 0, specId: world.nextId(), stock: source.specs[0].stock })
    Object.assign(goods, { subtitle, storeCategoryId: 0 })
    // Only the fields in `prices` are overwritten, so a kept copy retains its remaining stock when
    // the group purchase is edited.
    Object.assign(goods.specs[0], prices)
    putOnSale(world, [goods])
    return goods.id
  })
}

/**
 * Creates a group purchase, or updates `current` in place if it is given.
 */
function save(world: World, user: User, form: ChainForm, current?: Chain) {
  // When editing, the stored city wins over the one in the form, so a group purchase can't be
  // moved to another company by a request.
  const { id: cityId } = requireShopAccess(world, user, find(world.shops, current?.cityId ?? form.cityId, '区域公司'))
  const media = parseList<Chain['media'][number]>(form.img)
  const [startTime, lastDay] = [form.startTime, form.endTime].map(startOfDay)
  const { name, num, info, communityCoreSolitaireGoodsList: rows = [] } = form
  if (!media.length || !name || !num || !info || !rows.length)
    refuse('请填写完整的接龙信息')
  // Written as a negation so that a NaN date is refused too. The same day for start and end is
  // allowed.
  if (!(startTime <= lastDay))
    refuse('结束日期不能早于开始日期')
  // Has to follow the checks above because it already changes goods. Otherwise a refused form
  // would leave altered prices behind.
  const goodsIds = saveChainGoods(world, cityId, rows, current)
  // The form names the last day inclusively, so the end is the last instant before the following
  // midnight. A group purchase from the 3rd to the 3rd lasts that one day.
  const fields = { name, info, num: Number(num), media, startTime, endTime: lastDay + DAY - 1, goodsIds }
  if (current)
    Object.assign(current, fields)
  else
    world.chains.unshift({ ...fields, seeded: [], id: world.nextId(), cityId, userId: user.id, time: world.now() })
}

export default [
  get(`${CHAINS}/communitySolitaireList`, ({ world, input, page }) => page(world.chains
    .filter(chain => `${chain.cityId}` === input.cityId && !chain.isOffline)
    .map(chain => chainSummary(world, chain)))),
  get(`${CHAINS}/communitySolitaireById`, ({ world, input }) => {
    const chain = find(world.chains, input.id, '接龙')
    // Loaded once and used twice: for the buyers' icons under each of the goods and for the list
    // of participants.
    const people = participants(world, chain)
    return {
      ...chainSummary(world, chain),
      info: chain.info,
      communitySolitaireGoodsVoList: goodsOf(world, chain).map(({ id, name, saleNum, specs: [{ img, price, stock }] }) =>
        ({ id, img, name, price: yuan(price), count: saleNum, stockNumber: stock, userImgList: people.filter(({ goodsIds }) => goodsIds.includes(id)).map(({ user }) => user.icon) })),
      communitySolitaireUserVoList: people.map(({ user, names, cents, time }) => ({ icon: user.icon, userName: user.nickName, vipCode: user.vipCode, payPrice: yuan(cents), goodsName: names, createTime: timeText(time) })),
    }
  }),

  get(`${CHAINS}/communityCoreSolitaireInfo`, ({ world, seller: { shop }, input, page }) => page(world.chains
    .filter(chain => chain.cityId === shop.id && `${chainStatus(world, chain)}` === input.status && chain.name.includes(input.name ?? ''))
    .map((chain) => {
      // The participants supply three figures. `payNum` counts a user with several orders once,
      // while both sums include every order.
      const people = participants(world, chain)
      const { icon, nickName } = find(world.users, chain.userId, '用户')
      return {
        ...chainSummary(world, chain),
        num: chain.num,
        info: chain.info,
        payNum: new Set(people.map(({ user }) => user.id)).size,
        payPrice: yuan(sum(people.map(({ cents }) => cents))),
        solitairePrice: yuan(sum(people.map(({ income }) => income))),
        userImg: icon,
        userName: nickName,
        createTime: timeText(chain.time),
      }
    }))),
  get(`${CHAINS}/selectById`, ({ world, user, input }) => {
    const chain = find(world.chains, input.id, '接龙')
    const company = requireShopAccess(world, user, find(world.shops, chain.cityId, '区域公司'))
    // Category names come from the company's own shop, because the copies have `storeCategoryId` 0
    // and only their pool source keeps the real category.
    const names = new Map(shopCategoriesOf(company).map(({ id, name }) => [id, name]))
    return {
      ...chainSummary(world, chain),
      num: chain.num,
      info: chain.info,
      communityCoreSolitaireGoodsList: goodsOf(world, chain).map(({ poolId, name, subtitle, specs: [{ img, price, purchase }] }) => {
        // The source supplies the original price and the spec id that `saveChainGoods` looks for,
        // so the answer can be sent back to `edit` as it is.
        const source = find(allGoods(world), poolId, '商品')
        return { goodsId: source.specs[0].id, name, img, categoryName: names.get(source.storeCategoryId), goodsPrice: yuan(source.specs[0].price), subTitle: subtitle, purchasePrice: yuan(purchase), price: yuan(price) }
      }),
    }
  }),
  post<ChainForm>(`${CHAINS}/add`, ({ world, user, input }) => save(world, user, input)),
  /** A request with `status` only shows or hides the group purchase. */
  post<ChainForm & { status?: Numeric }>(`${CHAINS}/edit`, ({ world, user, input }) => {
    const chain = find(world.chains, input.id, '接龙')
    // `save` checks access as well, but the branch that only changes visibility doesn't call it.
    requireShopAccess(world, user, find(world.shops, chain.cityId, '区域公司'))
    if (input.status)
      chain.isOffline = Number(input.status) === 2
    else
      save(world, user, input, chain)
  }),
]
