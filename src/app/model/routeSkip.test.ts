/*
 * Tests navigation on the app's screen stack: delayed opening, going back, detail screens and
 * screens that return an answer. The home tab lies at the bottom, so the expected lengths include
 * it. Navigation runs after a delay, so the tests poll the stack or wait with `settled` before
 * they check it.
 */
import { settled, visit } from '@tests/app'
import { beforeEach, expect, it } from 'vitest'
import { back, push, stack } from '@/shell/stack'

const openRoutes = () => stack.map(screen => screen.route.replace('pages/', ''))
const VIP = '/pages/mine/vip/currVip'
const ABOUT = '/pages/mine/set/about/index'
beforeEach(async () => void await visit())

it('opens only the last of several screens requested within 300 ms', async () => {
  $navigateToPage(VIP)
  $navigateToPage($urlEncode({ code: 'a&b' }, ABOUT))
  // A blank address returns before it touches the timer, so the pending ABOUT screen still opens.
  $navigateToPage('')
  await expect.poll(openRoutes).toEqual(['tabbar/local', 'mine/set/about/index'])
  await settled()
  expect(stack).toHaveLength(2)
  expect(stack[1].query).toEqual({ code: 'a&b' })
})

it.each([
  ['to the screen with the given path', [VIP, ABOUT], { path: 'pages/mine/vip/currVip' }, 2],
  ['to the lower of two screens with this path', [VIP, ABOUT, VIP, ABOUT], { path: 'pages/mine/vip/currVip' }, 2],
  ['to the bottom screen if no screen has this path', [ABOUT, ABOUT], { path: 'pages/mine/vip/currVip' }, 1],
  ['one step if the top screen has this path', [VIP], { path: 'pages/mine/vip/currVip' }, 1],
  ['one step for the number 0', [VIP, ABOUT], { num: 0 }, 2],
  ['two steps', [VIP, ABOUT, ABOUT], { num: 2 }, 2],
])('goes back %s', async (_, screens, options, screenCount) => {
  // `push` has no delay. That matters because `$backPage` computes its target from the stack at
  // the moment of the call.
  screens.forEach(url => push(url))
  // With VIP, ABOUT, VIP, ABOUT over the home tab, the stack has 5 screens and the first match is
  // at index 1. So 5 - 1 - 1 = 3 screens close and 2 remain.
  $backPage(options)
  await expect.poll(() => stack.length).toBe(screenCount)
})

it.each([
  ['the app\'s name', () => $detailPage('person', { userId: 1002 })],
  ['the server\'s number', () => $detailPage(11, { userId: 1002 })],
  ['the number as text', () => $detailPage('11', { userId: 1002 })],
])('opens a detail screen by %s', async (_, open) => {
  open()
  await expect.poll(() => stack.at(-1)).toMatchObject({ route: 'pages/mine/home/index', query: { userId: '1002' } })
})

it('closes one screen when the user also presses back', async () => {
  [VIP, ABOUT].forEach(url => push(url))
  $backPage()
  // `$backPage` aims for 2 of the 3 screens. This step already gets there during the delay, so the
  // timer closes nothing more.
  back()
  await settled()
  expect(openRoutes()).toEqual(['tabbar/local', 'mine/vip/currVip'])
})

it('returns the answer of a screen, or undefined if it closes without one', async () => {
  const answer = $askPage<string>(VIP, 'input')
  await expect.poll(() => stack.length).toBe(2)
  expect(stack[1].question!.input).toBe('input')
  stack[1].question!.answer('chosen')
  expect(await answer).toBe('chosen')

  const replaced = $askPage(ABOUT)
  // Replaces the pending request for ABOUT before that screen opens, so `replaced` resolves with
  // undefined instead of waiting forever.
  const closed = $askPage(VIP)
  expect(await replaced).toBeUndefined()
  await expect.poll(() => stack.length).toBe(3)
  history.back()
  expect(await closed).toBeUndefined()
})
