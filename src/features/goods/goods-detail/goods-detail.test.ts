/*
 * Runs the goods detail screen in a browser against a simulated server. Each test opens one goods
 * record with specs of its own, taps through the spec sheet, and then compares the screen with
 * what the world, its request log and local storage hold. Faults and held replies have to be set
 * before the tap or return that triggers the request they affect.
 */
import type { ShopSeed } from '@sandbox/shops/shops.seed'
import { createWorld } from '@sandbox/world'
import { route, screen, visit } from '@tests/app'
import { answer, button, dialog, doubleTap, expectMessage } from '@tests/person'
import { expect, it } from 'vitest'
import { page } from 'vitest/browser'
import { pressBack } from '@/shell/backPress'

/**
 * The keys double as the `kind` by which `openGoods` finds a goods record in the world.
 */
const ROUTES = {
  area: '/pages/areaSpecialty/goods/detail',
  mall: '/pages/buyGoods/goods/detail',
  supermarket: '/pages/supermarket/goods/detail',
  select: '/pages/welfare/selectGoods/goods/detail',
}

/** Opens the detail screen of goods with these specs: price in yuan, stock. */
async function openGoods(kind: keyof typeof ROUTES, specs: [price: number, stock: number][], { signedIn = true, name = '云雾茶' } = {}) {
  // Marks, cart and views start empty, so a test can compare the whole list with what it caused
  // itself.
  const world = Object.assign(createWorld(), { marks: [], cart: [], views: [] })
  const goods = world.goods.find(goods => goods.kind === kind)!
  goods.name = name
  // Each spec copies the first one and takes its number from its position: the second gets id 901,
  // the name 第2种 and the image 1.jpg. The world keeps prices in cents, so 20 becomes 2000.
  goods.specs = specs.map(([price, stock], index) => ({ ...goods.specs[0], id: 900 + index, specsName: `第${index + 1}种`, img: `/media/${index}.jpg`, price: price * 100, stock }))
  await visit(`${ROUTES[kind]}?goodsId=${goods.id}`, { world, signedIn })
  const requestsTo = (path: string) => world.requests.filter(request => request.path.endsWith(path)).map(({ input }) => input)
  // `goods` is the world's own record. A test that changes it later changes what the next load
  // returns.
  return { world, goods, requestsTo }
}

const sheet = () => screen().getByRole('dialog', { name: '选择规格' })
/**
 * Relies on the confirm button being the last button in the sheet, after the specs.
 */
const action = () => sheet().getByRole('button').last()
const count = () => Number(sheet().getByRole('spinbutton').element().getAttribute('aria-valuenow'))
/**
 * A DOM click returns at once and doesn't wait for the button to be enabled, so a test can press
 * plus beyond the limit. Poll the count afterwards.
 */
const step = (way: 'plus' | 'minus') => document.querySelector<HTMLElement>(`.van-stepper__${way}`)!.click()
const stored = (key: string) => JSON.parse(localStorage.getItem(key) ?? 'null')

it('shows the cheapest price, preselects a spec in stock and limits the quantity', async () => {
  // The first spec is sold out and the other two cost the same, so the earlier of them, 第2种, has
  // to be preselected.
  await openGoods('area', [[30, 0], [20, 2], [20, 9]])
  await expect.element(screen().getByText('¥20')).toBeVisible()
  await button('立即购买').click()
  await expect.element(sheet().getByRole('button', { pressed: true })).toHaveTextContent('第2种')
  expect(count()).toBe(1)
  // The count starts at 1 and two taps would make 3, but the stock of 2 stops it.
  step('plus')
  step('plus')
  await expect.poll(count).toBe(2)

  // Another spec resets the quantity.
  await sheet().getByRole('button', { name: '第3种' }).click()
  await expect.poll(count).toBe(1)
  // A spec without stock can still be selected. It sets the quantity to 0 and disables the button.
  await sheet().getByRole('button', { name: '第1种' }).click()
  await expect.element(action()).toHaveTextContent('库存不足')
  await expect.element(action()).toBeDisabled()
  expect(count()).toBe(0)

  // Back closes only the sheet. The route must stay the same.
  pressBack()
  await expect.element(sheet()).not.toBeInTheDocument()
  expect(route()).toBe('pages/areaSpecialty/goods/detail')
})

/**
 * Compares only the end of an address, because the stored one may have a host in front of the
 * path.
 */
const ending = (path: string) => expect.stringMatching(new RegExp(`${path}$`))

// Each row holds the kind, the price shown at first, the storage key, the checkout route and the
// fields that depend on the shop. With specs at 30 and 20, a supermarket shows the first spec's
// price and the others show the cheapest.
it.each([
  ['area', '¥20', 'specialtyOrderGoodsInfo', 'areaSpecialty/goods/order', ({ id, tep, shopName, logo }: ShopSeed) =>
    ({ shopName, logo: ending(logo), storeInfo: expect.objectContaining({ id, tep }) })],
  ['mall', '¥20', 'buyGoodsOrderGoodsInfo', 'buyGoods/goods/order', ({ id, tep, shopName, logo }: ShopSeed) =>
    ({ storeId: id, storeTep: tep, shopName, logo: ending(logo), fastText: expect.stringContaining('运费') })],
  ['supermarket', '¥30', 'supermarketOrderGoodsInfo', 'supermarket/goods/order', ({ id, lat, lon }: ShopSeed) =>
    ({ specName: undefined, storeInfo: expect.objectContaining({ id, lat, lon }), shopSelfPickupAddress: expect.objectContaining({ lat, lon }) })],
  ['select', '¥20', 'selectGoodsOrderGoodsInfo', 'welfare/selectGoods/goods/order', () => ({})],
] as const)('%s goods show %s and pass the chosen spec and quantity to the checkout', async (kind, price, key, checkout, ofShop) => {
  const { world, goods } = await openGoods(kind, [[30, 5], [20, 5]])
  await expect.element(screen().getByText(price)).toBeVisible()
  await button('立即购买').click()
  // A supermarket spec has no name of its own, so its button shows the name of the goods.
  await sheet().getByRole('button', { name: /第2种|云雾茶/ }).last().click()
  step('plus')
  await action().click()
  await expect.poll(route).toBe(`pages/${checkout}`)
  const shop = world.shops.find(({ id }) => id === goods.shopId)!
  // `ofShop` is spread last so that the supermarket row can override `specName`. `toEqual` treats
  // an undefined field like a missing one. The price is back in yuan, and `buyNum` is 1 plus one
  // step.
  expect(stored(key)).toEqual({ id: 901, name: '云雾茶', specName: '第2种', goodsImg: ending('/1.jpg'), price: 20, buyNum: 2, ...ofShop(shop) })
})

it('adds goods to the cart and keeps the sheet open after an error', async () => {
  const { world, goods } = await openGoods('mall', [[30, 5]])
  // The second tap must not add a spec that the user hasn't seen.
  await doubleTap(button('加入购物车'))
  // The fault hits one request only, so the next tap succeeds without any reset.
  world.fault('/app/region/appRegionGoodsCart/addCart', { code: 500, msg: '商品已下架' })
  await action().click()
  await page.getByRole('button', { name: '确认' }).click()
  await expect.element(action()).toBeEnabled()
  expect(world.cart).toEqual([])

  // The sheet has kept its quantity of 1, so one step makes 2, which the message and the cart must
  // both show.
  step('plus')
  await action().click()
  await expectMessage('购物车+2')
  await expect.element(button('购物车，2件商品')).toBeVisible()
  await expect.element(sheet()).not.toBeInTheDocument()
  expect(world.cart).toMatchObject([{ specId: 900, number: 2 }])
  expect(world.requests.findLast(({ path }) => path.endsWith('addCart'))!.input).toMatchObject({ shopId: goods.shopId, shopChannelId: goods.channelId, goodsSpecDetailsValue: '第1种' })
})

it('reloads price, stock and cart after a failed request', async () => {
  const { world, goods } = await openGoods('mall', [[30, 5], [20, 5]])
  await button('加入购物车').click()
  await sheet().getByRole('button', { name: '第2种' }).click()
  step('plus')
  step('plus')
  // The server's data changes after the screen has loaded. The buyer asks for 3 at ¥20, but only 2
  // are left at ¥25. After the refusal, the sheet must show the new price, keep the chosen spec
  // and lower the quantity to 2.
  Object.assign(goods.specs[1], { price: 2500, stock: 2 })
  await action().click()
  await page.getByRole('button', { name: '确认' }).click()
  await expect.element(sheet().getByText('¥25')).toBeVisible()
  await expect.element(sheet().getByRole('button', { pressed: true })).toHaveTextContent('第2种')
  expect(count()).toBe(2)

  // The server adds the goods but the reply gets lost, so the button can show 2 items only if the
  // cart was loaded again.
  world.fault('/app/region/appRegionGoodsCart/addCart', { lost: true, carriedOut: true })
  await action().click()
  await expect.element(button('购物车，2件商品')).toBeInTheDocument()
})

it('asks before it adds a spec again after a lost reply, and only then', async () => {
  const { world, requestsTo } = await openGoods('mall', [[30, 9]])
  const numbers = () => world.cart.map(({ number }) => number)
  // Adding the same spec again after a success must not ask anything. The second round would hang
  // on a dialog.
  for (const number of [1, 2]) {
    await button('加入购物车').click()
    await action().click()
    await expect.element(sheet()).not.toBeInTheDocument()
    expect(numbers()).toEqual([number])
  }

  // The user sees a failure although the cart has grown from 2 to 3, which is why the next
  // identical tap needs a question.
  world.fault('/app/region/appRegionGoodsCart/addCart', { lost: true, carriedOut: true })
  await button('加入购物车').click()
  await action().click()
  await expect.element(button('购物车，3件商品')).toBeInTheDocument()
  await action().click()
  await expect.element(dialog).toHaveTextContent('可能已经成功')
  await answer('取消')
  await expect.element(action()).toBeEnabled()
  expect(numbers()).toEqual([3])
  await action().click()
  await answer('仍要提交')
  await expectMessage('购物车+1')
  // Two normal requests, the one with the lost reply and the confirmed repeat make four. The
  // cancelled attempt must not send any.
  expect(requestsTo('addCart')).toHaveLength(4)
  expect(numbers()).toEqual([4])
})

it('adds a spec twice if the user comes back while the first request is pending', async () => {
  const { world, goods } = await openGoods('mall', [[30, 9]])
  // The reply is held until after the second tap, so the first request is still pending when the
  // same spec is added again.
  const releaseReply = world.holdReply('/app/region/appRegionGoodsCart/addCart')
  await button('加入购物车').click()
  await action().click()
  // The extra parameter makes this address differ from the one already open.
  $navigateToPage(`${ROUTES.mall}?goodsId=${goods.id}&again=1`)
  await expect.element(sheet()).not.toBeInTheDocument()
  await button('加入购物车').click()
  await action().click()
  releaseReply()
  await expect.poll(() => world.cart).toMatchObject([{ number: 2 }])
  // A pending request isn't a lost one, so the second tap must go through without a question.
  await expect.element(dialog).not.toBeInTheDocument()
})

it('lets the user buy while adding to the cart is pending', async () => {
  const { world } = await openGoods('mall', [[30, 5]])
  const releaseReply = world.holdReply('/app/region/appRegionGoodsCart/addCart')
  await button('加入购物车').click()
  await action().click()
  // Closes the sheet while the request is still running, so that the sheet can be opened again for
  // buying.
  pressBack()
  await expect.element(sheet()).not.toBeInTheDocument()
  await button('立即购买').click()
  await expect.element(action()).toBeEnabled()
  releaseReply()
  await expectMessage('购物车+1')
  // The late success may show its message, but it must not close the sheet that is now open for
  // buying.
  await expect.element(sheet()).toBeVisible()
})

it('says that goods are no longer on sale', async () => {
  const { world } = await openGoods('area', [[30, 5]])
  await button('店铺').click()
  await expect.poll(route).toBe('pages/areaSpecialty/store/store')
  // Set after leaving the screen, so it hits the reload on return. A successful reply with null
  // data means that the goods are gone, and is not treated as a failed load.
  world.fault('/app/region/appRegionGoods/selectGoodsById', { code: 200, msg: '操作成功', data: null })
  pressBack()
  await expect.element(screen().getByText('商品已下架')).toBeVisible()
  await expect.element(button('立即购买')).not.toBeInTheDocument()
})

it('shows everything to visitors, records nothing and asks them to sign in to buy', async () => {
  // The name contains markup. Finding the heading by the literal text proves that it is shown as
  // text and not parsed as HTML.
  const { requestsTo } = await openGoods('area', [[30, 5]], { signedIn: false, name: '<img src=x onerror=alert(1)>茶' })
  await expect.element(screen().getByRole('heading', { name: '<img src=x onerror=alert(1)>茶' })).toBeVisible()
  await button('立即购买').click()
  await action().click()
  await expect.poll(route).toBe('pages/login/login')
  // These requests concern the history, the follow state and the cart of an account, so a
  // visitor's screen must not send them at all.
  expect([...requestsTo('addTakeNotes'), ...requestsTo('getCollectYn'), ...requestsTo('getCartNumber')]).toEqual([])
})

it('follows goods and adds them to the history', async () => {
  const { world, goods, requestsTo } = await openGoods('area', [[30, 5]])
  await button('关注').click()
  await expect.element(button('已关注')).toBeVisible()
  expect(world.marks).toMatchObject([{ action: 'collect', contentKind: 'area', contentId: `${goods.id}` }])
  expect(world.views).toMatchObject([{ goodsGroupId: goods.id, goodsName: '云雾茶' }])

  // The goods load again after each return. Only the return from the shop is a new view.
  for (const [name, opened] of [['购物车，0件商品', 'mine/cart/index'], ['店铺', 'areaSpecialty/store/store']]) {
    // Counted before leaving, so the poll below waits for exactly one more load after the return.
    const loads = requestsTo('selectGoodsById').length
    await button(name).click()
    await expect.poll(route).toBe(`pages/${opened}`)
    pressBack()
    await expect.poll(() => requestsTo('selectGoodsById')).toHaveLength(loads + 1)
  }
  const steps = () => world.requests.map(({ path }) => path.split('/').at(-1)).filter(name => name === 'selectGoodsById' || name === 'addTakeNotes')
  // The first pair is the opening, the single load is the return from the cart, and the last pair
  // is the return from the shop.
  await expect.poll(steps).toEqual(['selectGoodsById', 'addTakeNotes', 'selectGoodsById', 'selectGoodsById', 'addTakeNotes'])
  await expect.element(button('已关注')).toBeVisible()
})

it('retries a failed load, and goes back without a goods id', async () => {
  const world = createWorld()
  const goods = world.goods.find(({ kind }) => kind === 'area')!
  // Set before the visit to make the very first load fail. The retry then gets a normal reply.
  world.fault('/app/region/appRegionGoods/selectGoodsById', { lost: true })
  await visit(`${ROUTES.area}?goodsId=${goods.id}`, { world })
  await button('重新加载').click()
  await expect.element(screen().getByRole('heading', { name: goods.name })).toBeVisible()

  await visit(ROUTES.area)
  await expect.poll(route).toBe('pages/tabbar/local')
})

it('shows goods, shop and categories on the poster', async () => {
  const { world, goods } = await openGoods('area', [[139.9, 5]])
  await button('分享').click()
  await expect.poll(route).toBe('pages/commonUse/share/share')
  // The detail screen hands the poster to the share screen through local storage, so the test
  // reads it there.
  const { page, qrCode, wx, canvas, poster } = stored('sharePageParams')
  expect({ page, qrCode, wx }).toMatchObject({
    page: { title: '区域商品分享' },
    qrCode: { qrCodeText: expect.stringMatching(new RegExp(`share_3\\?goodsId=${goods.id}$`)) },
    wx: { type: 0, title: '云雾茶' },
  })
  // The height follows the position of the QR code: with `y` at 600, it would be 804.
  expect(canvas.height).toBe(qrCode.y - 20 + 224)
  const texts = poster.filter(({ type }: any) => type === 'text').map(({ content }: any) => content)
  // The price is stored as a number without a currency sign. Other texts and their order don't
  // matter here.
  expect(texts).toEqual(expect.arrayContaining(['云雾茶', 139.9, '区域商品服务系统', world.shops.find(({ id }) => id === goods.shopId)!.shopName]))
  expect(world.marks).toMatchObject([{ action: 'forward', contentKind: 'area' }])
})
