/*
 * Covers the community card of the home tab: joining and leaving, opening a notice, and swiping
 * through many communities. Each test starts without residents; `joinCommunities` adds them before
 * `open` shows the card, because the card loads its data when it is created. The world's residents
 * and recorded requests show what reached the server, while the slots in the page show which
 * community is current.
 */
import type { World } from '@sandbox/world'
import { createWorld } from '@sandbox/world'
import { route, screen, settled, visit } from '@tests/app'
import { answer, button, me, tab } from '@tests/person'
import { beforeEach, expect, it } from 'vitest'
import { page } from 'vitest/browser'

const MINE = '/app/community/communityJoin/selectCommunityUserList'
const SERVICES = '/app/ShopSerC/serPage'

let world: World
beforeEach(() => {
  world = createWorld()
  world.residents = []
})

const slots = () => [...document.querySelectorAll<HTMLElement>('.slot')]

/** Taps a button that rings animate around, which the usual click would wait for. */
async function tapAnimated(name: string | RegExp) {
  await expect.element(button(name)).toBeVisible()
  button(name).element().dispatchEvent(new MouseEvent('click', { bubbles: true }))
}

async function open() {
  await visit('/pages/tabbar/local', { world, signedIn: true })
  $store.sysConfig.updateCurrentPosition({ lat: 30.2714, log: 120.1312, aois: '锦绣花园' })
  await tapAnimated('数字社区')
}

/** Makes the user a resident of `count` communities. */
function joinCommunities(count: number) {
  const [sample] = world.communities
  // Ids start at 9001 and names at 1, so the slot with index 22 is community 9023, "第23社区".
  world.communities = Array.from({ length: count }, (_, index) => ({ ...sample, id: 9001 + index, communityName: `第${index + 1}社区` }))
  world.residents = world.communities.map(({ id }) => ({ communityId: id, userId: me(world).id, role: 3 }))
}

async function swipeTo(place: number) {
  slots()[place].scrollIntoView({ inline: 'center', block: 'nearest', behavior: 'instant' })
  // A slot is inert until it is the current one, so this waits for the swipe to take effect.
  await expect.poll(() => slots()[place].inert).toBe(false)
}

it('joins a nearby community, opens its notice, and asks before leaving', async () => {
  await open()
  await expect.element(screen().getByText('选择您的社区')).toBeVisible()
  // The user has joined nothing yet, so this entry must be absent.
  expect(screen().getByText('我的报名').elements()).toEqual([])

  await button('加入社区').first().click()
  await expect.element(screen().getByRole('heading', { name: '文化路社区' })).toBeVisible()
  await expect.poll(() => world.residents).toMatchObject([{ communityId: 7801, role: 3 }])
  // The notice is published while the card is open.
  world.notices.unshift({ ...world.notices[0], id: 1, communityId: 7801, type: 2, title: '周日停水' })
  await button('社区公告').click()
  await expect.element(screen().getByRole('heading', { name: '周日停水' })).toBeVisible()
  history.back()
  await expect.poll(route).toBe('pages/tabbar/local')

  await tab('附近社区').click()
  await button('退出社区').click()
  await answer('退出')
  // The membership must be gone from the world too, not just from the screen.
  await expect.poll(() => world.residents).toEqual([])
  await expect.element(button('退出社区')).not.toBeInTheDocument()
  // The tab stays, because the user has been a resident.
  await tab('我的社区').click()
  await expect.element(screen().getByText('没有相关数据')).toBeVisible()
})

it('opens no notice after the user has left the card', async () => {
  joinCommunities(1)
  world.notices.unshift({ ...world.notices[0], id: 1, communityId: 9001, type: 2 })
  await open()
  // Leaves the card in two ways: "首页" keeps the route and replaces the card, "我的" changes the
  // route.
  for (const [tabName, newRoute] of [['首页', 'pages/tabbar/local'], ['我的', 'pages/tabbar/mine']]) {
    await tapAnimated('数字社区')
    const releaseReply = world.holdReply('/app/community/communityNotice/pageCommunityNotice')
    await button('社区公告').click()
    await page.getByRole('navigation').getByText(tabName, { exact: true }).click()
    await expect.element(button('社区公告')).not.toBeInTheDocument()
    releaseReply()
    await settled()
    // The notice arrives after the user has left, so it must not open its screen over the new one.
    expect(route()).toBe(newRoute)
  }
})

it('shows 25 communities and loads their data on swiping', async () => {
  joinCommunities(25)
  await open()
  // All 25 places exist from the start, although the records come in pages of 10.
  await expect.poll(() => slots().length).toBe(25)
  // The array must match in length as well, so services were requested for the first community
  // alone.
  await expect.poll(() => world.requestInputs(SERVICES)).toMatchObject([{ communityInfoId: '9001' }])
  const requestCount = () => world.requestInputs(MINE).length
  await swipeTo(5)
  // The next page is due at the fourth-last loaded record. With 10 records that is index 10 - 4 =
  // 6, so index 5 asks for nothing.
  expect(requestCount()).toBe(1)
  await swipeTo(6)
  await expect.poll(requestCount).toBe(2)

  // The data follows when the user swipes past unloaded communities.
  await swipeTo(22)
  // Index 22 lies beyond the 20 records of two pages, so its slot fills when the third page
  // arrives.
  await expect.poll(() => slots()[22].textContent).toContain('第23社区')
  await expect.poll(() => world.requestInputs(SERVICES).at(-1)).toMatchObject({ communityInfoId: '9023' })
  await button('便利超市').click()
  // The tool must open for the community reached by swiping, not for the first one.
  expect($store.community.getChooseCommunityData).toMatchObject({ id: 9023, communityName: '第23社区' })
})
