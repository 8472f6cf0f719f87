/*
 * Checks the search tabs by the requests they send and the rows they show. `searches` turns the
 * world's request log into short texts, which the tests compare in order to catch repeated,
 * missing or needless requests.
 */
import { createWorld } from '@sandbox/world'
import { route, screen, settled, visit } from '@tests/app'
import { field, row, tab } from '@tests/person'
import { expect, it } from 'vitest'
import { userEvent } from 'vitest/browser'

const SEARCH = '/app/search/searchAll'

/**
 * Gives type, keyword and page, as in `shop 茶 1`. The tab for all kinds has an empty type, so its
 * entries start with a space.
 */
const searches = (world: ReturnType<typeof createWorld>) => world.requests.filter(({ path }) => path === SEARCH).map(({ input }) => [input.type, input.keyWord, input.page].join(' '))

async function search(text: string) {
  await field('搜索').fill(text)
  await userEvent.keyboard('{Enter}')
}

it('shows results of the newest keyword in each tab despite late replies', async () => {
  const world = await visit('/pages/search/index')
  let releaseReply!: () => void
  const late = new Promise<void>(done => releaseReply = done)
  // Holds back the first two searches, which are the ones for 茶 in two tabs. Their replies arrive
  // after those for 外婆 and must not replace them.
  world.fault(SEARCH, { delay: late }, 2)
  await expect.element(screen().getByText('输入关键词，开始搜索')).toBeVisible()
  await search('茶')
  await tab('购物').click()
  await expect.poll(() => searches(world)).toEqual([' 茶 1', 'shop 茶 1'])
  await search('外婆')
  await expect.element(screen().getByText('没有相关内容')).toBeVisible()
  await tab('全部').click()
  await expect.element(row(/外婆的面馆/)).toBeVisible()
  releaseReply()
  await settled()
  expect(row(/茶/).elements()).toHaveLength(0)

  await row('查看更多电影').click()
  await expect.element(tab('电影')).toHaveAttribute('aria-selected', 'true')
  await expect.poll(() => searches(world).at(-1)).toBe('film 外婆 2')
  await tab('购物').click()
  await search('外婆')
  await expect.element(screen().getByText('没有相关内容')).toBeVisible()
  // Entering 外婆 again adds no request, because `useSearch` reacts only to a changed keyword. A tab
  // out of sight searches once it is opened, so the shop's request precedes the one for all kinds.
  expect(searches(world)).toEqual([' 茶 1', 'shop 茶 1', 'shop 外婆 1', ' 外婆 1', 'film 外婆 1', 'film 外婆 2'])

  await tab('电影').click()
  await row(/外婆的面馆/).last().click()
  await expect.poll(route).toBe('pages/movie/hotMovie')
})

it('loads the next page near the end, once, and again after a failure', async () => {
  const world = createWorld()
  const [first] = world.goods.filter(({ kind }) => kind === 'mall')
  world.goods = Array.from({ length: 23 }, (_, index) => ({ ...first, id: index + 1, name: `第${index + 1}件` }))
  await visit('/pages/search/index', { world })
  await tab('购物').click()
  await search('件')
  await expect.element(row(/第1件/)).toBeVisible()
  const page = row(/第1件/).element().closest('.screen-scroll')!
  const nextFrame = () => new Promise(requestAnimationFrame)
  async function toEnd() {
    // At the very end another scroll down would move nothing and fire no event, so this goes up a
    // little first.
    page.scrollBy(0, -200)
    await nextFrame()
    await nextFrame()
    page.scrollTo(0, page.scrollHeight)
  }

  // Set after the first page has arrived, so that it hits page 2.
  world.fault(SEARCH, { lost: true })
  // Rows drawn later move the end of the list down again.
  await expect.poll(async () => {
    // Stops scrolling as soon as page 2 has been requested.
    if (searches(world).length < 2)
      await toEnd()
    return searches(world).length
  }).toBe(2)
  await screen().getByText('加载失败，点击重试').click()
  await expect.poll(async () => {
    await toEnd()
    return screen().getByText('没有更多了').elements().length
  }).toBe(1)
  await expect.element(row(/第23件/)).toBeVisible()
  // Page 2 appears twice, once lost and once retried. The repeated scrolling must not request any
  // page again.
  expect(searches(world)).toEqual([1, 2, 2, 3].map(page => `shop 件 ${page}`))
})
