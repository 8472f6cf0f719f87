import { expect, it } from 'vitest'
import { ref } from 'vue'
import { textOfFirstPage } from './textOfFirstPage'
import { usePagedList } from './usePagedList'

it('a list goes on with the text that it began with, also when it is loaded again, and begins anew with what stands there', async () => {
  const typed = ref('')
  const name = textOfFirstPage(typed)
  const asked: string[] = []
  const list = usePagedList(async (page) => {
    asked.push(name(page))
    return { datas: [{ id: page.page }] }
  })
  typed.value = '茶'
  await list.loadFirstPage()
  typed.value = '茶叶'
  await list.loadMore()
  await list.refresh()
  expect(name.text.value).toBe('茶')
  await list.loadFirstPage()
  expect(asked).toEqual(['茶', '茶', '茶', '茶', '茶叶'])
  expect(name.text.value).toBe('茶叶')
})
