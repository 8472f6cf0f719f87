/*
 * Tests how a regional company manages its goods and supplies orders. Most tests open the goods
 * list with a stored company, edit through the form and then read the goods in the world. Several
 * change the world while the editor is open or the app is closed, to check which values come from
 * the user and which from the server. The last two cover a start without a company and a reply
 * that arrives after the user has left.
 */
import { createWorld } from '@sandbox/world'
import { endApp, route, screen, settled, visit } from '@tests/app'
import { picture, willChoose } from '@tests/files'
import { answer, button, dialog, expectMessage, me, row, tab } from '@tests/person'
import { expect, it } from 'vitest'
import { page } from 'vitest/browser'
import { pressBack } from '@/shell/backPress'

/**
 * Starts with a slash for `visit`; the route checks remove it with `slice(1)`.
 */
const LIST = '/pages/community/manage/goods/list'
/**
 * Serves as the id of the stored company and as the `shopId` of its goods in the world.
 */
const CITY = 330100
const figure = (name: string) => screen().getByRole('textbox', { name }).first()

it('creates regional goods after checking the price rules', async () => {
  const world = createWorld()
  await visit(LIST, { world, signedIn: true, stored: { VLM_REGIONAL_COMPANY: { id: CITY } } })
  await button('新增商品').click()
  await expect.poll(route).toBe('pages/community/manage/goods/editGoods/index')
  await button('保存').click()
  await expectMessage('请选择商品图视')
  // The file must be ready before the upload is tapped.
  willChoose(await picture())
  await button('添加图片或视频').click()
  await page.getByText('上传图片').click()
  await screen().getByPlaceholder('商品名称').fill('小区现烤面包')
  await row('本店分类').click()
  await expect.poll(route).toBe('pages/community/manage/goods/editGoods/storeType')
  await button('吃喝').click()
  await screen().getByRole('radio', { name: '熟食面包' }).click()
  await button('确认选择').click()
  await expect.poll(route).toBe('pages/community/manage/goods/editGoods/index')

  await tab('2.规格价格').click()
  for (const [name, value] of [['供应结算价', '10'], ['售价', '10.49'], ['划线价', '12'], ['库存数量', '40']])
    await figure(name).fill(value)
  await button('保存').click()
  // The missing commission is reported before the low price.
  await expect.element(dialog).toHaveTextContent('请填写佣金')
  await answer()
  await figure('带货佣金').fill('0.4')
  await button('保存').click()
  // The limit is 10 × 1.05 = 10.5, so 10.49 is one cent too low. Saving with exactly 10.5 succeeds
  // below, so the limit itself is allowed.
  await expect.element(dialog).toHaveTextContent('售价必须 大于等于 供应结算价的105%（10.5）')
  await answer()
  await figure('售价').fill('10.5')
  await button('保存').click()
  await expectMessage('保存成功')
  await expect.poll(route).toBe(LIST.slice(1))
  // Typed yuan are stored as cents, so 10.5 becomes 1050 and 0.4 becomes 40. The stock is a count
  // and stays 40.
  expect(world.goods.find(({ name }) => name === '小区现烤面包')).toMatchObject({ shopId: CITY, storeCategoryId: 7826, specs: [{ price: 1050, purchase: 1000, commission: 40, stock: 40 }] })
})

it('updates the price in the stores, but not their stock', async () => {
  const world = createWorld()
  const [company] = world.shops.filter(({ id }) => id === CITY)
  // The test depends on the user owning this company, so this is checked before anything is
  // opened.
  expect(world.subjects.find(({ id }) => id === company.businessId)!.ownerId).toBe(me(world).id)
  const goods = world.goods.find(({ shopId }) => shopId === CITY)!
  // A store's copy points to the regional goods through `poolId`.
  const copy = world.goods.find(({ poolId }) => poolId === goods.id)!
  // Gives the copy a stock of its own, so that overwriting it would be noticed.
  copy.specs[0].stock = 7
  await visit(LIST, { world, signedIn: true, stored: { VLM_REGIONAL_COMPANY: { id: CITY } } })
  await button(goods.name).click()
  await tab('2.规格价格').click()
  await figure('售价').fill('88')
  await button('保存').click()
  await expectMessage('保存成功')
  expect(copy).toMatchObject({ name: goods.name, specs: [{ price: 8800, stock: 7 }] })
})

it('merges a colleague\'s changes with the edited name', async () => {
  const world = createWorld()
  const goods = world.goods.find(({ shopId }) => shopId === CITY)!
  const [spec] = goods.specs
  await visit(LIST, { world, signedIn: true, stored: { VLM_REGIONAL_COMPANY: { id: CITY } } })
  await button(goods.name).click()
  await screen().getByPlaceholder('商品名称').fill('早上送到的牛奶')
  // The colleague's changes come after the editor has loaded the goods, so the open form still
  // holds the old price, stock and category.
  Object.assign(spec, { price: 8800, stock: 3 })
  goods.storeCategoryId = 7827
  await button('保存').click()
  await expectMessage('保存成功')
  // Only the name was edited, so the other values must be the colleague's and not those the form
  // was opened with.
  expect(goods).toMatchObject({ name: '早上送到的牛奶', storeCategoryId: 7827, specs: [{ price: 8800, stock: 3 }] })
})

it('restores the draft after the phone has closed the app, with the current stock', async () => {
  const world = createWorld()
  const goods = world.goods.find(({ shopId }) => shopId === CITY)!
  await visit(LIST, { world, signedIn: true, stored: { VLM_REGIONAL_COMPANY: { id: CITY } } })
  await button(goods.name).click()
  await tab('2.规格价格').click()
  await figure('划线价').fill('99')
  // Keeps what the app had stored and hands it to the next visit, as a restart on the same phone
  // would.
  const stored = endApp()
  // The stock was not edited, so the restored draft must show this new value next to the typed 99.
  goods.specs[0].stock = 3

  await visit(LIST, { world, signedIn: true, stored })
  await button(goods.name).click()
  await answer('继续编辑')
  await tab('2.规格价格').click()
  await expect.element(figure('划线价')).toHaveValue('99')
  await expect.element(figure('库存数量')).toHaveValue('3')
})

it('opens the company screen first if no company is loaded', async () => {
  const world = await visit(LIST, { signedIn: true })
  // Waiting for this button first ensures that the redirect is over when the route is read.
  await expect.element(button(/店内商品管理/)).toBeVisible()
  expect(route()).toBe('pages/community/manage/index')
  // The goods list must not ask for categories while no company is known.
  expect(world.requestInputs('/app/community/communityCoreCategory/selectList')).toEqual([])
  await button(/店内商品管理/).click()
  await expect.poll(route).toBe(LIST.slice(1))
})

it('supplies two orders, and reports success only on the screen of the tap', async () => {
  const world = await visit('/pages/community/manage/order/list', { signedIn: true, stored: { VLM_REGIONAL_COMPANY: { id: CITY } } })
  // An order counts as supplied once it has a `mateTime`.
  const suppliedCount = () => world.orders.filter(({ mateTime }) => mateTime).length
  await tab('待配货').click()
  const before = suppliedCount()
  await button('已配货').first().click()
  await expect.element(dialog).toHaveTextContent('操作成功！')
  await answer()
  // Holds the second reply so that the user can leave the screen before the app hears of the
  // success.
  const releaseReply = world.holdReply('/app/community/communityShopOrder/mateOrder')
  await button('已配货').click()
  // The server has carried out the second request by now, although its reply is still held.
  await expect.poll(suppliedCount).toBe(before + 2)
  pressBack()
  await expect.poll(route).toBe('pages/tabbar/local')
  releaseReply()
  await settled()
  // The late reply must not open a success dialog over the home tab.
  expect(dialog.query()).toBeNull()
})
