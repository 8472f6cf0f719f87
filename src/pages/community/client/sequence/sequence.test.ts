/*
 * Follows a group purchase from the list through detail and order to payment, and checks amounts,
 * deductions and failed replies. Before each test a new world gets no orders, a wallet with known
 * sums and fixed prices, and `open` then walks from the home tab to one detail screen. The tests
 * change the shared world while the app is running, for example to lose a reply or to end a
 * purchase, and read the resulting orders and requests from it.
 */
import type { World } from '@sandbox/world'
import { createWorld } from '@sandbox/world'
import { route, screen, settled, visit } from '@tests/app'
import { deduct, payButton } from '@tests/checkout'
import { answer, button, dialog, expectMessage, field, me } from '@tests/person'
import { beforeEach, expect, it } from 'vitest'
import { pressBack } from '@/shell/backPress'

const CREATE = '/app/community/communityShopOrder/solitaireSubmitOrder'
const expectRoute = (screen: string) => expect.poll(route).toBe(`pages/community/client/sequence/${screen}`)
/**
 * Reads the page at once instead of waiting, so the steppers must already be rendered or the index
 * finds nothing.
 */
const tapPlus = (index: number) => document.querySelectorAll<HTMLElement>('.van-stepper__plus')[index].click()

let world: World
beforeEach(() => {
  world = createWorld()
  world.orders = []
  Object.assign(me(world).wallet, { use: 5000, money: 50_000, offset: 0 })
  // Prices are in cents and follow the position in the chain: the first goods cost ¥19.9, the
  // second ¥5 and the third ¥0.1.
  world.chains[0].goodsIds.forEach((id, index) => world.goods.find(goods => goods.id === id)!.specs[0].price = [1990, 500, 10][index])
})

/**
 * Both arguments are positions in the world's arrays. The community is chosen before the list
 * opens. Since the function starts with a new visit, a test can call it twice.
 */
async function open(chainIndex: number, communityIndex = 0) {
  await visit('/pages/tabbar/local', { world, signedIn: true })
  $store.community.updateChooseCommunityData(world.communities[communityIndex])
  $navigateToPage('/pages/community/client/sequence/list')
  await expectRoute('list')
  await screen().getByText(world.chains[chainIndex].name).click()
  await expectRoute('detail')
}

it('orders several goods and lists the buyer afterwards', async () => {
  await open(0)
  await button('参与接龙').click()
  await expectMessage('请选择接龙商品')
  // Two pieces of the first goods and one of the third make 2 × 1990 + 10 = 3990 cents, shown as
  // 39.9.
  tapPlus(0)
  tapPlus(0)
  tapPlus(2)
  await expect.element(screen().getByText('合计：¥39.9', { exact: true })).toBeVisible()
  await button('参与接龙').click()
  await expectRoute('order')
  await expect.element(screen().getByText('实付金额 ：￥39.9', { exact: true })).toBeVisible()

  // The selected goods stay after going back.
  pressBack()
  await expectRoute('detail')
  await expect.element(screen().getByText('合计：¥39.9', { exact: true })).toBeVisible()
  await button('参与接龙').click()
  await expectRoute('order')

  // Taking 30 from the balance leaves 9.9. The second deduction names no amount and covers that
  // rest.
  await deduct('使用余额', '30')
  await expect.element(screen().getByText('实付金额 ：￥9.9', { exact: true })).toBeVisible()
  await deduct('使用消费金')
  await expect.element(screen().getByText('实付金额 ：￥0', { exact: true })).toBeVisible()
  const phone = field('请输入手机号码')
  await phone.fill('15412345678')
  await payButton().click()
  await expectMessage('请填写正确的手机号')
  // The wrong phone number must stop the order before anything is sent.
  expect(world.requestInputs(CREATE)).toEqual([])
  await phone.fill('13912345678')

  // After a reply without an order, the app asks before it orders again.
  world.fault(CREATE, { data: null })
  await payButton().click()
  await expectMessage('订单返回有误')
  await payButton().click()
  await expect.element(dialog).toHaveTextContent('订单可能已经生成')
  await answer('重新提交')
  await expectMessage('支付成功')
  await expectRoute('list')
  // The request states deductions in yuan, while the world keeps cents: 9.9 becomes `use: 990` and
  // 30 becomes `money: 3000`. The last request is compared because the attempt with the empty
  // reply was recorded too.
  expect(world.requestInputs(CREATE).at(-1)).toEqual({
    solitaireGoodsFormList: [{ solitaireGoodsId: 783100, number: 2 }, { solitaireGoodsId: 783102, number: 1 }],
    shopId: 7811,
    buyerMobile: '13912345678',
    dePrices: [{ type: 30, price: 9.9 }, { type: 40, price: 30 }],
    remark: '',
  })
  // A single order exists after two submissions, and nothing is left to pay in cash.
  expect(world.orders).toMatchObject([{ status: 20, bill: { use: 990, money: 3000, cash: 0 } }])
  expect(localStorage.getItem('communitySolitaireGoodsVoList')).toBeNull()

  await screen().getByText(world.chains[0].name).click()
  await expectRoute('detail')
  await expect.element(screen().getByText(me(world).nickName)).toBeVisible()
})

it('disables a purchase that hasn\'t begun, and needs a store to order or share', async () => {
  await open(2)
  await expect.element(button('未开始')).toBeDisabled()

  // This community has no store, so goods can be selected, but the order stops with a message.
  await open(0, 3)
  await expect.poll(() => document.querySelectorAll('.van-stepper__plus').length).toBe(3)
  tapPlus(0)
  await button('参与接龙').click()
  await expectMessage('社区店铺有误')
  await button('分享').click()
  // An absent navigation can't be awaited, so the route is read after the app has settled.
  await settled()
  expect(route()).toBe('pages/community/client/sequence/detail')
})

it('loads the store again before an order, and shows ended purchases', async () => {
  // The store request fails while the screens open. Reaching the order screen later shows that the
  // app has asked for the store again.
  world.fault('/app/community/communityShop/getCommunityShop', { lost: true })
  await open(0)
  await expect.poll(() => document.querySelectorAll('.van-stepper__plus').length).toBe(3)
  tapPlus(0)
  await button('参与接龙').click()
  await expectRoute('order')
  // `Math.min` ends the running purchases now and leaves the end of earlier ones as it is.
  world.chains.forEach(chain => chain.endTime = Math.min(chain.endTime, world.now()))
  pressBack()
  await expectRoute('detail')
  // The detail screen was opened while the purchase was running, so it must refresh on return to
  // show this.
  await expect.element(button('已结束')).toBeDisabled()
  pressBack()
  await expectRoute('list')
  await expect.element(screen().getByText('进行中')).not.toBeInTheDocument()
})
