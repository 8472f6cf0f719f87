/*
 * Covers the lists of followed, forwarded and fan entries, mainly how they stay right while
 * follows change under them. Tests seed world.marks or world.follows, act on the list or on a
 * screen opened from it, and then check the rows and the simulated server. Coming back to a list
 * has to show the current state without losing rows.
 */
import { addMark } from '@sandbox/people/marks'
import { createWorld } from '@sandbox/world'
import { route, screen, visit } from '@tests/app'
import { button, me, tab } from '@tests/person'
import { expect, it } from 'vitest'
import { top } from '@/shell/stack'

it('keeps an unfollowed item in the list, so that it can be followed again', async () => {
  const world = createWorld()
  // Leaves exactly one collected video, so that the button names below match a single row.
  world.marks = world.marks.filter(({ action, contentKind }) => action !== 'collect' || contentKind !== 'video').concat(world.marks.find(({ action, contentKind }) => action === 'collect' && contentKind === 'video')!)
  const followed = () => world.marks.some(({ action, contentKind }) => action === 'collect' && contentKind === 'video')
  await visit('/pages/mine/follow/index', { world, signedIn: true })
  await tab('视频').click()
  world.fault('/app/space/appUserCollect/getCollectYn', { lost: true })
  await button('取消关注').click()
  await expect.element(button('关注')).toBeVisible()
  expect(followed()).toBe(false)
  await button('关注').click()
  await expect.element(button('取消关注')).toBeVisible()

  await button('视频').click()
  await expect.poll(route).toBe('pages/creationVideo/detail')
  // The mark disappears while the detail screen is open. On return the row must stay and merely
  // offer to follow again.
  world.marks = []
  $backPage()
  await expect.element(button('关注')).toBeVisible()
})

it('lists every item once after some were unfollowed', async () => {
  const world = createWorld()
  const goods = world.goods.find(({ kind }) => kind === 'area')!
  world.marks = []
  for (let id = 90_001; id <= 90_045; id++) {
    world.goods.push({ ...goods, id })
    addMark(world, me(world), 'collect', { type: 4, contentId: id })
  }
  await visit('/pages/mine/follow/index', { world, signedIn: true })
  await button('取消关注').first().click()
  await button('关注').click()
  // Following again must have settled first, or the counts in the loop would include this button.
  await expect.element(button('关注')).not.toBeInTheDocument()
  for (const count of [1, 2]) {
    await button('取消关注').first().click()
    await expect.poll(() => button('关注').elements().length).toBe(count)
  }
  const rows = () => screen().getByRole('listitem').elements()
  // Each poll scrolls the last row into view, which makes the list load further, until the end
  // text appears.
  await expect.poll(() => {
    rows().at(-1)!.scrollIntoView()
    return screen().getByText('没有更多了').elements().length
  }).toBe(1)
  // Two marks are gone from the server by now, which shifts the later entries forward by two. The
  // 45 rows include both unfollowed ones and leave no gap where pages meet.
  expect(rows()).toHaveLength(45)
})

it('updates the follow of a fan after a change on the fan\'s screen', async () => {
  const world = createWorld()
  // The fan follows the user but not the reverse, so a single tap makes the follow mutual.
  world.follows = [{ userId: 1002, followedId: 1001 }]
  await visit('/pages/mine/fans/index', { world, signedIn: true })
  await button('关注').click()
  await expect.element(button('互相关注')).toBeVisible()
  await button('老周的主页').click()
  await expect.poll(route).toBe('pages/mine/home/index')
  await button('互相关注').click()
  await expect.element(button('关注')).toBeVisible()
  $backPage()
  await expect.poll(route).toBe('pages/mine/fans/index')
  await expect.element(button('关注')).toBeVisible()
})

// The two lists use different numbers for the same kind.
it.each([
  ['follow', '商品', { type: 5, goodsName: '它' }, '/pages/buyGoods/goods/detail?goodsId=9'],
  ['follow', '店铺', { type: 6, shopName: '它', businessId: 8, shopType: 4 }, '/pages/supermarket/store/store?businessId=8&storeType=4'],
  ['forward', '商品', { type: 5, goodsName: '它' }, '/pages/supermarket/goods/detail?goodsId=9'],
  ['forward', '项目', { type: 8, projectInfoName: '它', projectInfoGroupId: 7 }, '/pages/project/client/goods/detail?id=7'],
])('opens an item of the list %s, tab %s: %o', async (list, name, thing, url) => {
  const world = createWorld()
  // The fixed reply lasts for every request, because opening the screen and switching the tab may
  // both load a list.
  world.fault(/pageUserList$/, { data: { datas: [{ id: 1, contentId: 9, ...thing }] } }, Infinity)
  await visit(`/pages/mine/${list}/index`, { world, signedIn: true })
  await tab(name).click()
  await button('它').click()
  // Compares the full address with its query, which is where the ids of the item end up.
  await expect.poll(() => top.value?.url).toBe(url)
})
