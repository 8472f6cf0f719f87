/*
 * Lets a project party manage its listings: cards with sales figures, the record for the editor,
 * saving, stock, and moving on or off sale. Routes that work on existing listings take them from
 * ownListings, so a party cannot reach those of another shop. A save puts the listing in review
 * through saveListing, and it cannot go on sale here until approveListing has cleared that mark.
 * The remaining routes supply the editor's choices and default shares.
 */
import type { Goods } from '../goods/goods'
import type { Call, Numeric } from '../route'
import type { World } from '../world'
import type { ListingForm } from './listings'
import { addStock, allGoods, parseProperties, propertiesOf, putOnSale, specOptions, takeOffSale } from '../goods/editing'
import { countUnits } from '../joint/units'
import { readAddress } from '../places/regions'
import { find, get, post, refuse } from '../route'
import { incomeOf, settlementState } from '../selling/account'
import { freightOf } from '../shops/freights'
import { dayOf } from '../time'
import { sum, yuan } from '../wallet/money'
import { DEFAULT_SHARES, saveListing } from './listings'
import { partyOf } from './party'
import { PROJECT_LABELS } from './projects.seed'
import { PROJECT_TYPES } from './projectTypes.seed'
import { shownValidityOf, venueOf } from './venues'

const BASE = '/app/project/projectInfo'

function ownListings(call: Call<any>) {
  const { id } = partyOf(call, 'goods')
  return allGoods(call.world).filter(({ shopId }) => shopId === id)
}
/**
 * Reads the id from the call's input, so it suits only routes whose `id` names a listing, not a
 * spec.
 */
const findOwnListing = (call: Call<any>) => find(ownListings(call), call.input.id, '项目')

/** 0 in review, 1 on sale, 2 off sale. */
const stateOf = (world: World, goods: Goods) => world.goods.includes(goods) ? 1 : goods.project!.isInReview ? 0 : 2

/**
 * Computes the figures from the orders at each call, so no counter has to be kept in step with
 * them.
 */
function listingCard(world: World, goods: Goods) {
  const { id, project, specs } = goods
  // Looks only at the first line of an order, and skips orders without a settlement state.
  const sold = world.orders.filter(order => order.lines[0].goodsId === id && settlementState(order))
  const ordersOfSpec = (specId: number) => sold.filter(({ lines: [line] }) => line.specId === specId)
  // knowNum needs both status 60 and a pickup code, so shipped orders without one don't count.
  // saleNum adds units, not orders: two orders of 2 and 3 give 5. Amounts are summed in cents and
  // converted by yuan at the end.
  return {
    id,
    img: JSON.stringify(goods.media),
    name: goods.name,
    info: goods.subtitle,
    lable: project!.labels.join(),
    lookNum: world.views.filter(({ goodsGroupId }) => Number(goodsGroupId) === id).length,
    knowNum: sold.filter(({ status, pickupCode }) => status === 60 && pickupCode).length,
    jointNum: countUnits(world, goods),
    settleMoney: yuan(sum(sold.map(({ bill }) => bill.goods + bill.freight))),
    specs: specs.map(spec => ({
      id: spec.id,
      name: spec.specsName,
      stock: spec.stock,
      saleNum: sum(ordersOfSpec(spec.id).map(({ lines: [{ count }] }) => count)),
      price: yuan(spec.price),
      income: yuan(sum(ordersOfSpec(spec.id).map(order => incomeOf(world, order)))),
    })),
  }
}

/** The listing in the format of its editor. */
function record(world: World, goods: Goods) {
  const { id, media, name, subtitle, description, categoryIds: [categoryId], specs } = goods
  // Listings that lack these fields count as deductible and refundable, so the editor shows 2 for
  // both.
  const { code = '', labels, ways, isDeductible = true, isRefundable = true } = goods.project!
  // Listings store label names, while the editor works with ids. A name must stay in
  // PROJECT_LABELS as long as a listing uses it, or this lookup fails.
  const labelIds = labels.map(label => PROJECT_LABELS.find(({ name }) => name === label)!.id)
  const shop = find(world.shops, goods.shopId, '项目方')
  const { regions, remaining } = readAddress(venueOf(shop, goods))
  const { from, until } = shownValidityOf(goods, world.now())
  const freight = freightOf(world, goods)
  // Venue fields appear only with way 2 and the freight template only with way 1, since spreading
  // `false` adds nothing. The regions become numbered fields, and saveListing reads the third one,
  // cancelCity3, back as the district.
  return {
    id,
    imgs: JSON.stringify(media),
    code,
    name,
    categoryId,
    category: PROJECT_TYPES.find(({ id }) => id === categoryId)?.name,
    lableIds: labelIds.join(),
    lables: labels.join(),
    info: subtitle,
    distributeType: ways.join(),
    ...ways.includes(2) && {
      cancelStartDate: dayOf(from),
      cancelEndDate: dayOf(until),
      ...Object.fromEntries(regions.flatMap(({ code, name }, index) => [[`cancelCity${index + 1}`, Number(code)], [`cancelCity${index + 1}Str`, name]])),
      cancelAddr: remaining,
    },
    ...ways.includes(1) && { distributeId: freight?.id, distribute: freight?.name },
    specs: specs.map((spec) => {
      // Names and values are joined separately: the pairs colour/red and size/L give the name
      // "colour,size" and the val "red,L".
      const pairs = parseProperties(propertiesOf(spec))
      // Null for each share comes first, so the editor gets every key even when the spec has no
      // shares of its own.
      return {
        ...Object.fromEntries(Object.keys(DEFAULT_SHARES).map(key => [key, null])),
        ...spec.shares,
        id: spec.id,
        purchasePrice: yuan(spec.purchase),
        price: yuan(spec.price),
        stock: spec.stock,
        depositPrice: spec.deposit ? yuan(spec.deposit) : null,
        img: spec.img,
        name: pairs.map(([name]) => name).join(),
        val: pairs.map(([, value]) => value).join(),
        properties: propertiesOf(spec),
      }
    }),
    specsList: specOptions(goods),
    deduct: isDeductible ? 2 : 1,
    refund: isRefundable ? 2 : 1,
    details: JSON.stringify(description),
  }
}

export default [
  get(`${BASE}/projectInfoPage`, (call) => {
    // `sha` is compared as text with the state 0, 1 or 2, so a missing one matches nothing. An
    // empty `text` matches each name.
    const { world, input: { sha, text = '' } } = call
    return call.page(ownListings(call).filter(goods => `${stateOf(world, goods)}` === `${sha}` && goods.name.includes(text)).map(goods => listingCard(world, goods)))
  }),
  get(`${BASE}/projectInfoId`, call => record(call.world, findOwnListing(call))),
  post<ListingForm>(`${BASE}/projectInfoAdd`, call => saveListing(call.world, partyOf(call, 'goods'), call.input, call.input.id ? findOwnListing(call) : undefined)),
  post<{ id: Numeric, stock: Numeric }>(`${BASE}/projectInfoStockAdd`, (call) => {
    // The id is that of a spec here, so the specs of all the party's listings are searched
    // together.
    const spec = find(ownListings(call).flatMap(({ specs }) => specs), call.input.id, '规格')
    addStock([{ spec, stockNumber: call.input.stock }])
  }),
  post(`${BASE}/projectInfoDown`, call => takeOffSale(call.world, [findOwnListing(call)])),
  post(`${BASE}/projectInfoUp`, (call) => {
    const goods = findOwnListing(call)
    // Without this check a party could put a listing on sale before its approval.
    if (goods.project!.isInReview)
      refuse('项目正在审核，请耐心等待')
    putOnSale(call.world, [goods])
  }),

  get(`${BASE}/projectInfoCategory`, ({ user: _ }) => PROJECT_TYPES.map(({ id, name }) => ({ id, name }))),
  get(`${BASE}/projectInfoLable`, ({ user: _, input, page }) => page(PROJECT_LABELS.filter(({ name }) => name.includes(input.name ?? ''))).datas),
  get('/app/project/projectRoleDiv/info', ({ user: _ }) => ({ ...DEFAULT_SHARES, month: 3 })),
]
