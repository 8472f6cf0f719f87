import { screen } from '@tests/app'
import { visitHost } from '@tests/host'
import { expect, it } from 'vitest'
import { defineComponent, h } from 'vue'
import { usePagedList } from '@/kit/usePagedList'
import PagedList from './paged-list.vue'

it('fills the screen by itself, then waits for a scroll; after a failure and an empty page, too', async () => {
  const asked: number[] = []
  let answer = (page: number): unknown[] | Promise<never> => Array.from({ length: 3 }, (_, row) => ({ id: page * 3 + row }))
  let list!: ReturnType<typeof usePagedList>
  await visitHost(defineComponent(() => {
    list = usePagedList(async ({ page }) => {
      asked.push(page)
      return { datas: await answer(page) }
    }, { isLast: () => false })
    void list.first()
    return () => h(PagedList as any, { of: list }, { default: ({ row }: { row: { id: number } }) => h('p', { style: 'height: 100px' }, `${row.id}`) })
  }))
  const scroller = () => screen().element().querySelector('.screen-scroll')!
  /** Long enough for a page too many to be asked for. */
  const settled = async () => {
    await new Promise(done => setTimeout(done, 200))
    return asked.splice(0)
  }
  await expect.poll(() => list.list.value.length).toBe(9)
  expect(await settled()).toEqual([1, 2, 3])

  answer = () => Promise.reject(new Error('no answer'))
  scroller().scrollTop = 9999
  await expect.element(screen().getByRole('button', { name: '加载失败，点击重试' })).toBeVisible()
  expect(await settled()).toEqual([4])

  answer = () => []
  scroller().scrollTop = 0
  await settled()
  scroller().scrollTop = 9999
  expect(await settled()).toEqual([4])

  // Cut back to its first page, it fills the screen again.
  answer = page => [{ id: page }, { id: -page }]
  void list.refresh()
  await expect.poll(() => list.list.value.length).toBeGreaterThan(7)
})
