/*
 * Tests the screen stack together with the browser's history, the back press and the screen hooks.
 * Tests change the stack through `push`, `back` and `switchTab`, or through the browser itself,
 * and then compare the open routes. Stack changes are visible at once, but loading, mounting and
 * history steps take time, so their results are polled. Some tests swap the detail page for a
 * component that records its hooks.
 */
import { route, visit } from '@tests/app'
import { beforeEach, expect, it } from 'vitest'
import { defineComponent, h } from 'vue'
import { pressBack } from './backPress'
import { onBackPress, onHide, onLoad, onShow, onUnload } from './hooks'
import { back, push, stack, switchTab } from './stack'

const DETAIL = '/pages/areaSpecialty/goods/detail'
const openRoutes = () => stack.map(screen => screen.route.replace('pages/', ''))

beforeEach(async () => void await visit())

/** A screen that records its hooks in `events`. */
function loadRecordingScreen(events: string[], handleBackPress = () => false) {
  // Each open screen has its own instance and so its own `name`, which tells two screens of the
  // same route apart.
  const component = defineComponent(() => {
    let name = ''
    // `onLoad` runs before mounting, so `name` is set before the other hooks use it.
    onLoad(query => void events.push(`load ${name = query.id}`))
    onShow(() => events.push(`show ${name}`))
    onHide(() => events.push(`hide ${name}`))
    onUnload(() => events.push(`unload ${name}`))
    onBackPress(handleBackPress)
    return () => h('input')
  })
  return async () => ({ default: component })
}

async function replaceDetailScreen(events: string[], handleBackPress?: () => boolean) {
  await visit()
  const { routes } = await import('@/routes')
  const { defineRoutes } = await import('./stack')
  // `defineRoutes` also empties the cache of loaded pages, so an earlier detail component can't be
  // used in place of the recording one.
  defineRoutes(routes.map(route => route.path === DETAIL ? { ...route, load: loadRecordingScreen(events, handleBackPress) } : route))
}

it('keeps the state of each screen when the same route is open twice', async () => {
  const events: string[] = []
  await replaceDetailScreen(events)
  push(`${DETAIL}?id=a`)
  await expect.poll(() => events).toEqual(['load a', 'show a'])
  document.querySelector('input')!.value = 'typed'
  push(`${DETAIL}?id=b`)
  await expect.poll(() => events.slice(2)).toEqual(['hide a', 'load b', 'show b'])
  back()
  // Sorted, because the order of these events doesn't matter here: `show a` waits for the next
  // tick, and `unload b` for the unmounting.
  await expect.poll(() => events.slice(5).sort()).toEqual(['hide b', 'show a', 'unload b'])
  expect(document.querySelector('input')!.value).toBe('typed')
})

it('stays on the screen when it handles the browser\'s back button', async () => {
  let sheet = true
  let presses = 0
  // Counts every press. The count is at least 1 by then, so the result is the value of `sheet`.
  await replaceDetailScreen([], () => !!++presses && sheet)
  push(`${DETAIL}?id=a`)
  await expect.poll(() => document.querySelector('input')).toBeTruthy()
  history.back()
  await expect.poll(() => presses).toBe(1)
  // The browser had already left this entry. The address is back because `syncHistory` pushed a
  // new entry for the open screen.
  expect(location.hash).toBe(`#${DETAIL}?id=a`)
  expect(openRoutes()).toEqual(['tabbar/local', 'areaSpecialty/goods/detail'])
  sheet = false
  history.back()
  await expect.poll(openRoutes).toEqual(['tabbar/local'])
  // The forward button opens the closed screen by its address.
  history.forward()
  await expect.poll(openRoutes).toEqual(['tabbar/local', 'areaSpecialty/goods/detail'])
})

it('opens the screen of the address over the home tab after a reload', async () => {
  push('/pages/mine/vip/currVip')
  push('/pages/search/index?keyWord=a%26b%3Dc%23d')
  await expect.poll(() => location.hash).toBe('#/pages/search/index?keyWord=a%26b%3Dc%23d')
  await visit(location.hash.slice(1))
  // The membership screen is gone: only the address is passed on, and `openAddress` puts the home
  // tab below its screen.
  expect(openRoutes()).toEqual(['tabbar/local', 'search/index'])
  // The query is split at "&" and "=" before it is decoded, so escaped separators stay part of the
  // value.
  expect(stack[1].query).toEqual({ keyWord: 'a&b=c#d' })
  pressBack()
  expect(route()).toBe('pages/tabbar/local')

  // The query is decoded once. An invalid escape stays text.
  await visit('/pages/search/index?keyWord=%2526&rate=100%')
  expect(stack[1].query).toEqual({ keyWord: '%26', rate: '100%' })
})

it('keeps tabs and closes other screens when the user changes the tab', async () => {
  const [home] = stack
  push('/pages/mine/vip/currVip')
  switchTab('/pages/tabbar/mine')
  expect(openRoutes()).toEqual(['tabbar/mine'])
  switchTab('/pages/tabbar/local')
  // The home tab had left the stack but was kept in `tabs`, so the same screen object returns.
  expect(stack[0]).toBe(home)
  // A typed address of a tab does the same.
  push('/pages/search/index')
  location.hash = '#/pages/tabbar/local'
  await expect.poll(openRoutes).toEqual(['tabbar/local'])
  expect(stack[0]).toBe(home)
  // The typed address added a history entry. With one screen left, the history steps back to index
  // 1, above the extra entry that catches a back press.
  await expect.poll(() => history.state.at).toBe(1)
})

// `back(9)` with two open screens is limited to one step, so the bottom screen stays.
it.each([
  ['an unknown route', () => push('/pages/nowhere'), ['tabbar/local']],
  ['more steps back than screens', () => [push('/pages/search/index'), back(9)], ['tabbar/local']],
  ['a tab switch to a screen that is no tab', () => switchTab('/pages/search/index'), ['tabbar/local']],
])('opens no other screen after %s', (_, act, expected) => {
  act()
  expect(openRoutes()).toEqual(expected)
})
