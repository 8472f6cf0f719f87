/*
 * Drives the goods desk from the seller's side: batch actions, restocking, search, sorting and the
 * way to the editors and back. The tests prepare goods and categories in the sandbox world, act on
 * the screen, and then check the screen, the world or the requests it has received. Worlds without
 * categories are set up before the visit, because the desk decides on opening whether to ask for
 * one. Lost and held replies show what happens when the seller repeats an action, switches tabs or
 * leaves too early.
 */
import { createWorld } from '@sandbox/world'
import { route, screen, settled } from '@tests/app'
import { answer, button, dialog, expectMessage, field, sheet, tab } from '@tests/person'
import { SHOP, visitBackOffice } from '@tests/shopkeeper'
import { expect, it } from 'vitest'
import { page } from 'vitest/browser'
import { pressBack } from '@/shell/backPress'

const LIST = '/app/region/appRegionGoods/selectGoodsList'
const DESK = 'pages/sellerManage/eCommerce/goods/list'
const rows = () => screen().getByRole('article')
const open = () => visitBackOffice('eCommerce/goods/list')

it('takes goods of several categories off sale and clears the selection', async () => {
  const world = await open()
  await button('批量下架').click()
  await button('确定').click()
  await expectMessage('请选择商品')
  await rows().first().getByRole('checkbox').click()
  // The goods ticked in the first category must stay selected after this switch, since 确定 acts on
  // both categories together.
  await button('床品').click()
  await screen().getByRole('checkbox', { name: '全选' }).click()
  await button('确定').click()
  await answer('下架')
  await expectMessage('已下架')
  const shelves = world.offSale.filter(({ shopId }) => shopId === SHOP).map(({ storeCategoryId }) => storeCategoryId)
  // The set reduces the goods to their categories. Finding both 3202 and 3211 proves that the
  // selection of the first category was sent, too.
  expect([...new Set(shelves)].sort()).toEqual([3202, 3211])
  await expect.element(screen().getByText('已选0')).toBeVisible()
  await expect.element(rows()).not.toBeInTheDocument()

  // Back ends the batch action before it leaves the screen.
  pressBack()
  await tab('已下架').click()
  await expect.element(rows().first()).toBeVisible()
  expect(route()).toBe(DESK)
})

it('restocks whole pieces and puts sold-out goods back on sale', async () => {
  const world = await open()
  const goods = world.goods.find(({ shopId, storeCategoryId }) => shopId === SHOP && storeCategoryId === 3211)!
  goods.specs.forEach(spec => spec.stock = 0)
  await tab('已售空').click()
  await button('补库存').click()
  await expect.poll(route).toBe('pages/sellerManage/eCommerce/goods/stockNumber/index')
  await button('批量增加').click()
  // A refusal leaves the sheet open, so the next text can be typed into the same field. Empty and
  // negative counts are told apart from a fraction by their message.
  for (const [typed, validationError] of [['', '补库存需要大于0'], ['-99', '补库存需要大于0'], ['1.5', '库存格式有误']]) {
    await sheet().getByRole('textbox').fill(typed)
    await sheet().getByRole('button', { name: '保存' }).click()
    await expectMessage(validationError)
  }
  await sheet().getByRole('textbox').fill('12')
  await sheet().getByRole('button', { name: '保存' }).click()
  await expectMessage('库存已增加')
  // The specs started at 0, so 12 in each shows that the count is added to every spec and not
  // divided among them.
  expect(goods.specs.map(({ stock }) => stock)).toEqual(goods.specs.map(() => 12))
  pressBack()
  // The goods have stock again, so they must be gone from the sold-out tab on return.
  await expect.element(rows()).not.toBeInTheDocument()
  expect(route()).toBe(DESK)
})

it('asks before it restocks again after a lost reply', async () => {
  const world = await open()
  // Takes one goods from each of the two categories, in the order in which they are selected
  // below.
  const [goods, other] = [3211, 3202].map(shelf => world.goods.find(({ shopId, storeCategoryId }) => shopId === SHOP && storeCategoryId === shelf)!)
  for (const { specs } of [goods, other])
    specs.forEach(spec => spec.stock = 0)
  const add = async () => {
    await button('确定').click()
    await sheet().getByRole('textbox').fill('12')
    await sheet().getByRole('button', { name: '保存' }).click()
  }
  await tab('已售空').click()
  await button('批量补库').click()
  await screen().getByRole('checkbox', { name: '全选' }).click()
  await button('床品').click()
  await screen().getByRole('checkbox', { name: other.name }).click()
  // The server adds the pieces but the desk sees a failure, so the seller can't tell whether to
  // try again.
  world.fault('/app/region/appRegionGoods/batchAddNumber', { lost: true, carriedOut: true })
  await add()
  await expect.element(rows()).not.toBeInTheDocument()
  // `act` clears the selection only after success, so this sends the same ids again although their
  // rows are gone. That is what makes `confirmResend` ask.
  await add()
  await answer('取消')
  // A second restock would have made it 24.
  for (const { specs } of [goods, other])
    expect(specs.map(({ stock }) => stock)).toEqual(specs.map(() => 12))
})

it('searches another category with the submitted text and ignores stale replies', async () => {
  const world = await open()
  await expect.element(rows().first()).toBeVisible()
  const field = screen().getByRole('searchbox')
  // Looks at the latest request with a page size of 10, so that other requests to the same address
  // don't count.
  const expectSearch = (storeCategoryId: string, name: string) => expect.poll(() => world.requestInputs(LIST).findLast(input => input.pageSize === '10')).toMatchObject({ name, storeCategoryId })
  await field.fill('锅')
  await button('床品').click()
  // 锅 has been typed but not submitted, so the category is loaded without a search text.
  await expectSearch('3202', '')
  await button('搜索').click()
  await expectSearch('3202', '锅')
  await expect.element(screen().getByText('此分类下没有找到相关商品')).toBeVisible()
  await field.fill('茶')
  await button('厨房').click()
  // 茶 isn't submitted either, so the search for 锅 goes on in the new category.
  await expectSearch('3211', '锅')
  // Emptying the field ends the submitted search. 茶 is then only typed text again, and the next
  // request has an empty name.
  await field.fill('')
  await field.fill('茶')
  await button('床品').click()
  await expectSearch('3202', '')
  // The reply for 厨房 is held until the tab has changed. Arriving late, its goods must not show up
  // under 已下架.
  const releaseReply = world.holdReply(LIST)
  await button('厨房').click()
  await tab('已下架').click()
  releaseReply()
  await expect.element(screen().getByText('没有相关数据')).toBeVisible()
  await expect.element(rows()).not.toBeInTheDocument()
})

it('sorts goods only in the complete list', async () => {
  const world = await open()
  await button('床品').click()
  await expect.element(button('下移').first()).toBeInTheDocument()
  const names = () => rows().elements().map(row => row.textContent)
  const before = names()
  $store.sysConfig.updateNetworkType('none')
  ;(button('下移').first().element() as HTMLElement).click()
  await expectMessage('网络已断开')
  // The move could not be sent, so the rows must stand as they did before the tap.
  expect(names()).toEqual(before)
  $store.sysConfig.updateNetworkType('wifi')
  const { name } = world.goods.find(({ shopId, storeCategoryId }) => shopId === SHOP && storeCategoryId === 3202)!
  await screen().getByRole('searchbox').fill(name)
  await button('搜索').click()
  await expect.element(rows()).toHaveLength(1)
  await expect.element(button('下移')).not.toBeInTheDocument()
})

it('keeps category and scroll position after saving and shows new categories', async () => {
  const world = createWorld()
  const goods = world.goods.find(({ shopId, storeCategoryId }) => shopId === SHOP && storeCategoryId === 3202)!
  // Each copy is cloned deeply, so the goods share no specs. With ten goods to a page, the list
  // needs more than one page.
  world.goods.push(...Array.from({ length: 14 }, (_, index) => ({ ...structuredClone(goods), id: 1 + index, name: `毛毯${index + 1}` })))
  await visitBackOffice('eCommerce/goods/list', { world })
  await button('床品').click()
  const scroller = screen().element().querySelector('.screen-scroll')!
  // Scrolls to the end on each try, because every page that arrives makes the list longer.
  await expect.poll(() => {
    scroller.scrollTop = 9999
    return rows().elements().length
  }).toBeGreaterThan(14)
  // Read back from the element, since the browser limits 9999 to the real end of the list.
  const place = scroller.scrollTop
  await button('毛毯14').click()
  await field('商品名称').fill('羊毛毯')
  // The seller may put new categories first.
  world.shops.find(({ id }) => id === SHOP)!.categories.unshift({ id: 1, name: '新到', child: [] })
  await button('保存').click()
  await expectMessage('保存成功')
  await expect.poll(route).toBe(DESK)
  await expect.element(button('羊毛毯')).toBeInViewport()
  await expect.element(button('新到')).toBeVisible()
  // 新到 has pushed 床品 one place down, so this fails if the desk remembers the category by its
  // place.
  expect(screen().getByRole('navigation').element().querySelector('[aria-current=true]')!.textContent).toContain('床品')
  expect(scroller.scrollTop).toBe(place)
})

it('asks for a category before the first goods', async () => {
  const { createWorld } = await import('@sandbox/world')
  const world = createWorld()
  world.shops.find(({ id }) => id === SHOP)!.categories = []
  await visitBackOffice('eCommerce/goods/list', { world })
  await expectMessage('请先添加您的分类')
  // Goods are listed by category, so without one no request may be sent.
  expect(world.requestInputs(LIST)).toEqual([])
  await answer('确认')
  await expect.poll(route).toBe('pages/sellerManage/eCommerce/type/index')
  await field('请输入分类名称').fill('新到')
  await button('新增分类').click()
  await expectMessage('添加成功')
  pressBack()
  // Coming back makes `editCategories` run `load` again, which brings in the new category.
  await expect.element(button('新到').first()).toBeVisible()
})

it('refers staff who can\'t add categories to an administrator', async () => {
  const world = createWorld()
  const shop = world.shops.find(({ id }) => id === SHOP)!
  const { categories } = shop
  shop.categories = []
  await visitBackOffice('eCommerce/goods/list', { world, rights: [] })
  await expect.element(screen().getByText('还没有分类，请联系管理员添加')).toBeVisible()
  // `add` only shows a message here, because `canAddCategory` is false without the right.
  await button('新增商品').click()
  expect(route()).toBe(DESK)
  await expect.element(page.getByText('请先添加您的分类')).not.toBeInTheDocument()

  // Sorting needs no permission.
  shop.categories = categories
  await button('分类管理').click()
  await expect.element(button('床品')).toBeVisible()
  await expect.element(button('编辑：床品')).not.toBeInTheDocument()
  ;(button('下移').first().element() as HTMLElement).click()
  await expect.poll(() => shop.categories[0].name).toBe('床品')
})

it('asks for categories only after the list has loaded', async () => {
  const world = createWorld()
  const releaseReply = world.holdReply('/app/shop/shopStoreCategory/selectListShop')
  await visitBackOffice('eCommerce/goods/list', { world })
  // While categories load, `add` finds neither a category nor an empty or failed list, so the tap
  // does nothing.
  await button('新增商品').click()
  await expect.element(dialog).not.toBeInTheDocument()
  releaseReply()
  await expect.element(rows().first()).toBeVisible()
  await button('新增商品').click()
  await expect.poll(route).toBe('pages/sellerManage/eCommerce/goods/editGoods/index')
})

it('asks for no categories after the seller has left', async () => {
  const world = createWorld()
  world.shops.find(({ id }) => id === SHOP)!.categories = []
  const releaseReply = world.holdReply('/app/shop/shopStoreCategory/selectListShop')
  await visitBackOffice('eCommerce/goods/list', { world })
  // Makes sure that the request is under way, so that the seller leaves in the middle of `load`.
  await expect.poll(() => world.requestInputs('/app/shop/shopStoreCategory/selectListShop')).toHaveLength(1)
  pressBack()
  await expect.poll(route).toBe('pages/tabbar/local')
  releaseReply()
  // The query below doesn't wait. Without this pause it would pass before a late dialog could
  // open.
  await settled()
  expect(dialog.query()).toBeNull()
})
