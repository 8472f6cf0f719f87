/*
 * Checks that all pages of one search use the same text, whatever is typed meanwhile.
 */
import { expect, it } from 'vitest'
import { ref } from 'vue'
import { textOfFirstPage } from './textOfFirstPage'
import { usePagedList } from './usePagedList'

it('keeps the search text of page 1 until a new search begins', async () => {
  const typed = ref('')
  const name = textOfFirstPage(typed)
  const requestedTexts: string[] = []
  const list = usePagedList(async (page) => {
    requestedTexts.push(name(page))
    return { datas: [{ id: page.page }] }
  })
  typed.value = '茶'
  await list.loadFirstPage()
  typed.value = '茶叶'
  await list.loadMore()
  await list.refresh()
  expect(name.text.value).toBe('茶')
  await list.loadFirstPage()
  // The second to fourth requests, one more page and a refresh of both, come after 茶叶 was typed
  // but keep 茶.
  expect(requestedTexts).toEqual(['茶', '茶', '茶', '茶', '茶叶'])
  expect(name.text.value).toBe('茶叶')
})
