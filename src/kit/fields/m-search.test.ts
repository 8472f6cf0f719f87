/*
 * Drives the search field with clicks and keys, and reads what it emits from three shared mocks.
 * These are cleared before each test, so a test counts only its own calls.
 */
import { screen } from '@tests/app'
import { visitHost } from '@tests/host'
import { beforeEach, expect, it, vi } from 'vitest'
import { userEvent } from 'vitest/browser'
import { h } from 'vue'
import MSearch from './m-search.vue'

const handlers = { onInput: vi.fn(), onSearch: vi.fn(), onInputClick: vi.fn() }
beforeEach(() => Object.values(handlers).forEach(handler => handler.mockClear()))

async function type(text: string) {
  await screen().getByRole('searchbox').click()
  await userEvent.keyboard(text)
}

it('emits each change, and the text to search for', async () => {
  await visitHost(() => h(MSearch, handlers))
  await type('茶a{Enter}')
  expect(handlers.onInput.mock.calls).toEqual([['茶'], ['茶a']])
  expect(handlers.onSearch.mock.calls).toEqual([['茶a']])
})

it('removes unwanted characters while the user types', async () => {
  await visitHost(() => h(MSearch, { ...handlers, wordsFilter: 'N,C' }))
  // The filter drops the a and the !, so 1a茶!2 leaves 1茶2, and the button must search for that
  // cleaned text.
  await type('1a茶!2')
  await expect.element(screen().getByRole('searchbox')).toHaveValue('1茶2')
  await screen().getByRole('button', { name: '搜索' }).click()
  expect(handlers.onSearch.mock.calls).toEqual([['1茶2']])
})

it('emits only taps while disabled', async () => {
  await visitHost(() => h(MSearch, { ...handlers, disabled: true, searchVal: '茶' }))
  // The click inside `type` is the one tap counted below; the key must reach neither the field nor
  // a handler.
  await type('a')
  expect([handlers.onInput, handlers.onSearch, handlers.onInputClick].map(handler => handler.mock.calls.length)).toEqual([0, 0, 1])
  await expect.element(screen().getByRole('searchbox')).toHaveValue('茶')
})
