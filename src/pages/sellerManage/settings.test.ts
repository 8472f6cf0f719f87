/*
 * Checks the seller's settings screens, from shop profile and addresses to delivery rules and
 * earnings, against a simulated server. `prepareShop` picks the shop and returns `open`, so a test
 * can change the world first and load the screen afterwards. Changes made after `open` stand for
 * another phone, and saving must keep them in the fields the user left alone. A lost reply must
 * not lead to a second record. The route tells whether the screen could be left.
 */
import { createWorld } from '@sandbox/world'
import { route, screen, settled, visit } from '@tests/app'
import { answer, button, dialog, doubleTap, expectMessage, field, row, sheet, tab } from '@tests/person'
import { expect, it } from 'vitest'
import { pressBack } from '@/shell/backPress'

const RIGHTS = ['store:add', 'address:add', 'shop:store:add', 'shop:self:add'].map(code => ({ code }))

/** Prepares a screen of the test user's shop of this type. */
function prepareShop(world: ReturnType<typeof createWorld>, type: number, screen: string, rights = RIGHTS) {
  // Without a shop of this type in company 4002, reading `shop.id` below throws. The parameter
  // `screen` is a path and hides the imported `screen` in this function.
  const shop = world.shops.find(shop => shop.businessId === 4002 && shop.type === type)!
  const stored = { VLM_SELLER: { businessId: 4002, type: 0 }, VLM_SELLER_SHOP: shop.id, VLM_SELLER_SHOP_TYPE: type, VLM_SELLER_RIGHTS: rights }
  return { shop, open: () => visit(`/pages/sellerManage/${screen}`, { world, signedIn: true, stored }) }
}

it('saves a shop profile only after it has loaded, and asks before typed text is lost', async () => {
  const world = createWorld()
  const { shop, open } = prepareShop(world, 1, 'eCommerce/store/index')
  // The space matters: typing strips spaces, but text that was stored with one must be shown
  // unchanged.
  shop.businessInfo = '从前 写的'
  world.fault('/app/store/moveShop/getMoveShopHead', { lost: true })
  await open()
  await expect.element(button('重新加载')).toBeVisible()
  expect(button('保存').elements()).toEqual([])
  await button('重新加载').click()

  await expect.element(field('请输入店铺名称')).toHaveValue(shop.shopName)
  await expect.element(field('请输入店铺介绍')).toHaveValue(shop.businessInfo)
  // The space, the line break and the emoji are dropped in the field itself, so the saved text is
  // the same as the visible one.
  await field('请输入店铺介绍').fill('只卖 好用的，\n不卖贵的😀')
  await expect.element(field('请输入店铺介绍')).toHaveValue('只卖好用的，不卖贵的')
  pressBack()
  await answer('继续编辑')
  await button('保存').click()
  await expectMessage('店铺信息已更新')
  expect(shop.businessInfo).toBe('只卖好用的，不卖贵的')
  pressBack()
  await expect.poll(route).not.toContain('store')
})

it('keeps the shop name that a colleague has changed meanwhile', async () => {
  const world = createWorld()
  const { shop, open } = prepareShop(world, 1, 'eCommerce/store/index')
  await open()
  await field('请输入店铺介绍').fill('新介绍')
  // The user edited the description alone. Sending the whole form would put the old name back over
  // this one.
  shop.shopName = '新店名'
  await button('保存').click()
  await expectMessage('店铺信息已更新')
  await expect.poll(() => shop).toMatchObject({ shopName: '新店名', businessInfo: '新介绍' })
  await expect.element(field('请输入店铺名称')).toHaveValue('新店名')
})

it.each([
  ['nothing after a refused save', { msg: '系统繁忙' }, false],
  ['about changes after a lost reply', { lost: true, carriedOut: true }, true],
])('asks %s if the old text was typed again', async (_, fault, isAsked) => {
  const world = createWorld()
  const { shop, open } = prepareShop(world, 1, 'eCommerce/store/index')
  const { shopName } = shop
  await open()
  await field('请输入店铺名称').fill('新店名')
  world.fault('/app/store/moveShop/updateMoveInfo', fault)
  await button('保存').click()
  if (!isAsked)
    await answer()
  await expect.element(button('保存')).toBeEnabled()
  // After the refusal the server still has this name, so nothing is unsaved. After the lost reply
  // it has 新店名, and the old name typed again is a change that hasn't been saved.
  await field('请输入店铺名称').fill(shopName)
  pressBack()
  if (isAsked)
    await answer('离开')
  await expect.poll(route).not.toContain('store')
})

it('saves both addresses together, and only once although the reply was lost', async () => {
  const world = createWorld()
  const { shop, open } = prepareShop(world, 1, 'eCommerce/address/index')
  // With no addresses stored, the first complete save has to add them.
  shop.addresses = undefined
  await open()
  await button('保存').click()
  await expectMessage('请选择收货省/市/区')
  for (const [index, name] of ['发货地址', '退货地址'].entries()) {
    await row(name).click()
    for (const place of ['浙江省', '杭州市', '桐庐县'])
      await button(place).click()
    await button('确定').click()
    await field('请输入详细地址').nth(index).fill(`白云源路 ${index + 1} 号`)
  }
  const ADD = '/app/region/shopDeliveryAddress/addDeliverAddress'
  world.fault(ADD, { lost: true, carriedOut: true })
  await button('保存').click()
  await expect.poll(() => shop.addresses).toHaveLength(2)
  await expect.element(button('保存')).toBeEnabled()
  await button('保存').click()
  await expectMessage('地址已更新')
  // The first save was carried out, so the second must update. The ids can't come from the lost
  // reply and have to be read from the server.
  expect(world.requestInputs(ADD)).toHaveLength(1)
  // One request carries both addresses, with type 1 for 发货地址 and 2 for 退货地址. The detail joins
  // region and street with spaces.
  expect(world.requestInputs('/app/region/shopDeliveryAddress/updateDeliverAddress')).toMatchObject([[
    { id: shop.addresses![0].id, type: 1, moveShopId: shop.id, districtId: 330122, address: '白云源路 1 号', addressDetail: '浙江省 杭州市 桐庐县 白云源路 1 号' },
    { id: shop.addresses![1].id, type: 2 },
  ]])
})

it('keeps the return address that a colleague has changed meanwhile', async () => {
  const world = createWorld()
  const { shop, open } = prepareShop(world, 1, 'eCommerce/address/index')
  await open()
  await field('请输入详细地址').first().fill('新仓库')
  Object.assign(shop.addresses![1], { address: '新售后', addressDetail: '浙江省 宁波市 海曙区 新售后' })
  // Saving twice matters: after the first round the form must have taken over 新售后, or the second
  // save could send the old return address back.
  for (const name of ['新仓库', '二号仓库']) {
    await field('请输入详细地址').first().fill(name)
    await button('保存').click()
    await expect.poll(() => shop.addresses!.map(({ address }) => address)).toEqual([name, '新售后'])
    await expect.element(button('保存')).toBeEnabled()
  }
  await expect.element(field('请输入详细地址').last()).toHaveValue('新售后')
})

it('shows addresses read-only without the permission', async () => {
  await prepareShop(createWorld(), 1, 'eCommerce/address/index', []).open()
  await expect.element(field('详细地址').first()).toBeDisabled()
  const label = screen().getByText('发货地址').element()
  // Looks up what lies 2 pixels inside the label's corner. A hit on the label would mean that a
  // tap can still reach it.
  const { x, y } = label.getBoundingClientRect()
  expect(label.contains(document.elementFromPoint(x + 2, y + 2))).toBe(false)
  expect(button('保存').elements()).toEqual([])
})

it('adds delivery rules once, then updates them, and refuses reversed opening hours', async () => {
  const world = createWorld()
  const { shop, open } = prepareShop(world, 4, 'supermarket/delivery/index')
  world.storeRules = []
  await open()
  await tab('商家配送').click()
  await screen().getByRole('textbox', { name: '基础配送费' }).fill('0')
  // A negative surcharge ends up as 0 and 8 stays 8, which makes `extraPrice` 0-3-0,3-6-8: start
  // hour, end hour and amount of a range.
  await screen().getByRole('textbox', { name: '0-3点加价' }).fill('-5')
  await screen().getByRole('textbox', { name: '3-6点加价' }).fill('8')
  await button('商家配送保存').click()
  await expectMessage('配送信息已更新')

  await row('营业时段').last().click()
  await expect.poll(route).toContain('time')
  // Confirming the untouched wheels gives 00:00-00:00, which is accepted. The second period gets
  // 09 as its start hour and becomes 09:00-00:00, which is refused because it ends before it
  // starts.
  await button(/添加时间段0/).click()
  await button('确定').click()
  await button(/添加时间段1/).click()
  const wheel = () => screen().getByRole('dialog').getByRole('button', { name: '09', exact: true }).first()
  await wheel().click()
  await button('确定').click()
  await expect.element(dialog).toHaveTextContent('时间段有误：09:00-00:00')
  await answer()
  await button('保存').click()
  await expect.element(row('00:00-00:00')).toBeVisible()
  await button('商家配送保存').click()
  const RULES = '/app/store/shopStoreDistributeRules'
  await expect.poll(() => world.requestInputs(`${RULES}/updateShopStoreDistributeRules`)).toHaveLength(1)
  expect(world.requestInputs(`${RULES}/addShopStoreDistributeRules`)).toMatchObject([{ moveShopId: shop.id, basicDeliveryFee: '0', extraPrice: '0-3-0,3-6-8' }])
  expect(world.storeRules).toMatchObject([{ delivery: { runTime: '00:00-00:00' } }])
})

it('removes one period after a double tap', async () => {
  const world = createWorld()
  const { shop, open } = prepareShop(world, 4, 'supermarket/delivery/index')
  world.storeRules.find(({ shopId }) => shopId === shop.id)!.pickUp!.runTime = '06:00-10:00,11:00-14:00,16:00-20:00'
  await open()
  await row('营业时段').first().click()
  // The first period is deleted by a double click and the third by a double tap. Neither second
  // tap may hit what moved into place, so 11:00-14:00 must survive.
  await button('删除06:00-10:00').dblClick()
  // The button that adds a period moves to the place of the last one.
  await doubleTap(button('删除16:00-20:00'))
  // Gives a sheet opened by mistake time to appear, since the check below looks just once.
  await settled()
  expect(sheet().query()).toBeNull()
  await button('保存').click()
  await expect.element(row('11:00-14:00')).toBeVisible()
})

it('doesn\'t ask about a number that was typed back', async () => {
  await prepareShop(createWorld(), 4, 'supermarket/delivery/index').open()
  await tab('商家配送').click()
  const fee = screen().getByRole('textbox', { name: '基础配送费' })
  const { value } = fee.element() as HTMLInputElement
  await fee.fill('99')
  await fee.fill(value)
  pressBack()
  await expect.poll(route).not.toContain('delivery')
})

it('merges delivery rules that were changed on two phones', async () => {
  const world = createWorld()
  const { shop, open } = prepareShop(world, 4, 'supermarket/delivery/index')
  const { delivery } = world.storeRules.find(({ shopId }) => shopId === shop.id)!
  await open()
  await tab('商家配送').click()
  await screen().getByRole('textbox', { name: '起送价' }).fill('20')
  // The user typed 起送价 alone, so the save must set it to 20 and keep the other phone's fee of 6
  // and its new `isSellDelivery`.
  Object.assign(delivery!, { basicDeliveryFee: 6, isSellDelivery: 1 })
  await button('商家配送保存').click()
  await expectMessage('配送信息已更新')
  expect(world.storeRules.find(({ shopId }) => shopId === shop.id)!.delivery).toMatchObject({ startPrice: '20', basicDeliveryFee: 6, isSellDelivery: 1 })
  await expect.element(screen().getByRole('textbox', { name: '基础配送费' })).toHaveValue('6')
})

it.each([[1, 'eCommerce'], [4, 'supermarket']] as const)('shows no settlement for unpaid or closed orders of shop type %i', async (type, folder) => {
  const world = createWorld()
  const { shop, open } = prepareShop(world, type, `${folder}/earn/index`)
  // Maps an order status to the label expected on its card, with an empty text for none. Integer
  // keys are iterated in ascending order, so the keys below and the values in the check line up.
  const states = { 10: '', 20: '待结算', 40: '', 41: '', 50: '已结算' }
  const orders = world.orders.filter(({ shopId }) => shopId === shop.id)
  const now = world.now()
  // An order is a millisecond older than the one before it, so a list with the newest first shows
  // them in the order of `states`.
  world.orders = Object.keys(states).map((status, index) => ({ ...orders[0], id: index + 1, createTime: now - index, status: Number(status) }))
  await open()
  const cards = screen().getByRole('article')
  await expect.poll(() => cards.elements().map(card => card.textContent.match(/.结算/)?.[0] ?? '')).toEqual(Object.values(states))
})

it('hides the old figures while another month loads', async () => {
  const world = createWorld()
  const { shop, open } = prepareShop(world, 1, 'eCommerce/earn/index')
  // At the start of a month, the orders are from the month before.
  const now = world.now()
  world.orders.forEach(order => order.createTime = now)
  await open()
  const turnover = () => screen().getByText('营业额').element().parentElement!.textContent
  await expect.poll(turnover).toMatch(/[1-9]/)
  const releaseReply = world.holdReply('/app/store/moveStaff/getStoreStatistics')
  await button(/年\d+月/).click()
  await button('上一年').click()
  await button('3月').click()
  await button('确定').click()
  // With the reply held back, a dash must show instead of the amount of the month chosen before.
  // Zero may appear once the reply has come.
  await expect.poll(turnover).toBe('营业额–')
  releaseReply()
  await expect.poll(turnover).toBe('营业额0')
  await expect.element(screen().getByText('没有相关数据')).toBeVisible()

  // The same month again: the server has no record of it now, and a new order.
  world.fault('/app/store/moveStaff/getStoreStatistics', { data: null })
  const order = world.orders.find(({ shopId }) => shopId === shop.id)!
  // Takes the year from the button's first digits. Noon in UTC+8 on the 15th falls in March in
  // whatever time zone the browser runs.
  order.createTime = new Date(`${button(/年\d+月/).element().textContent!.match(/\d+/)![0]}-03-15T12:00+08:00`).getTime()
  await button(/年\d+月/).click()
  await button('确定').click()
  await expect.element(screen().getByRole('article')).toBeVisible()
  // A reply with null data counts as 0 and must not keep the order from being listed.
  await expect.poll(turnover).toBe('营业额0')
})
