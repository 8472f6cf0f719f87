import type { World } from '@sandbox/world'
import { createWorld } from '@sandbox/world'
import { route, screen, visit } from '@tests/app'
import { button } from '@tests/person'
import { describe, expect, it, vi } from 'vitest'
import { page } from 'vitest/browser'
import { turnToTop } from './components/local/wheel'

const BATCH = '/app/shop/shopPage/selectGoodsList'
const GIFTS = '/app/shop/shopGoodsGroup/selectGoodsGift'

const asked = (world: World, path: string) => world.requests.filter(request => request.path === path).length
const scroller = () => document.querySelector('[data-route="pages/tabbar/local"] .screen-scroll')!
const toBottom = () => scroller().scrollTo({ top: scroller().scrollHeight })
const home = () => page.getByRole('navigation', { name: '主导航' }).getByRole('button', { name: '首页' })
const goods = () => scroller().querySelectorAll('.waterfall-card').length

it('a page of the showcase that fails can be asked for again, by hand or by scrolling', async () => {
  const world = await visit()
  await expect.poll(goods).toBeGreaterThan(4)
  const before = scroller().scrollHeight
  world.fault(BATCH, { lost: true })
  toBottom()
  await screen().getByText('加载失败，点击重试').click()
  await expect.poll(() => scroller().scrollHeight).toBeGreaterThan(before + 500)
  expect(asked(world, BATCH)).toBe(3)
})

it('the showcase ends when the random goods run out, and shows what there is when its parts fail', async () => {
  const world = createWorld()
  world.fault('/app/shop/shopPage/selectOne', { status: 500 })
  world.fault(BATCH, { data: { datas: [] } }, 9)
  await visit('/pages/tabbar/local', { world })
  await expect.poll(goods).toBe(4)
  toBottom()
  await new Promise(done => setTimeout(done, 300))
  expect(asked(world, BATCH)).toBe(1)
})

it('a card opens its goods only for somebody who is signed in', async () => {
  await visit()
  await expect.poll(goods).toBeGreaterThan(0)
  scroller().querySelector<HTMLElement>('.waterfall-card button')!.click()
  await expect.poll(route).toBe('pages/login/login')
  await visit('/pages/tabbar/local', { signedIn: true })
  await expect.poll(goods).toBeGreaterThan(0)
  scroller().querySelector<HTMLElement>('.waterfall-card button')!.click()
  await expect.poll(route).toBe('pages/buyGoods/goods/detail')
})

it('a tool tab comes up under the top bar before anything has loaded, reloads on a second tap, and the home item leads back', async () => {
  const world = createWorld()
  const late = world.fault(/^\/app\/(?!user)/, { delay: new Promise(() => {}) }, 99)
  await visit('/pages/tabbar/local', { world })
  await button('甄选品').click()
  const place = () => button('甄选品').element().getBoundingClientRect().top
  await expect.poll(place).toBeLessThan(120)
  expect(place()).toBeGreaterThan(44)
  late()

  await button('福利品').click()
  await expect.element(screen().getByText('福利卷:').first()).toBeVisible()
  const before = asked(world, GIFTS)
  await button('福利品').click()
  await expect.poll(() => asked(world, GIFTS)).toBe(before + 1)

  // A card left and chosen again begins anew; the showcase is as it was.
  const batches = asked(world, BATCH)
  await home().click()
  await expect.element(button('福利品')).toHaveAttribute('aria-pressed', 'false')
  expect(asked(world, BATCH)).toBe(batches)
})

describe('the wheel', () => {
  it.each([
    // Twelve types, the fourth of them chosen while the wheel stands at 100 degrees: 170 more.
    [100, 3, 12, 170],
    [270, 3, 12, 0],
    [0, 0, 12, 0],
    [271, 3, 12, 359],
  ])('at %i°, type %i of %i comes to the top after %i°', (place, index, count, turn) => {
    expect(turnToTop(place / 360, index / count) * 360).toBeCloseTo(turn, 2)
  })

  it('a type shows its projects, and no second tap counts while it turns', async () => {
    await visit()
    const type = (name: string) => scroller().querySelector<HTMLElement>(`.type[aria-label="${name}"]`)
    await expect.poll(() => type('康养')).toBeTruthy()
    type('康养')!.click()
    type('农业')!.click()
    await expect.poll(() => type('康养')!.ariaPressed).toBe('true')
    expect(type('农业')!.ariaPressed).toBe('false')
    const { top } = scroller().getBoundingClientRect()
    await expect.poll(() => type('康养')!.getBoundingClientRect().top - top + scroller().scrollTop).toBeLessThan(220)
    await home().click()
    await expect.poll(() => type('康养')!.ariaPressed).toBe('false')
  })
})

it('after a session has run out, the phone is located anew', async () => {
  const mocks = [
    vi.spyOn(navigator.permissions, 'query').mockResolvedValue({ state: 'granted' } as PermissionStatus),
    vi.spyOn(navigator.geolocation, 'getCurrentPosition').mockImplementation(found => found({ coords: { longitude: 120.13, latitude: 30.27 } } as GeolocationPosition)),
  ]
  await visit('/pages/tabbar/local', { signedIn: true })
  const place = () => $store.sysConfig.getCurrentPosition.aois
  await expect.poll(place).toBeTruthy()
  $resetLogin()
  await expect.poll(route).toBe('pages/login/login')
  expect(place()).toBeUndefined()
  $backPage()
  await expect.poll(place).toBeTruthy()
  mocks.forEach(mock => mock.mockRestore())
})
