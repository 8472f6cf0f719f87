import { screen } from '@tests/app'
import { visitHost } from '@tests/host'
import { beforeEach, expect, it, vi } from 'vitest'
import { userEvent } from 'vitest/browser'
import { h } from 'vue'
import MSearch from './m-search.vue'

const told = { onInput: vi.fn(), onSearch: vi.fn(), onInputClick: vi.fn() }
beforeEach(() => Object.values(told).forEach(event => event.mockClear()))

async function type(text: string) {
  await screen().getByRole('searchbox').click()
  await userEvent.keyboard(text)
}

it('tells each change, and the text to search for', async () => {
  await visitHost(() => h(MSearch, told))
  await type('茶a{Enter}')
  expect(told.onInput.mock.calls).toEqual([['茶'], ['茶a']])
  expect(told.onSearch.mock.calls).toEqual([['茶a']])
})

it('drops signs that aren\'t wanted while they are typed', async () => {
  await visitHost(() => h(MSearch, { ...told, wordsFilter: 'N,C' }))
  await type('1a茶!2')
  await expect.element(screen().getByRole('searchbox')).toHaveValue('1茶2')
  await screen().getByRole('button', { name: '搜索' }).click()
  expect(told.onSearch.mock.calls).toEqual([['1茶2']])
})

it('while disabled, only says that it was tapped', async () => {
  await visitHost(() => h(MSearch, { ...told, disabled: true, searchVal: '茶' }))
  await type('a')
  expect([told.onInput, told.onSearch, told.onInputClick].map(event => event.mock.calls.length)).toEqual([0, 0, 1])
  await expect.element(screen().getByRole('searchbox')).toHaveValue('茶')
})
