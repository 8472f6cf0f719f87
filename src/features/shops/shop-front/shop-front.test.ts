/*
 * Tests the shop pages and the store on the local tab in a browser, against a simulated server.
 * `world` is that server's data: a test changes it directly, taps through the page like a user,
 * and then compares the page, the cart and the recorded requests. `holdReply` keeps a reply back
 * until the returned function is called, which makes the order of competing requests certain. It
 * must therefore be called before the tap that sends the request.
 */
import type { World } from '@sandbox/world'
import { createWorld } from '@sandbox/world'
import { route, screen, settled, visit } from '@tests/app'
import { button, expectMessage, me, sheet } from '@tests/person'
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
  // Tests change prices, stock and shops in place, so each one gets a new world. The cart and the
  // marks start empty, because later checks compare their whole content.
  world = createWorld()
  world.cart = []
  world.marks = []
})

const open = (front: keyof typeof FRONTS, signedIn = true) => visit(FRONTS[front], { world, signedIn })
const card = (name: string) => screen().getByRole('article').filter({ hasText: name })
/**
 * The pattern is tied to the start of the label, so `bag(2)` doesn't match a bag of 12. Finding
 * the button also proves the count.
 */
const bag = (count: number) => button(new RegExp(`^购物袋，${count}件商品`))
/**
 * Lists the inputs in the order of the requests. A request counts as soon as it is sent, even
 * while its reply is held.
 */
const requestsTo = (path: string) => world.requests.filter(request => request.path === path).map(({ input }) => input)
/**
 * The checkout lines are handed over through local storage. An empty list means that no checkout
 * was started.
 */
const checkoutLines = () => JSON.parse(localStorage.getItem('cartOrderGoodsInfo') ?? '[]')
const inCart = () => world.cart.map(({ specId, number }) => [specId, number])

/** Replaces all goods with `count` new ones in one category. */
function stock(shopId: number, shelf: number, count: number) {
  // The copies keep the shop of the sample but have one spec. Their own ids for goods and spec
  // keep them apart in lists and in the bag.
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
  // Going to the top first makes sure that the page really scrolls, even if it was at the bottom
  // already. The second step waits for the next frame, as two jumps in one frame could cancel out.
  scroller.scrollTo({ top: 0 })
  requestAnimationFrame(() => scroller.scrollTo({ top: scroller.scrollHeight }))
}

// The amounts show that the sum is exact before it is rounded up. In floating point, 0.1 × 3 is
// slightly above 0.3 and would become 0.31, and 1.1 × 100 would become 110.01. The true 3.015 of
// the third case does go up to 3.02.
it.each([
  [[[0.1, 3]], 0.3],
  [[[3.35, 2], [1.1, 1]], 7.8],
  [[['1.005', '3']], 3.02],
  [[[1.1, 100]], 110],
  [[], 0],
])('adds up the bag %j to %d', (lines, total) => {
  expect(bagTotal(lines.map(([price, number]) => ({ price, number })))).toBe(total)
})

it('adds goods to the bag in the shop and opens the checkout', async () => {
  const tea = world.goods.find(({ id }) => id === 6001)!
  // Prices are in cents. Spec 901 is the first of the two cheapest but has no stock, so the card
  // shows 9.9 while the sheet has to select 902.
  tea.specs = [[1990, 5], [990, 0], [990, 4]].map(([price, stock], index) => ({ ...tea.specs[0], id: 900 + index, specsName: `第${index + 1}种`, price, stock }))
  await visit('/pages/areaSpecialty/goods/detail?goodsId=6001', { world, signedIn: true })
  await button('店铺').click()
  await expect.poll(route).toBe('pages/areaSpecialty/store/store')

  // The card shows the cheapest spec. The sheet preselects the cheapest one in stock.
  await expect.element(card(tea.name)).toHaveTextContent('¥9.9')
  await card(tea.name).getByRole('button', { name: '选规格' }).click()
  const specs = sheet('选择规格')
  await expect.element(specs.getByRole('button', { pressed: true })).toHaveTextContent('第3种')
  await specs.getByRole('button', { name: '第1种' }).click()
  // Raises the quantity from 1 to 2, so the bag shows 2 × 19.9 = 39.8.
  document.querySelector<HTMLElement>('.van-stepper__plus')!.click()
  await specs.getByRole('button', { name: '加入购物袋' }).click()
  await expectMessage('购物袋+2')
  await expect.element(bag(2)).toHaveTextContent('合计：39.8')

  // The sheet keeps the last choice when it opens again.
  pressBack()
  // The sheet has to be gone before the next tap, or the check could read the old sheet instead of
  // the reopened one.
  await expect.element(specs).not.toBeInTheDocument()
  await card(tea.name).getByRole('button', { name: '选规格' }).click()
  await expect.element(specs.getByRole('button', { pressed: true })).toHaveTextContent('第1种')
  pressBack()

  await button('立即购买').click()
  await expect.poll(route).toBe('pages/mine/cart/order')
  expect(checkoutLines()).toMatchObject([{ cartId: world.cart[0].cartId, id: 900, number: 2 }])
})

it('sends the last quantity, and restores the old one after an error', async () => {
  world.cart = [{ cartId: 1, userId: me(world).id, specId: 61020, number: 2 }]
  await open('mall')
  await bag(2).click()
  const count = sheet('购物袋').getByRole('status')
  const plus = sheet('购物袋').getByRole('button', { name: '增加' })
  // The first change gets no reply until both taps are done, so the 4 on the page can't come from
  // the server. The total is 4 × 39.9 = 159.6.
  const releaseReply = world.holdReply(`${CART}/updateCartNum`)
  await plus.click()
  await plus.click()
  await expect.element(count).toHaveTextContent('4')
  await expect.element(bag(4)).toHaveTextContent('合计：159.6')
  releaseReply()
  // The second tap came while the first change was under way, and its quantity must still reach
  // the server.
  await expect.poll(inCart).toEqual([[61020, 4]])

  world.fault(`${CART}/updateCartNum`, { code: 500, msg: '商品库存不足' })
  await plus.click()
  // After the error is confirmed, the quantity goes back to 4, the last one that the server
  // accepted, not to 5.
  await page.getByRole('button', { name: '确认' }).click()
  await expect.element(count).toHaveTextContent('4')
  await expect.element(bag(4)).toBeVisible()
})

it.each(['mall', 'supermarket'] as const)('reduces the quantity to the remaining stock with one tap: %s', async (front) => {
  const [spec] = world.goods.find(({ id }) => id === (front === 'mall' ? 6102 : 6201))!.specs
  // The cart holds 5 pieces but 2 are left. One tap has to lead to 2, since 4 would still be more
  // than the stock.
  spec.stock = 2
  world.cart = [{ cartId: 1, userId: me(world).id, specId: spec.id, number: 5 }]
  await open(front)
  // The supermarket has the button on the page itself, so its bag stays closed.
  if (front === 'mall')
    await bag(5).click()
  await page.getByRole('button', { name: '减少' }).click()
  await expect.poll(inCart).toEqual([[spec.id, 2]])
})

it('removes one line on a double tap', async () => {
  world.cart = [62010, 62020].map((specId, index) => ({ cartId: index + 1, userId: me(world).id, specId, number: 1 }))
  await open('supermarket')
  await bag(2).click()
  const takeOut = sheet('购物袋').getByRole('button', { name: '移除' })
  // Both lines must be there before the double tap. Otherwise the test couldn't tell whether the
  // second tap hit the line that moved up.
  await expect.poll(() => takeOut.elements().length).toBe(2)
  await takeOut.first().dblClick()
  await expect.poll(inCart).toEqual([[62020, 1]])
})

it('loads as many pages as the server counts', async () => {
  // With 10 goods on a page, 23 goods make pages of 10, 10 and 3.
  stock(3001, 3111, 23)
  await open('area')
  await expect.element(card('第10件')).toBeInTheDocument()
  // The next pages keep the search text of the first page.
  await screen().getByRole('searchbox').fill('新')
  /** Cards change their height when they become visible, so each try scrolls again. */
  const scrolledTo = (pages: number) => expect.poll(() => {
    toBottom()
    return requestsTo(SHELF).length
  }).toBe(pages)
  await scrolledTo(2)
  await expect.element(card('第20件')).toBeInTheDocument()
  await scrolledTo(3)
  await expect.element(card('第23件')).toBeInTheDocument()
  // One more scroll after the last page must not send a fourth request. `settled` gives such a
  // request time to appear.
  toBottom()
  await settled()
  // The new search text was typed but not submitted, so all three requests carry the empty text of
  // the first page.
  expect(requestsTo(SHELF).map(({ current, name, storeCategoryId }) => [current, name, storeCategoryId])).toEqual([['1', '', '3111'], ['2', '', '3111'], ['3', '', '3111']])
})

it('ignores the stale page after a category is tapped', async () => {
  stock(3001, 3111, 23)
  await open('area')
  await expect.element(card('第10件')).toBeInTheDocument()
  // Called after the first page is shown, so that the held reply is the one for page 2.
  const releaseReply = world.holdReply(SHELF)
  await expect.poll(() => {
    toBottom()
    return requestsTo(SHELF).length
  }).toBe(2)
  const count = () => screen().getByRole('article').elements().length
  await button('山珍干货').click()
  // `stock` put all goods in category 3111, so the tapped category is empty. A card that appears
  // after the release would come from the stale page.
  await expect.poll(count).toBe(0)
  releaseReply()
  await settled()
  expect(count()).toBe(0)
})

it('searches in the current category and shows the result of the last search', async () => {
  await open('mall')
  await expect.element(card('铸铁珐琅炖锅')).toBeVisible()
  // Holds the reply of the first search, so that it arrives after the second search has shown its
  // empty result.
  const releaseReply = world.holdReply(SHELF)
  const field = screen().getByRole('searchbox')
  await field.fill('抹布')
  await screen().getByRole('button', { name: '搜索' }).click()
  await field.fill('没有')
  await screen().getByRole('button', { name: '搜索' }).click()
  await expect.element(screen().getByText('没有相关数据')).toBeVisible()
  releaseReply()
  // The search button isn't tapped here. The tab loads a first page, which takes the current text
  // of the field, so the last request below has an empty name.
  await field.fill('')
  await screen().getByRole('tab', { name: '水杯茶具' }).click()
  await expect.element(card('粗陶咖啡杯')).toBeVisible()
  expect(requestsTo(SHELF).filter(({ current }) => current === '1').map(({ name, storeCategoryId }) => [name, storeCategoryId])).toEqual([['', '3211'], ['抹布', '3211'], ['没有', '3211'], ['', '3212']])
})

it('adds and removes goods as often as the user taps', async () => {
  await open('supermarket')
  const water = card('山泉饮用水')
  // While the first piece is being added, `setNumber` in `useShopBag` just records the wanted
  // number. After the reply, the line is changed from 1 to 3 in one step.
  const releaseReply = world.holdReply(`${CART}/addCart`)
  await water.getByRole('button', { name: '加入购物袋' }).click()
  await water.getByRole('button', { name: '加入购物袋' }).click()
  await water.getByRole('button', { name: '加入购物袋' }).click()
  releaseReply()
  await expect.poll(inCart).toEqual([[62010, 3]])
  await expect.element(water.getByRole('status')).toHaveTextContent('3')

  await card('茉莉花茶').getByRole('button', { name: '加入购物袋' }).click()
  // A removal that comes before the add has ended is recorded as number 0, and the line is removed
  // after the add.
  await card('茉莉花茶').getByRole('button', { name: '移除' }).click()
  await expect.poll(inCart).toEqual([[62010, 3]])
  await expect.element(card('茉莉花茶').getByRole('button', { name: '移除' })).not.toBeInTheDocument()

  await bag(3).click()
  // The checkout may open only after the cart has been read again, so it gets the 4 pieces that
  // the server holds and not the 3 from before.
  const releaseCart = world.holdReply(`${CART}/getCart`)
  await sheet('购物袋').getByRole('button', { name: '增加' }).click()
  await sheet('购物袋').getByRole('button', { name: '立即购买' }).click()
  releaseCart()
  await expect.poll(route).toBe('pages/mine/cart/bldorder')
  // The address takes the id of the shop's pickup address from the cart, see `BAGS.supermarket`.
  expect(location.hash).toContain('id=3010')
  expect(checkoutLines()).toMatchObject([{ id: 62010, number: 4 }])
})

it('does not order a bag that was emptied on another device', async () => {
  world.cart = [{ cartId: 1, userId: me(world).id, specId: 62010, number: 2 }]
  await open('supermarket')
  await bag(2).click()
  // The page still shows 2 pieces. `buyGoods` reads the cart again before the checkout and finds
  // it empty.
  world.cart = []
  await sheet('购物袋').getByRole('button', { name: '立即购买' }).click()
  await expectMessage('购物袋还没有商品哦')
  expect(checkoutLines()).toEqual([])
})

it('lets visitors browse and asks them to sign in to add goods', async () => {
  await open('supermarket', false)
  await card('山泉饮用水').getByRole('button', { name: '加入购物袋' }).click()
  await expect.poll(route).toBe('pages/login/login')
  pressBack()
  await expect.element(card('山泉饮用水')).toBeVisible()
  // Without a token, `load` in `useShopBag` leaves the bag empty and doesn't ask the server.
  expect(requestsTo(`${CART}/getCart`)).toEqual([])
})

it.each([['mall', '店铺已下架'], ['supermarket', '便利店已下架']] as const)('says that a %s shop is closed, and retries a failed load', async (front, says) => {
  world.fault('/app/store/moveShop/getMoveShopHead', { lost: true })
  await open(front)
  // The first load fails on the network, and the retry succeeds but finds no shop. That is a final
  // answer, so the page offers no further retry.
  world.shops = []
  await button('重新加载').click()
  await expect.element(screen().getByText(says)).toBeVisible()
  await expect.element(button('重新加载')).not.toBeInTheDocument()
})

it.each(['mall', 'supermarket'] as const)('updates the prices of a %s shop when the buyer returns', async (front) => {
  const goods = world.goods.find(({ id }) => id === (front === 'mall' ? 6112 : 6201))!
  world.cart = [{ cartId: 1, userId: me(world).id, specId: goods.specs[0].id, number: 1 }]
  await open(front)
  await bag(1).click()
  await button('立即购买').click()
  // Matches the start of both checkout addresses, `order` and `bldorder`.
  await expect.poll(route).toMatch('pages/mine/cart')
  // The price changes while the checkout covers the shop, so the page must load the goods again to
  // show 77.
  goods.specs[0].price = 7700
  pressBack()
  await expect.element(card(goods.name)).toHaveTextContent('¥77')
})

it('follows and shares a shop', async () => {
  await open('mall')
  await button('关注店铺').click()
  await expect.element(button('取消关注')).toBeVisible()
  await button('分享店铺').click()
  await expect.poll(route).toBe('pages/commonUse/share/share')
  const { canvas, qrCode, wx } = JSON.parse(localStorage.getItem('sharePageParams')!)
  expect(qrCode.qrCodeText).toMatch(/share_6\?storeId=3002$/)
  expect(canvas.height).toBe(qrCode.y - 30 + 238)
  expect(wx).toMatchObject({ type: 0, title: '慢生活家居馆', href: qrCode.qrCodeText })
  // Following and sharing each leave a mark. `sharePoster` counts the share before it makes the
  // poster.
  expect(world.marks).toMatchObject([{ action: 'collect', contentKind: 'store' }, { action: 'forward', contentKind: 'store' }])
})

it('shows the nearest store and replaces it when the user moves', async () => {
  const [near, far] = world.shops.filter(({ type }) => type === 4)
  world.cart = [{ cartId: 1, userId: me(world).id, specId: 62010, number: 2 }]
  await visit('/pages/tabbar/local', { world, signedIn: true })
  await button('商超').click()
  await expect.element(screen().getByText('请开启定位或等待定位结束')).toBeVisible()
  // Until a position is known, the tab shows a hint instead of a store.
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

  // Waits for the last page, so that `holdReply` holds the request of the next tab.
  const goods = '/app/region/appRegionGoods/selectShopGoodsListUser'
  toBottom()
  await expect.poll(() => requestsTo(goods).length).toBe(2)
  const releaseReply = world.holdReply(goods)
  await screen().getByRole('tab', { name: '零食' }).click()
  // The user moves while the goods of the snack tab are still held. The position has the field
  // `log` where the shop has `lon`, so both values are set by name.
  $store.sysConfig.updateCurrentPosition({ ...HERE, lat: far.lat, log: far.lon })
  await expect.element(screen().getByRole('heading', { name: far.shopName })).toBeVisible()
  releaseReply()
  await expect.element(card('豆浆')).toBeVisible()
  // The new store starts at its own first category, and the late reply for the old store must not
  // add goods to it.
  expect(screen().getByRole('tab', { selected: true }).element().textContent).toBe('中式早餐')
  expect(card('原切薯片').elements()).toEqual([])
})
