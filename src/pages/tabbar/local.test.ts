/*
 * Tests the local tab, the app's start screen: its endless showcase, sign-in for goods, tool tabs,
 * warehouses, the wheel of project types and the phone's position. Most tests load the screen with
 * a prepared world, scroll or tap, and then count cards and requests to tell a reload from kept
 * state. The wheel's angle calculation is also tested alone, without a screen.
 */
import type { World } from '@sandbox/world'
import { createWorld } from '@sandbox/world'
import { route, screen, settled, visit } from '@tests/app'
import { button } from '@tests/person'
import { describe, expect, it, vi } from 'vitest'
import { page } from 'vitest/browser'
import { turnToTop } from './components/local/wheel'

const BATCH = '/app/shop/shopPage/selectGoodsList'
const GIFTS = '/app/shop/shopGoodsGroup/selectGoodsGift'

const requestCount = (world: World, path: string) => world.requests.filter(request => request.path === path).length
const scroller = () => document.querySelector('[data-route="pages/tabbar/local"] .screen-scroll')!
const scrollToEnd = () => scroller().scrollTo({ top: scroller().scrollHeight })
const homeButton = () => page.getByRole('navigation', { name: '主导航' }).getByRole('button', { name: '首页' })
const goodsCount = () => scroller().querySelectorAll('.waterfall-card').length

it('retries a failed page of the showcase', async () => {
  const world = await visit()
  // Four cards are there without any random goods, as the next test shows, so a fifth proves that
  // the first batch has arrived.
  await expect.poll(goodsCount).toBeGreaterThan(4)
  const before = scroller().scrollHeight
  world.fault(BATCH, { lost: true })
  scrollToEnd()
  await screen().getByText('加载失败，点击重试').click()
  await expect.poll(() => scroller().scrollHeight).toBeGreaterThan(before + 500)
  // Three requests: the first batch, the lost one and its retry.
  expect(requestCount(world, BATCH)).toBe(3)
})

it('ends the showcase after the last random goods, though another part fails', async () => {
  const world = createWorld()
  world.fault('/app/shop/shopPage/selectOne', { status: 500 })
  world.fault(BATCH, { data: { datas: [] } }, 9)
  await visit('/pages/tabbar/local', { world })
  await expect.poll(goodsCount).toBe(4)
  scrollToEnd()
  await settled()
  // One empty batch ends the showcase. Scrolling to the end must not ask again, and the failed
  // selectOne request must not keep the four other cards away.
  expect(requestCount(world, BATCH)).toBe(1)
})

it('asks visitors to sign in before goods open', async () => {
  await visit()
  await expect.poll(goodsCount).toBeGreaterThan(0)
  scroller().querySelector<HTMLElement>('.waterfall-card button')!.click()
  await expect.poll(route).toBe('pages/login/login')
  await visit('/pages/tabbar/local', { signedIn: true })
  await expect.poll(goodsCount).toBeGreaterThan(0)
  scroller().querySelector<HTMLElement>('.waterfall-card button')!.click()
  await expect.poll(route).toBe('pages/buyGoods/goods/detail')
})

it('scrolls a tool tab below the top bar and reloads it on a second tap', async () => {
  const world = createWorld()
  // The delay never ends and applies to paths under /app/ that don't continue with user. The tab
  // thus has to scroll into place while the content below it is still missing.
  const endFault = world.fault(/^\/app\/(?!user)/, { delay: new Promise(() => {}) }, 99)
  await visit('/pages/tabbar/local', { world })
  await button('甄选品').click()
  const place = () => button('甄选品').element().getBoundingClientRect().top
  await expect.poll(place).toBeLessThan(120)
  // The top edge has to stop between 44 and 120 pixels: further up it would slide under the bar,
  // further down it would not count as scrolled into place.
  expect(place()).toBeGreaterThan(44)
  // Covers the wheel's icons behind the bar.
  await expect.poll(() => getComputedStyle(scroller().querySelector('header > img')!).opacity).toBe('0.9')
  endFault()

  await button('福利品').click()
  await expect.element(screen().getByText('福利卷:').first()).toBeVisible()
  const before = requestCount(world, GIFTS)
  await button('福利品').click()
  // Exactly one more request: the second tap reloads the open tab and doesn't close it or load
  // twice.
  await expect.poll(() => requestCount(world, GIFTS)).toBe(before + 1)

  // A reopened card loads again; the showcase keeps its state.
  const batches = requestCount(world, BATCH)
  await homeButton().click()
  await expect.element(button('福利品')).toHaveAttribute('aria-pressed', 'false')
  // Going home resets the pressed tab but must not fetch the random goods again.
  expect(requestCount(world, BATCH)).toBe(batches)
})

it('shows only the specialty warehouse without mall categories, and none after a failure', async () => {
  const world = createWorld()
  const CATEGORIES = '/app/mall/mallCategory'
  world.fault(CATEGORIES, { data: [] }, 9)
  await visit('/pages/tabbar/local', { world })
  await expect.element(button('特产云仓')).toBeVisible()
  // The specialty warehouse is awaited first, so that this count isn't taken from a screen still
  // empty.
  expect(screen().getByText(/云仓$/).elements()).toHaveLength(1)

  const lostWorld = createWorld()
  lostWorld.fault(CATEGORIES, { lost: true }, 9)
  await visit('/pages/tabbar/local', { world: lostWorld })
  await expect.poll(() => requestCount(lostWorld, CATEGORIES)).toBeGreaterThan(0)
  // A missing element gives undefined, not 0, so the check waits until the block exists and then
  // requires it to take no height.
  await expect.poll(() => document.querySelector<HTMLElement>('.block > :first-child')?.offsetHeight).toBe(0)
})

describe('wheel of project types', () => {
  it.each([
    // There are twelve types. The wheel stands at 100 degrees and needs 170 more to bring the fourth to the top.
    [100, 3, 12, 170],
    [270, 3, 12, 0],
    [0, 0, 12, 0],
    [271, 3, 12, 359],
  ])('from an angle of %i°, brings type %i of %i to the top with a turn of %i°', (place, index, count, turn) => {
    // Angles are passed as fractions of a full turn. Type 3 of 12 lies at 90 degrees and is on top
    // when the wheel stands at 270; from 271 the turn is 359, because the wheel turns forward
    // only.
    expect(turnToTop(place / 360, index / count) * 360).toBeCloseTo(turn, 2)
  })

  it('shows the projects of a type and ignores taps while turning', async () => {
    await visit()
    const type = (name: string) => scroller().querySelector<HTMLElement>(`.type[aria-label="${name}"]`)
    await expect.poll(() => type('康养')).toBeTruthy()
    type('康养')!.click()
    // Follows the first tap without a pause, so the wheel is still turning and this tap has to be
    // dropped.
    type('农业')!.click()
    await expect.poll(() => type('康养')!.ariaPressed).toBe('true')
    expect(type('农业')!.ariaPressed).toBe('false')
    const { top } = scroller().getBoundingClientRect()
    // Adding scrollTop gives the place within the content, so the result doesn't depend on how far
    // the screen has scrolled meanwhile.
    await expect.poll(() => type('康养')!.getBoundingClientRect().top - top + scroller().scrollTop).toBeLessThan(220)
    await homeButton().click()
    await expect.poll(() => type('康养')!.ariaPressed).toBe('false')
  })
})

it('locates the phone again after the session has expired', async () => {
  // Grants the permission and supplies a fixed position, so that no browser prompt or real
  // location affects the result.
  const mocks = [
    vi.spyOn(navigator.permissions, 'query').mockResolvedValue({ state: 'granted' } as PermissionStatus),
    vi.spyOn(navigator.geolocation, 'getCurrentPosition').mockImplementation(found => found({ coords: { longitude: 120.13, latitude: 30.27 } } as GeolocationPosition)),
  ]
  await visit('/pages/tabbar/local', { signedIn: true })
  const place = () => $store.sysConfig.getCurrentPosition.aois
  await expect.poll(place).toBeTruthy()
  $resetLogin()
  await expect.poll(route).toBe('pages/login/login')
  // The reset clears the place together with the session. Without this check, the old value could
  // pass for a new position after going back.
  expect(place()).toBeUndefined()
  $backPage()
  await expect.poll(place).toBeTruthy()
  mocks.forEach(mock => mock.mockRestore())
})
