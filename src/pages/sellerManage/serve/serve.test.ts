/*
 * Runs the seller's service screens against a simulated server and checks both what the user sees
 * and what the server ends up holding. `workAt` opens a screen as one fixed shop, using the
 * `world` that was recreated before the test. Tests then change that world behind the screen's
 * back, as a colleague or customer would, or let replies fail or get lost. A colleague's change
 * has to come after the screen has loaded, or there would be no conflict to handle.
 */
import { createWorld } from '@sandbox/world'
import { route, screen, visit } from '@tests/app'
import { answer, button, dialog, doubleTap, expectMessage, field, me, row, tab } from '@tests/person'
import { beforeEach, expect, it } from 'vitest'
import { page } from 'vitest/browser'
import { pressBack } from '@/shell/backPress'

const SHOP = 8601

let world: ReturnType<typeof createWorld>
/**
 * Reads `world` at the moment of the call, so changes a test made beforehand are what the screen
 * loads. The company id is looked up from the shop, which keeps the stored seller and shop
 * consistent.
 */
function workAt(path: string) {
  return visit(`/pages/sellerManage/serve/${path}`, {
    world,
    signedIn: true,
    stored: { VLM_SELLER: { businessId: world.shops.find(({ id }) => id === SHOP)!.businessId, type: 0 }, VLM_SELLER_SHOP: SHOP, VLM_SELLER_SHOP_TYPE: 3, VLM_SELLER_RIGHTS: [{ code: 'store:add' }] },
  })
}
// Tests alter the world's objects directly, so sharing one would carry offers and prices from test
// to test.
beforeEach(() => void (world = createWorld()))

it('sends a price offer above 0 and keeps the typed price after a failure', async () => {
  me(world).vipCode = 'vip4'
  const order = world.serviceOrders.find(({ kind, state, offers }) => kind === 'demand' && state === 1 && !offers.some(({ shopId }) => shopId === SHOP))!
  world.serviceOrders = [order]
  await workAt('robOrderHall/index')
  await button('参与报价').click()
  const field = page.getByPlaceholder('请输入数值(报价金额)')
  await field.fill('0')
  const send = page.getByRole('button', { name: '确认' })
  await send.click()
  await expectMessage('请输入金额')
  await field.fill('88.567')
  world.fault('/app/shopSerB/shopSerBHallOrdersQuote', { code: 500, msg: '系统繁忙' })
  await send.click()
  await answer()
  // The third decimal is cut off, not rounded: 88.567 becomes 88.56 and arrives as 8856 cents.
  await expect.element(field).toHaveValue('88.56')
  // The offer itself succeeds here, while a request for the order's details is lost. The button
  // must change all the same.
  world.fault('/app/ShopSerC/serCHallOrderInfo', { lost: true })
  await send.click()
  await expect.element(button('重新报价')).toBeVisible()
  expect(order.offers).toContainEqual(expect.objectContaining({ shopId: SHOP, cents: 8856 }))

  // The customer has chosen another offer meanwhile.
  await button('重新报价').click()
  order.state = 2
  await send.click()
  await expectMessage('该需求已不能报价')
  await answer()
  pressBack()
  await expect.element(field).not.toBeInTheDocument()
  await expect.element(screen().getByRole('article')).not.toBeInTheDocument()

  // The list reloads when the phone is unlocked.
  order.state = 1
  document.dispatchEvent(new Event('visibilitychange'))
  await expect.element(button('重新报价')).toBeVisible()
})

it('asks before a colleague\'s offer is replaced', async () => {
  me(world).vipCode = 'vip4'
  const order = world.serviceOrders.find(({ kind, state, offers }) => kind === 'demand' && state === 1 && !offers.some(({ shopId }) => shopId === SHOP))!
  world.serviceOrders = [order]
  await workAt('robOrderHall/index')
  await button('参与报价').click()
  await page.getByPlaceholder('请输入数值(报价金额)').fill('100')
  const offer = { id: 1, shopId: SHOP, cents: 8850 }
  // The screen was loaded before this offer existed, so the question has to come from a newer look
  // at the server.
  order.offers.push(offer)
  const send = page.getByRole('button', { name: '确认' })
  await send.click()
  await expect.element(dialog).toHaveTextContent('本店刚报价88.5元，是否改为100元？')
  await answer('取消')
  expect(order.offers).toContainEqual(offer)
  await send.click()
  await answer('修改')
  await expectMessage('报价成功')
  // One entry of 10000 cents shows that the colleague's 8850 was replaced and no second offer was
  // added.
  expect(order.offers.filter(({ shopId }) => shopId === SHOP)).toMatchObject([{ cents: 10_000 }])
})

it('merges a colleague\'s new price, and finds communities without the phone\'s position', async () => {
  const [service] = world.services
  await workAt(`goods/editGoods/index?id=${service.id}`)
  await row('所属社区').click()
  const community = screen().getByRole('checkbox', { name: '桂花苑' })
  await community.click()
  // A deselected community leaves the list, and it can be selected again once a position is chosen
  // from the saved addresses.
  await expect.element(community).not.toBeInTheDocument()
  await row('选择位置').click()
  await row(world.addresses[0].addressDetail).click()
  await community.click()
  await button(/^确认选择/).click()

  await tab('2.服务类型').click()
  await screen().getByPlaceholder('服务费用').nth(1).fill('70')
  await screen().getByPlaceholder('例如:基础保洁').first().fill('日常清洁')
  await button('删除').last().click()
  // Changed on the server after the form was loaded. The typed name and this price belong to the
  // same service type, so the result must hold both: 日常清洁 at 8800 cents. The second type takes the
  // typed 70 as 7000, and the last one is gone.
  service.types[0].price = 8800
  await button('保存并上架').click()
  await expectMessage('保存成功')
  expect(service.types.map(({ name, price }) => [name, price])).toEqual([['日常清洁', 8800], ['带擦玻璃', 7000]])
  expect(service.communityIds).toHaveLength(world.communities.length)
})

it('deletes one service type on a double tap', async () => {
  const [service] = world.services
  await workAt(`goods/editGoods/index?id=${service.id}`)
  await tab('2.服务类型').click()
  // Once the first row is gone, another 删除 button is the first one, and the second tap must not
  // reach it.
  await doubleTap(button('删除').first())
  const names = screen().getByPlaceholder('例如:基础保洁').elements().map(element => (element as HTMLInputElement).value)
  expect(names).toEqual(service.types.slice(1).map(({ name }) => name))
})

it('adds a service type once although the first reply was lost', async () => {
  const [service] = world.services
  const names = service.types.map(({ name }) => name)
  await workAt(`goods/editGoods/index?id=${service.id}`)
  await tab('2.服务类型').click()
  await button(/^添加（/).click()
  await screen().getByPlaceholder('例如:基础保洁').last().fill('深度除螨')
  await screen().getByPlaceholder('服务费用').last().fill('90')
  await screen().getByPlaceholder('服务让利').last().fill('10')
  // The server adds the type, but the screen gets no reply. The second save must recognise the new
  // type and update it to 9500 cents, not add it again.
  world.fault('/app/shopSerB/shopSerBSerAdd', { lost: true, carriedOut: true })
  await button('保存并上架').click()
  await expect.poll(() => service.types.map(({ name }) => name)).toEqual([...names, '深度除螨'])
  await screen().getByPlaceholder('服务费用').last().fill('95')
  await button('保存并上架').click()
  await expectMessage('保存成功')
  expect(service.types.map(({ name }) => name)).toEqual([...names, '深度除螨'])
  expect(service.types.at(-1)!.price).toBe(9500)
})

it('edits a service, takes it off sale and searches the list', async () => {
  const [service] = world.services
  world.fault('/app/shopSerB/shopSerBCategory', { lost: true })
  await workAt(`goods/editGoods/index?id=${service.id}`)
  await expect.element(button('保存并上架')).not.toBeInTheDocument()
  await button('重新加载').click()
  await screen().getByPlaceholder('最多可输入16个字符').fill('深度保洁')
  // Going back without the button keeps the selection, too.
  await row('所属社区').click()
  await expect.poll(route).toBe('pages/sellerManage/serve/goods/editGoods/community')
  await screen().getByText('桂花苑').first().click()
  pressBack()
  await expect.poll(route).toBe('pages/sellerManage/serve/goods/editGoods/index')
  await button('保存并上架').click()
  await expect.poll(() => service.name).toBe('深度保洁')
  expect(service.communityIds).toEqual(world.communities.filter(({ communityName }) => communityName !== '桂花苑').map(({ id }) => id))
  // The three prices weren't touched, so saving the name and communities must leave them as they
  // were.
  expect(service.types.map(({ price }) => price)).toEqual([5000, 6500, 9600])

  await workAt('goods/list')
  expect(route()).toBe('pages/sellerManage/serve/goods/list')
  await button('下架服务').first().click()
  await expectMessage('服务已下架')
  expect(service.isOff).toBe(true)

  // A new tab uses the search text in the field.
  await field('请输入关键词').fill('油烟机')
  await tab('已下架').click()
  await expect.element(screen().getByText('没有相关数据')).toBeVisible()
  await field('请输入关键词').fill('')
  await tab('已下架').click()
  await expect.element(screen().getByText('深度保洁')).toBeVisible()
})

it('saves a price that was set back after a lost reply', async () => {
  const [service] = world.services
  const { price } = service.types[0]
  await workAt(`goods/editGoods/index?id=${service.id}`)
  await tab('2.服务类型').click()
  const field = screen().getByPlaceholder('服务费用').first()
  await field.fill('5')
  world.fault('/app/shopSerB/shopSerBSerAdd', { lost: true, carriedOut: true })
  await button('保存并上架').click()
  await expect.poll(() => service.types[0].price).toBe(500)
  // The server holds 500 cents by now, although its reply was lost. Compared with the price first
  // loaded, the field looks unchanged, and a save that skipped it would leave 5 yuan in place.
  await field.fill(`${price / 100}`)
  await button('保存并上架').click()
  await expectMessage('保存成功')
  expect(service.types[0].price).toBe(price)
})

it('asks before a colleague\'s new service type is overwritten', async () => {
  const [service] = world.services
  await workAt(`goods/editGoods/index?id=${service.id}`)
  await tab('2.服务类型').click()
  await screen().getByPlaceholder('服务费用').first().fill('55')
  service.types.push({ ...service.types[0], id: 77_001, name: '深度除螨' })
  // Counted after the colleague's type was added, so cancelling must leave that type in place.
  const count = service.types.length
  await button('保存并上架').click()
  await expectMessage('内容刚被其他人修改过')
  await answer('取消')
  await expect.element(button('保存并上架')).toBeEnabled()
  expect(service.types).toHaveLength(count)
})
