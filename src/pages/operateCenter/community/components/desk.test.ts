/*
 * Works through the desk of a community's operator against a simulated server: store orders,
 * activities, consultations and notices. Tests usually pick a record from the world, tap through
 * the screen and then look at the same record again, which works because the world changes its
 * objects in place. Where the old state matters, it is copied beforehand. The helpers find the
 * records of the community that the signed-in user serves and read the figures on the screen.
 * Faults, held replies and spies are set up before the tap that needs them.
 */
import type { World } from '@sandbox/world'
import { createWorld } from '@sandbox/world'
import { route, screen, settled, visit } from '@tests/app'
import { willChoose } from '@tests/files'
import { answer, button, expectMessage, field, me, row, sheet, tab } from '@tests/person'
import { toCanvas } from 'qrcode'
import { expect, it, vi } from 'vitest'
import { page } from 'vitest/browser'
import { pressBack } from '@/shell/backPress'

const HOME = '/pages/operateCenter/community/index'
/**
 * Role 1 marks the resident record of the community that the user serves. The lookup throws if
 * there is none, so a test can't continue with a wrong community.
 */
const servedCommunityId = (world: World) => world.residents.find(({ userId, role }) => userId === me(world).id && role === 1)!.communityId
/**
 * Returns the world's own order objects, so a later status change is visible in them. In these
 * tests 20 is a paid order awaiting acceptance, 21 a refused one, 31 one ready for pickup and 50 a
 * redeemed one.
 */
function storeOrders(world: World, status: number) {
  const { shopId } = world.communities.find(({ id }) => id === servedCommunityId(world))!
  return world.orders.filter(order => order.shopId === shopId && order.status === status)
}
/**
 * Expects the number in the element right after its label, and returns it as text, so compare with
 * '1' and not 1.
 */
const figure = (name: string) => screen().getByText(name, { exact: true }).first().element().nextElementSibling!.textContent.trim()

async function scanFromAlbum(text: string) {
  const canvas = await toCanvas(text)
  // The file has to be registered before the taps below open the chooser. `toBlob` reports through
  // a callback, which the promise makes awaitable.
  willChoose(new File([(await new Promise<Blob | null>(done => canvas.toBlob(done)))!], 'code.png', { type: 'image/png' }))
  await button('扫码核销').click()
  await page.getByRole('button', { name: '从相册选择' }).click()
}

it('accepts a paid order and redeems the buyer\'s code', async () => {
  const world = createWorld()
  // Leaves out orders with a refund, which have a test of their own below.
  const order = storeOrders(world, 20).find(({ id }) => !world.refunds.some(({ orderId }) => orderId === id))!
  // Keeps the chosen order and those of other stores. Looking up each order under its own status
  // leaves the store as the only criterion, so the count of waiting orders starts at exactly 1.
  world.orders = world.orders.filter(other => other === order || !storeOrders(world, other.status).includes(other))
  await visit(HOME, { world, signedIn: true })
  await expect.poll(() => figure('待接单')).toBe('1')

  await button('接单备货').click()
  await expectMessage('已接单请及时备货')
  // Both figures are read in one poll, so they must be right at the same time.
  await expect.poll(() => [figure('待接单'), figure('进行中')]).toEqual(['0', '1'])
  const income = () => Number(row('经营收益').element().textContent.match(/[\d.]+/)![0])
  const before = income()
  await button('备货完成').click()
  await expect.element(button('扫码核销')).toBeVisible()
  expect(order.status).toBe(31)

  // Path and parameter look like a real code, but the host is foreign. The order must keep its
  // status.
  await scanFromAlbum('https://elsewhere.test/scanConfirm?qrCode=1')
  await expectMessage('无效的二维码')
  expect(order.status).toBe(31)
  await scanFromAlbum(`${$CONFIG.API_URL}/app/community/communityShopOrder/scanConfirm?qrCode=${order.pickupCode}`)
  await expectMessage('核销成功')
  expect(order.status).toBe(50)
  // The income is loaded again after the redemption, so the old amount may remain for a moment.
  await expect.poll(income).toBeGreaterThan(before)
})

it('keeps the community on the screen if the store of another one can\'t be loaded', async () => {
  const world = createWorld()
  await visit(HOME, { world, signedIn: true })
  await expect.element(button('扫码核销')).toBeInTheDocument()
  const { id } = $store.community.getOperateCenterCommunityData
  // The user now serves another community.
  world.residents.find(({ userId, role }) => userId === me(world).id && role === 1)!.communityId = world.communities.find(other => other.id !== id)!.id
  world.fault('/app/community/communityShop/getCommunityShop', { lost: true }, 9)
  // Leaving the desk and coming back makes it load again, which the second `communityOperate`
  // request confirms.
  $navigateToPage('/pages/signIn/index')
  await expect.poll(route).toBe('pages/signIn/index')
  pressBack()
  await expect.poll(() => world.requestInputs('/app/community/communityInfo/communityOperate')).toHaveLength(2)
  // The id is expected to stay the same, so polling would succeed at once. Waiting first gives a
  // wrong change the time to happen.
  await settled()
  expect($store.community.getOperateCenterCommunityData.id).toBe(id)
})

it('shows the next list from its beginning after scrolling', async () => {
  await visit(HOME, { world: createWorld(), signedIn: true })
  await expect.element(button('扫码核销')).toBeInTheDocument()
  // Scrolls down first; otherwise the new list would begin in the right place anyway.
  button('扫码核销').element().scrollIntoView()
  await tab('待自提').click()
  // Locators are evaluated at each use, so both find the elements that exist after the switch.
  const [tabs, heading] = [tab('待自提'), screen().getByText(/^顾客：/)]
  await expect.poll(() => heading.elements().length).toBe(1)
  // The first customer line must begin at or below the lower edge of the tabs and not be hidden
  // behind them.
  expect(heading.element().getBoundingClientRect().top).toBeGreaterThanOrEqual(tabs.element().getBoundingClientRect().bottom)
})

it('calls the customer only from the phone button', async () => {
  // Replaces `window.open`, so no call is started and the address can be inspected.
  const opened = vi.spyOn(window, 'open').mockReturnValue(null)
  await visit(HOME, { world: createWorld(), signedIn: true })
  await screen().getByText(/^顾客：/).first().click()
  expect(opened).not.toHaveBeenCalled()
  await row('联系顾客').first().click()
  await expect.poll(() => opened.mock.calls.flat()[0]).toMatch(/^tel:1/)
  opened.mockRestore()
})

const LIST = '/app/community/communityShopOrder/orderSellList'

it('shows an order that came in while the phone was locked', async () => {
  const world = createWorld()
  const [order] = storeOrders(world, 20)
  // Takes all orders from the store, but `order` is kept aside to come in later.
  world.orders = world.orders.filter(other => !storeOrders(world, other.status).includes(other))
  // The first list request stays unanswered, as if the phone had been locked during loading.
  const releaseReply = world.holdReply(LIST)
  await visit(HOME, { world, signedIn: true })
  // The count comes up although the list is held, so the two are loaded separately.
  await expect.poll(() => figure('待接单')).toBe('0')
  await expect.poll(() => world.requestInputs(LIST)).toHaveLength(1)
  const isHidden = vi.spyOn(document, 'hidden', 'get').mockReturnValue(true)
  // Mocking `hidden` fires no event, so it is dispatched by hand, here and after the return.
  document.dispatchEvent(new Event('visibilitychange'))
  world.orders.push(order)
  isHidden.mockRestore()
  document.dispatchEvent(new Event('visibilitychange'))
  // A new request must go out although the first one is still pending.
  await expect.poll(() => world.requestInputs(LIST).length).toBeGreaterThan(1)
  // The older reply arrives last or nearly so, and it must not remove the new order from the
  // screen.
  releaseReply()
  await expect.element(button('接单备货')).toBeVisible()
  await expect.poll(() => figure('待接单')).toBe('1')
})

it('refuses an order with a pending refund and pays it back once', async () => {
  const world = createWorld()
  // State 90 is a refund that is still pending. Its order must be waiting for acceptance in the
  // served store.
  const [refund] = world.refunds.filter(({ orderId, state }) => state === 90 && storeOrders(world, 20).some(({ id }) => id === orderId))
  const order = world.orders.find(({ id }) => id === refund.orderId)!
  world.orders = world.orders.filter(other => other === order || !storeOrders(world, other.status).includes(other))
  await visit(HOME, { world, signedIn: true })
  await button('拒绝接单').click()
  await expectMessage('订单已取消')
  world.advanceClock(3_600_000)
  expect(order.status).toBe(21)
  // The refusal and the buyer's own request both ask for the money. Paying for each would return
  // twice `bill.cash`.
  expect(world.payments.find(({ no }) => no === order.paymentNo)!.returned).toBe(order.bill.cash)
})

it('takes an activity offline and online, and lists its participants', async () => {
  const world = createWorld()
  await visit(HOME, { world, signedIn: true })
  await tab('红娘鹊桥').click()
  await button('下线').click()
  await expectMessage('活动已下线')
  // The activity moves to the list of the other state, so it has to be looked up there to be put
  // online again.
  await tab('活动已下线').click()
  await button('上线').click()
  await expectMessage('活动已上线')
  await tab('娱乐圈圈').click()
  await tab('活动进行中').click()
  await button('报名详情').click()
  const guests = sheet(/报名详情（\d+人）/)
  // Each participant has one contact button, so the buttons count the people listed: three in all,
  // two of them verified.
  const listed = () => guests.getByRole('button', { name: '联系他' }).elements().length
  await expect.poll(listed).toBe(3)
  await guests.getByRole('tab', { name: '已核验' }).click()
  await expect.poll(listed).toBe(2)
})

it('reloads the counts when a tab is opened', async () => {
  const world = createWorld()
  const { consults } = world
  world.consults = []
  await visit(HOME, { world, signedIn: true })
  await expect.poll(() => figure('待联系')).toBe('0')
  // Nothing on the screen reacts to this change by itself; only opening the tab loads the new
  // count.
  world.consults = consults
  await tab('代办服务').click()
  await expect.poll(() => figure('待联系')).toBe('2')
})

it('removes called residents from the card and the counts', async () => {
  // A browser without a phone app would ignore all later taps.
  const opened = vi.spyOn(window, 'open').mockReturnValue(null)
  await visit(HOME, { world: createWorld(), signedIn: true })
  await tab('代办服务').click()
  await expect.poll(() => figure('待联系')).toBe('2')
  await expect.element(screen().getByText('夜班护士小夏（注册会员）')).toBeVisible()
  // Of the two waiting residents, one is called from the card and the other from the sheet, so
  // both ways must update the list and the count.
  await button('联系他').first().click()
  await expect.poll(() => figure('待联系')).toBe('1')
  await row('查看更多').first().click()
  await sheet(/咨询详情/).getByRole('button', { name: '联系他' }).click()
  await expect.element(sheet(/咨询详情/).getByText('没有相关数据')).toBeVisible()
  await sheet(/咨询详情/).getByRole('button', { name: '关闭' }).click()
  await expect.poll(() => figure('待联系')).toBe('0')
  await expect.element(button('联系他')).not.toBeInTheDocument()
  // One phone call per resident, so updating the lists must not dial again.
  expect(opened).toHaveBeenCalledTimes(2)
  opened.mockRestore()
})

it('calls a resident who counts as contacted although the reply was lost', async () => {
  const opened = vi.spyOn(window, 'open').mockReturnValue(null)
  const world = createWorld()
  await visit(HOME, { world, signedIn: true })
  await tab('代办服务').click()
  // The server notes the contact but the app gets no reply. Such a resident leaves the waiting
  // list, so without the call nobody would ring them.
  world.fault('/app/community/communityAgentConsult/edit', { lost: true, carriedOut: true })
  await button('联系他').first().click()
  await expect.poll(() => figure('待联系')).toBe('1')
  expect(opened).toHaveBeenCalledOnce()
  opened.mockRestore()
})

it('takes a notice offline and online without changing it', async () => {
  const world = createWorld()
  const notice = world.notices.find(({ communityId }) => communityId === servedCommunityId(world))!
  // A copy is needed because the world changes the notice itself; comparing it with itself would
  // always succeed.
  const before = structuredClone(notice)
  await visit(HOME, { world, signedIn: true })
  await tab('社区宣传').click()
  await button('下线').click()
  await expectMessage('内容已下线')
  // Status 2 means offline. Every other field must be the same, so the switch can't write back
  // altered content.
  expect(notice).toEqual({ ...before, status: 2 })
  await tab('已下线').click()
  await button('上线').click()
  await expectMessage('内容已上线')
  expect(notice).toEqual(before)
})

it('hides the paragraph tools while the title is edited', async () => {
  await visit(HOME, { signedIn: true })
  await button('发布活动信息').click()
  await row('社区公告').click()
  await button('添加一条新的内容').click()
  await button('文字').click()
  await expect.element(button('副标题')).toBeVisible()
  // The tools belong to the text block, so they must go as soon as the focus moves to the title.
  await field('请输入标题').click()
  await expect.element(button('副标题')).not.toBeInTheDocument()
})

it('asks before a colleague\'s text is overwritten', async () => {
  const world = createWorld()
  // The content is stored as JSON text. Only a notice with a text block has the field that is
  // edited below.
  const notice = world.notices.find(({ communityId, content }) => communityId === servedCommunityId(world) && content.includes('"text"'))!
  await visit(HOME, { world, signedIn: true })
  await expect.element(button('发布活动信息')).toBeVisible()
  $navigateToPage(`/pages/operateCenter/community/activity/regionalNotice/edit?id=${notice.id}`)
  await button('编辑').first().click()
  await field('请输入文本').first().fill('周三停水')
  // The colleague changes the very block that the user has just typed in, so the two versions
  // can't be merged silently. Without the `g` flag only the first text is replaced.
  notice.content = notice.content.replace(/"text":"[^"]+"/, '"text":"周四停水"')
  const colleagueContent = notice.content
  await button('发布').click()
  await answer('取消')
  await expect.element(button('发布')).toBeEnabled()
  // Cancelling must leave the colleague's version on the server, while the button can be used
  // again.
  expect(notice.content).toBe(colleagueContent)
  // Holding the reply keeps the save in progress long enough to see that the editor is locked.
  const releaseReply = world.holdReply('/app/community/communityNotice/edit')
  await button('发布').click()
  await answer('覆盖')
  // Text that is typed now would be lost.
  await expect.poll(() => !!field('请输入文本').first().element().closest('[inert]')).toBe(true)
  releaseReply()
  await expectMessage('发布成功')
  expect(notice.content).toContain('周三停水')
})

it('keeps the typed text of both activity screens', async () => {
  const world = createWorld()
  await visit(HOME, { world, signedIn: true })
  await button('发布活动信息').click()
  await row('娱乐圈圈').click()
  await button('文字').click()
  await field('请输入文本').fill('每人带一个菜')
  await button('下一步').click()
  await button('发布').click()
  // `validate` reports the first failing rule. The missing media comes before the blank title,
  // which is filled in next.
  await expectMessage('请上传活动图视')
  await field('活动名称').fill('百家宴')
  await button('返回').click()
  await button('下一步').click()
  await expect.element(field('活动名称')).toHaveValue('百家宴')
})

it('refuses an activity that has begun by the server\'s clock', async () => {
  const world = createWorld()
  const { id, startTime } = world.activities.find(({ communityId, startTime }) => communityId === servedCommunityId(world) && startTime > world.now())!
  await visit(HOME, { world, signedIn: true })
  await expect.element(button('发布活动信息')).toBeVisible()
  // Moves the server's clock to one minute after the start and leaves the browser's clock alone.
  // `validate` compares with `serverNow()`, so the message can only come from the server's time.
  world.now = () => startTime + 60_000
  $navigateToPage(`/pages/operateCenter/community/activity/activity/content?id=${id}`)
  await button('下一步').click()
  await button('发布').click()
  await expectMessage('活动开始时间须晚于当前时间')
  expect(world.requestInputs('/app/community/communityActivity/edit')).toEqual([])
})

it('merges an edited activity with a colleague\'s changes and saves it once', async () => {
  const world = createWorld()
  const activity = world.activities.find(({ communityId, activityType }) => communityId === servedCommunityId(world) && activityType === 1)!
  const before = structuredClone(activity)
  await visit(HOME, { world, signedIn: true })
  await tab('红娘鹊桥').click()
  await button('编辑').click()
  await button('下一步').click()
  await field('活动名称').fill('桂花树下')
  // The colleague changes the price while the title is being edited. These are different fields,
  // so unlike with the notice above no question is expected.
  activity.price = 2900
  const releaseReply = world.holdReply('/app/community/communityActivity/edit')
  // The second press falls into the held save and must not send another request.
  await button('发布').dblClick()
  // The first screen still has the draft, so nobody returns to it before the reply.
  pressBack()
  releaseReply()
  await expectMessage('发布成功')
  await expect.poll(route).toBe('pages/operateCenter/community/index')
  await expect.element(screen().getByText(/桂花树下（/)).toBeVisible()
  expect(world.requestInputs('/app/community/communityActivity/edit')).toHaveLength(1)
  // The result has the user's title and the colleague's price, and all other fields come through
  // the round trip unchanged.
  expect(activity).toEqual({ ...before, title: '桂花树下', price: 2900 })
})
