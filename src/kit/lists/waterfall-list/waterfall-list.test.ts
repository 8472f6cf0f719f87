/*
 * Renders a waterfall list over a paged list and reads back the cards that remain. Each string
 * passed to `show` is both a row's picture address and its text, so the stubbed `Image` decides
 * the outcome and the card shows the height that was chosen.
 */
import { screen } from '@tests/app'
import { visitHost } from '@tests/host'
import { expect, it, vi } from 'vitest'
import { defineComponent, h } from 'vue'
import { usePagedList } from '@/kit/lists/usePagedList'
import WaterfallList from './waterfall-list.vue'

/** Replaces pictures: the address says whether one loads, breaks or hangs. */
function stubPictures() {
  vi.stubGlobal('Image', class {
    naturalWidth = 0
    naturalHeight = 0
    complete = false
    get src() {
      return ''
    }

    set src(address: string) {
      if (address === 'hangs')
        return
      // Complete with a natural width of 0 is how a browser describes a broken picture, so only
      // 'loads' gets a size.
      this.complete = true
      if (address === 'loads')
        Object.assign(this, { naturalWidth: 300, naturalHeight: 400 })
    }
  })
}

function show(...pages: string[][]) {
  return visitHost(defineComponent(() => {
    // A page past the given ones has no `datas`, which ends the list. Ids must differ across
    // pages, or the paged list drops rows as duplicates: page 2 gives 20, 21 and 22.
    const list = usePagedList(async ({ page }) => ({ datas: pages[page - 1]?.map((picture, index) => ({ id: page * 10 + index, picture })) }))
    void list.loadFirstPage()
    return () => h(WaterfallList<{ id: number, picture: string }>, { of: list, picture: row => row.picture, dropBroken: true, emptyText: '商品努力筹备中' }, {
      default: ({ row, pictureHeight }: { row: { picture: string }, pictureHeight: number }) => h('p', `${row.picture} ${pictureHeight}`),
    })
  }))
}
const cards = () => screen().getByRole('paragraph').elements().map(card => card.textContent)

it('shows slow pictures as squares, and skips broken ones', async () => {
  stubPictures()
  await show(['broken', 'broken'], ['loads', 'hangs', 'broken'])
  // The square is 346 pixels high, so the column is 346 wide, and a 300 by 400 picture needs 346 ×
  // 400 / 300, about 461.
  await expect.poll(cards).toEqual(['loads 461', 'hangs 346'])
})

it('shows an empty list if all pictures are broken', async () => {
  stubPictures()
  await show(['broken', 'broken'])
  await expect.element(screen().getByText('商品努力筹备中')).toBeVisible()
})
