/*
 * Routes for the goods desk: listing goods, reading and saving the edit form, moving goods on and
 * off sale, restocking and sorting. `ENDPOINTS` holds one route builder per operation, and
 * `deskEndpoints` binds chosen builders to paths, so several URL families run the same code.
 * Requests for existing goods resolve their ids through `findOwnGoods`, while lists and sorting
 * filter by the seller's shop. Changes go through the editing module, and `formRecord` returns
 * saved goods in nearly the shape that `saveGoods` reads.
 */
import type { Call, Numeric, Route } from '../route'
import type { World } from '../world'
import type { GoodsForm } from './editing'
import type { Goods, Spec } from './goods'
import { regionsOfDistrict } from '../places/regions'
import { find, get, post, refuse } from '../route'
import { findShopRecord } from '../selling/subjects'
import { freightOf } from '../shops/freights'
import { yuan } from '../wallet/money'
import { CATEGORIES } from './categories.seed'
import { addStock, allGoods, deleteGoods, isSoldOut, propertiesOf, putOnSale, reorder, saveGoods, specOptions, takeOffSale } from './editing'
import { cheapestSpec, shopCategoriesOf } from './goods'
import { LABELS, SALES_CHANNELS } from './labels'

// Endpoints with which a shop's staff manage its goods.

const shopCategoryName = ({ shops }: World, { shopId, storeCategoryId }: Goods) => shopCategoriesOf(find(shops, shopId)).find(({ id }) => id === storeCategoryId)?.name

/**
 * The variants depend on `kind`: supermarket goods send their specs in place of a price, and other
 * kinds send the price of the cheapest spec. Community goods add the stock of their first spec, so
 * `specs` must not be empty.
 */
function listRecord(world: World, goods: Goods) {
  return {
    id: goods.id,
    name: goods.name,
    loopImg: JSON.stringify(goods.media),
    saleNum: goods.saleNum,
    hasLocal: goods.kind === 'area' ? 1 : 2,
    // Convenience goods have a single spec, and their list shows its fields.
    ...goods.kind === 'supermarket' ? { shopGoodsVOList: goods.specs.map(specFormRecord) } : { price: yuan(cheapestSpec(goods).price) },
    ...goods.kind === 'community'
      ? {
          stockNumber: goods.specs[0].stock,
          shopGoodsVoList: goods.specs.map(specFormRecord),
          coreCategoryName: shopCategoryName(world, goods),
        }
      : {},
  }
}

/**
 * Turns stored cents into yuan, so a price of 12_000 goes out as 120. A commission of 0 still
 * counts as recommendable, because only `undefined` means that creators can't recommend the goods.
 * A `lucky` of 0 becomes an empty field.
 */
function specFormRecord(spec: Spec) {
  // When a sales channel overrides the price, `saveGoods` keeps the normal prices in `own`. The
  // form has to show those, or the next save would store the channel price as the normal one.
  const { price, linePrice } = spec.own ?? spec
  return {
    id: spec.id,
    goodsCode: spec.code,
    purchasePrice: yuan(spec.purchase),
    price: yuan(price),
    linePrice: yuan(linePrice ?? price),
    luckyPrice: spec.lucky ? yuan(spec.lucky) : '',
    stockNumber: spec.stock,
    hasPub: spec.commission === undefined ? 2 : 1,
    pubHirePrice: spec.commission === undefined ? '' : yuan(spec.commission),
    img: spec.img,
    properties: propertiesOf(spec),
  }
}

/**
 * The editor sends this record back after changes, so a value lost here is lost on the next save.
 * Amounts are in yuan, and lists of ids are joined by commas, as `parseIds` expects.
 */
function formRecord(world: World, goods: Goods) {
  // Goods without `desk` data get these defaults. `saveGoods` stores an empty `ways` if the form
  // had none, and then '2,3' no longer applies, because defaults replace only `undefined`.
  const { code = '', senders = '', link = '', tel = '', labelIds = [], channelIds = [], channelPrices = [], manufacturedAt = '', expires = '', ways = goods.kind === 'supermarket' ? '2,3' : '' } = goods.desk ?? {}
  // Keeps the order of `ids`. An unknown id leaves an empty place between the commas, since `join`
  // prints `undefined` as nothing.
  const names = (rows: { id: number, name: string }[], ids: number[]) => ids.map(id => rows.find(row => row.id === id)?.name).join()
  const categoryName = shopCategoryName(world, goods) ?? ''
  // Groups the specs by option: '尺寸:大,颜色:红' and '尺寸:小,颜色:红' give 尺寸 with 大 and 小, and 颜色 with 红
  // once. The record sends this both nested and as flat pairs.
  const specs = specOptions(goods)
  const freight = freightOf(world, goods)
  return {
    id: goods.id,
    loopImg: JSON.stringify(goods.media),
    goodsGroupCode: code,
    name: goods.name,
    shopCategoryId: goods.categoryIds.join(),
    shopCategoryName: names(CATEGORIES.flatMap(({ sub }) => sub), goods.categoryIds),
    shopStoreCategoryId: goods.storeCategoryId,
    shopStoreCategoryName: categoryName,
    ...goods.kind === 'community' ? { coreCategoryId: goods.storeCategoryId, coreCategoryName: categoryName } : {},
    labelId: labelIds.join(),
    tag: names(LABELS, labelIds),
    goodsInfo: JSON.stringify(goods.description),
    // Convenience goods have a single spec without options.
    shopGoods: goods.specs.map(spec => ({ ...specFormRecord(spec), ...goods.kind === 'supermarket' ? { properties: undefined } : {} })),
    distributeTep: senders,
    goodsLink: link,
    shopTep: tel,
    hasLocal: goods.kind === 'area' ? 1 : 2,
    regionCity: goods.districtCode,
    regionCityName: goods.districtCode && regionsOfDistrict(goods.districtCode)?.at(-1)!.name,
    shopSpecItemVoList: specs,
    shopSpecItemList: specs.flatMap(({ specName, child }) => child.map(({ specItem }) => ({ specName, specItem }))),
    isChannel: channelIds.length ? 1 : 2,
    channelIds: channelIds.join(),
    shopChannelGoodsGroupGoodsList: channelPrices.map(({ channelId, specId, price, linePrice }) => ({ goodsId: specId, channelId, price: yuan(price), linePrice: yuan(linePrice) })),
    shopDistributeRules: freight && { id: freight.id, name: freight.name },
    goodsCreateTime: manufacturedAt,
    goodsExpireTime: expires,
    distributeType: ways,
  }
}

/** The index is the `goodsStatus` of a request: 0 on sale, 1 sold out, 2 off sale. */
const GOODS_BY_STATUS: ((world: World) => Goods[])[] = [
  ({ goods }) => goods.filter(goods => !isSoldOut(goods)),
  ({ goods }) => goods.filter(isSoldOut),
  ({ offSale }) => offSale,
]

/**
 * Searches goods on and off sale, so goods that buyers can't see remain editable.
 */
const findOwnGoods = (call: Pick<Call, 'world' | 'user'>, id: Numeric) => findShopRecord(call, allGoods(call.world), id, '商品')
/**
 * Resolves every id before `change` runs, so one refused id leaves the whole batch unchanged.
 */
function bulkEndpoint(path: string, change: (world: World, goods: Goods[]) => void) {
  return post<Numeric[]>(path, call => change(call.world, call.input.map(id => findOwnGoods(call, id))))
}

/** Shops and regional companies send the category under different names. */
const categoryOf = ({ storeCategoryId, coreCategoryId = storeCategoryId }: Record<string, any>) => coreCategoryId ? `${coreCategoryId}` : undefined

const ENDPOINTS = {
  // A missing or non-numeric status falls back to 0, on sale. Without a category in the request,
  // `categoryOf` returns `undefined`, which the list in the filter accepts for all goods. Filters
  // run before `page`, so pages count only matching goods.
  list: (path: string) => get(path, ({ world, seller: { shop }, input, page }) => page(GOODS_BY_STATUS[Number(input.goodsStatus) || 0](world)
    .filter(({ shopId, storeCategoryId, name }) => shopId === shop.id && [undefined, `${storeCategoryId}`].includes(categoryOf(input)) && name.includes(input.name ?? ''))
    .map(goods => listRecord(world, goods)))),
  detail: (path: string) => get(path, call => formRecord(call.world, findOwnGoods(call, call.input.id))),
  // Without a fourth argument `saveGoods` creates goods and puts them first on sale.
  add: (path: string) => post<GoodsForm>(path, ({ world, seller: { shop }, input }) => saveGoods(world, shop, input)),
  edit: (path: string) => post<GoodsForm>(path, (call) => {
    const goods = findOwnGoods(call, call.input.id!)
    // The shop comes from the goods and not from the form, so category and freight template are
    // checked against the shop that owns the goods. Passing `goods` as `current` keeps its id and
    // number of sales.
    saveGoods(call.world, find(call.world.shops, goods.shopId), call.input, goods)
  }),
  takeOff: (path: string) => bulkEndpoint(path, takeOffSale),
  putOn: (path: string) => bulkEndpoint(path, putOnSale),
  // `deleteGoods` refuses the whole batch if one of the goods is still on sale, so goods must be
  // taken off sale first.
  remove: (path: string) => bulkEndpoint(path, deleteGoods),
  // Adds the same number to every spec of the goods.
  restock: (path: string) => post<{ idList?: Numeric[], ids?: Numeric[], stockNumber: Numeric }>(path, (call) => {
    // `idList` wins over `ids` if both are sent. With neither, the list is empty and nothing
    // changes.
    const { ids = [], idList = ids, stockNumber } = call.input
    // `addStock` accepts whole numbers from 1 to 9999 and checks all rows before it adds to the
    // first.
    addStock(idList.flatMap(id => findOwnGoods(call, id).specs).map(spec => ({ spec, stockNumber })))
  }),
  restockSpecs: (path: string) => post<{ id: Numeric, stockNumber: Numeric }[]>(path, call => addStock(call.input.map(({ id, stockNumber }) => {
    // The request names only specs, so this first finds the goods that contain the spec. Ids are
    // compared as text because they may arrive as strings or numbers.
    const goods = allGoods(call.world).find(({ specs }) => specs.some(spec => `${spec.id}` === `${id}`)) ?? refuse('商品规格不存在')
    // Looks the goods up again through `findOwnGoods`, which ties the spec to the caller's shop.
    return { spec: find(findOwnGoods(call, goods.id).specs, id), stockNumber }
  }))),
  sort: (path: string) => post(path, ({ world, seller: { shop }, input }) => {
    // Drops ids of other shops instead of refusing the request, so a seller can't move their
    // goods.
    const ids = (input.ids as Numeric[]).filter(id => allGoods(world).some(goods => goods.shopId === shop.id && `${goods.id}` === `${id}`))
    // Both lists get the same ids, and `reorder` skips those it doesn't find. With rows A, B, C, D
    // and the ids D, B, the result is A, D, C, B: only the places of B and D are refilled.
    reorder(world.goods, ids)
    reorder(world.offSale, ids)
  }),
}

/**
 * Creates routes only for the operations named in `paths`, so a family leaves out an operation by
 * omitting its key. `base` must end with a slash, because the two parts are simply joined.
 */
function deskEndpoints(base: string, paths: Partial<Record<keyof typeof ENDPOINTS, string>>): Route[] {
  return Object.entries(paths).map(([name, path]) => ENDPOINTS[name as keyof typeof ENDPOINTS](base + path))
}

/** Returns the categories below `pid`, or the first level. A search for a name returns both levels. */
function platformCategories(pid: Numeric, name: string) {
  const matches = ({ name: own }: { name: string }) => own.includes(name)
  const categoryRecord = ({ id, name }: { id: number, name: string }) => ({ id, name })
  // A missing `pid` and '0' both count as the first level. An unknown `pid` gives an empty list.
  if (Number(pid))
    return (CATEGORIES.find(({ id }) => `${id}` === `${pid}`)?.sub ?? []).filter(matches).map(categoryRecord)
  if (!name)
    return CATEGORIES.map(categoryRecord)
  // A first-level category that matches keeps all its children. One that doesn't match keeps only
  // matching children, and drops out if none are left.
  return CATEGORIES.map(category => ({ ...categoryRecord(category), shopCategoryDOS: (matches(category) ? category.sub : category.sub.filter(matches)).map(categoryRecord) }))
    .filter(category => matches(category) || category.shopCategoryDOS.length)
}

export default [
  ...deskEndpoints('/app/region/appRegionGoods/', { list: 'selectGoodsList', detail: 'editSelectGoodsById', add: 'addGoods', edit: 'updateGoods', takeOff: 'belowGoods', putOn: 'upGoods', remove: 'deleteGoods', restock: 'batchAddNumber', restockSpecs: 'updateSpec', sort: 'editGoodsSort' }),
  ...deskEndpoints('/app/region/appRegionGoods/', { list: 'selectShopGoodsList', detail: 'editShopSelectGoodsById', add: 'shopAddGoods', edit: 'shopUpdateGoods', takeOff: 'shopBelowGoods', putOn: 'shopUpGoods', remove: 'deleteShopGoods', restock: 'shopBatchAddNumber', restockSpecs: 'shopUpdateSpec' }),
  // The goods of regional companies, and their copies in community stores.
  ...deskEndpoints('/app/community/communityCoreGoodsGroup/', { list: 'selectShopGoodsList', detail: 'editShopSelectGoodsById', add: 'addGoods', edit: 'updateGoods', takeOff: 'belowCoreGoods', putOn: 'upCoreGoods', restock: 'shopBatchAddNumber', restockSpecs: 'shopUpdateSpec', sort: 'editGoodsSort' }),
  ...deskEndpoints('/app/community/communityShopGoods/', { list: 'communityShopGoodsList', takeOff: 'belowShopGoods', putOn: 'upCoreGoods', sort: 'editGoodsSort' }),

  get('/app/region/shopCategory/queryShopCategory', ({ input }) => platformCategories(input.pid, input.name ?? '')),
  get('/app/shop/shopLabel/getShopLabel', ({ input, page }) => page(LABELS.filter(({ name }) => name.includes(input.name ?? '')))),
  get('/app/shop/shopChannel/getShopChannel', () => SALES_CHANNELS),
]
