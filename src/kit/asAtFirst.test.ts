/*
 * Checks that a paged list keeps the search text of its first page until page 1 is asked for
 * again.
 */
import { expect, it } from 'vitest'
import { ref } from 'vue'
import { asAtFirst } from './asAtFirst'

it('a list goes on with the text that it began with, and begins anew with what stands there', () => {
  const typed = ref('茶')
  const text = asAtFirst(typed)
  const asked = [1, 2].map(page => text({ page }))
  typed.value = '茶叶'
  expect([...asked, text({ page: 3 }), text({ page: 1 })]).toEqual(['茶', '茶', '茶', '茶叶'])
})
