/*
 * Tests how a regional company creates, edits and takes down group purchases. Each test starts on
 * the list with a new world and a stored company, works through the editor or the list buttons,
 * and checks the chains and goods in the world. Separate clients call the server as buyers, so the
 * results don't depend on what the app shows. Lost or held replies and changes by a colleague test
 * that nothing is created twice or overwritten.
 */
import type { World } from '@sandbox/world'
import { createClient } from '@sandbox/testing'
import { DAY, dayOf } from '@sandbox/time'
import { createWorld } from '@sandbox/world'
import { route, screen, visit } from '@tests/app'
import { picture, willChoose } from '@tests/files'
import { answer, button, dialog, expectMessage, field, row, tab } from '@tests/person'
import { beforeEach, expect, it } from 'vitest'
import { page } from 'vitest/browser'
import { pressBack } from '@/shell/backPress'

const ROOT = 'pages/community/manage/sequence'
const CITY = 330100
const expectRoute = (name: string) => expect.poll(route).toBe(`${ROOT}/${name}`)

let world: World
// Returns the promise of the visit, so a test doesn't start before the list is open.
beforeEach(() => {
  world = createWorld()
  return visit(`/${ROOT}/list`, { world, signedIn: true, stored: { VLM_REGIONAL_COMPANY: { id: CITY } } })
})

/**
 * Since saving reports one problem at a time, the order of these calls in a test also fixes the
 * order of the checks.
 */
async function expectError(text: string) {
  await button('保存').click()
  await expectMessage(text)
}

it('creates a group purchase, and a buyer orders at its special price', async () => {
  await button('新增接龙').click()
  await expectRoute('editGoods/index')
  await expectError('请选择活动图视')
  willChoose(await picture())
  await button('添加图片或视频').click()
  await page.getByText('上传图片').click()
  await field('最多可输入16个字符').fill('冬至的早餐')
  await expectError('请输入选择活动日期')
  await row('活动时间').click()
  // The start moves to last month and the end to next year, so the purchase is already running.
  // The buyer later sees it with status 2.
  await button('上一月').click()
  await button('1').click()
  await tab(/结束时间/).click()
  await button('下一年').click()
  await button('2').click()
  await button('确定').click()
  await field('活动人数,例如:99').fill('20')
  await field('活动简介').fill('一起订，更便宜')
  await expectError('请添加接龙商品')

  await tab('2.接龙商品').click()
  await row('添加接龙商品').click()
  await expectRoute('editGoods/goodsPool')
  const goods = world.goods.filter(({ shopId }) => shopId === CITY).slice(0, 2)
  for (const { name } of goods)
    await screen().getByRole('checkbox', { name }).click()
  await button('(已选2) 确认接龙').click()
  await expectRoute('editGoods/index')
  // The index is the position of the goods in the purchase, since each of them has its own price
  // fields.
  const figure = (name: string, index: number) => screen().getByRole('textbox', { name }).nth(index)
  await figure('供应结算价', 0).fill('2')
  // Has one decimal too many on purpose: the buyer later gets 3.45, so the price is cut and not
  // rounded to 3.46.
  await figure('接龙特惠价', 0).fill('3.456')
  // Goods that are chosen again keep their position and price.
  await button(`移除：${goods[1].name}`).click()
  await row('添加接龙商品').click()
  // Both goods are tapped although the first is still in the purchase, and the button then counts
  // two. The pool therefore opens with nothing selected.
  for (const { name } of goods)
    await screen().getByRole('checkbox', { name }).click()
  await button('(已选2) 确认接龙').click()
  await expectRoute('editGoods/index')
  // The first goods have kept their prices, so the error names the second.
  await expectError('商品2未完善')
  await answer()
  await figure('供应结算价', 1).fill('1')
  await figure('接龙特惠价', 1).fill('1.5')
  // The reply is lost, so the app asks before it creates a second one.
  world.fault('/app/community/communityCoreSolitaireInfo/add', { lost: true, carriedOut: true })
  await button('保存').click()
  // The purchase exists in the world even though the app has received no reply.
  await expect.poll(() => world.chains.length).toBe(5)
  // The button is enabled again once the failed request is over, so the next tap isn't ignored.
  await expect.element(button('保存')).toBeEnabled()
  await button('保存').click()
  await expect.element(dialog).toHaveTextContent('可能已经成功')
  await answer('取消')
  // The user can open the list without losing the typed text.
  pressBack()
  await expectRoute('list')
  await expectMessage('已为您保留编辑的内容')
  await button('新增接龙').click()
  await answer('继续编辑')
  await expect.element(field('活动简介')).toHaveValue('一起订，更便宜')
  // The restored draft must still remember the uncertain save, or this tap would create a second
  // purchase.
  await button('保存').click()
  await expect.element(dialog).toHaveTextContent('可能已经成功')
  await answer('取消')
  // The draft is still there when the user opens the editor again.
  pressBack()
  await expectRoute('list')
  await button('新增接龙').click()
  // Starting again drops the draft, which the empty field below confirms.
  await answer('重新开始')
  await expect.element(field('活动简介')).toHaveValue('')
  pressBack()
  await expectRoute('list')

  // This client calls the server directly as another person, without using the app's screens.
  const buyer = createClient(world, '13800000005')
  const { datas: [chain] } = (await buyer('/community/communityCoreSolitaireInfo/communitySolitaireList', { cityId: CITY, page: 1 }, 'GET')).data
  expect(chain).toMatchObject({ name: '冬至的早餐', status: 2 })
  const { communitySolitaireGoodsVoList: [first, second] } = (await buyer('/community/communityCoreSolitaireInfo/communitySolitaireById', { id: chain.id }, 'GET')).data
  expect([first, second]).toMatchObject([{ name: goods[0].name, price: 3.45 }, { name: goods[1].name, price: 1.5 }])
  // Two pieces at 345 cents make the 690 that is expected in the bill.
  const order = { shopId: 7811, dePrices: [], buyerMobile: '13800000005', solitaireGoodsFormList: [{ solitaireGoodsId: first.id, number: 2 }] }
  const { orderNo } = (await buyer('/community/communityShopOrder/solitaireSubmitOrder', order)).data
  await buyer('/community/communityShopOrder/payOrder', { orderNo, payType: 99 })
  const paid = world.orders.find(order => order.orderNo === orderNo)!
  expect(paid.bill.goods).toBe(690)

  // Goods with an order can't be removed.
  await tab('进行中').click()
  await expect.element(screen().getByText('冬至的早餐')).toBeVisible()
  await button('编辑活动').first().click()
  await tab('2.接龙商品').click()
  await button(`移除：${goods[0].name}`).click()
  await button('保存').click()
  // The editor lets the user take the goods out, and the refusal comes when the change is saved.
  await expect.element(dialog).toHaveTextContent('已有邻居下单')
})

it('hides an offline group purchase from buyers until it is online again', async () => {
  const { name } = world.chains[2]
  // Asks the server as a buyer would, independent of the tab that the app shows.
  const isListed = async () => (await createClient(world)('/community/communityCoreSolitaireInfo/communitySolitaireList', { cityId: CITY, page: 1 }, 'GET')).data.datas.some((chain: { name: string }) => chain.name === name)
  const releaseReply = world.holdReply('/app/community/communityCoreSolitaireInfo/edit')
  await button('下线活动').click()
  // The server has to finish the change before the other tab loads, or the purchase would be
  // missing there.
  await expect.poll(() => world.chains[2].isOffline).toBe(true)
  // The reply arrives after the user has opened the other tab, and doesn't remove the row there.
  await tab('已下线').click()
  await expect.element(screen().getByText(name)).toBeVisible()
  releaseReply()
  await expectMessage('接龙已下线')
  expect(await isListed()).toBe(false)
  // Checks again after the late reply, which belongs to the tab that the user has left.
  await expect.element(screen().getByText(name)).toBeVisible()
  await button('上线活动').click()
  await expectMessage('接龙已上线')
  expect(await isListed()).toBe(true)
})

it('removes an offline group purchase from the list although the reply was lost', async () => {
  const { name } = world.chains[2]
  // The purchase goes offline, but the app isn't told. It must still remove the row.
  world.fault('/app/community/communityCoreSolitaireInfo/edit', { lost: true, carriedOut: true })
  await button('下线活动').click()
  await expect.element(screen().getByText(name)).not.toBeInTheDocument()
})

it('keeps a price that a colleague has changed while texts are edited', async () => {
  const chain = world.chains[0]
  // Follows the order of the chain, so `other` is the second goods, whose subtitle is edited below
  // with `nth(1)`.
  const [goods, other] = chain.goodsIds.map(goodsId => world.goods.find(({ id }) => id === goodsId)!)
  await tab('进行中').click()
  await button('编辑活动').first().click()
  await field('活动简介').fill('从果园直接开到小区门口')
  await tab('2.接龙商品').click()
  await field('商品副标题').nth(1).fill('不够甜就退')
  // The editor has already loaded the old price. As the user changes only texts, saving must not
  // send that price back over 9900.
  goods.specs[0].price = 9900
  await button('保存').click()
  await expectMessage('保存成功')
  expect(chain.info).toBe('从果园直接开到小区门口')
  expect(goods.specs[0].price).toBe(9900)
  expect(other.subtitle).toBe('不够甜就退')
})

it('saves the dates that the user sees although a colleague has changed the last day', async () => {
  const chain = world.chains[2]
  await button('编辑活动').click()
  await row('活动时间').click()
  await button('下一月').click()
  await button('2').click()
  await button('确定').click()
  // Reads the dates as the user sees them, with start and end joined by 至, to compare them after
  // saving.
  const dates = screen().getByText(/^\d{4}-\d\d-\d\d至/).element().textContent.trim()
  // One millisecond before the next day begins, so the colleague's version lasts a single day.
  chain.endTime = chain.startTime + DAY - 1
  await button('保存').click()
  await expectMessage('保存成功')
  // The user has chosen the dates, so they replace the colleague's last day, unlike fields that
  // the user leaves alone.
  expect([chain.startTime, chain.endTime].map(dayOf).join('至')).toBe(dates)
})
