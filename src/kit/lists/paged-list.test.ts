/*
 * Tests the paged list both through its view and alone. The view tests mount rows of a fixed
 * height, scroll, and record which pages are requested. The others call the list's methods
 * directly, many of them against a small server list that can lose rows between two requests. What
 * they guard is that no row is skipped or shown twice, that a list keeps its length when it is
 * refreshed, and that loading neither stops too early nor runs on without need.
 */
import type { PagedList } from '@/kit/lists/usePagedList'
import { drawn, screen, settled } from '@tests/app'
import { visitHost } from '@tests/host'
import { expect, it, vi } from 'vitest'
import { userEvent } from 'vitest/browser'
import { defineComponent, h, shallowRef } from 'vue'
import { usePagedList } from '@/kit/lists/usePagedList'
import PagedRows from './paged-list.vue'

interface Dish { id: number, name: string }
/**
 * Makes a row of each character, with its index as the id: 甲乙 gives the ids 0 and 1.
 */
const dishes = (names: string) => [...names].map((name, id) => ({ id, name }))
const shown = () => screen().getByRole('listitem').elements().map(item => item.querySelector('p')?.textContent ?? '').join('')

it('sorts rows by keyboard, and shows another list after a change', async () => {
  const shownList = shallowRef<PagedList<Dish>>()
  const saved = vi.fn()
  await visitHost(defineComponent(() => {
    const [noon, evening] = ['甲乙丙', '丁戊'].map(names => usePagedList(async ({ page }) => ({ datas: page === 1 ? dishes(names) : [] })))
    void noon.loadFirstPage()
    void evening.loadFirstPage()
    shownList.value = noon
    return () => [
      h('button', { onClick: () => shownList.value = evening }, '晚餐'),
      h(PagedRows<Dish>, { of: shownList.value!, onSort: saved }, { default: ({ row }: { row: Dish }) => h('p', { style: 'height: 50px' }, row.name) }),
    ]
  }))
  await expect.poll(shown).toBe('甲乙丙')
  const [, second] = screen().getByRole('button', { name: '上移' }).elements() as HTMLElement[]
  second.focus()
  // The first Enter moves 乙 to the top. The second must change nothing, as 乙 has no row above it
  // any more, so `onSort` is called just once.
  await userEvent.keyboard('{Enter}{Enter}')
  await expect.poll(shown).toBe('乙甲丙')
  expect(saved).toHaveBeenCalledOnce()
  // The handler gets the rows in their new order and a function that puts the old order back.
  const [sorted, undo] = saved.mock.lastCall!
  expect(sorted).toEqual([{ id: 1, name: '乙' }, { id: 0, name: '甲' }, { id: 2, name: '丙' }])
  undo()
  await expect.poll(shown).toBe('甲乙丙')

  await screen().getByRole('button', { name: '晚餐' }).click()
  await expect.poll(shown).toBe('丁戊')
})

it('fills the screen, then loads more only after a scroll', async () => {
  const requestedPages: number[] = []
  // Three rows of 100px make a page, so three pages, 900px in all, are enough to fill the screen.
  // Page 1 has the ids 3 to 5.
  let answer = (page: number): unknown[] | Promise<never> => Array.from({ length: 3 }, (_, row) => ({ id: page * 3 + row }))
  let list!: ReturnType<typeof usePagedList>
  await visitHost(defineComponent(() => {
    list = usePagedList(async ({ page }) => {
      requestedPages.push(page)
      return { datas: await answer(page) }
    }, { isLast: () => false })
    void list.loadFirstPage()
    return () => h(PagedRows as any, { of: list }, { default: ({ row }: { row: { id: number } }) => h('p', { style: 'height: 100px' }, `${row.id}`) })
  }))
  const scroller = () => screen().element().querySelector('.screen-scroll')!
  const expectPages = async (...pages: number[]) => {
    await expect.poll(() => requestedPages).toEqual(pages)
    // More pages would follow now.
    await settled()
    // Empties the record while comparing it, so the next call sees only the requests made since.
    expect(requestedPages.splice(0)).toEqual(pages)
  }
  await expect.poll(() => list.list.value.length).toBe(9)
  await expectPages(1, 2, 3)
  void list.refresh()
  // A refresh reads as many pages as were loaded, so the list still has its 9 rows.
  await expectPages(1, 2, 3)
  expect(list.list.value).toHaveLength(9)

  answer = () => Promise.reject(new Error('no answer'))
  scroller().scrollTop = 9999
  await expect.element(screen().getByRole('button', { name: '加载失败，点击重试' })).toBeVisible()
  await expectPages(4)

  answer = () => []
  scroller().scrollTop = 0
  await drawn()
  scroller().scrollTop = 9999
  // The failed page wasn't counted, so scrolling down again asks for page 4 and not 5. The empty
  // answer then brings no further request, although `isLast` never reports an end.
  await expectPages(4)

  // The refresh shortens the list, so it must fill the screen again.
  answer = page => [{ id: page }, { id: -page }]
  void list.refresh()
  // With two rows on a page, more than 7 rows take at least four pages.
  await expect.poll(() => list.list.value.length).toBeGreaterThan(7)
})

it('loads the next page if the browser reports the scroll late', async () => {
  // Delays what the observer reports: the first entry starts a timer of 400 ms, later ones join
  // the queue, and all are handed over together. Emptying the queue lets the next entry start a
  // new timer.
  vi.stubGlobal('IntersectionObserver', class extends IntersectionObserver {
    constructor(report: IntersectionObserverCallback, options?: IntersectionObserverInit) {
      const entries: IntersectionObserverEntry[] = []
      super((newEntries) => {
        if (!entries.length)
          setTimeout(() => report(entries.splice(0), this), 400)
        entries.push(...newEntries)
      }, options)
    }
  })
  let list!: ReturnType<typeof usePagedList>
  await visitHost(defineComponent(() => {
    list = usePagedList(async ({ page }) => ({ datas: Array.from({ length: 10 }, (_, row) => ({ id: page * 10 + row })) }))
    void list.loadFirstPage()
    return () => h(PagedRows as any, { of: list }, { default: ({ row }: { row: { id: number } }) => h('p', { style: 'height: 100px' }, `${row.id}`) })
  }))
  // Polls often, so that the scroll comes soon after page 1, while reports are still held back.
  await expect.poll(() => list.list.value.length, { interval: 10 }).toBe(10)
  await drawn()
  screen().element().querySelector('.screen-scroll')!.scrollTop = 9999
  await expect.poll(() => list.list.value.length).toBeGreaterThan(10)
})

it('requests only page 1 for a new search after scrolling down', async () => {
  const requestedPages: number[] = []
  let list!: ReturnType<typeof usePagedList>
  await visitHost(defineComponent(() => {
    list = usePagedList(async ({ page }) => {
      requestedPages.push(page)
      await new Promise(done => setTimeout(done, 50))
      return { datas: Array.from({ length: 20 }, (_, row) => ({ id: page * 20 + row })) }
    }, { isLast: () => false })
    void list.loadFirstPage()
    return () => [
      h('header', { style: 'height: 600px' }),
      h('section', { style: 'min-height: 100vh' }, h(PagedRows as any, { of: list }, { default: ({ row }: { row: { id: number } }) => h('p', { style: 'height: 100px' }, `${row.id}`) })),
      h('footer', { style: 'height: 50px' }),
    ]
  }))
  const scroller = screen().element().querySelector('.screen-scroll')!
  for (const rows of [20, 40, 60]) {
    await expect.poll(() => list.list.value.length).toBe(rows)
    // Scrolling to the end brings the second and the third page. With 60 rows it goes to 5000
    // instead, deep in the list but short of its end.
    scroller.scrollTo({ top: rows < 60 ? scroller.scrollHeight : 5000 })
  }
  await settled()
  requestedPages.length = 0
  void list.loadFirstPage()
  await settled()
  expect(requestedPages).toEqual([1])
  // The header is 600px high, so at most 650 means that the view is back near the top of the list,
  // not still at 5000.
  expect(scroller.scrollTop).toBeLessThanOrEqual(650)
})

it('keeps its length after two refreshes at once and after a failed refresh', async () => {
  let isAnswered = true
  const list = usePagedList(async ({ page }) => isAnswered ? { datas: Array.from({ length: 10 }, (_, row) => ({ id: page * 10 + row })) } : Promise.reject())
  await list.loadFirstPage()
  await list.loadMore()
  await list.loadMore()
  await Promise.all([list.refresh(), list.refresh()])
  expect(list.list.value).toHaveLength(30)
  isAnswered = false
  await list.refresh()
  isAnswered = true
  // The retry button below the list calls this.
  await list.loadMore()
  // This call repeats the failed refresh instead of adding a page, so there are still 30 rows.
  // Only the next call adds page 4.
  expect(list.list.value).toHaveLength(30)
  await list.loadMore()
  expect(list.list.value).toHaveLength(40)
})

it('loads on after new rows at the top, and stops if all pages are equal', async () => {
  let newest = 20
  let hasPages = true
  // Ids fall from `newest`: with 20, page 1 holds 20 to 11 and page 2 holds 10 to 1. Without
  // `hasPages`, each page has the same rows as page 1.
  const list = usePagedList(async ({ page, pageSize }) => ({ datas: Array.from({ length: pageSize }, (_, row) => ({ id: newest - row - (hasPages ? (page - 1) * pageSize : 0) })) }))
  /** Whether the view would load another page afterwards. */
  async function wantsMore() {
    const before = list.loadCount.value
    await list.loadMore()
    return list.loadCount.value > before
  }
  await list.loadFirstPage()
  await list.refresh()
  await list.refresh()
  newest += 10
  // With `newest` at 30, page 2 now holds 20 to 11, which are all in the list already. It stays at
  // 10 rows, yet must go on, since page 3 brings 10 to 1.
  expect(await wantsMore()).toBe(true)
  expect(list.list.value).toHaveLength(10)
  expect(await wantsMore()).toBe(true)
  expect(list.list.value).toHaveLength(20)
  hasPages = false
  await list.loadFirstPage()
  // One page without new rows may be due to such a shift, so loading goes on once. A second one in
  // a row stops it.
  expect([await wantsMore(), await wantsMore()]).toEqual([true, false])
})

it('leaves out a row that fails to render', async () => {
  await visitHost(defineComponent(() => {
    // The second row has no name, so `trim` throws while it is drawn. Its list item stays, but
    // empty.
    const list = usePagedList(async () => ({ datas: [{ id: 1, name: '茶' }, { id: 2 }, { id: 3, name: '米' }] }), { isWhole: true })
    void list.loadFirstPage()
    return () => h(PagedRows as any, { of: list }, { default: ({ row }: { row: { name: string } }) => h('p', row.name.trim()) })
  }))
  await expect.element(screen().getByText('米')).toBeVisible()
  expect(screen().getByRole('listitem').elements().map(({ textContent }) => textContent)).toEqual(['茶', '', '米'])
})

it('retries a failed load when the network returns', async () => {
  await visitHost(defineComponent(() => {
    const list = usePagedList(async ({ page }) => $store.sysConfig.getNetworkType === 'none' ? Promise.reject() : { datas: page === 1 ? dishes('甲乙') : [] })
    $store.sysConfig.updateNetworkType('none')
    void list.loadFirstPage()
    return () => h(PagedRows<Dish>, { of: list }, { default: ({ row }: { row: Dish }) => h('p', row.name) })
  }))
  await expect.element(screen().getByText('加载失败，点击重试')).toBeVisible()
  $store.sysConfig.updateNetworkType('wifi')
  // Nobody taps the retry button here: the change of the network alone must load the page.
  await expect.poll(() => screen().element().textContent).toContain('甲乙')
})

/** A list on a server that can lose rows, with 10 rows on a page. */
function createServerList(length: number) {
  // This array is the server's state. The ids begin at 1, so at first page 1 holds 1 to 10.
  const rows = Array.from({ length }, (_, id) => ({ id: id + 1 }))
  const requestedPages: number[] = []
  const line = { isBroken: false }
  const list = usePagedList(async ({ page, pageSize }) => {
    requestedPages.push(page)
    // Cuts the page before the wait, so an answer under way still shows the rows as they were when
    // it was requested.
    const datas = rows.slice((page - 1) * pageSize, page * pageSize)
    await drawn()
    // Read after the wait, so a test can also break a request that has already begun.
    return line.isBroken ? Promise.reject() : { datas }
  })
  return {
    list,
    line,
    requestedPages,
    removeOnServer: (id: number) => rows.splice(rows.findIndex(row => row.id === id), 1),
    // Finds only rows that are loaded, so call it before the row is removed from the list.
    row: (id: number) => list.list.value.find(row => row.id === id)!,
    // Sorted, so the tests compare which rows are shown and how often, but not their order.
    shownIds: () => list.list.value.map(({ id }) => id).sort((one, other) => one - other),
    async loadAll() {
      while (!list.ended.value || list.loading.value) {
        await list.loadMore()
        await drawn()
      }
    },
  }
}
/**
 * For example, `idsUpTo(5, 3)` gives 1, 2, 4 and 5.
 */
const idsUpTo = (last: number, ...without: number[]) => Array.from({ length: last }, (_, index) => index + 1).filter(id => !without.includes(id))

it.each([
  ['has loaded', 25, async (list: PagedList) => {
    await list.loadMore()
    await list.loadMore()
  }],
  ['is loading', 45, async (list: PagedList) => void list.loadMore()],
  ['is reloading with all others', 45, async (list: PagedList) => void list.refresh()],
])('shows every row once if the next page %s while the server removes a row', async (_, length, loadMeanwhile) => {
  const { list, removeOnServer, row, shownIds, loadAll } = createServerList(length)
  await list.loadFirstPage()
  await list.loadMore()
  // The server has removed the row, but its reply is slow.
  removeOnServer(3)
  await loadMeanwhile(list)
  // With 25 rows, page 3 is read after the server lost row 3, so it holds 22 to 25. Row 21 has
  // moved up to page 2, which was read before, and only `remove` can make up for that.
  await list.remove(row(3))
  await loadAll()
  expect(shownIds()).toEqual(idsUpTo(length, 3))
})

it('skips no row after many unfollows whose rows stay', async () => {
  const { list, removeOnServer, shownIds, loadAll } = createServerList(60)
  await list.loadFirstPage()
  await list.loadMore()
  await list.loadMore()
  const unfollowed = idsUpTo(15)
  for (const id of unfollowed) {
    removeOnServer(id)
    // Each removal moves one unread row into the pages already read: without row 1, row 31 is the
    // 30th. It must be fetched, though the unfollowed row itself stays in view.
    await list.loadMovedRows()
  }
  // The server has removed the row, but the next page loads before the app knows.
  removeOnServer(25)
  await list.loadMore()
  await list.loadMovedRows()
  await loadAll()
  expect(shownIds()).toEqual(idsUpTo(60))
})

it('keeps its length after deletions, and reads only what can have moved', async () => {
  const { list, removeOnServer, row, shownIds, requestedPages, loadAll } = createServerList(45)
  await list.loadFirstPage()
  await loadAll()
  requestedPages.length = 0
  removeOnServer(35)
  await list.remove(row(35))
  // Row 35 was on page 4, so pages 1 to 3 are unchanged. Row 41 moves from page 5 to page 4, so
  // both are read again.
  expect(requestedPages).toEqual([4, 5])
  expect(list.ended.value).toBe(true)

  const deleted = idsUpTo(20)
  // All 20 deletions run at once and overlap, and the refresh must then show exactly the 24 rows
  // that are left.
  await Promise.all(deleted.map((id) => {
    removeOnServer(id)
    return list.remove(row(id))
  }))
  await list.refresh()
  expect(shownIds()).toEqual(idsUpTo(45, 35, ...deleted))
})

it('offers another try if the moved rows can\'t be loaded', async () => {
  // Row 21 is alone on page 3. Once row 3 is gone, it moves to page 2, which has been read
  // already.
  const { list, line, removeOnServer, row, shownIds } = createServerList(21)
  await list.loadFirstPage()
  await list.loadMore()
  removeOnServer(3)
  // This page is empty now, so the list seems to be complete.
  await list.loadMore()
  line.isBroken = true
  await list.remove(row(3))
  // The list must report the failure here, or row 21 would be missing without notice.
  await expect.poll(() => list.failed.value).toBe(true)
  line.isBroken = false
  // The retry button below the list calls this.
  await list.loadMore()
  expect(shownIds()).toEqual(idsUpTo(21, 3))
})
