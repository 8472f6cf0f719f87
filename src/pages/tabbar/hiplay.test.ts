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

const inFront = (title: string) => screen().getByRole('region', { name: title })

let film: string
beforeAll(async () => void (film = await makeFilm()))

function filmWorld() {
  const world = createWorld()
  world.videos.forEach(video => video.video = film)
  return world
}

const films = () => Array.from(document.querySelectorAll('video'))
/** The titles of the videos that play. */
const playing = () => films().filter(film => !film.paused).map(film => film.closest('section')!.getAttribute('aria-label'))

async function openFeed(signedIn = true) {
  const world = filmWorld()
  await visit(HIPLAY, { world, signedIn })
  await tab('视频').click()
  await expect.poll(playing).toEqual(['今天的第一筐蟹'])
  return world
}

it('only the video in front plays, at most three are alive, and covered or left alone it pauses', async () => {
  await openFeed()
  const feed = document.querySelector('.feed')!
  const swipeTo = (index: number) => feed.scrollTo({ top: index * feed.clientHeight, behavior: 'instant' })
  for (const [index, title] of ['杯子里的春天', '小熊回来了', '刚出炉的甜甜圈'].entries()) {
    swipeTo(index + 1)
    await expect.poll(playing).toEqual([title])
  }
  expect(films()).toHaveLength(3)

  await inFront('刚出炉的甜甜圈').getByRole('button', { name: '暂停' }).click()
  expect(playing()).toEqual([])
  await tab('头条').click()
  await tab('视频').click()
  await expect.poll(playing).toEqual(['刚出炉的甜甜圈'])
  await button('我的').click()
  await expect.poll(playing).toEqual([])
  await button('嗨玩').click()
  await expect.poll(playing).toEqual(['刚出炉的甜甜圈'])

  const isHidden = vi.spyOn(document, 'hidden', 'get').mockReturnValue(true)
  document.dispatchEvent(new Event('visibilitychange'))
  await expect.poll(playing).toEqual([])
  isHidden.mockRestore()
  document.dispatchEvent(new Event('visibilitychange'))
  await expect.poll(playing).toEqual(['刚出炉的甜甜圈'])
})

it('a comment, an answer and a like reach the server; back closes first the input, then the panel', async () => {
  const world = await openFeed()
  await inFront('今天的第一筐蟹').getByRole('button', { name: '评论' }).click()
  const panel = page.getByRole('dialog')
  await panel.getByRole('button', { name: '说点什么吧~' }).click()
  await panel.getByPlaceholder('说点什么吧~').fill('好新鲜')
  await panel.getByRole('button', { name: '发布' }).click()
  await expect.element(panel.getByText('好新鲜')).toBeVisible()
  const [comment] = world.requestInputs(COMMENT)
  expect(comment).toEqual({ videoId: 7201, coverUserId: 1003, commentContent: '好新鲜' })

  const row = panel.getByRole('article').filter({ hasText: '带上我！' })
  await panel.getByText('—展开—').first().click()
  await row.getByRole('button', { name: '点赞' }).click()
  await expect.element(row.getByRole('button', { name: '取消点赞' })).toHaveTextContent('1')
  await row.getByText('回复').click()
  await panel.getByPlaceholder('回复：海边的阿珍').fill('我也去')
  await panel.getByRole('button', { name: '发布' }).click()
  await expect.element(panel.getByText('林小满 → 海边的阿珍')).toBeVisible()
  const { id, rootId } = world.comments.find(({ text }) => text === '带上我！')!
  expect(world.requestInputs(COMMENT)[1]).toEqual({ videoId: 7201, coverUserId: 1003, commentContent: '我也去', parentId: id, rootId })

  await row.getByText('回复').click()
  await expect.element(panel.getByPlaceholder('回复：海边的阿珍')).toBeVisible()
  pressBack()
  await expect.element(panel.getByPlaceholder('回复：海边的阿珍')).not.toBeInTheDocument()
  await expect.element(panel.getByText('好新鲜')).toBeVisible()
  pressBack()
  await expect.element(panel.getByText('好新鲜')).not.toBeInTheDocument()
})

it('following an author counts for all videos of theirs; a collected video is counted by the server', async () => {
  const world = filmWorld()
  world.videos[2].userId = world.videos[0].userId
  world.follows = []
  world.marks = []
  await visit(HIPLAY, { world, signedIn: true })
  await tab('视频').click()
  const { title } = world.videos[0]
  const canFollow = () => button('关注').elements().map(button => button.closest('section')!.ariaLabel)
  await expect.poll(canFollow).toHaveLength(3)
  // Three videos on, the same place shows another author's.
  const feed = document.querySelector('.feed')!
  const swipeTo = (index: number) => feed.scrollTo({ top: index * feed.clientHeight, behavior: 'instant' })
  const releaseReply = world.holdReply('/app/user/follow/addUserFollow')
  await inFront(title).getByRole('button', { name: '关注' }).click()
  swipeTo(3)
  const shown = world.videos.slice(2, 5).map(({ title }) => title)
  await expect.poll(canFollow).toEqual(expect.arrayContaining(shown))
  releaseReply()
  await expect.poll(canFollow).toEqual(expect.not.arrayContaining([shown[0]]))
  expect(canFollow()).toEqual(expect.arrayContaining(shown.slice(1)))
  swipeTo(0)
  await expect.poll(canFollow).toEqual([world.videos[1].title])
  await inFront(title).getByRole('button', { name: '收藏' }).click()
  await expect.poll(() => world.marks.length).toBe(1)
})

it('after a lost answer a video shows whether it is collected', async () => {
  const world = filmWorld()
  world.marks = []
  await visit(HIPLAY, { world, signedIn: true })
  await tab('视频').click()
  const collect = inFront(world.videos[0].title).getByRole('button', { name: '收藏' })
  const isCollected = () => collect.element().querySelector('img')!.src.includes('active')
  world.fault('/app/space/appUserCollect/addUserCollect', { lost: true, carriedOut: true })
  await collect.click()
  await expect.poll(isCollected).toBe(true)
  await collect.click()
  await expect.poll(isCollected).toBe(false)
  expect(world.marks).toEqual([])
})

it('under a feed that others went on writing in, the older comments still come', async () => {
  const world = filmWorld()
  const [sample] = world.comments
  const say = (count: number, first: number, time: number) => world.comments.push(...Array.from({ length: count }, (_, index) => (
    { ...sample, id: first + index, contentKind: 'video' as const, contentId: world.videos[0].id, rootId: 0, parentId: 0, text: `第${first + index}句`, time: time - index })))
  world.comments = []
  say(25, 100, 1000)
  await visit(HIPLAY, { world, signedIn: true })
  await tab('视频').click()
  await inFront(world.videos[0].title).getByRole('button', { name: '评论' }).click()
  const panel = page.getByRole('dialog')
  await expect.element(panel.getByText('第109句')).toBeInTheDocument()
  // A whole page: the next one is the one that has been read.
  say(10, 200, 2000)
  panel.element().querySelector('.screen-scroll')!.scrollTo(0, 9999)
  await expect.element(panel.getByText('第110句')).toBeInTheDocument()
})

it('strangers watch and read the titles; anything more leads to the sign-in', async () => {
  const world = await openFeed(false)
  await inFront('今天的第一筐蟹').getByRole('button', { name: '收藏' }).click()
  await expect.poll(route).toBe('pages/login/login')
  expect(world.requestInputs('/app/space/appUserCollect/addUserCollect')).toEqual([])
})

it('a feed that fails offers to try again; a film that fails as well', async () => {
  const world = createWorld()
  world.videos.forEach(video => video.video = '/media/none.mp4')
  world.fault(VIDEOS, { lost: true })
  await visit(HIPLAY, { world })
  await tab('视频').click()
  await button('加载失败，点击重试').click()
  await expect.element(inFront('今天的第一筐蟹').getByText('视频加载失败')).toBeVisible()
})

it('an article collected on its own screen shows so on its card', async () => {
  const world = createWorld()
  world.marks = []
  await visit(HIPLAY, { world, signedIn: true })
  const card = () => screen().getByRole('article').filter({ hasText: '一杯明前茶' })
  await expect.element(card().getByRole('button', { name: '收藏' })).toHaveTextContent('1284')
  await card().getByRole('button', { name: '一杯明前茶，要过二十道手' }).click()
  await expect.poll(route).toBe('pages/creationImgText/detail')
  await $API.user.followData.http({ coverId: 1002, type: 1, contentId: 7101, status: 0 })
  pressBack()
  await expect.element(card().getByRole('button', { name: '取消收藏' })).toHaveTextContent('1285')
  expect(world.marks).toHaveLength(1)
})

it('activities of all kinds at first, then of the kind chosen', async () => {
  const world = createWorld()
  const path = '/app/community/communityActivity/communityActivityUserList'
  world.fault(path, { data: { datas: [{ id: 1, title: '江边散步', activityType: 1, activityStatus: 1, loopImg: '[]' }] } })
  await visit(HIPLAY, { world })
  await tab('活动').click()
  await expect.element(button(/江边散步/)).toHaveTextContent('进行中')
  await tab('娱乐圈圈').click()
  await expect.poll(() => world.requestInputs(path)).toContainEqual({ page: '1', pageSize: '10', typeStatus: '1', activityType: '2' })
  expect(world.requestInputs(path)[0]).not.toHaveProperty('activityType')
})
