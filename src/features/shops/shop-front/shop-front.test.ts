import type { World } from '@sandbox/world'
import { createWorld } from '@sandbox/world'
import { route, screen, visit } from '@tests/app'
import { button, me, sheet } from '@tests/person'
import { beforeEach, expect, it } from 'vitest'
import { page } from 'vitest/browser'
import { bagTotal } from '@/features/shops/useShopBag'
import { pressBack } from '@/shell/backPress'

const FRONTS = {
  area: '/pages/areaSpecialty/store/store?businessId=4001&storeType=1',
  mall: '/pages/buyGoods/store/store?businessId=4002&storeType=1',
  supermarket: '/pages/supermarket/store/store?businessId=4010&storeType=4',
}
const CART = '/app/region/appRegionGoodsCart'
const SHELF = '/app/region/appRegionGoods/selectMoveGoodsList'
const HERE = { lat: 30.2714, log: 120.1312, aois: '锦绣花园' }

let world: World
beforeEach(() => {
  world = createWorld()
  world.cart = []
  world.marks = []
})

const open = (front: keyof typeof FRONTS, signedIn = true) => visit(FRONTS[front], { world, signedIn })
const card = (name: string) => screen().getByRole('article').filter({ hasText: name })
const bag = (count: number) => button(new RegExp(`^购物袋，${count}件商品`))
const asked = (path: string) => world.requests.filter(request => request.path === path).map(({ input }) => input)
const handedOver = () => JSON.parse(localStorage.getItem('cartOrderGoodsInfo') ?? '[]')
const inCart = () => world.cart.map(({ specId, number }) => [specId, number])

/** Puts so many goods onto a shelf of the shop in place of all others. */
function stock(shopId: number, shelf: number, count: number) {
  const [sample] = world.goods.filter(goods => goods.shopId === shopId)
  world.goods = Array.from({ length: count }, (_, index) => ({
    ...sample,
    id: 9000 + index,
    name: `第${index + 1}件`,
    storeCategoryId: shelf,
    specs: [{ ...sample.specs[0], id: 90000 + index }],
  }))
}

function toBottom() {
  const scroller = [...document.querySelectorAll('.screen-scroll')].at(-1)!
  scroller.scrollTo({ top: 0 })
  requestAnimationFrame(() => scroller.scrollTo({ top: scroller.scrollHeight }))
}

it.each([
  [[[0.1, 3]], 0.3],
  [[[3.35, 2], [1.1, 1]], 7.8],
  [[['1.005', '3']], 3.02],
  [[[1.1, 100]], 110],
  [[], 0],
])('a bag of %j costs %d', (lines, total) => {
  expect(bagTotal(lines.map(([price, number]) => ({ price, number })))).toBe(total)
})

it('from a goods to its shop, into the bag and on to the checkout', async () => {
  const tea = world.goods.find(({ id }) => id === 6001)!
  tea.specs = [[1990, 5], [990, 0], [990, 4]].map(([price, stock], index) => ({ ...tea.specs[0], id: 900 + index, specsName: `第${index + 1}种`, price, stock }))
  await visit('/pages/areaSpecialty/goods/detail?goodsId=6001', { world, signedIn: true })
  await button('店铺').click()
  await expect.poll(route).toBe('pages/areaSpecialty/store/store')

  // The cheapest spec stands for the goods, the cheapest one in stock is offered.
  await expect.element(card(tea.name)).toHaveTextContent('¥9.9')
  await card(tea.name).getByRole('button', { name: '选规格' }).click()
  const specs = sheet('选择规格')
  await expect.element(specs.getByRole('button', { pressed: true })).toHaveTextContent('第3种')
  await specs.getByRole('button', { name: '第1种' }).click()
  document.querySelector<HTMLElement>('.van-stepper__plus')!.click()
  await specs.getByRole('button', { name: '加入购物袋' }).click()
  await expect.element(page.getByText('购物袋+2')).toBeVisible()
  await expect.element(bag(2)).toHaveTextContent('合计：39.8')

  // Away and back, the choice is still there.
  pressBack()
  await expect.element(specs).not.toBeInTheDocument()
  await card(tea.name).getByRole('button', { name: '选规格' }).click()
  await expect.element(specs.getByRole('button', { pressed: true })).toHaveTextContent('第1种')
  pressBack()

  await button('立即购买').click()
  await expect.poll(route).toBe('pages/mine/cart/order')
  expect(handedOver()).toMatchObject([{ cartId: world.cart[0].cartId, id: 900, number: 2 }])
})

it('a quantity changed twice ends at the last wish, a refused one at what the server holds', async () => {
  world.cart = [{ cartId: 1, userId: me(world).id, specId: 61020, number: 2 }]
  await open('mall')
  await bag(2).click()
  const count = sheet('购物袋').getByRole('status')
  const plus = sheet('购物袋').getByRole('button', { name: '增加' })
  const releaseReply = world.holdReply(`${CART}/updateCartNum`)
  await plus.click()
  await plus.click()
  await expect.element(count).toHaveTextContent('4')
  await expect.element(bag(4)).toHaveTextContent('合计：159.6')
  releaseReply()
  await expect.poll(inCart).toEqual([[61020, 4]])

  world.fault(`${CART}/updateCartNum`, { code: 500, msg: '商品库存不足' })
  await plus.click()
  await page.getByRole('button', { name: '确认' }).click()
  await expect.element(count).toHaveTextContent('4')
  await expect.element(bag(4)).toBeVisible()
})

it.each(['mall', 'supermarket'] as const)('of what others have bought since, one tap leaves the rest in the bag: %s', async (front) => {
  const [spec] = world.goods.find(({ id }) => id === (front === 'mall' ? 6102 : 6201))!.specs
  spec.stock = 2
  world.cart = [{ cartId: 1, userId: me(world).id, specId: spec.id, number: 5 }]
  await open(front)
  if (front === 'mall')
    await bag(5).click()
  await page.getByRole('button', { name: '减少' }).click()
  await expect.poll(inCart).toEqual([[spec.id, 2]])
})

it('a double tap takes one goods out of the bag', async () => {
  world.cart = [62010, 62020].map((specId, index) => ({ cartId: index + 1, userId: me(world).id, specId, number: 1 }))
  await open('supermarket')
  await bag(2).click()
  const takeOut = sheet('购物袋').getByRole('button', { name: '移除' })
  await expect.poll(() => takeOut.elements().length).toBe(2)
  await takeOut.first().dblClick()
  await expect.poll(inCart).toEqual([[62020, 1]])
})

it('the specialties\' shop asks for as many pages as the server counts', async () => {
  stock(3001, 3111, 23)
  await open('area')
  await expect.element(card('第10件')).toBeInTheDocument()
  // What is still being typed has nothing to do with the further pages.
  await screen().getByRole('searchbox').fill('新')
  /** What comes into sight may still change its height. */
  const scrolledTo = (pages: number) => expect.poll(() => {
    toBottom()
    return asked(SHELF).length
  }).toBe(pages)
  await scrolledTo(2)
  await expect.element(card('第20件')).toBeInTheDocument()
  await scrolledTo(3)
  await expect.element(card('第23件')).toBeInTheDocument()
  toBottom()
  await new Promise(done => setTimeout(done, 200))
  expect(asked(SHELF).map(({ current, name, storeCategoryId }) => [current, name, storeCategoryId])).toEqual([['1', '', '3111'], ['2', '', '3111'], ['3', '', '3111']])
})

it('a category tapped while the next page loads opens at once and stays', async () => {
  stock(3001, 3111, 23)
  await open('area')
  await expect.element(card('第10件')).toBeInTheDocument()
  const releaseReply = world.holdReply(SHELF)
  await expect.poll(() => {
    toBottom()
    return asked(SHELF).length
  }).toBe(2)
  const count = () => screen().getByRole('article').elements().length
  await button('山珍干货').click()
  await expect.poll(count).toBe(0)
  releaseReply()
  await new Promise(done => setTimeout(done, 200))
  expect(count()).toBe(0)
})

it('a search keeps to the category, a later one wins, and an empty category says so', async () => {
  await open('mall')
  await expect.element(card('铸铁珐琅炖锅')).toBeVisible()
  const releaseReply = world.holdReply(SHELF)
  const field = screen().getByRole('searchbox')
  await field.fill('抹布')
  await screen().getByRole('button', { name: '搜索' }).click()
  await field.fill('没有')
  await screen().getByRole('button', { name: '搜索' }).click()
  await expect.element(screen().getByText('没有相关数据')).toBeVisible()
  releaseReply()
  await field.fill('')
  await screen().getByRole('tab', { name: '水杯茶具' }).click()
  await expect.element(card('粗陶咖啡杯')).toBeVisible()
  expect(asked(SHELF).filter(({ current }) => current === '1').map(({ name, storeCategoryId }) => [name, storeCategoryId])).toEqual([['', '3211'], ['抹布', '3211'], ['没有', '3211'], ['', '3212']])
})

it('goods go from the shelf of a convenience store into the bag and out of it, as often as tapped', async () => {
  await open('supermarket')
  const water = card('山泉饮用水')
  const releaseReply = world.holdReply(`${CART}/addCart`)
  await water.getByRole('button', { name: '加入购物袋' }).click()
  await water.getByRole('button', { name: '加入购物袋' }).click()
  await water.getByRole('button', { name: '加入购物袋' }).click()
  releaseReply()
  await expect.poll(inCart).toEqual([[62010, 3]])
  await expect.element(water.getByRole('status')).toHaveTextContent('3')

  await card('茉莉花茶').getByRole('button', { name: '加入购物袋' }).click()
  await card('茉莉花茶').getByRole('button', { name: '移除' }).click()
  await expect.poll(inCart).toEqual([[62010, 3]])
  await expect.element(card('茉莉花茶').getByRole('button', { name: '移除' })).not.toBeInTheDocument()

  await bag(3).click()
  const late = world.holdReply(`${CART}/getCart`)
  await sheet('购物袋').getByRole('button', { name: '增加' }).click()
  await sheet('购物袋').getByRole('button', { name: '立即购买' }).click()
  late()
  await expect.poll(route).toBe('pages/mine/cart/bldorder')
  expect(location.hash).toContain('id=3010')
  expect(handedOver()).toMatchObject([{ id: 62010, number: 4 }])
})

it('a bag that was emptied elsewhere isn\'t ordered', async () => {
  world.cart = [{ cartId: 1, userId: me(world).id, specId: 62010, number: 2 }]
  await open('supermarket')
  await bag(2).click()
  world.cart = []
  await sheet('购物袋').getByRole('button', { name: '立即购买' }).click()
  await expect.element(page.getByText('购物袋还没有商品哦').first()).toBeVisible()
  expect(handedOver()).toEqual([])
})

it('strangers look round a shop and sign in to fill a bag', async () => {
  await open('supermarket', false)
  await card('山泉饮用水').getByRole('button', { name: '加入购物袋' }).click()
  await expect.poll(route).toBe('pages/login/login')
  pressBack()
  await expect.element(card('山泉饮用水')).toBeVisible()
  expect(asked(`${CART}/getCart`)).toEqual([])
})

it.each([['mall', '店铺已下架'], ['supermarket', '便利店已下架']] as const)('a closed %s shop says so, and a lost answer can be asked for again', async (front, says) => {
  world.fault('/app/store/moveShop/getMoveShopHead', { lost: true })
  await open(front)
  world.shops = []
  await button('重新加载').click()
  await expect.element(screen().getByText(says)).toBeVisible()
  await expect.element(button('重新加载')).not.toBeInTheDocument()
})

it.each(['mall', 'supermarket'] as const)('whoever comes back to a %s shop finds its goods as they are by now', async (front) => {
  const goods = world.goods.find(({ id }) => id === (front === 'mall' ? 6112 : 6201))!
  world.cart = [{ cartId: 1, userId: me(world).id, specId: goods.specs[0].id, number: 1 }]
  await open(front)
  await bag(1).click()
  await button('立即购买').click()
  await expect.poll(route).toMatch('pages/mine/cart')
  goods.specs[0].price = 7700
  pressBack()
  await expect.element(card(goods.name)).toHaveTextContent('¥77')
})

it('a shop is followed and passed on', async () => {
  await open('mall')
  await button('关注店铺').click()
  await expect.element(button('取消关注')).toBeVisible()
  await button('分享店铺').click()
  await expect.poll(route).toBe('pages/commonUse/share/share')
  const { canvas, qrCode, wx } = JSON.parse(localStorage.getItem('sharePageParams')!)
  expect(qrCode.qrCodeText).toMatch(/share_6\?storeId=3002$/)
  expect(canvas.height).toBe(qrCode.y - 30 + 238)
  expect(wx).toMatchObject({ type: 0, title: '慢生活家居馆', href: qrCode.qrCodeText })
  expect(world.marks).toMatchObject([{ action: 'collect', contentKind: 'store' }, { action: 'forward', contentKind: 'store' }])
})

it('the home tab shows the nearest store, and after a move the next one with nothing of the first', async () => {
  const [near, far] = world.shops.filter(({ type }) => type === 4)
  world.cart = [{ cartId: 1, userId: me(world).id, specId: 62010, number: 2 }]
  await visit('/pages/tabbar/local', { world, signedIn: true })
  await button('商超').click()
  await expect.element(screen().getByText('请开启定位或等待定位结束')).toBeVisible()
  $store.sysConfig.updateCurrentPosition(HERE)
  await expect.element(screen().getByRole('heading', { name: near.shopName })).toBeVisible()

  await bag(2).click()
  await expect.element(sheet('购物袋')).toBeVisible()
  pressBack()
  await expect.element(sheet('购物袋')).not.toBeInTheDocument()
  await bag(2).click()
  await sheet('购物袋').getByRole('button', { name: '清空购物车' }).click()
  await expect.poll(inCart).toEqual([])
  pressBack()

  // Once the last page has been asked for, none is on its way when the tab is tapped: it would refuse.
  const goods = '/app/region/appRegionGoods/selectShopGoodsListUser'
  toBottom()
  await expect.poll(() => asked(goods).length).toBe(2)
  const releaseReply = world.holdReply(goods)
  await screen().getByRole('tab', { name: '零食' }).click()
  $store.sysConfig.updateCurrentPosition({ ...HERE, lat: far.lat, log: far.lon })
  await expect.element(screen().getByRole('heading', { name: far.shopName })).toBeVisible()
  releaseReply()
  await expect.element(card('豆浆')).toBeVisible()
  expect(screen().getByRole('tab', { selected: true }).element().textContent).toBe('中式早餐')
  expect(card('原切薯片').elements()).toEqual([])
})
