/*
 * Drives the cinema screens against a simulated server, from choosing a film through the seat plan
 * and checkout to the issued tickets. A fresh `world` with a known wallet is made before each test
 * and handed to `visit`; afterwards the tests compare the screen with the world's tickets and with
 * the requests it received. `openCheckout` builds on `openSeatPlan`, which reads the opened show
 * from local storage, so both must run after the world is prepared. Faults and held replies have
 * to be set before the tap that sends the request concerned.
 */
import { findShow } from '@sandbox/films/cinemas'
import { orderTickets, seatsOf } from '@sandbox/films/tickets'
import { createWorld } from '@sandbox/world'
import { drawn, route, screen, settled, visit } from '@tests/app'
import { deduct, payButton, payCash } from '@tests/checkout'
import { answer, button, expectMessage, field, me, person } from '@tests/person'
import { beforeEach, expect, it } from 'vitest'
import { pressBack } from '@/shell/backPress'

/**
 * The cinema list request takes its filters from here under other names: `province` is sent as
 * `city`, `district` as `area` and `log` as `longitude`.
 */
const HERE = { log: 120.13, lat: 30.27, province: '浙江省', cityName: '杭州市', city: '杭州市', district: '西湖区' }
const PRICE = '/app/film/payinfo'
const CREATE = '/app/film/createfilmOrder'
const SCHEDULE = '/app/film/cinemaSchedule'
const MOBILE = '13900000009'

let world: ReturnType<typeof createWorld>
beforeEach(() => {
  world = createWorld()
  // The wallet counts in cents, while the screen and the requests use yuan: `use: 5000` becomes a
  // deduction of 50. The balance of 5000 yuan is more than enough for two tickets at 137 yuan.
  Object.assign(me(world).wallet, { use: 5000, money: 500_000, offset: 0 })
  // Several tests compare the whole ticket list, so it has to start empty.
  world.tickets = []
  // A refund that is paid during a slow test would change the price.
  world.refunds = []
})

const seat = (name: string) => button(name)
/**
 * Reads the selection from the buttons that remove a seat. `slice(2)` cuts off the two characters
 * 不要, so "不要5排6座" gives "5排6座".
 */
const chosen = () => button(/^不要/).elements().map(element => element.getAttribute('aria-label')!.slice(2))
/**
 * Returns a polling assertion, so callers must await it or the route is never really checked.
 */
const expectScreen = (name: string) => expect.poll(route).toBe(`pages/movie/${name}`)

/** Opens the seat plan of a show tomorrow and returns its free single and couple seats. */
async function openSeatPlan() {
  await visit('/pages/movie/index?cinemaId=8101', { world, signedIn: true, stored: { VLM_CURRENT_POSITION: HERE } })
  await screen().getByRole('tab').nth(1).click()
  await button(/购票/).first().click()
  await expectScreen('choose')
  await expect.element(screen().getByText('放大')).toBeVisible()
  // The app stores the opened show under `movieData`. Reading it back ties the test to the show
  // that was really tapped instead of an assumed one.
  const show = findShow(JSON.parse(localStorage.movieData).showId)
  // Seats with a `partner` are halves of couple seats. The couple test takes the first two of them
  // as one pair, left half first, so the order of this list matters.
  const free = seatsOf(world, show).filter(({ isTaken }) => !isTaken)
  return {
    show,
    singleSeats: free.filter(({ partner }) => !partner).map(({ seatNo }) => seatNo),
    coupleSeats: free.filter(({ partner }) => partner).map(({ seatNo }) => seatNo),
  }
}

/** Opens the checkout with two seats. */
async function openCheckout() {
  const hall = await openSeatPlan()
  const names = hall.singleSeats.slice(0, 2)
  for (const name of names)
    await seat(name).click()
  await screen().getByText('确认选座').click()
  await expectScreen('confirm-order')
  await field('请输入手机号码').fill(MOBILE)
  await expect.element(screen().getByText('预计出票时间')).toBeVisible()
  return { ...hall, names }
}

it('sells tickets from the home tab to the payment', async () => {
  await visit('/pages/tabbar/local', { world, signedIn: true, stored: { VLM_CURRENT_POSITION: HERE } })
  await button('电影').click()
  await screen().getByText('逆风骑士').click()
  await expectScreen('hotMovie')
  await screen().getByText('星幕影城 文化路店').click()
  await expectScreen('index')
  await expect.element(screen().getByRole('heading', { name: /逆风骑士/ })).toBeVisible()
  await screen().getByRole('tab').nth(1).click()
  await button(/购票/).first().click()
  await expectScreen('choose')
  await expect.element(screen().getByText('放大')).toBeVisible()

  // The film was chosen two screens earlier, so this proves that the choice was carried along to
  // the stored show.
  const show = findShow(JSON.parse(localStorage.movieData).showId)
  expect(show.film.name).toBe('逆风骑士')
  const names = seatsOf(world, show).filter(({ isTaken, partner }) => !isTaken && !partner).slice(0, 2).map(({ seatNo }) => seatNo)
  for (const name of names)
    await seat(name).click()
  await screen().getByText('确认选座').click()
  await expectScreen('confirm-order')
  // Typed with country code and spaces on purpose; the order below must contain the bare eleven
  // digits of `MOBILE`.
  await field('请输入手机号码').fill('+86 139 0000 0009')
  await deduct('使用消费金')
  // Two seats cost 137 yuan, and the whole 50 yuan of 消费金 is deducted: 137 - 50 = 87.
  await expect.element(screen().getByText('实付金额 ：￥87.00')).toBeVisible()
  await payButton().click()
  await payCash()
  await expectMessage('支付成功')
  await expectScreen('index')

  const [ticket] = world.tickets
  expect(world.tickets).toHaveLength(1)
  expect(ticket).toMatchObject({ state: 'paid', showId: show.id, seats: names, mobile: MOBILE, bill: { use: 5000, cash: 8700 } })
  expect(world.payments.at(-1)).toMatchObject({ no: ticket.paymentNo, cents: 8700, state: 'paid' })
  const request = { cinemaId: 8101, showId: show.id }
  // The first price request goes out before anything is deducted, hence both zeros. Seats are a
  // comma-separated string here but a list of objects in the order request.
  expect(world.requestInputs(PRICE)[0]).toEqual({ ...request, seat: names.join(), dePrices: [{ type: 30, price: 0 }, { type: 40, price: 0 }] })
  // Comparing the full list also proves that a single order was sent.
  expect(world.requestInputs(CREATE)).toEqual([{
    ...request,
    clientMobile: MOBILE,
    seat: names.map(seatNo => ({ seatNo, lovestatus: 0 })),
    dePrices: [{ type: 30, price: 50 }, { type: 40, price: 0 }],
  }])

  // Seven minutes later the plan is opened again, and the bought seat must be shown as sold and be
  // disabled.
  world.advanceClock(7 * 60_000)
  await button(/购票/).first().click()
  await expectScreen('choose')
  await expect.element(screen().getByRole('button', { name: `${names[0]}，已售` })).toBeDisabled()
})

it('refuses a seat that another buyer has ordered first', async () => {
  const { show, names, singleSeats } = await openCheckout()
  // The rival's order goes straight into the world, so the open checkout doesn't know yet that its
  // first seat is gone.
  orderTickets(world, person(world, '老周'), { showId: show.id, seats: [names[0]], mobile: '13900000001', wish: { use: 0, money: 0 } })
  await payButton().click()
  await expectMessage(`${names[0]}已被选走，请重新选座`)
  await answer()
  pressBack()
  await expectScreen('choose')
  await expectMessage(`${names[0]}已被选走`)
  // Only the lost seat is dropped; the other one stays selected and needs no second tap.
  await expect.poll(chosen).toEqual([names[1]])
  await seat(singleSeats[2]).click()
  await screen().getByText('确认选座').click()
  await expectScreen('confirm-order')
  await field('请输入手机号码').fill(MOBILE)
  await payButton().click()
  await expect.element(screen().getByText('收银台')).toBeVisible()
  // The refused attempt must leave no ticket behind, so the rival's order is followed directly by
  // the corrected one.
  expect(world.tickets.map(({ seats }) => seats)).toEqual([[names[0]], [names[1], singleSeats[2]]])
})

it('shows a changed show before it is ordered', async () => {
  const { show } = await openCheckout()
  const record = JSON.parse(localStorage.movieData)
  // Keeps the show's id and alters what the buyer would notice: it begins one hour later, in
  // another hall.
  const moved = { ...record, showTime: show.begin + 3_600_000, hallName: '临时放映厅' }
  world.fault(SCHEDULE, { data: [{ showDate: '明天', schedules: [moved] }] }, 9)
  await payButton().click()
  await expectMessage('场次有变动，请确认后再支付')
  await expect.element(screen().getByText('临时放映厅')).toBeVisible()
  // The first press only shows the change. Ordering takes a second press, made with the new
  // details in view.
  expect(world.requestInputs(CREATE)).toEqual([])

  await payButton().click()
  await expect.element(screen().getByText('收银台')).toBeVisible()
  expect(world.tickets).toHaveLength(1)
  pressBack()
  await answer('返回')
  await expectScreen('index')
  await expect.element(screen().getByText('临时放映厅')).toBeVisible()
})

it('chooses one seat on a double tap, though the plan zooms', async () => {
  const { singleSeats } = await openSeatPlan()
  // The first tap enlarges the plan, so the second could deselect the seat or hit a neighbour that
  // has moved under the finger.
  await seat(singleSeats[5]).dblClick()
  await expect.element(screen().getByText('全景')).toBeVisible()
  expect(chosen()).toEqual([singleSeats[5]])
})

it('selects both halves of a couple seat, within the show\'s limit', async () => {
  const { singleSeats, coupleSeats: [left, right] } = await openSeatPlan()
  // Tapping the right half selects both, listed from left to right; tapping the left half then
  // releases both.
  await seat(`${right}，情侣座`).click()
  await expect.poll(chosen).toEqual([left, right])
  await seat(`${left}，情侣座`).click()
  await expect.poll(chosen).toEqual([])

  for (const name of singleSeats.slice(0, 3))
    await seat(name).click()
  // Three single seats plus a couple seat would make five, over the limit of four. The pair is
  // refused as a whole, so not even one half is added.
  await seat(`${left}，情侣座`).click()
  await expectMessage('一次最多选4个座位')
  expect(chosen()).toEqual(singleSeats.slice(0, 3))
  await seat(singleSeats[3]).click()
  // A fifth single seat is refused as well, and the first four stay chosen.
  await seat(singleSeats[4]).click()
  expect(chosen()).toEqual(singleSeats.slice(0, 4))
})

it('issues tickets once if the balance covers the price', async () => {
  const { show } = await openCheckout()
  await deduct('使用余额')
  await expect.element(screen().getByText('实付金额 ：￥0', { exact: true })).toBeVisible()
  // Native clicks run back to back, whereas the locator's `click` would wait between them, for
  // instance until the button is enabled again.
  const element = payButton().element() as HTMLElement
  // Holding the reply keeps the first order pending during the second click.
  const releaseReply = world.holdReply(CREATE)
  element.click()
  element.click()
  releaseReply()
  await expect.poll(route).not.toBe('pages/movie/confirm-order')
  expect(world.tickets.map(({ state }) => state)).toEqual(['paid'])
  expect(me(world).wallet.money).toBe(500_000 - 2 * show.netPrice)
  // The balance covers everything, so no separate payment request may follow the order.
  expect(world.requestInputs('/app/film/filmPay')).toEqual([])
})

it('changes a second deduction while the price still loads', async () => {
  await openCheckout()
  // The reply is never released, so the second deduction must be accepted without it: 137 - 10 -
  // 20 = 107.
  world.holdReply(PRICE)
  await deduct('使用消费金', '10')
  await deduct('使用余额', '20')
  await expect.element(screen().getByText('实付金额 ：￥107.00')).toBeVisible()
})

it('asks before other seats are ordered after a lost reply', async () => {
  const { names } = await openCheckout()
  await deduct('使用余额')
  await expect.element(screen().getByText('实付金额 ：￥0', { exact: true })).toBeVisible()
  // The server carries out the order and takes the balance, but the app sees only a failure and
  // can't know that the tickets exist.
  world.fault(CREATE, { carriedOut: true, lost: true })
  await payButton().click()
  await expectMessage('服务器维护中，无法请求')
  await payButton().click()
  await answer('重新提交')
  // The seats are now taken by the buyer's own first order, so submitting again is refused instead
  // of paid twice.
  await expectMessage(`${names[0]}已被选走，请重新选座`)
  await answer()
  await payButton().click()
  await answer('查看订单')
  await expect.poll(route).toBe('pages/tabbar/mine')
  await expect.element(screen().getByRole('article')).toHaveTextContent(names[0])
  expect(world.tickets.map(({ state }) => state)).toEqual(['paid'])
})

// The second number has eleven digits, so a check of the length alone would let it pass.
it.each([
  ['', '请输入手机号码'],
  ['12345678901', '手机号码格式不正确'],
])('sends no order with the phone number "%s"', async (phone, message) => {
  await openCheckout()
  await field('请输入手机号码').fill(phone)
  await payButton().click()
  await expectMessage(message)
  expect(world.requestInputs(CREATE)).toEqual([])
})

it('shows the schedule of the film in the middle', async () => {
  await visit('/pages/movie/index?cinemaId=8101&id=8002', { world, signedIn: true })
  const film = (name: string) => expect.element(screen().getByRole('heading', { name })).toBeVisible()
  // The usual click first scrolls the poster into view, which can choose another film.
  const choose = (name: string) => (button(name).element() as HTMLElement).click()
  await film('外婆的面馆')
  await expect.poll(() => world.requestInputs(SCHEDULE)).toEqual([{ cinemaId: '8101', filmId: '8002' }])

  // Holds the schedule of the second film so that the third film's schedule arrives before it.
  const releaseSchedule = world.holdReply(SCHEDULE)
  choose('猫咪侦探社')
  await film('猫咪侦探社')
  // The previous film's shows must disappear at once and not stay under the new title while
  // loading.
  await expect.element(screen().getByText('暂无排片！')).toBeVisible()
  await expect.poll(() => world.requestInputs(SCHEDULE)).toHaveLength(2)
  // The deductible amount is the difference of the two prices: 42.5 - 35 = 7.50. The time 0 stands
  // for a missing one.
  world.fault(SCHEDULE, { data: [{ showDate: '今天', schedules: [{ showId: 1, cinemaId: 8101, showTime: 0, sellPrice: 35, netPrice: 42.5 }] }] })
  choose('雪落无人村')
  await expect.element(screen().getByText('可抵扣￥7.50')).toBeVisible()
  releaseSchedule()
  // The late reply belongs to a film that is no longer chosen. Once it is processed, the single
  // day of the current film must still be there.
  await settled()
  expect(screen().getByRole('tab').elements()).toHaveLength(1)
  // A missing time stays blank.
  expect(button(/购票/).element().textContent).not.toMatch(/\d:\d/)
})

it('reloads the cinemas when another region is chosen', async () => {
  await visit('/pages/movie/hotMovie?id=8002', { world, signedIn: true, stored: { VLM_CURRENT_POSITION: HERE } })
  await expect.element(screen().getByText('胶片时光影院')).toBeVisible()
  await button('选择地区').click()
  for (const name of ['浙江省', '杭州市', '滨江区'])
    await button(name).last().click()
  await button('确定').click()
  await expect.element(screen().getByText('小团圆影城')).toBeVisible()
  await expect.element(screen().getByText('胶片时光影院')).not.toBeInTheDocument()
  const filters = { page: '1', pageSize: '10', filmid: '8002', city: '浙江省', longitude: '120.13', latitude: '30.27' }
  // Scrolling may request further pages, so only first pages are compared: one for each region.
  expect(world.requestInputs('/app/film/filmCinemaList').filter(({ page }) => page === '1')).toEqual([{ ...filters, area: '西湖区' }, { ...filters, area: '滨江区' }])
})

it('loads films after the position is known and shows ten more per scroll', async () => {
  const films = Array.from({ length: 25 }, (_, index) => ({ id: index, filmId: index, name: `影片${index}`, pic: '', versionTypes: 'IMAX 3D' }))
  world.fault('/app/film/hotList', { data: films }, 9)
  await visit('/pages/movie/movieList', { world })
  await expect.element(screen().getByText('请开启定位或等待定位结束')).toBeVisible()
  // Without a position there is no city to ask for, so nothing may be requested yet.
  expect(world.requestInputs('/app/film/hotList')).toEqual([])

  const scroller = screen().element().querySelector('.screen-scroll')!
  const height = () => scroller.scrollHeight
  // Jumps to the top first, because a scroller that already stands at its end wouldn't fire
  // another scroll event. Growth of the content shows that more films were added.
  const toEnd = async () => {
    const before = height()
    scroller.scrollTo({ top: 0 })
    await drawn()
    scroller.scrollTo({ top: before })
    await expect.poll(height).toBeGreaterThan(before)
  }
  $store.sysConfig.updateCurrentPosition(HERE)
  await expect.element(screen().getByText('影片0')).toBeVisible()
  const firstHeight = height()
  await toEnd()
  await toEnd()
  await expect.element(screen().getByText('影片24')).toBeInTheDocument()
  // The 25 films appear in steps of 10, 20 and 25 out of one reply; scrolling sends no request.
  expect(world.requestInputs('/app/film/hotList')).toHaveLength(1)

  $store.sysConfig.updateCurrentPosition({ ...HERE, cityName: '宁波市' })
  // The faked reply is the same for both cities, so equal height means that the list is back to
  // its first ten films.
  await expect.poll(height).toBe(firstHeight)
  expect(world.requestInputs('/app/film/hotList').map(({ cityName }) => cityName)).toEqual(['杭州市', '宁波市'])
})
