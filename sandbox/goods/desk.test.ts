/*
 * Drives the desk endpoints through simulated requests of a seller and a buyer, then checks the
 * replies, what the buyer can find, and the stored goods. `prepareShop` gives each test its world,
 * clients and form builders. Steps within a test build on each other, so their order matters.
 */
import { expect, it } from 'vitest'
import { createClient } from '../testing'
import { createWorld } from '../world'

/**
 * Identifies the buyer's client and also selects an address by its `tep`, so the world needs an
 * address with this number.
 */
const BUYER = '13800000005'

/** Prepares a seller, a buyer, and a form for new goods in two sizes. */
function prepareShop() {
  const world = createWorld()
  // Both clients work on the same world, so the buyer sees the seller's changes.
  const [seller, buyer] = [createClient(world), createClient(world, BUYER)]
  // The default amounts pass all price checks: 120 is above 105 % of 100, and the commission of 8
  // fits in the difference of 20. `more` replaces single fields to break one rule at a time.
  const row = (size: string, more = {}) => ({ purchasePrice: '100', price: '120', linePrice: '150', luckyPrice: '', stockNumber: '9', hasPub: '1', pubHirePrice: '8', img: '', properties: `尺寸:${size},颜色:红`, ...more })
  const form = (more = {}) => ({
    moveShopId: 3002,
    loopImg: JSON.stringify([{ type: 'image', url: '/media/goods/6111.webp' }]),
    name: '手工漆碗',
    shopCategoryId: '5201,5206',
    shopStoreCategoryId: 3202,
    goodsInfo: '',
    distributeId: 93_101,
    hasLocal: 2,
    isChannel: 2,
    shopGoodsVoList: [row('大'), row('小')],
    ...more,
  })
  // Category and name match the default form, so the tests can count results without other goods
  // among them.
  const searchGoods = async () => (await buyer('/mall/mallPageGoods', { mallCategoryId: 5206, name: '漆碗', page: 1 }, 'GET')).data.datas
  return { world, seller, buyer, row, form, searchGoods }
}

it('sells new goods with their freight template, and hides them off sale', async () => {
  const { world, seller, buyer, form, searchGoods } = prepareShop()
  expect(await seller('/region/appRegionGoods/addGoods', form())).toMatchObject({ code: 200 })
  const [{ id }] = await searchGoods()
  const [spec] = world.goods.find(goods => goods.id === id)!.specs
  // Amounts are sent in yuan and stored in cents. The name of the spec joins the option values of
  // `properties`.
  expect(spec).toMatchObject({ specsName: '大 红', price: 12_000, purchase: 10_000, commission: 800 })

  // The template charges 10 yuan for one piece and nothing for two.
  const address = world.addresses.find(({ tep }) => tep === BUYER)!
  const quotePrice = async (number: number) => (await buyer('/region/appRegionOrder/nowCalculatePrice', { goodsId: spec.id, number, addressId: address.id, dePrices: [] })).data
  expect([(await quotePrice(1)).freight, (await quotePrice(2)).freight]).toEqual([10, 0])
  // Changes the stored address itself, so every later quote in this test uses the new city, for
  // which no price is expected.
  Object.assign(address, { cityId: 540100, addressDetail: '西藏自治区 拉萨市 城关区 北京东路 1 号' })
  expect(await quotePrice(1)).toBeNull()

  await buyer('/region/appRegionGoodsCart/addCart', { goodsId: spec.id, number: 1 })
  expect(await seller('/region/appRegionGoods/deleteGoods', [id])).toMatchObject({ code: 500 })
  // Taking goods off sale hides the cart entry but doesn't remove it: the entry reappears below
  // once the goods are back on sale.
  await seller('/region/appRegionGoods/belowGoods', [id])
  expect(await searchGoods()).toEqual([])
  expect((await buyer('/region/appRegionGoodsCart/getCart', {}, 'GET')).data).toEqual({})
  expect(await buyer('/region/appRegionGoodsCart/addCart', { goodsId: spec.id, number: 1 })).toMatchObject({ code: 500 })
  await seller('/region/appRegionGoods/upGoods', [id])
  expect((await buyer('/region/appRegionGoodsCart/getCart', {}, 'GET')).data).toMatchObject({ 电商: { cartInfoList: [{ shopId: 3002 }] } })
})

// The supply price is 100 and the default price 120. At a price of 105 the commission must drop to
// 5, because the default of 8 would exceed the difference. A commission of 20.01 exceeds 20, and a
// traffic value of 12.01 exceeds 12.
it.each([
  ['less than 105 % of the supply price', { price: '104.99' }, false],
  ['exactly 105 %', { price: '105', pubHirePrice: '5' }, true],
  ['a commission above the difference to the supply price', { pubHirePrice: '20.01' }, false],
  ['a traffic value above 10 % of the price', { luckyPrice: '12.01' }, false],
  ['a stock of 1.5', { stockNumber: '1.5' }, false],
  ['no price', { price: '' }, false],
])('checks the prices of new goods: %s', async (_, wrong, isFine) => {
  const { seller, row, form, searchGoods } = prepareShop()
  // Only the second size is wrong, so an empty search result shows that one bad row stops the
  // whole form.
  await seller('/region/appRegionGoods/addGoods', form({ shopGoodsVoList: [row('大'), row('小', wrong)] }))
  expect(await searchGoods()).toHaveLength(isFine ? 1 : 0)
})

it('keeps goods unchanged when saved without edits, and refuses other shops\' goods', async () => {
  const { world, seller, buyer } = prepareShop()
  // Needs a deep copy, because saving changes the stored object in place.
  const before = structuredClone(world.goods.find(({ id }) => id === 6111)!)
  const { data } = await seller('/region/appRegionGoods/editSelectGoodsById', { id: 6111 }, 'GET')
  // The editor reads and sends some fields under different names, so the specs and the freight
  // template are renamed here.
  const form = { ...data, moveShopId: 3002, shopGoodsVoList: data.shopGoods, distributeId: data.shopDistributeRules.id }
  expect(await buyer('/region/appRegionGoods/updateGoods', form)).toMatchObject({ code: 500 })
  expect(await seller('/region/appRegionGoods/updateGoods', { ...form, moveShopId: 3003, id: 6071 })).toMatchObject({ code: 500 })
  expect(await seller('/region/appRegionGoods/updateGoods', form)).toMatchObject({ code: 200 })
  const after = world.goods.find(({ id }) => id === 6111)!
  // Compares chosen fields only, since a save also writes others, such as `desk`.
  const comparedFields = ({ name, categoryIds, storeCategoryId, specs }: typeof before) => ({ name, categoryIds, storeCategoryId, specs: specs.map(({ id, specsName, price, linePrice, purchase, commission, stock }) => ({ id, specsName, price, linePrice, purchase, commission, stock })) })
  expect(comparedFields(after)).toEqual(comparedFields(before))
})

it('adds only whole numbers to the stock, and keeps categories with goods', async () => {
  const { world, seller } = prepareShop()
  const [first, second] = world.goods.find(({ id }) => id === 6111)!.specs
  const before = [first.stock, second.stock]
  // The first row is valid each time, so unchanged stock proves that nothing is added before all
  // rows are checked.
  for (const wrong of ['-99', '0', '1.5', ''])
    expect(await seller('/region/appRegionGoods/updateSpec', [{ id: first.id, stockNumber: '5' }, { id: second.id, stockNumber: wrong }])).toMatchObject({ code: 500 })
  expect([first.stock, second.stock]).toEqual(before)
  await seller('/region/appRegionGoods/updateSpec', [{ id: first.id, stockNumber: '5' }])
  expect(first.stock).toBe(before[0] + 5)

  const { storeCategoryId } = world.goods.find(({ shopId }) => shopId === 3002)!
  expect(await seller('/shop/shopStoreCategory/deleteCategory', [storeCategoryId])).toMatchObject({ code: 500 })
})
