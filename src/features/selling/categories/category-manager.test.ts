/*
 * Drives the category screen of the back office the way a shopkeeper would, then compares what is
 * shown with the records in the sandbox world. Most cases lie between a tap and its reply: text
 * typed meanwhile, another category chosen, or a change whose reply is lost. So holds and faults
 * are set up before the tap that sends the request, and a held reply is released once the screen
 * is in the state to be tested.
 */
import type { World } from '@sandbox/world'
import { createWorld } from '@sandbox/world'
import { route, screen } from '@tests/app'
import { answer, asSoonAs, button, expectMessage, field } from '@tests/person'
import { SHOP, visitBackOffice } from '@tests/shopkeeper'
import { expect, it } from 'vitest'
import { page } from 'vitest/browser'
import { pressBack } from '@/shell/backPress'

/**
 * Looks the list up on each call, so a test sees a replaced array as well as changes inside the
 * old one.
 */
const categoriesOf = (world: World) => world.shops.find(({ id }) => id === SHOP)!.categories
const names = (list: { name: string }[]) => list.map(({ name }) => name)

it('adds, renames and removes on both levels, once per tap', async () => {
  const world = await visitBackOffice('eCommerce/type/index')
  await button('新增分类').click()
  await expectMessage('请输入分类名称')
  // No category has been tapped yet, and the new subcategory lands in the first one, 厨房.
  await button('添加二级分类').click()
  await field('请输入分类名称').fill('烘,焙')
  // The double tap must add one entry only: a second 烘焙 would break the exact list below. That
  // list also shows that the comma typed above isn't saved.
  await button('新增分类').dblClick()
  await expectMessage('添加成功')
  expect(names(categoriesOf(world)[0].child)).toEqual(['锅具清洁', '水杯茶具', '烘焙'])

  await button('编辑：收纳香氛').click()
  await field('请输入分类名称').fill('收纳')
  await button('修改分类').click()
  await expectMessage('修改成功')
  expect(names(categoriesOf(world))).toEqual(['厨房', '床品', '收纳', '一人食'])

  await button('删除：烘焙').click()
  await expect.element(page.getByText('是否删除二级分类：烘焙')).toBeVisible()
  await answer('删除')
  await expectMessage('分类已删除')
  expect(categoriesOf(world)[0].child).toHaveLength(2)
})

it('keeps text typed while categories load', async () => {
  const LIST = '/app/shop/shopStoreCategory/selectListShop'
  const world = createWorld()
  // Held before the visit, because the screen asks for the list as it opens.
  let releaseReply = world.holdReply(LIST)
  await visitBackOffice('eCommerce/type/index', { world })
  const name = field('请输入分类名称')
  await name.fill('早点')
  releaseReply()
  await expect.element(button('厨房')).toBeVisible()
  await expect.element(name).toHaveValue('早点')
  // Holds only the reload that follows the save. The save itself is answered, so the field is
  // cleared while the list is still on its way.
  releaseReply = world.holdReply(LIST)
  await button('新增分类').click()
  await expectMessage('添加成功')
  // Waits for the clearing before typing again. Otherwise 夜宵 might be wiped by the save of 早点
  // rather than tested against the reload.
  await expect.element(name).toHaveValue('')
  await name.fill('夜宵')
  releaseReply()
  await expect.element(button('早点')).toBeVisible()
  await expect.element(name).toHaveValue('夜宵')
})

it('keeps text typed while a category is being saved, or before another one is tapped', async () => {
  const world = await visitBackOffice('eCommerce/type/index')
  const name = field('请输入分类名称')
  await name.fill('早点')
  const releaseReply = world.holdReply('/app/shop/shopStoreCategory/addCategory')
  await button('新增分类').click()
  // The field now differs from what was sent. The save of 早点 may clear only its own text, so 夜宵
  // has to survive the reply.
  await name.fill('夜宵')
  releaseReply()
  await expect.element(button('早点')).toBeVisible()
  await expect.element(name).toHaveValue('夜宵')
  await button('床品').click()
  await button('添加二级分类').click()
  await expect.element(screen().getByRole('heading', { name: '添加二级分类（床品）' })).toBeVisible()
  // Changes the parent while 夜宵 is still unsaved. The text stays, and is then saved under 早点
  // instead of 床品.
  await button('早点').click()
  await expect.element(screen().getByRole('heading', { name: '添加二级分类（早点）' })).toBeVisible()
  await button('新增分类').click()
  await expect.poll(() => names(categoriesOf(world).find(({ name }) => name === '早点')!.child)).toEqual(['夜宵'])
  await expect.element(name).toHaveValue('')
})

it('clears a saved subcategory although another category was tapped meanwhile', async () => {
  const world = await visitBackOffice('eCommerce/type/index')
  await button('添加二级分类').click()
  const name = field('请输入分类名称')
  await name.fill('烘焙')
  const releaseReply = world.holdReply('/app/shop/shopStoreCategory/addCategory')
  await button('新增分类').click()
  // Moves the choice while the reply is pending, but leaves the text alone. Since the field still
  // holds what was sent, it must be cleared, unlike in the test above.
  await button('床品').click()
  await expect.element(screen().getByRole('heading', { name: '添加二级分类（床品）' })).toBeVisible()
  releaseReply()
  await expect.element(name).toHaveValue('')
})

it('keeps the description that a colleague has changed while a category is renamed', async () => {
  const world = await visitBackOffice('eCommerce/type/index')
  await button('编辑：床品').click()
  await field('请输入分类名称').fill('卧室')
  // Changes the record after the form has been opened, so the form still holds the old
  // description. Saving the form as it was read would undo the colleague's change.
  Object.assign(categoriesOf(world)[1], { contentDescribe: '一年四季' })
  await button('修改分类').click()
  await expectMessage('修改成功')
  expect(categoriesOf(world)[1]).toMatchObject({ name: '卧室', contentDescribe: '一年四季' })
})

it('renames a category', async () => {
  const world = await visitBackOffice('eCommerce/type/index')
  await button('编辑：床品').click()
  await field('请输入分类名称').fill('卧室')
  await button('修改分类').click()
  await expectMessage('修改成功')
  expect(categoriesOf(world)[1].name).toBe('卧室')
})

it('keeps an overlong name when another field changes', async () => {
  const world = await visitBackOffice('eCommerce/type/index')
  const name = '床上用品,四件套'
  // `Object.assign` returns the world's own record, so the last check reads what the save has
  // written into it.
  const category = Object.assign(categoriesOf(world)[1], { name })
  // An empty search reloads the list, which brings the new name onto the screen.
  await button('搜索').click()
  await button(`编辑：${name}`).click()
  await field('请输入分类描述').fill('一年四季')
  await button('修改分类').click()
  await expectMessage('修改成功')
  expect(category).toMatchObject({ name, contentDescribe: '一年四季' })
})

it('shows subcategories of search results and disables sorting', async () => {
  await visitBackOffice('eCommerce/type/index')
  await expect.element(button('锅具清洁')).toBeVisible()
  await screen().getByRole('searchbox').fill('床')
  await button('搜索').click()
  await expect.element(button('厨房')).not.toBeInTheDocument()
  // 锅具清洁 is a subcategory of 厨房, so it has to disappear together with its parent.
  await expect.element(button('锅具清洁')).not.toBeInTheDocument()
  await expect.element(button('下移')).not.toBeInTheDocument()
})

it('shows the server\'s order after sorting fails', async () => {
  const world = await visitBackOffice('eCommerce/type/index')
  // Two characters are enough to tell the rows apart, and they leave out the rest of the row's
  // text.
  const shown = () => screen().getByRole('listitem').elements().slice(0, 2).map(item => item.textContent.trim().slice(0, 2))
  // Clicks the element directly, which takes effect at once. The moved order is shown only until
  // the failure arrives, and a slower click could miss it.
  const moveDown = () => (button('下移').first().element() as HTMLElement).click()
  await expect.poll(shown).toEqual(['厨房', '床品'])
  world.fault('/app/shop/shopStoreCategory/editStoreCategorySort', { lost: true })
  moveDown()
  // The template joins the two names with a comma. This order is shown ahead of the reply, and the
  // next line expects it to be taken back.
  await asSoonAs(() => `${shown()}` === '床品,厨房')
  await expect.poll(shown).toEqual(['厨房', '床品'])
  // The server saves the order, but its reply is lost.
  world.fault('/app/shop/shopStoreCategory/editStoreCategorySort', { lost: true, carriedOut: true })
  moveDown()
  await expect.poll(() => names(categoriesOf(world)).slice(0, 2)).toEqual(['床品', '厨房'])
  await expect.poll(shown).toEqual(['床品', '厨房'])
  // Offline, nothing is sent, and the reload fails, too.
  $store.sysConfig.updateNetworkType('none')
  moveDown()
  await expectMessage('网络已断开')
  expect(shown()).toEqual(['床品', '厨房'])
})

it('asks before a typed category is lost, but not after saving it', async () => {
  const world = await visitBackOffice('eCommerce/goods/list')
  await button('分类管理').click()
  await field('请输入分类名称').fill('早点')
  pressBack()
  await answer('继续编辑')
  await expect.element(field('请输入分类名称')).toHaveValue('早点')
  // Keeps the reload pending while Back is pressed. The name is already saved by then, so leaving
  // must not wait for the list or ask again.
  const releaseReply = world.holdReply('/app/shop/shopStoreCategory/selectListShop')
  await button('新增分类').click()
  await expectMessage('添加成功')
  pressBack()
  await expect.poll(route).toBe('pages/sellerManage/eCommerce/goods/list')
  releaseReply()
})

it('adds a subcategory to the chosen category after a colleague sorted them', async () => {
  const world = await visitBackOffice('eCommerce/type/index')
  await button('床品').click()
  await button('添加二级分类').click()
  await field('请输入分类名称').fill('枕头')
  const categories = categoriesOf(world)
  // Moves 厨房 to the end, so 床品 goes from the second place to the first. A choice remembered by its
  // place would now point to 收纳香氛.
  categories.push(categories.shift()!)
  world.fault('/app/shop/shopStoreCategory/addCategory', { lost: true })
  await button('新增分类').click()
  await expect.poll(() => screen().getByRole('listitem').first().element().textContent).toContain('床品')
  await expect.element(screen().getByRole('heading', { name: '添加二级分类（床品）' })).toBeVisible()
  await expect.element(button('床品').element().closest('li')).toHaveAttribute('aria-current', 'true')
})

it('removes a deleted category after a lost reply', async () => {
  const world = await visitBackOffice('eCommerce/type/index')
  categoriesOf(world).push({ id: 3299, name: '节礼', child: [] })
  // Reloads the list, since 节礼 was added to the world after the screen had opened.
  await button('搜索').click()
  await button('节礼').click()
  world.fault('/app/shop/shopStoreCategory/deleteCategory', { lost: true, carriedOut: true })
  await button('删除：节礼').click()
  await answer('删除')
  await expect.element(button('节礼')).not.toBeInTheDocument()
  // The deleted category was the chosen one, yet subcategories can still be added afterwards.
  await expect.element(button('添加二级分类')).toBeVisible()
})
