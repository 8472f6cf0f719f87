/*
 * Checks the screen for reading an article: its blocks and goods, its comments and likes, and the
 * follow button. worldWithArticle replaces the content of the first article, which ARTICLE then
 * opens, so the world has to be prepared before visit. The comment tests open a field with 回复 or
 * 说点什么吧, shape the server's answer with fault or holdReply, and then look at the field, the list
 * and the stored comments. Several of them leave a request unanswered while the user moves on, so
 * the order of their steps matters.
 */
import type { World } from '@sandbox/world'
import { createWorld } from '@sandbox/world'
import { drawn, route, screen, visit } from '@tests/app'
import { answer, button, expectMessage, field } from '@tests/person'
import { expect, it } from 'vitest'
import { pressBack } from '@/shell/backPress'

const ARTICLE = '/pages/creationImgText/detail?id=7101'
const COMMENT = '/app/head/headContentComment/addContentComment'

/** Creates a world whose first article has these blocks. */
function worldWithArticle(...blocks: object[]) {
  const world = createWorld()
  // The ids are positions as text, '0', '1' and so on. The block is spread last, so a test can
  // still bring its own id.
  world.articles[0].content = JSON.stringify(blocks.map((block, id) => ({ id: `${id}`, ...block })))
  return world
}

/**
 * Answers the comment that contains `to` and returns the input of the latest comment request. It
 * first waits for the text to appear on the screen, because right after the tap the request may
 * not have been recorded yet.
 */
async function reply(world: World, to: string, prompt: string, text: string) {
  await screen().getByRole('article').filter({ hasText: to }).getByText('回复').click()
  await field(prompt).fill(text)
  await button('发送').click()
  await expect.element(screen().getByText(text)).toBeVisible()
  return world.requestInputs(COMMENT).at(-1)
}

it('shows current goods in the order of the block and credits the article', async () => {
  // The ids mix text and numbers, 999 isn't among the article's specIds, and the stored list
  // carries an outdated name. Two cards must remain, 60710 before 60010 as in the block, although
  // specIds names them the other way round.
  const world = worldWithArticle({ type: 'goods', goodsIds: ['60710', 999, 60010], goodsList: [{ shopId: 60010, name: '旧名字' }] })
  world.articles[0].specIds = [60010, 60710]
  await visit(ARTICLE, { world })
  const cards = button(/最多可抵扣/)
  await expect.poll(() => cards.elements().map(card => card.textContent)).toEqual([expect.stringContaining('象山梭子蟹'), expect.stringContaining('桐庐高山云雾绿茶')])
  await cards.nth(1).click()
  await expect.poll(route).toBe('pages/resourceGoods/detail')
  // The address of the goods screen carries the article's author and id along with the goods,
  // which is how the article gets its credit.
  expect(location.hash).toContain('shopId=60010&shopGroupId=6001&worksUserId=1002&worksId=7101&worksType=1')
})

it('keeps the text in place when a picture arrives late', async () => {
  // An empty canvas is enough, because only its proportions matter: 200 by 100 must show up below
  // as a ratio of about 2.
  const picture = (width: number, height: number) => Object.assign(document.createElement('canvas'), { width, height }).toDataURL()
  const block = (url: string) => ({ type: 'image', urls: [url], parentStyle: {}, styles: [{ mode: 'widthFix', style: {} }] })
  await visit(ARTICLE, { world: worldWithArticle(block(picture(200, 100)), block('/late.png'), { type: 'text', text: '茶山的早晨' }) })
  const text = screen().getByText('茶山的早晨')
  await expect.element(text).toBeVisible()
  const [measured, late] = document.querySelectorAll<HTMLImageElement>('main img')
  expect(measured.width / measured.height).toBeCloseTo(2, 1)

  // The position is taken before the second picture gets a source that loads. At full width, 100
  // by 150 is one and a half times as high as wide, so a box that grew with the picture would push
  // the text down.
  const { top } = text.element().getBoundingClientRect()
  late.src = picture(100, 150)
  await late.decode()
  await drawn()
  expect(text.element().getBoundingClientRect().top).toBe(top)
})

it('shows markup as text and keeps styles inside their block', async () => {
  // Position, offsets, size, layer and background together would let a block cover the rest of the
  // screen. The title must keep the color but stay static and lose the background image.
  const cover = { position: 'absolute', top: '-900rpx', left: '0', width: '750rpx', height: '2000rpx', zIndex: 9999, background: 'url(/x)', color: '#ff0000' }
  await visit(ARTICLE, { world: worldWithArticle(
    { type: 'title', title: '<img src=x onerror=alert(1)>', style: cover },
    { type: 'text', text: '点我', link: 'javascript:alert(1)', style: cover },
    { type: 'image', urls: ['/media/works/7101.webp'], parentStyle: cover, styles: [{ style: cover, mode: 'aspectFill' }] },
    { type: 'unheard-of' },
  ) })
  // The accessible name is the literal tag, which holds only if the markup was inserted as text
  // and not parsed as an element.
  const title = screen().getByRole('heading', { name: '<img src=x onerror=alert(1)>' })
  await expect.element(title).toHaveStyle({ position: 'static', color: 'rgb(255, 0, 0)', backgroundImage: 'none' })
  await expect.element(button('点我')).toHaveStyle({ position: 'static' })
  // The author's position applies inside a box that doesn't move.
  const picture = button('查看大图').element().parentElement!
  // top is 0px, not the -900rpx of parentStyle, so this box keeps its place in the article.
  await expect.element(picture.parentElement).toHaveStyle({ position: 'relative', top: '0px' })
  // The javascript: link leads to the web view screen, which answers with 无法打开这个网页 and doesn't run
  // it.
  await button('点我').click()
  await expect.poll(route).toBe('pages/commonUse/webView/webView')
  await expect.element(screen().getByText('无法打开这个网页')).toBeVisible()
})

it('sends a reply with the ids of its comment and the top comment', async () => {
  // The text is short, so that the comments are visible.
  const world = worldWithArticle({ type: 'text', text: '一句话' })
  await visit(ARTICLE, { world, signedIn: true })
  const root = world.comments.find(({ contentId, text }) => contentId === 7101 && text === '拍得真好，是用手机拍的吗？')!
  // rootId is the top comment at both levels, while parentId names the comment that is answered
  // directly. For the second reply these are root.id and own.id.
  const below = { contentId: 7101, rootId: root.id }
  expect(await reply(world, root.text, '回复：木木木匠', '我也想知道')).toEqual({ ...below, coverUserId: root.userId, commentContent: '我也想知道', parentId: root.id })
  const own = world.comments.at(-1)!
  // The user answers their own comment here, so coverUserId is their own id, 1001.
  expect(await reply(world, '我也想知道', '回复：林小满', '算了')).toEqual({ ...below, coverUserId: 1001, commentContent: '算了', parentId: own.id })

  await button('说点什么吧').click()
  world.fault(COMMENT, { code: 500, msg: '评论太快了' })
  $store.sysConfig.updateKeyboardHeight(260)
  await field('说点什么吧').fill('好文章')
  await button('发送').click()
  // A tap outside the field closes the keyboard.
  $store.sysConfig.updateKeyboardHeight(0)
  await expectMessage('评论太快了')
  // The keyboard closed while the request was under way. The refusal must still leave the text in
  // the field, ready for another attempt.
  await expect.element(field('说点什么吧')).toHaveValue('好文章')

  // Other users see the comment, too.
  await answer('确认')
  await button('发送').click()
  await expect.element(button('说点什么吧')).toBeVisible()
  await visit(ARTICLE, { world })
  await expect.element(screen().getByText('好文章')).toBeVisible()
})

it('asks before a comment is sent again after a lost reply', async () => {
  const world = worldWithArticle({ type: 'text', text: '一句话' })
  await visit(ARTICLE, { world, signedIn: true })
  await button('说点什么吧').click()
  await field('说点什么吧').fill('好文章')
  // With carriedOut the world stores the comment although the reply is lost. It therefore appears
  // in the list while the field still offers to send it, and the second tap has to ask first. 取消
  // leaves a single copy.
  world.fault(COMMENT, { lost: true, carriedOut: true })
  await button('发送').click()
  await expect.element(screen().getByRole('article').filter({ hasText: '好文章' })).toBeInTheDocument()
  await button('发送').click()
  await answer('取消')
  expect(world.comments.filter(({ text }) => text === '好文章')).toHaveLength(1)
})

it('keeps the next comment when the reply to the first one arrives', async () => {
  const world = worldWithArticle({ type: 'text', text: '一句话' })
  await visit(ARTICLE, { world, signedIn: true })
  const releaseReply = world.holdReply(COMMENT)
  await button('说点什么吧').click()
  await field('说点什么吧').fill('好文章')
  await button('发送').click()
  // Going back closes the field while the first request is still waiting, so the next comment is
  // typed before the result of the first one is known.
  pressBack()
  await button('说点什么吧').click()
  await field('说点什么吧').fill('还想看')
  // This tap is too early, and closes the keyboard.
  $store.sysConfig.updateKeyboardHeight(300)
  await button('发送').click()
  $store.sysConfig.updateKeyboardHeight(0)
  releaseReply()
  await expectMessage('发布成功')
  // The success message belongs to 好文章, so it may neither clear nor close the field that now holds
  // 还想看.
  await expect.element(field('说点什么吧')).toHaveValue('还想看')
  await button('发送').click()
  await expect.element(field('说点什么吧')).not.toBeInTheDocument()
  // If the early tap had been sent as well, the last two comments would both be 还想看.
  expect(world.comments.slice(-2).map(({ text }) => text)).toEqual(['好文章', '还想看'])
})

it('keeps a refused comment for the person to whom it was written', async () => {
  const world = worldWithArticle({ type: 'text', text: '一句话' })
  await visit(ARTICLE, { world, signedIn: true })
  // The promise runs its callback at once, so refuse is set as soon as the fault is created. The !
  // is needed because the compiler can't see that. Calling refuse later lets the refusal arrive
  // after the field was closed.
  let refuse!: () => void
  world.fault(COMMENT, { msg: '评论太快了', delay: new Promise<void>(done => refuse = done) })
  const answerTo = (text: string) => screen().getByRole('article').filter({ hasText: text }).getByText('回复').click()
  await answerTo('已经下单了，等收货')
  await field(/^回复/).fill('到了告诉我')
  await button('发送').click()
  pressBack()
  refuse()
  await expectMessage('评论太快了')
  await answer()
  // The kept text belongs to the comment it was meant for, so answering a different one starts
  // with an empty field.
  await answerTo('好治愈')
  await expect.element(field(/^回复/)).toHaveValue('')
  pressBack()
  // The text also survives leaving the article.
  $detailPage(3, { id: 7102 })
  await expect.poll(() => location.hash).toContain('7102')
  pressBack()
  await expect.poll(() => location.hash).toContain('7101')
  // Opening the field twice without sending shows that reading the kept text doesn't use it up.
  for (let count = 0; count < 2; count++) {
    await answerTo('已经下单了，等收货')
    await expect.element(field(/^回复/)).toHaveValue('到了告诉我')
    pressBack()
  }
  await answerTo('已经下单了，等收货')
  await button('发送').click()
  await expect.element(field(/^回复/)).not.toBeInTheDocument()
  // After the successful send, the kept text must be gone.
  await answerTo('已经下单了，等收货')
  await expect.element(field(/^回复/)).toHaveValue('')
})

it('shows the server\'s like after a lost reply', async () => {
  const world = worldWithArticle({ type: 'text', text: '一句话' })
  await visit(ARTICLE, { world, signedIn: true })
  const comment = world.comments.find(({ contentId, text }) => contentId === 7101 && text === '好治愈')!
  const like = screen().getByRole('article').filter({ hasText: comment.text }).getByRole('button', { name: /点赞/ })
  const LIKE = '/app/head/headContentComment/userLike'
  // Reads the button's label and the world's likes in the same poll, so both have to match the
  // expected state together. 1001 is the signed-in user.
  const expectServerState = (isLiked: boolean) => expect.poll(() => [like.element().ariaLabel, comment.likedBy.includes(1001)]).toEqual([isLiked ? '取消点赞' : '点赞', isLiked])
  world.fault(LIKE, { lost: true, carriedOut: true })
  await like.click()
  await expectServerState(true)

  // The list can't be read either, so the next tap starts from an unknown state.
  world.fault(LIKE, { lost: true, carriedOut: true })
  world.fault('/app/head/headContentComment/pageHeadContentComment', { lost: true })
  await like.click()
  await expect.element(screen().getByText('加载失败，点击重试')).toBeInTheDocument()
  // The second tap was carried out, so the server has dropped the like, but the screen couldn't
  // learn this. The third tap must end in a like on both sides.
  await like.click()
  await expectServerState(true)
})

it('offers to reload a failed article; an empty one hides its comments', async () => {
  // Without arguments the stored content is [], an article that has no blocks.
  const world = worldWithArticle()
  world.fault('/app/head/headContent/headContentById', { lost: true })
  await visit(ARTICLE, { world })
  await button('重新加载').click()
  await expect.element(screen().getByText('发布于 杭州市')).toBeVisible()
  await button('说点什么吧').click()
  await expect.element(field('说点什么吧')).toBeVisible()
  // Neither the heading of the list nor the note for an empty list may appear, although the
  // comment field can still be opened.
  expect(screen().getByText(/所有评论|暂无评论/).elements()).toEqual([])
})

it('shows the author as followed after the user followed them elsewhere', async () => {
  const world = worldWithArticle({ type: 'text', text: '一句话' })
  const { userId } = world.articles[0]
  // Nobody is followed at the start, so the first label is 关注 and the change can come only from
  // the author's page.
  world.follows = []
  await visit(ARTICLE, { world, signedIn: true })
  await expect.element(button('关注')).toBeVisible()
  $detailPage('person', { userId })
  await expect.poll(route).toBe('pages/mine/home/index')
  await button('关注').click()
  await expect.element(button('已关注')).toBeVisible()
  await button('返回').click()
  await expect.poll(route).toBe('pages/creationImgText/detail')
  // The article isn't visited afresh after 返回, so the screen has to pick up the follow made on the
  // other page.
  await expect.element(button('已关注')).toBeVisible()
})
