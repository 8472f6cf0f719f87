/*
 * Tests the two screens that set the user's place: the address screen with its map, and the city
 * search. `open` goes there from the start page, so that leaving has a page to return to. Most
 * cases hold a reply, let the user do something newer, then release it: the newer choice must win.
 * The results are read from the route and the `sysConfig` store.
 */
import type { World } from '@sandbox/world'
import { createWorld } from '@sandbox/world'
import { route, screen, settled, visit } from '@tests/app'
import { button, row } from '@tests/person'
import { describe, expect, it, vi } from 'vitest'

const HOME = 'pages/tabbar/local'
/**
 * `log` is the longitude in this record.
 */
const HERE = { log: 120.1265, lat: 30.274, aois: '锦绣花园', cityName: '杭州', city: '杭州市' }
const stored = { VLM_CURRENT_POSITION: HERE }

const current = () => $store.sysConfig.getCurrentPosition

/** Holds the next reply of this path until the result is called. */
function holdReply(world: World, path: string) {
  const releaseReply = world.holdReply(path)
  return async () => {
    // Waits until the app has dealt with the released reply; otherwise a check that nothing
    // changed could pass too early.
    releaseReply()
    await settled()
  }
}

async function open(page: 'address' | 'city', options: Parameters<typeof visit>[1] = {}) {
  const world = await visit(undefined, { signedIn: true, ...options })
  $navigateToPage(`/pages/switchLocation/${page}`)
  await expect.poll(route).toBe(`pages/switchLocation/${page}`)
  return world
}

describe('address screen', () => {
  it('keeps the chosen place when the phone finds its own position later', async () => {
    // The phone answers at once with a position far from `HERE`, so a late overwrite would show in
    // the stored place.
    vi.spyOn(navigator.geolocation, 'getCurrentPosition').mockImplementation(resolve => resolve({ coords: { longitude: 121.4737, latitude: 31.2304 } } as GeolocationPosition))
    const world = await open('address', { stored })
    await expect.element(button(/人民公园/)).toBeVisible()
    // Set up after the first places are visible, so that it catches the lookup started by "重新定位"
    // and not the one from opening.
    const releasePosition = holdReply(world, '/v3/geocode/regeo')
    await row('重新定位').click()
    await button(/人民公园/).click()
    await expect.poll(route).toBe(HOME)
    await expect.element(button(/人民公园/)).toBeVisible()

    await releasePosition()
    expect(current()).toMatchObject({ aois: '人民公园', cityName: '杭州', city: '杭州市', district: '西湖区' })
    // The chosen place lies west of `HERE`, whereas the phone's longitude of 121.4737 would be
    // greater than 120.1265.
    expect(current().log).toBeLessThan(HERE.log)
    expect(JSON.parse(localStorage.VLM_CURRENT_POSITION)).toEqual(current())
  })

  it('uses an address from the address book, unless the map doesn\'t know it', async () => {
    const world = createWorld()
    // Gives the first address a text that the map can't find.
    world.addresses[0].addressDetail = '火星 一号坑'
    await open('address', { world })
    await expect.element(screen().getByText('点击地图或搜索地址')).toBeVisible()
    await button(/火星/).click()
    await expect.poll(() => world.requests.at(-1)!.path).toBe('/v3/geocode/geo')
    // The enabled row shows that the failed lookup is over, so the route check below isn't
    // premature.
    await expect.element(row('重新定位')).toBeEnabled()
    expect(route()).toBe('pages/switchLocation/address')

    const releaseAddress = holdReply(world, '/v3/geocode/geo')
    await button(/江南大道/).click()
    await button('返回').click()
    await expect.poll(route).toBe(HOME)
    await releaseAddress()
    // The user went back before the map answered. No position was stored at the start, so the late
    // answer must leave the store empty.
    expect(current()).toEqual({})

    $navigateToPage('/pages/switchLocation/address')
    await expect.poll(route).toBe('pages/switchLocation/address')
    await button(/江南大道/).click()
    await expect.poll(route).toBe(HOME)
    expect(current()).toMatchObject({ cityName: '杭州', district: '滨江区' })
  })

  it('moves the map to the newest search, and can reload its places', async () => {
    const world = await open('address', { stored })
    const field = screen().getByPlaceholder('请输入要查找的地址')
    const search = async (text: string) => {
      await field.fill(text)
      await button('搜索').click()
    }
    // Holds the answer to the first search, which arrives after the second search has moved the
    // map.
    const releaseLateReply = holdReply(world, '/v3/geocode/geo')
    await search('北京市朝阳区')
    // Lets up to nine place lookups fail, until `endFault` is called. The list stays in its failed
    // state while the late answer comes in.
    const endFault = world.fault('/v3/geocode/regeo', { lost: true }, 9)
    await search('桐庐县')
    await expect.element(screen().getByText(/加载失败/)).toBeVisible()
    await releaseLateReply()
    endFault()
    await screen().getByText(/加载失败/).click()
    await button(/人民公园/).click()
    // The reloaded places must belong to the second search; a map moved by the late answer would
    // give another district.
    await expect.poll(() => current().district).toBe('桐庐县')
  })
})

it('finds cities by the newest text', async () => {
  const world = await open('city')
  // Waits for the initial list, so that the hold below catches a search and not the first load.
  await expect.element(button('杭州市')).toBeInTheDocument()
  const releaseLateReply = holdReply(world, '/app/sys/sysCity/selectByCity')
  const field = screen().getByPlaceholder('请输入城市')
  await field.fill('州')
  await field.fill('杭州')
  await expect.element(button('杭州市')).toBeVisible()
  await releaseLateReply()
  // Counts the items after the late release: one match must remain for "杭州".
  expect(screen().getByRole('listitem').elements()).toHaveLength(1)
  await button('杭州市').click()
  await expect.poll(route).toBe(HOME)
  expect($store.sysConfig.getCurrentCityData).toMatchObject({ name: '杭州市' })
})
