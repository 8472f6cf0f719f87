/*
 * Drives the cashier sheet through whole payments in a simulated app. Each test mounts it for a
 * signed-in user, passes an order to `init` and acts on the visible buttons, then compares the
 * recorded events, the payment requests and the route. The simulated world decides how things go:
 * `outcomes` sets the end of a payment, `fault` makes a request fail, and `holdReply` delays a
 * reply until the returned function is called. Repeated payments are checked against the shared
 * record in `useRecentPayments`.
 */
import type { CashierOptions, PaymentCall } from './cashierOrder'
import type { Login } from '@/records/person'
import { recentToasts, route, screen, settled } from '@tests/app'
import { visitHost } from '@tests/host'
import { answer } from '@tests/person'
import { beforeEach, expect, it } from 'vitest'
import { page } from 'vitest/browser'
import { h } from 'vue'
import { pressBack } from '@/shell/backPress'
import MPay from './m-pay.vue'
import { useRecentPayments } from './useRecentPayments'

type Sheet = InstanceType<typeof MPay>

const PAY = '/app/pay/appRechargeOrder/userRecharge'
const HOST = 'pages/host'
const HOME = 'pages/tabbar/local'

let sheet: Sheet | null
/**
 * Event names in the order of arrival, which the tests compare too.
 */
let events: string[]
beforeEach(() => {
  sheet = null
  events = []
})

/**
 * Fields in `order` replace the defaults, including the whole `orderParams`.
 */
async function openCashier(order: Partial<CashierOptions & PaymentCall<'user.rechargeAmount'>> = {}) {
  const record = (event: string) => () => events.push(event)
  const world = await visitHost(() => h(MPay, {
    ref: now => sheet = now as Sheet | null,
    onPaySuccess: record('paySuccess'),
    onPayFail: record('payFail'),
    onPayFainlly: record('payFainlly'),
    onClose: record('close'),
  }), { signedIn: true })
  await expect.poll(() => sheet).toBeTruthy()
  sheet!.init({ price: '100.00', orderApi: 'user.rechargeAmount', payWayKeyName: 'payType', orderParams: { price: 100 }, ...order })
  // A function, because requests keep arriving after this returns. Filtering by path keeps other
  // calls out of the counts.
  return Object.assign(world, { paymentRequests: () => world.requests.filter(({ path }) => path === PAY) })
}

const button = () => screen().getByRole('button', { name: '确认支付' })
/** The cashier leaves the screen one second after the payment. */
const waitUntilLeft = () => expect.poll(route).toBe(HOME)
/**
 * The text may be on the page more than once, and a locator with several matches would throw.
 */
const shows = (text: string) => expect.element(page.getByText(text).last()).toBeVisible()

it('pays once after several taps, and leaves the screen', async () => {
  const world = await openCashier()
  await expect.element(screen().getByText('¥100.00')).toBeVisible()
  // A native `click()` runs synchronously, so the second tap comes before any reply. Awaited
  // locator clicks would leave time in between.
  const element = button().element() as HTMLElement
  element.click()
  element.click()

  await shows('支付成功')
  expect(events).toEqual(['paySuccess', 'payFainlly'])
  expect(sheet!.orderPayParams.state).toBe(true)
  // After the payment, further taps and closing do nothing.
  element.click()
  void sheet!.close()
  await waitUntilLeft()
  // One entry means one request. The order names no `payType`, so the 20 comes from the sheet.
  expect(world.paymentRequests().map(({ input }) => input)).toEqual([{ payType: 20, price: 100 }])
  expect(page.getByText('订单已生成').query()).toBeNull()
})

it('leaves the screen after a failed payment, too', async () => {
  const world = await openCashier()
  world.outcomes.payment = 'cancel'
  await button().click()
  await shows('支付失败')
  expect(events).toEqual(['payFail', 'payFainlly'])
  await waitUntilLeft()
})

it('stays on the screen if `theEndBack` is false, and pays the next order', async () => {
  const world = await openCashier({ closeBtnAlert: false, theEndBack: false })
  world.outcomes.payment = 'fail'
  await button().click()
  await expect.poll(() => events).toEqual(['payFail', 'close', 'payFainlly'])
  // The sheet must be released here, or the next order couldn't be paid.
  expect(sheet!.orderPayParams.state).toBe(false)

  world.outcomes.payment = 'success'
  sheet!.init({ price: 300, orderApi: 'user.rechargeAmount', payWayKeyName: 'payType', orderParams: { price: 300, payType: 10 }, closeBtnAlert: false, theEndBack: false })
  await button().click()
  // Skips the three events of the failed payment.
  await expect.poll(() => events.slice(3)).toEqual(['paySuccess', 'close', 'payFainlly'])
  // A `payType` in `orderParams` wins over the sheet's own 20.
  expect(world.paymentRequests().at(-1)!.input).toEqual({ payType: 10, price: 300 })
  expect(route()).toBe(HOST)
})

it('asks before the same order is paid again within two minutes', async () => {
  const order = { price: 88, closeBtnAlert: false, theEndBack: false, orderApi: 'user.rechargeAmount' as const, payWayKeyName: 'payType' as const, orderParams: { price: 100 } }
  const world = await openCashier(order)
  // `calls` is the total so far, not an increase. Waiting for `payFainlly` as well ensures that
  // the payment has ended before the next `init`.
  const pays = async (calls: number) => {
    await button().click()
    await expect.poll(() => world.paymentRequests()).toHaveLength(calls)
    await expect.poll(() => events.filter(event => event === 'payFainlly')).toHaveLength(calls)
  }
  await pays(1)
  sheet!.init(order)
  await button().click()
  await shows('刚才已支付成功¥88，结果可能稍后才显示。是否再支付一次？')
  await page.getByRole('button', { name: '不再支付' }).click()
  // Declining must release the sheet, too.
  await expect.poll(() => sheet!.orderPayParams.state).toBe(false)

  // The same order with another amount of cash due.
  sheet!.init({ ...order, price: 70, orderParams: { price: 500 }, orderKey: order.orderParams })
  // Price and `orderParams` both differ from the first payment, so the match rests on `orderKey`,
  // which repeats the first parameters.
  await button().click()
  await shows('刚才已支付成功¥88，结果可能稍后才显示。是否再支付一次？')
  await page.getByRole('button', { name: '不再支付' }).click()

  // Another order from the same list needs no question.
  sheet!.init({ ...order, orderParams: { price: 300 } })
  // The price is 88 again, but the parameters differ: an equal price alone raises no question.
  await pays(2)
  // The first one still looks unpaid.
  sheet!.init(order)
  // Another payment has been made since, so the record must reach back further than the latest
  // one.
  await button().click()
  await page.getByRole('button', { name: '不再支付' }).click()
  sheet!.init({ ...order, orderParams: { price: 1000 }, isNew: true, isSplit: true })
  // A new order is paid without a question. Being split, it also prepares the last case, where 60
  // fits into its 88.
  await pays(3)

  // Only an order from a list can be a part of the last one.
  expect(await useRecentPayments().confirmRepeatedPayment({ price: 60, orderParams: { price: 500 } })).toBe(true)
  // A split order has other ids in the lists, so any order up to its amount may be a part of it.
  sheet!.init({ ...order, price: 60, orderParams: { price: 500 }, isListed: true })
  await button().click()
  await shows('刚才支付成功了一笔¥88的订单，可能包含这一单。是否再支付一次？')
  await page.getByRole('button', { name: '再次支付' }).click()
  await expect.poll(() => world.paymentRequests()).toHaveLength(4)
})

it('tells another user nothing of a payment that ends after a sign-out', async () => {
  const world = await openCashier()
  // Keeps the payment app open, so that the sign-out happens in the middle of the payment.
  const closePaymentApp = world.holdReply('/sandbox/play')
  await button().click()
  // The payment is recorded before its result is known, so the sign-out has to clear the record.
  await expect.poll(() => useRecentPayments().payments).toHaveLength(1)
  $outLogin()
  $inLogin(world.signIn('13800000001') as Login)
  closePaymentApp()
  await settled()
  expect([...recentToasts].join()).not.toContain('支付')
  expect(useRecentPayments().payments).toEqual([])
})

it('allows a retry after a failed request', async () => {
  const world = await openCashier()
  world.fault(PAY, { code: 500, msg: '订单已关闭' })
  await button().click()
  await shows('订单已关闭')
  // Closes the error dialog before the second tap.
  await answer()
  await button().click()
  await shows('支付成功')
})

it('keeps an expired order open while the user signs in again', async () => {
  // One millisecond after the epoch, so the deadline has long passed.
  const world = await openCashier({ paymentDeadline: 1 })
  world.fault(PAY, { code: 402, msg: '登录已过期' })
  await button().click()
  await answer('去登录')
  await expect.poll(route).toMatch('pages/login')
  $inLogin(world.signIn() as Login)
  // Back on the host page, not on the home tab: the expired order hasn't closed the checkout.
  await expect.poll(route).toBe(HOST)
  await button().click()
  await expect.poll(() => world.paymentRequests()).toHaveLength(2)
})

it('charges nothing if the sheet is closed during the request', async () => {
  const world = await openCashier({ closeBtnAlert: false })
  const arrive = world.holdReply(PAY)
  await button().click()
  await screen().getByRole('button', { name: '关闭' }).click()
  arrive()
  // Waits a fixed time, because polling for something that must not happen would succeed at once.
  await new Promise(resolve => setTimeout(resolve, 300))
  expect(events).toEqual(['close'])
  // The server did create the payment, but it was never completed.
  expect(world.payments.at(-1)).toMatchObject({ state: 'open' })
})

it.each([
  ['返回', HOME],
  ['去查看', 'pages/tabbar/mine'],
])('offers the list of orders when the sheet is closed: %s', async (answer, target) => {
  // `closeBtnAlert` is left out here, and closing asks first. With `false`, as in the test above,
  // the sheet closes directly.
  await openCashier()
  await screen().getByRole('button', { name: '关闭' }).click()
  await shows('订单已生成')
  await page.getByRole('button', { name: answer }).click()
  await expect.poll(route).toBe(target)
})

it('reports an order that can\'t be paid here', async () => {
  // The cast lets a name without an endpoint past the type check.
  await openCashier({ orderApi: 'nowhere.pay' as 'user.rechargeAmount' })
  await button().click()
  await shows('暂不支持支付该订单')
  // The back button leads to the same question as the close button.
  pressBack()
  await shows('订单已生成')
})
