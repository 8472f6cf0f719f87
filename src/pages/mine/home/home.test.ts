/*
 * Exercises a user's home screen, for oneself and for others, and the list of people opened from
 * it. The tests change the simulated server behind the screen's back, lose or hold replies, and
 * then expect the screen to settle on the server's state. Several of them leave for a detail or
 * edit screen and return, since that is when a list has to bring its rows up to date.
 */
import { addMark } from '@sandbox/people/marks'
import { createWorld } from '@sandbox/world'
import { route, screen, visit } from '@tests/app'
import { button, expectMessage, me, tab } from '@tests/person'
import { expect, it } from 'vitest'
import { page } from 'vitest/browser'
import { nextTick } from 'vue'

const title = () => screen().getByRole('heading', { level: 1 })
/**
 * The label of each button ends in 的主页, so cutting three characters leaves the name.
 */
const people = () => button(/的主页$/).elements().map(element => element.ariaLabel?.slice(0, -3))

it('lets users edit and delete their own works and updates the list', async () => {
  const world = await visit('/pages/mine/home/index', { signedIn: true })
  const [draft] = world.videos.filter(({ userId, status }) => userId === 1001 && !status)
  await expect.element(title()).toHaveTextContent('我的主页')
  await tab('视频').click()
  await expect.element(button(draft.title)).toHaveTextContent('草稿')

  await button(`编辑或删除${draft.title}`).click()
  await page.getByText('编辑', { exact: true }).click()
  await expect.poll(route).toBe('pages/creationVideo/submit')
  // Stands in for publishing the draft on the edit screen. On return the row must show the 321
  // views in place of the draft mark.
  Object.assign(draft, { status: 1, views: 321 })
  $backPage()
  await expect.element(button(draft.title)).toHaveTextContent('321')

  await button(`编辑或删除${draft.title}`).click()
  await page.getByText('删除', { exact: true }).click()
  await expectMessage('已删除')
  await expect.element(button(draft.title)).not.toBeInTheDocument()
  expect(world.videos).not.toContain(draft)

  // The first sheet is still closing.
  await expect.element(page.getByText('删除', { exact: true })).not.toBeInTheDocument()
  const other = world.videos.find(({ userId }) => userId === me(world).id)!
  // The deletion succeeds but its reply is lost, so the row has to vanish without a confirmation
  // from the server.
  world.fault('/app/video/appVideo/deleteById', { lost: true, carriedOut: true })
  await button(`编辑或删除${other.title}`).click()
  await page.getByText('删除', { exact: true }).click()
  await expect.element(button(other.title)).not.toBeInTheDocument()
})

it('keeps a video that is no longer collected, and skips none of the others', async () => {
  const world = createWorld()
  const [video] = world.videos
  world.marks = []
  for (let id = 90_001; id <= 90_025; id++) {
    world.videos.push({ ...video, id, title: `第${id}集` })
    addMark(world, me(world), 'collect', { type: 2, contentId: id })
  }
  await visit('/pages/mine/home/index', { world, signedIn: true })
  await tab('收藏').click()
  await button('第90025集').click()
  await expect.poll(route).toBe('pages/creationVideo/detail')
  addMark(world, me(world), 'like', { type: 2, contentId: 90_025 })
  await button(/收藏/).click()
  // The id was passed in as a number but is stored in the mark as a string, hence the quotes.
  await expect.poll(() => world.marks.some(({ action, contentId }) => action === 'collect' && contentId === '90025')).toBe(false)
  $backPage()
  // The title 第90025集 contains no 1, so the match has to come from the text beside it, in line
  // with the one like added above.
  await expect.element(button('第90025集')).toHaveTextContent('1')
  const videos = () => button(/^第\d+集$/).elements()
  // The server now lists 24 collected videos. Reaching 25 means that the kept row is still there
  // and that loading further skipped none.
  await expect.poll(() => {
    screen().getByRole('listitem').last().element().scrollIntoView()
    return videos().length
  }).toBe(25)
})

it('shows another user\'s public works and the server\'s follow state', async () => {
  const world = createWorld()
  const [one, other] = world.articles.filter(({ userId }) => userId === 1011)
  other.privacyType = 2
  const endFault = world.fault('/app/user/userinfo', { lost: true }, 9)
  await visit('/pages/mine/home/index?userId=1011', { world, signedIn: true })
  await expect.element(button('关注')).toBeVisible()
  endFault()
  $store.sysConfig.updateNetworkType('none')
  // Vue runs watchers once per tick. Without this pause, going offline and back online would merge
  // into one update, and the reconnection that reloads the user could go unnoticed.
  await nextTick()
  $store.sysConfig.updateNetworkType('wifi')
  await expect.element(title()).toHaveTextContent('小鹿妈妈的主页')
  await expect.element(button(new RegExp(one.title))).toBeVisible()
  expect(screen().getByRole('button', { name: new RegExp(other.title) }).elements()).toEqual([])
  expect(button(/编辑或删除/).elements()).toEqual([])

  // Once this person follows back, following them yields 互相关注 rather than a one-sided follow.
  world.follows.push({ userId: 1011, followedId: 1001 })
  await button('关注').click()
  await button('互相关注').click()
  await expect.element(button('关注')).toBeVisible()

  await tab('点赞').click()
  // The inner tabs share their names with the outer ones, and last() picks the inner. Leaving 点赞
  // and coming back must select 图文 again, not the 视频 chosen here.
  await tab('视频').last().click()
  await tab('收藏').click()
  await tab('点赞').click()
  await expect.element(tab('图文').last()).toHaveAttribute('aria-selected', 'true')

  await screen().getByText('好友', { exact: true }).click()
  await expect.poll(route).toBe('pages/mine/home/num')
  await expect.element(title()).toHaveTextContent('小鹿妈妈的互关好友')
  await expect.poll(people).toContain('修车的诗人')
  expect(button('已关注').elements()).toEqual([])
})

it('ignores the reply of an earlier search, and switches a follow at once', async () => {
  const world = createWorld()
  const releaseReply = world.holdReply('/app/space/appUserSpace/getFollowList')
  await visit('/pages/mine/home/num?type=2&title=我的关注&userId=1001', { world, signedIn: true })
  await expect.poll(() => world.requestInputs('/app/space/appUserSpace/getFollowList')).toHaveLength(1)
  await screen().getByRole('searchbox').fill('老')
  await button('搜索').click()
  await expect.poll(people).toEqual(['老周'])
  // The unfiltered reply arrives after the search result. The list must still hold just 老周 at the
  // end.
  releaseReply()
  for (const [before, after, message] of [['互相关注', '关注', '已取消关注'], ['关注', '互相关注', '已关注']]) {
    await button(before).click()
    await expectMessage(message)
    await expect.element(button(after)).toBeVisible()
  }
  expect(people()).toEqual(['老周'])

  // Another phone has unfollowed the person, so this tap follows again.
  world.follows = world.follows.filter(({ userId }) => userId !== me(world).id)
  // The button still says 互相关注, but the server has no such follow, so the same tap creates one.
  // The message has to report what the server did, not what the button promised.
  await button('互相关注').click()
  await expectMessage('已关注')
  expect(world.follows.some(({ userId }) => userId === me(world).id)).toBe(true)
})
