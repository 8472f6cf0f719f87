/*
 * Tests the address list and the address editor in a browser, together with the address that the
 * app's store keeps as the receiver. `pickAddress` opens the list and gives a promise that settles
 * when the list is left, so the tests hold it while they tap, edit or go back. The editor's tests
 * compare the requests sent with the sandbox's records, including saves whose reply is late,
 * refused or lost.
 */
import { createWorld } from '@sandbox/world'
import { route, screen, visit } from '@tests/app'
import { answer, button, expectMessage, field, me } from '@tests/person'
import { describe, expect, it, vi } from 'vitest'
import { pickAddress } from '@/features/places/pickAddress'

const LIST = 'pages/mine/set/address/list'
const EDITOR = 'pages/mine/set/address/edit'
/**
 * Ids of the seeded addresses: home is on 文三路 and is the receiver at first; the office is on 江南大道
 * and comes last in the list.
 */
const HOME = 2001
const OFFICE = 2002

const receiver = () => $store.sysConfig.getReceiveAddress
/**
 * Counts new and changed addresses alike, including requests whose reply was lost or refused.
 */
const saveRequests = (world: ReturnType<typeof createWorld>) => world.requests.filter(({ path }) => /\/(?:add|update)Address$/.test(path))

/**
 * Takes the last match, which for the edit buttons is the office address.
 */
async function openEditor(by: RegExp) {
  await button(by).last().click()
  await expect.poll(route).toBe(EDITOR)
}

describe('address list', () => {
  it('returns only a tapped address', async () => {
    await visit('/pages/tabbar/local', { signedIn: true })
    // Not awaited here: the promise stays open until the list is closed, so awaiting it now would
    // block the test.
    const cancelledChoice = pickAddress()
    await expect.poll(route).toBe(LIST)
    await expect.poll(() => receiver().id).toBe(HOME)
    await button('返回').click()
    expect(await cancelledChoice).toBeUndefined()
    // Going back must not leave a choice behind that a later screen could take for its own.
    expect($store.sysConfig.chooseReceiveAddress).toBeUndefined()

    const chosen = pickAddress()
    await expect.poll(route).toBe(LIST)
    await button(/江南大道/).click()
    expect(await chosen).toMatchObject({ id: OFFICE })
    expect(receiver().id).toBe(OFFICE)
  })

  it('retries a failed list', async () => {
    const world = createWorld()
    const endFault = world.fault('/app/user/address/getAddress', { lost: true }, 9)
    // The address chosen in an earlier session. After the retry its row has to be marked as
    // chosen.
    const stored = { VLM_DEFAULT_RECEIVE_ADDRESS: world.addresses[0] }
    await visit(`/${LIST}?sign=choose`, { world, signedIn: true, stored })
    await expect.element(screen().getByText('加载失败，点击重试')).toBeVisible()
    endFault()
    await screen().getByText('加载失败，点击重试').click()
    await expect.element(button(/文三路/)).toHaveAttribute('aria-pressed', 'true')
  })
})

describe('address editor', () => {
  it('updates or removes the chosen address after an edit', async () => {
    await visit(`/${LIST}`, { signedIn: true })
    await button(/江南大道/).click()
    await expect.poll(() => receiver().id).toBe(OFFICE)

    const chosen = pickAddress()
    await expect.element(button(/文三路/)).toHaveAttribute('aria-pressed', 'false')
    await openEditor(/^编辑/)
    await field('请填写收货人手机号').fill('13900000000')
    await button('保存').click()
    // The receiver is a copy of the chosen address in the store, so an edit has to reach it
    // without a new choice.
    await expect.poll(() => receiver().tep).toBe('13900000000')

    await openEditor(/^编辑/)
    await button('删除').click()
    // The chosen address is gone, and the remaining one takes its place as the receiver.
    await expect.poll(() => receiver().id).toBe(HOME)
    await expect.poll(route).toBe(LIST)
    await expect.element(button(/文三路/)).toBeVisible()
    await button('返回').click()
    // Editing and deleting don't count as a choice, so leaving the list afterwards still gives
    // `undefined`.
    expect(await chosen).toBeUndefined()
  })

  it('keeps all fields of an address saved without changes', async () => {
    const world = await visit(`/${LIST}`, { signedIn: true })
    await openEditor(/^编辑/)
    // Copied because the save can change the record itself, which would make the comparison
    // meaningless.
    const before = { ...world.addresses[1] }
    await button('保存').click()
    await expect.poll(() => saveRequests(world)).toHaveLength(1)
    expect(world.addresses[1]).toEqual(before)
    expect(saveRequests(world)[0].input).toMatchObject({ provinceId: 330000, cityId: 330100, districtId: 330108, type: '公司' })
  })

  it('removes a deleted address from the list', async () => {
    await visit(`/${LIST}`, { signedIn: true })
    await openEditor(/^编辑/)
    await button('删除').click()
    await expect.poll(route).toBe(LIST)
    await expect.element(button(/江南大道/)).not.toBeInTheDocument()
  })

  it('saves once after several taps, and again after a failure', async () => {
    const world = await visit(`/${LIST}`, { signedIn: true })
    await openEditor(/^编辑/)
    world.fault('/app/user/address/updateAddress', { lost: true })
    await button('保存').click()
    // A lost reply must release the button for another try.
    await expect.element(button('保存')).toBeEnabled()

    // The delay keeps the save pending while the taps below arrive.
    world.fault('/app/user/address/updateAddress', { delay: 200 })
    const save = button('保存').element() as HTMLElement
    save.click()
    save.click()
    ;(button('删除').element() as HTMLElement).click()
    await expect.poll(route).toBe(LIST)
    // Two requests: the lost one and one for both taps. Both addresses are still there, so the tap
    // on delete during the save had no effect.
    expect(saveRequests(world)).toHaveLength(2)
    expect(world.addresses.filter(({ userId }) => userId === me(world).id)).toHaveLength(2)
  })

  it('sends the ids of the region list or the map\'s code, never both', async () => {
    const world = await visit(`/${LIST}`, { signedIn: true })
    await openEditor(/^新增/)
    await field('请填写收货人姓名').fill('阿朱')
    await field('请填写收货人手机号').fill('13911112222')

    // Answers at once with a fixed position, so the test needs neither a permission nor a real
    // location.
    vi.spyOn(navigator.geolocation, 'getCurrentPosition').mockImplementation(found => found({ coords: { longitude: 121.4737, latitude: 31.2304 } } as GeolocationPosition))
    await button('定位').click()
    await button(/锦绣花园/).click()
    world.fault('/app/user/address/addAddress', { code: 500, msg: '请稍后再试' })
    await button('保存').click()
    await answer('确认')
    const mapRequest = saveRequests(world)[0].input
    // The region comes from `toSpots`: `上海市` loses its ending as the province but keeps it as the
    // city, and the street part is the township with the place's name. The district is the map's
    // code, a string.
    expect(mapRequest).toMatchObject({ districtId: '310101', addressDetail: expect.stringMatching(/^上海 上海市 黄浦区 \S+街道 锦绣花园$/) })
    expect(mapRequest).not.toHaveProperty('provinceId')

    // This time the address is stored but the reply is lost, so the next save has to ask before it
    // could create a duplicate.
    world.fault('/app/user/address/addAddress', { lost: true, carriedOut: true })
    await button('保存').click()
    await expect.element(button('保存')).toBeEnabled()
    await button('保存').click()
    await expectMessage('上次提交没有收到答复')
    await answer('取消')

    // The button is labelled with the current region and opens the region list.
    await button('上海 上海市 黄浦区').click()
    for (const name of ['浙江省', '杭州市', '桐庐县', '确定'])
      await screen().getByRole('button', { name, exact: true }).click()
    // `withArea` clears the street, since a street in Shanghai would be wrong in the new region.
    await expect.element(field('小区楼栋/乡村名称')).toHaveValue('')
    await field('小区楼栋/乡村名称').fill('迎春南路 1 号')
    await button('保存').click()
    // The corrected address may be the one that was sent.
    await answer('仍要提交')
    // With a region from the list, the request has three numeric ids, and the map's code is
    // replaced by 330122.
    await expect.poll(() => saveRequests(world).at(-1)!.input).toMatchObject({ provinceId: 330000, cityId: 330100, districtId: 330122, addressDetail: '浙江省 杭州市 桐庐县 迎春南路 1 号' })
  })
})
