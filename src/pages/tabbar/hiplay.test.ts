/*
 * Exercises the hiplay tab in a browser: the video feed with its comments, follows and
 * collections, the article cards and the activities. Most video tests replace the media with one
 * generated film, open the feed and then compare what plays or is shown with the state of the
 * simulated server. Because the feed reuses its video players while scrolling, several tests check
 * that late or lost replies end up at the right video. World data and faults are prepared before
 * the step that loads them.
 */
import { createWorld } from '@sandbox/world'
import { route, screen, visit } from '@tests/app'
import { makeFilm } from '@tests/film'
import { button, tab } from '@tests/person'
import { beforeAll, expect, it, vi } from 'vitest'
import { page } from 'vitest/browser'
import { pressBack } from '@/shell/backPress'

const HIPLAY = '/pages/tabbar/hiplay'
const VIDEOS = '/app/video/appVideo/pageAppVideo'
const COMMENT = '/app/video/appVideoComment/addVideoComment'

const videoTitled = (title: string) => screen().getByRole('region', { name: title })

let film: string
// The film is made once and shared by the tests here; void keeps the hook from returning its
// address to the runner.
beforeAll(async () => void (film = await makeFilm()))

function filmWorld() {
  const world = createWorld()
  // Replaces the address of every video, so that playback can really start and the paused property
  // tells something.
  world.videos.forEach(video => video.video = film)
  return world
}

const films = () => Array.from(document.querySelectorAll('video'))
/** The titles of the playing videos. */
const playingTitles = () => films().filter(film => !film.paused).map(film => film.closest('section')!.getAttribute('aria-label'))

async function openFeed(signedIn = true) {
  const world = filmWorld()
  await visit(HIPLAY, { world, signedIn })
  await tab('视频').click()
  // Autoplay of the first video marks the feed as ready; callers may swipe or tap only after this.
  await expect.poll(playingTitles).toEqual(['今天的第一筐蟹'])
  return world
}

it('plays only the visible video and pauses it when covered', async () => {
  await openFeed()
  const feed = document.querySelector('.feed')!
  const swipeTo = (index: number) => feed.scrollTo({ top: index * feed.clientHeight, behavior: 'instant' })
  for (const [index, title] of ['杯子里的春天', '小熊回来了', '刚出炉的甜甜圈'].entries()) {
    // The first video, index 0, is already playing, so the three titles belong to indexes 1 to 3.
    swipeTo(index + 1)
    await expect.poll(playingTitles).toEqual([title])
  }
  // Four videos have been shown by now, yet there are three video elements: the feed moves its
  // players along instead of adding one per video.
  expect(films()).toHaveLength(3)

  await videoTitled('刚出炉的甜甜圈').getByRole('button', { name: '暂停' }).click()
  expect(playingTitles()).toEqual([])
  await tab('头条').click()
  await tab('视频').click()
  // The pause by hand ends when the user leaves the tab and comes back; the same video plays on,
  // not the first one.
  await expect.poll(playingTitles).toEqual(['刚出炉的甜甜圈'])
  await button('我的').click()
  await expect.poll(playingTitles).toEqual([])
  await button('嗨玩').click()
  await expect.poll(playingTitles).toEqual(['刚出炉的甜甜圈'])

  // A test can't really put the page in the background, so the getter is replaced and the event
  // sent by hand. It is restored before the second event, because the handler should then find the
  // page visible.
  const isHidden = vi.spyOn(document, 'hidden', 'get').mockReturnValue(true)
  document.dispatchEvent(new Event('visibilitychange'))
  await expect.poll(playingTitles).toEqual([])
  isHidden.mockRestore()
  document.dispatchEvent(new Event('visibilitychange'))
  await expect.poll(playingTitles).toEqual(['刚出炉的甜甜圈'])
})

it('sends comments, replies and likes; back closes the input first', async () => {
  const world = await openFeed()
  await videoTitled('今天的第一筐蟹').getByRole('button', { name: '评论' }).click()
  const panel = page.getByRole('dialog')
  await panel.getByRole('button', { name: '说点什么吧~' }).click()
  await panel.getByPlaceholder('说点什么吧~').fill('好新鲜')
  await panel.getByRole('button', { name: '发布' }).click()
  await expect.element(panel.getByText('好新鲜')).toBeVisible()
  const [comment] = world.requestInputs(COMMENT)
  // A comment on the video itself carries no parentId or rootId, unlike the reply sent further
  // down.
  expect(comment).toEqual({ videoId: 7201, coverUserId: 1003, commentContent: '好新鲜' })

  const row = panel.getByRole('article').filter({ hasText: '带上我！' })
  await panel.getByText('—展开—').first().click()
  await row.getByRole('button', { name: '点赞' }).click()
  await expect.element(row.getByRole('button', { name: '取消点赞' })).toHaveTextContent('1')
  await row.getByText('回复').click()
  await panel.getByPlaceholder('回复：海边的阿珍').fill('我也去')
  await panel.getByRole('button', { name: '发布' }).click()
  await expect.element(panel.getByText('林小满 → 海边的阿珍')).toBeVisible()
  // The reply has to name both the comment it answers and the root of its thread, so both are read
  // from the server's own record.
  const { id, rootId } = world.comments.find(({ text }) => text === '带上我！')!
  expect(world.requestInputs(COMMENT)[1]).toEqual({ videoId: 7201, coverUserId: 1003, commentContent: '我也去', parentId: id, rootId })

  await row.getByText('回复').click()
  await expect.element(panel.getByPlaceholder('回复：海边的阿珍')).toBeVisible()
  // The first back closes only the input and leaves the comments open; the second closes the
  // panel.
  pressBack()
  await expect.element(panel.getByPlaceholder('回复：海边的阿珍')).not.toBeInTheDocument()
  await expect.element(panel.getByText('好新鲜')).toBeVisible()
  pressBack()
  await expect.element(panel.getByText('好新鲜')).not.toBeInTheDocument()
})

it('shows the follow on all videos of an author, and collects a video', async () => {
  const world = filmWorld()
  // Videos 0 and 2 now share an author, so following at one has to change the other as well.
  world.videos[2].userId = world.videos[0].userId
  world.follows = []
  world.marks = []
  await visit(HIPLAY, { world, signedIn: true })
  await tab('视频').click()
  const { title } = world.videos[0]
  // Lists the titles of the videos that still offer 关注. Only videos with a mounted player can
  // appear, which gives three at the start.
  const canFollow = () => button('关注').elements().map(button => button.closest('section')!.ariaLabel)
  await expect.poll(canFollow).toHaveLength(3)
  // Three videos later, the same player shows another author.
  const feed = document.querySelector('.feed')!
  const swipeTo = (index: number) => feed.scrollTo({ top: index * feed.clientHeight, behavior: 'instant' })
  // Keeps the follow unanswered during the swipe. At index 3 the players show videos 2, 3 and 4,
  // so the reply arrives when the tapped player has moved on.
  const releaseReply = world.holdReply('/app/user/follow/addUserFollow')
  await videoTitled(title).getByRole('button', { name: '关注' }).click()
  swipeTo(3)
  const shown = world.videos.slice(2, 5).map(({ title }) => title)
  await expect.poll(canFollow).toEqual(expect.arrayContaining(shown))
  releaseReply()
  // Only video 2 loses its button, as it has the followed author. Videos 3 and 4 must keep theirs
  // even if one uses the player that was tapped.
  await expect.poll(canFollow).toEqual(expect.not.arrayContaining([shown[0]]))
  expect(canFollow()).toEqual(expect.arrayContaining(shown.slice(1)))
  swipeTo(0)
  // Back at the top, videos 0 to 2 are mounted, and of these only video 1 has an author not yet
  // followed.
  await expect.poll(canFollow).toEqual([world.videos[1].title])
  await videoTitled(title).getByRole('button', { name: '收藏' }).click()
  await expect.poll(() => world.marks.length).toBe(1)
})

it('shows whether a video is collected after a lost reply', async () => {
  const world = filmWorld()
  world.marks = []
  await visit(HIPLAY, { world, signedIn: true })
  await tab('视频').click()
  const collect = videoTitled(world.videos[0].title).getByRole('button', { name: '收藏' })
  const isCollected = () => collect.element().querySelector('img')!.src.includes('active')
  // The server stores the mark but its reply never arrives, so the screen has to find out the true
  // state.
  world.fault('/app/space/appUserCollect/addUserCollect', { lost: true, carriedOut: true })
  await collect.click()
  await expect.poll(isCollected).toBe(true)
  await collect.click()
  await expect.poll(isCollected).toBe(false)
  // An empty list shows that the second tap removed the stored mark instead of adding another.
  expect(world.marks).toEqual([])
})

it('loads older comments although new ones have been added', async () => {
  const world = filmWorld()
  const [sample] = world.comments
  // Times fall as ids rise, so the newest comes first: ids 100 to 124 get times 1000 down to 976,
  // and the first ten are 100 to 109.
  const addComments = (count: number, first: number, time: number) => world.comments.push(...Array.from({ length: count }, (_, index) => (
    { ...sample, id: first + index, contentKind: 'video' as const, contentId: world.videos[0].id, rootId: 0, parentId: 0, text: `第${first + index}句`, time: time - index })))
  world.comments = []
  addComments(25, 100, 1000)
  await visit(HIPLAY, { world, signedIn: true })
  await tab('视频').click()
  await videoTitled(world.videos[0].title).getByRole('button', { name: '评论' }).click()
  const panel = page.getByRole('dialog')
  await expect.element(panel.getByText('第109句')).toBeInTheDocument()
  // Ten new comments move all known ones to the next page.
  addComments(10, 200, 2000)
  panel.element().querySelector('.screen-scroll')!.scrollTo(0, 9999)
  // The server's second page of ten now holds 100 to 109 again, so asking for it once brings
  // nothing new. Comment 110 appears only if loading goes on past the known ones.
  await expect.element(panel.getByText('第110句')).toBeInTheDocument()
})

it('lets visitors watch videos and asks them to sign in for more', async () => {
  const world = await openFeed(false)
  await videoTitled('今天的第一筐蟹').getByRole('button', { name: '收藏' }).click()
  await expect.poll(route).toBe('pages/login/login')
  expect(world.requestInputs('/app/space/appUserCollect/addUserCollect')).toEqual([])
})

it('offers a retry for a failed feed and a broken video', async () => {
  const world = createWorld()
  world.videos.forEach(video => video.video = '/media/none.mp4')
  // Two failures follow each other: the list itself is lost first, and after the retry the media
  // address leads to no film.
  world.fault(VIDEOS, { lost: true })
  await visit(HIPLAY, { world })
  await tab('视频').click()
  await button('加载失败，点击重试').click()
  await expect.element(videoTitled('今天的第一筐蟹').getByText('视频加载失败')).toBeVisible()
})

it('updates the card of an article that was collected on its own screen', async () => {
  const world = createWorld()
  world.marks = []
  await visit(HIPLAY, { world, signedIn: true })
  const card = () => screen().getByRole('article').filter({ hasText: '一杯明前茶' })
  await expect.element(card().getByRole('button', { name: '收藏' })).toHaveTextContent('1284')
  await card().getByRole('button', { name: '一杯明前茶，要过二十道手' }).click()
  await expect.poll(route).toBe('pages/creationImgText/detail')
  // Collects the article by a direct request while its own screen is open, so the card behind it
  // can learn of the change only from shared state or a new read.
  await $API.user.followData.http({ coverId: 1002, type: 1, contentId: 7101, status: 0 })
  pressBack()
  await expect.element(card().getByRole('button', { name: '取消收藏' })).toHaveTextContent('1285')
  expect(world.marks).toHaveLength(1)
})

it('shows all activities first, then those of the chosen type', async () => {
  const world = createWorld()
  const path = '/app/community/communityActivity/communityActivityUserList'
  world.fault(path, { data: { datas: [{ id: 1, title: '江边散步', activityType: 1, activityStatus: 1, loopImg: '[]' }] } })
  await visit(HIPLAY, { world })
  await tab('活动').click()
  await expect.element(button(/江边散步/)).toHaveTextContent('进行中')
  await tab('娱乐圈圈').click()
  await expect.poll(() => world.requestInputs(path)).toContainEqual({ page: '1', pageSize: '10', typeStatus: '1', activityType: '2' })
  // The first request leaves the type out altogether, as an empty or zero value could be taken for
  // a filter.
  expect(world.requestInputs(path)[0]).not.toHaveProperty('activityType')
})
