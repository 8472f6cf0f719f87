/*
 * Checks how a seller stocks a community's store: adding goods from the regional pool, changing
 * the stock and coping with lost replies. Each test opens the goods list in a fresh sandbox world,
 * acts through the page like a user, and then checks the page, the world's records or both. A
 * fault on the world loses a reply; with carriedOut the server has still made the change. Faults
 * and held replies are set right before the step they should hit, after the list has opened.
 */
import { createClient } from '@sandbox/testing'
import { createWorld } from '@sandbox/world'
import { route, screen, settled, visit } from '@tests/app'
import { answer, button, expectMessage, sheet, tab } from '@tests/person'
import { expect, it } from 'vitest'
import { pressBack } from '@/shell/backPress'

const ROOT = 'pages/operateCenter/community/goods'
const expectRoute = (name: string) => expect.poll(route).toBe(`${ROOT}/${name}`)

/** Opens the store of a community that the test user serves. */
function openGoodsList(world = createWorld()) {
  // The community and its store are passed as stored values, so the test can start on the list
  // without choosing them first.
  const { id, cityId, shopId } = world.communities.find(({ id }) => id === 7802)!
  const stored = { VLM_OPERATED_COMMUNITY: { id, cityId }, VLM_OPERATED_STORE: { id: shopId } }
  return visit(`/${ROOT}/list`, { world, signedIn: true, stored }).then(() => ({ world, shopId: shopId! }))
}

it('adds goods of the regional company, and a buyer orders them within the stock', async () => {
  const { world, shopId } = await openGoodsList()
  // The product must not be in the store yet. Otherwise the typed 3 would be added to existing
  // stock and the limit checked at the end would be wrong.
  const source = world.goods.find(goods => goods.shopId === 330100 && !world.goods.some(other => other.shopId === shopId && other.poolId === goods.id))!
  await button('新增商品').click()
  await expectRoute('goodsPool')
  await screen().getByRole('searchbox').fill(source.name)
  ;(screen().getByRole('search').element() as HTMLFormElement).requestSubmit()
  await screen().getByRole('checkbox', { name: source.name }).click()
  // Changing the tab must keep the selection: the next button still counts one chosen product.
  await tab('高收益').click()
  await button('(已选1) 确认带货').click()
  await expectRoute('addGoods')
  await screen().getByPlaceholder('0-9999(默认0)').fill('3')
  await button('(已选1) 确认添加').click()
  await expectRoute('list')

  // The buyer is a second user on the same world, so these requests see what the seller has just
  // saved through the page.
  const buyer = createClient(world, '13800000005')
  const { datas } = (await buyer('/community/communityShopGoods/communityShopGoodsUserList', { shopId, storeCategoryId: source.storeCategoryId, page: 1 }, 'GET')).data
  const { id } = datas.find(({ name }: { name: string }) => name === source.name)
  const addToBag = (number: number) => buyer('/community/communityBags/add', { communityGoodsId: id, communityShopId: shopId, number })
  // With a stock of 3, a request for 4 is refused. The 3 accepted afterwards show that the refusal
  // used up nothing.
  expect(await addToBag(4)).toMatchObject({ code: 500 })
  expect(await addToBag(3)).toMatchObject({ code: 200 })
})

it('replaces the stock with the typed number, or 0 for a blank field', async () => {
  const { world, shopId } = await openGoodsList()
  // The test presses the first button in the list but checks this record, so a product of this
  // category has to be listed first.
  const goods = world.goods.find(goods => goods.shopId === shopId && goods.storeCategoryId === 7822)!
  // 12 comes first so that the blank field has to bring about a real change to 0.
  for (const [typed, stock] of [['12', 12], ['', 0]] as const) {
    await button('修改库存').first().click()
    await sheet().getByRole('textbox').fill(typed)
    await sheet().getByRole('button', { name: '保存' }).click()
    await expectMessage('库存已更新')
    // Without the exact match, '库存：12' would also be found in '库存：120'.
    await expect.element(screen().getByText(`库存：${stock}`, { exact: true }).first()).toBeVisible()
    expect(goods.specs[0].stock).toBe(stock)
  }
})

it('asks before goods are added again after a lost reply', async () => {
  const { world, shopId } = await openGoodsList()
  await button('新增商品').click()
  await expectRoute('goodsPool')
  const names = ['鲜牛奶 950ml 屋顶盒', '鲜鸡蛋 十枚']
  // Looks the goods up again on each call, so the function can be polled for changes.
  const stock = () => names.map(name => world.goods.find(goods => goods.shopId === shopId && goods.name === name)!.specs[0].stock)
  const [milk, eggs] = stock()
  for (const name of names)
    await screen().getByRole('checkbox', { name }).click()
  await button('(已选2) 确认带货').click()
  await expectRoute('addGoods')
  for (const index of [0, 1])
    await screen().getByPlaceholder('0-9999(默认0)').nth(index).fill('5')
  // The server adds 5 to both products, but the page never learns of it.
  world.fault('/app/community/communityShopGoods/add', { lost: true, carriedOut: true })
  await button('(已选2) 确认添加').click()
  // No reply reaches the page, so the test waits for the world's stock instead of a message.
  await expect.poll(stock).toEqual([milk + 5, eggs + 5])
  // The second request differs from the first, as it contains only the milk. The page must still
  // ask, because the milk may have been added already; after the cancel its stock stays at 5 more,
  // not 10.
  await button(`移除：${names[1]}`).click()
  await button('(已选1) 确认添加').click()
  await answer('取消')
  expect(stock()).toEqual([milk + 5, eggs + 5])
})

it('loads the current stock before it is changed', async () => {
  const { world, shopId } = await openGoodsList()
  const goods = world.goods.find(goods => goods.shopId === shopId && goods.storeCategoryId === 7822)!
  await expect.element(button('修改库存').first()).toBeVisible()
  // The list has already loaded the old number. The sheet can only show 2 if it asks the server
  // again when it opens.
  goods.specs[0].stock = 2
  world.fault('/app/community/communityShopGoods/communityShopGoodsList', { lost: true })
  await button('修改库存').first().click()
  await expectMessage('服务器维护中，无法请求')
  // Waits until the page has finished its work, so that a sheet opening late would be noticed.
  await settled()
  expect(sheet().query()).toBeNull()
  await button('修改库存').first().click()
  await expect.element(sheet().getByRole('textbox')).toHaveValue('2')
})

it('shows the server\'s stock after a lost reply', async () => {
  const { world } = await openGoodsList()
  await button('修改库存').first().click()
  await sheet().getByRole('textbox').fill('12')
  world.fault('/app/community/communityShopGoods/edit', { lost: true, carriedOut: true })
  await sheet().getByRole('button', { name: '保存' }).click()
  // The page got no confirmation, so it has to find out the new stock by itself.
  await expect.element(screen().getByText('库存：12', { exact: true })).toBeVisible()
})

it('asks for no stock after the seller has left', async () => {
  const { world } = await openGoodsList()
  await expect.element(button('修改库存').first()).toBeVisible()
  // Holds the reply back so that the seller leaves while the request is still running.
  const releaseReply = world.holdReply('/app/community/communityShopGoods/communityShopGoodsList')
  await button('修改库存').first().click()
  pressBack()
  await expect.poll(route).toBe('pages/tabbar/local')
  releaseReply()
  // The absence of a sheet proves something only after the page has had time to handle the late
  // reply.
  await settled()
  expect(sheet().query()).toBeNull()
})
