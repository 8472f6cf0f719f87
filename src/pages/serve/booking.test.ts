/*
 * Books services from choice to payment against a simulated server, `world`, and checks both the
 * screen and the requests sent. The helpers fill in one picker each, and `checkOut` combines them
 * into a booking that lacks only its time. Screens and requests show yuan, while the server's
 * wallet and bills count in cents. The last test checks the sums for deductions without a screen.
 */
import { createWorld } from '@sandbox/world'
import { route, screen, visit } from '@tests/app'
import { deduct, payCash } from '@tests/checkout'
import { button, expectMessage, field, me, row, sheet } from '@tests/person'
import { beforeEach, expect, it, vi } from 'vitest'
import { priceWithDeductions } from '@/features/checkout/priceWithDeductions'
import { pressBack } from '@/shell/backPress'

const CREATE = '/app/ShopSerC/serPre'
const MAP = '/v3/geocode/geo'
const DETAIL = 'pages/serve/goods/detail'
const serviceId = 8701

let world: ReturnType<typeof createWorld>
beforeEach(() => {
  world = createWorld()
  world.serviceOrders = []
  // 20 yuan of `use` and 500 yuan of `money`, the totals that the booking request repeats below.
  Object.assign(me(world).wallet, { use: 2000, money: 50_000 })
})

const bookButton = () => button('预约并支付')
const confirm = () => screen().getByRole('dialog').getByRole('button', { name: '确认', exact: true }).click()

async function chooseType(name: string) {
  await row('服务类型').click()
  await button(name).click()
  await confirm()
}
async function chooseHours(hours: string) {
  await row('服务时长').click()
  // Zero hours must keep the confirm button disabled. The real value then replaces the 0.
  await field('请输入服务时长').fill('0')
  await expect.element(screen().getByRole('dialog').getByRole('button', { name: '确认', exact: true })).toBeDisabled()
  await field('请输入服务时长').fill(hours)
  await confirm()
}
async function chooseDate() {
  await row('服务时间').click()
  // The third tab offers 09:00 even in the test whose clock stands in the afternoon, so the slot
  // doesn't depend on the time of day.
  await screen().getByRole('tab').nth(2).click()
  await button('09:00-10:00').click()
  await confirm()
}

/** Opens the checkout with three hours at 50 yuan each. */
async function checkOut({ address = world.addresses[0] as object | null } = {}) {
  // The stored address is preset in the checkout. Passing null, unlike leaving it out, starts
  // without one.
  await visit(`/${DETAIL}?goodsId=${serviceId}`, { world, signedIn: true, stored: { VLM_DEFAULT_RECEIVE_ADDRESS: address } })
  await button('立即预约').click()
  await expect.poll(route).toBe('pages/serve/goods/order')
  await expect.element(bookButton()).toBeDisabled()
  await chooseType('普通清洁')
  await chooseHours('3')
}
const expectCash = (amount: string) => expect.element(screen().getByText(`应付金额：¥${amount}`, { exact: true })).toBeVisible()

it('books the chosen service at the price shown', async () => {
  await checkOut()
  await expectCash('150.00')
  // Opening the picker and going back must keep the three hours; the request below still holds
  // '3'.
  await row('服务时长').click()
  pressBack()
  await chooseDate()
  // 150 yuan less the 20 in the account leaves 130 to pay.
  await deduct('用消费金')
  await expectCash('130.00')
  await row('订单备注').click()
  await sheet('订单备注').getByRole('textbox').fill('有猫')
  await button('保存').click()
  await bookButton().click()
  await payCash()
  await expectMessage('支付成功')
  await expect.poll(route).toBe(DETAIL)

  const [order] = world.serviceOrders
  const [{ addressDetail }] = world.addresses
  // In `dePrices`, `price` is the amount deducted and `totalPrice` the balance, so the unused
  // account is listed with 0 of 500. The coordinates are matched by pattern, as they come from
  // looking up the address.
  expect(world.requestInputs(CREATE)).toEqual([{
    wordAddr: addressDetail,
    wordAddrLat: expect.stringMatching(/^30\.\d+$/),
    wordAddrLon: expect.stringMatching(/^120\.\d+$/),
    orderPriceId: 87010,
    preTime: expect.stringMatching(/^\d\d月\d\d日\(周[日一二三四五六]\)09:00-10:00$/),
    wordDuration: '3',
    dePrices: [
      { title: '用消费金', alertText: '消费金', type: 30, price: 20, totalPrice: 20 },
      { title: '使用余额', alertText: '余额', type: 40, price: 0, totalPrice: 500 },
    ],
    serRemark: '有猫',
  }])
  expect(order).toMatchObject({ state: 2, bill: { goods: 15_000, use: 2000, cash: 13_000 } })
  expect(world.requestInputs('/app/ShopSerC/serPrePay')).toEqual([{ payType: 20, orderId: order.id }])
})

it('names missing fields, refuses unknown addresses, and books without cash', async () => {
  const [home, office] = world.addresses
  // With no stored address and no default one, the checkout has to ask.
  home.isDefault = 0
  await checkOut({ address: null })
  // The balance of 500 covers all 150 yuan, so the booking succeeds later without the cash step.
  await deduct('使用余额')
  await expectCash('0.00')
  await bookButton().click()
  await expectMessage('请选择地址')
  // An address the map can't find. It passes the check for a missing address and fails only once
  // the time is chosen too.
  home.addressDetail = '火星'
  $store.sysConfig.updateChooseReceiveAddress({ ...home })
  await bookButton().click()
  await expectMessage('请选择服务时间')
  await chooseDate()
  await bookButton().click()
  await expectMessage('地图上找不到这个地址，请更换后重试')
  expect(world.requestInputs(CREATE)).toEqual([])

  $store.sysConfig.updateChooseReceiveAddress({ ...office })
  await bookButton().click()
  await expectMessage('支付成功')
  await expect.poll(route).toBe(DETAIL)
  expect(world.serviceOrders.map(({ state }) => state)).toEqual([2])
  // 50,000 cents less 15,000 for the booking.
  expect(me(world).wallet.money).toBe(35_000)
})

it('shows a new price and refuses past hours and removed service types', async () => {
  // Months count from 0, so this is 5 March, 15:16. Only `Date` is faked; timers keep running, or
  // the polling here would hang.
  vi.useFakeTimers({ toFake: ['Date'], now: new Date(2024, 2, 5, 15, 16) })
  await checkOut()
  await row('服务时间').click()
  // The hour that has begun is still offered, and the ones before it are gone.
  await expect.poll(() => screen().getByRole('button', { name: ':00-' }).elements().map(slot => slot.textContent.trim().slice(0, 2)))
    .toEqual(['15', '16', '17', '18', '19', '20', '21', '22', '23'])
  await button('15:00-16:00').click()
  await confirm()
  const { types } = world.services.find(({ id }) => id === serviceId)!
  // 90 yuan for three hours makes 270. The first tap after the change must show the new price
  // instead of booking at either one.
  types[0].price = 9000
  await bookButton().click()
  await expectMessage('价格有变动，请确认后再支付')
  await expectCash('270.00')
  // 15:16 plus 45 minutes is 16:01, just past the chosen slot.
  world.advanceClock(45 * 60_000)
  // Without a reply the app can't check the day.
  world.fault('/app/ShopSerC/serCDate', { lost: true })
  await bookButton().click()
  await expectMessage('服务器维护中，无法请求')
  await bookButton().click()
  await expectMessage('该时间已不能预约，请重新选择')
  await chooseDate()
  // Removes the type chosen in `checkOut`. The app must drop the choice, which disables the button
  // again.
  types.splice(0, 1)
  await bookButton().click()
  await expectMessage('该服务类型已下架，请重新选择')
  await expect.element(bookButton()).toBeDisabled()
  expect(world.requestInputs(CREATE)).toEqual([])
})

it('clears provider, service and price for a new address, but keeps the time', async () => {
  const [home, office] = world.addresses
  await visit('/pages/serve/newGoods/newOrder?serveTypeId=4&serveTypeName=就医陪诊', { world, signedIn: true, stored: { VLM_DEFAULT_RECEIVE_ADDRESS: home } })
  // Runs once per address. The provider comes before the service, and the type is chosen last.
  const chooseServe = async () => {
    for (const [question, answer, picker] of [['选择服务商', '陪你走一程', 'serveSellerList'], ['选择服务', '医院陪诊', 'serveSellerServeList']]) {
      await row(question).first().click()
      await expect.poll(route).toBe(`pages/serve/newGoods/${picker}`)
      await row(answer).click()
      await expect.poll(route).toBe('pages/serve/newGoods/newOrder')
    }
    await chooseType('半天陪诊')
  }
  // Time and hours are set before the service, and `chooseServe` doesn't touch them, so their
  // values in the final request show that they outlived the new address.
  await chooseDate()
  await chooseHours('2')
  await chooseServe()
  await deduct('使用余额', '10')
  await expectCash('106.00')

  $store.sysConfig.updateChooseReceiveAddress(office)
  await expect.element(row('选择服务商')).toBeVisible()
  await expect.element(bookButton()).toBeDisabled()
  expect(screen().getByText('医院陪诊').elements()).toEqual([])
  await chooseServe()
  // 116 is the full price for two hours: the 10 yuan deducted before must be gone along with the
  // old service.
  await expectCash('116.00')
  // The map above the form shows the place already, so the booking needs no map service.
  world.fault(MAP, { lost: true })
  await bookButton().click()
  await expect.element(screen().getByText('收银台')).toBeVisible()
  expect(world.requestInputs(CREATE)).toMatchObject([{ orderPriceId: 87070, wordAddr: office.addressDetail, wordDuration: '2', preTime: expect.stringContaining('09:00') }])
  // The last search for providers holds the new address's coordinates, and the order must carry
  // the same ones.
  const [{ lat, lon }] = world.requestInputs('/app/ShopSerC/selectSerByCommunity').slice(-1)
  expect(world.serviceOrders).toMatchObject([{ wordAddrLat: lat, wordAddrLon: lon, state: 7 }])
})

// Each row holds the price, the amounts wished for and the expected result, with balances of 40
// and 60. A deduction is limited by its balance and by what is left to pay: from 50 yuan, 20
// leaves 30, so a wish for 45 takes 30. An empty wish takes nothing, and 29.985 rounds up to
// 29.99.
it.each([
  [150, [], [[0, 0], '150.00']],
  ['150.00', [20, 30], [[20, 30], '100.00']],
  [29.985, [], [[0, 0], '29.99']],
  [50, [20, 45], [[20, 30], '0.00']],
  [150, [999, ''], [[40, 0], '110.00']],
  [0, [20], [[0, 0], '0.00']],
])('deducts from a price of %s yuan: %s', (total, wishes, [used, cash]) => {
  // Balances come back as they were given, so the string '60' stays a string.
  expect(priceWithDeductions(total, wishes, [40, '60'])).toMatchObject({ cash, accounts: [{ used: used[0], balance: 40 }, { used: used[1], balance: '60' }] })
})
