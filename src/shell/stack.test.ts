import { route, visit } from '@tests/app'
import { beforeEach, expect, it } from 'vitest'
import { defineComponent, h } from 'vue'
import { pressBack } from './backPress'
import { onBackPress, onHide, onLoad, onShow, onUnload } from './hooks'
import { back, push, stack, switchTab } from './stack'

const DETAIL = '/pages/areaSpecialty/goods/detail'
const here = () => stack.map(screen => screen.route.replace('pages/', ''))

beforeEach(async () => void await visit())

/** A screen that tells what happens to it, put in the place of the real one. */
function watched(told: string[], absorb = () => false) {
  const component = defineComponent(() => {
    let name = ''
    onLoad(query => void told.push(`load ${name = query.id}`))
    onShow(() => told.push(`show ${name}`))
    onHide(() => told.push(`hide ${name}`))
    onUnload(() => told.push(`unload ${name}`))
    onBackPress(absorb)
    return () => h('input')
  })
  return async () => ({ default: component })
}

async function withScreen(told: string[], absorb?: () => boolean) {
  await visit()
  const { routes } = await import('@/routes')
  const { defineRoutes } = await import('./stack')
  defineRoutes(routes.map(route => route.path === DETAIL ? { ...route, load: watched(told, absorb) } : route))
}

it('the same screen stands in the stack twice, each with its own life and state', async () => {
  const told: string[] = []
  await withScreen(told)
  push(`${DETAIL}?id=a`)
  await expect.poll(() => told).toEqual(['load a', 'show a'])
  document.querySelector('input')!.value = 'typed'
  push(`${DETAIL}?id=b`)
  await expect.poll(() => told.slice(2)).toEqual(['hide a', 'load b', 'show b'])
  back()
  await expect.poll(() => told.slice(5).sort()).toEqual(['hide b', 'show a', 'unload b'])
  expect(document.querySelector('input')!.value).toBe('typed')
})

it('the browser\'s back button is a back press: a screen may use it up, and then nothing moves', async () => {
  let sheet = true
  let presses = 0
  await withScreen([], () => !!++presses && sheet)
  push(`${DETAIL}?id=a`)
  await expect.poll(() => document.querySelector('input')).toBeTruthy()
  history.back()
  await expect.poll(() => presses).toBe(1)
  expect(location.hash).toBe(`#${DETAIL}?id=a`)
  expect(here()).toEqual(['tabbar/local', 'areaSpecialty/goods/detail'])
  sheet = false
  history.back()
  await expect.poll(here).toEqual(['tabbar/local'])
  // Forward opens what was closed, by its address.
  history.forward()
  await expect.poll(here).toEqual(['tabbar/local', 'areaSpecialty/goods/detail'])
})

it('the address follows the stack and brings its screen back, with the home tab beneath', async () => {
  push('/pages/mine/vip/currVip')
  push('/pages/search/index?keyWord=a%26b%3Dc%23d')
  await expect.poll(() => location.hash).toBe('#/pages/search/index?keyWord=a%26b%3Dc%23d')
  await visit(location.hash.slice(1))
  expect(here()).toEqual(['tabbar/local', 'search/index'])
  expect(stack[1].query).toEqual({ keyWord: 'a&b=c#d' })
  pressBack()
  expect(route()).toBe('pages/tabbar/local')

  // Decoded once, and a broken escape is text like any other.
  await visit('/pages/search/index?keyWord=%2526&rate=100%')
  expect(stack[1].query).toEqual({ keyWord: '%26', rate: '100%' })
})

it('tabs live on, other screens go when a tab is chosen', async () => {
  const [home] = stack
  push('/pages/mine/vip/currVip')
  switchTab('/pages/tabbar/mine')
  expect(here()).toEqual(['tabbar/mine'])
  switchTab('/pages/tabbar/local')
  expect(stack[0]).toBe(home)
  // Also where a shared or a typed address leads to one.
  push('/pages/search/index')
  location.hash = '#/pages/tabbar/local'
  await expect.poll(here).toEqual(['tabbar/local'])
  expect(stack[0]).toBe(home)
  await expect.poll(() => history.state.at).toBe(1)
})

it.each([
  ['an unknown route', () => push('/pages/nowhere'), ['tabbar/local']],
  ['more steps back than screens', () => [push('/pages/search/index'), back(9)], ['tabbar/local']],
  ['a tab switch to what is no tab', () => switchTab('/pages/search/index'), ['tabbar/local']],
])('%s leads nowhere else', (_, act, expected) => {
  act()
  expect(here()).toEqual(expected)
})
