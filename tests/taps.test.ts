/*
 * Double-taps controls in a running app and checks that the state after the first tap survives the
 * second, then probes which overlays block touches. Each test makes its own visit, so none depends
 * on another's screen.
 */
import { expect, it } from 'vitest'
import { page } from 'vitest/browser'
import { hideLoading, showLoading, toast } from '@/platform/feedback'
import { route, screen, settled, visit } from './app'
import { button, doubleTap, sheet } from './person'

// The second tap of a double tap hits nothing that has moved under the finger.

it.each([
  ['/pages/tabbar/local', /福利品/],
  ['/pages/tabbar/mine', /^展开/],
])('on %s, %s opens no other screen', async (url, name) => {
  await visit(url, { signedIn: true })
  await doubleTap(button(name))
  // A stray second tap may navigate late, so reading the route before this could pass too early.
  await settled()
  expect(`/${route()}`).toBe(url)
})

it('a wheel picker keeps the tapped row', async () => {
  await visit('/pages/mine/wealth/balance/index', { signedIn: true })
  await button(/财务类型/).click()
  await doubleTap(sheet().getByRole('button', { name: '收入', exact: true }))
  await sheet().getByRole('button', { name: '确定' }).click()
  await expect.element(button(/^收入/)).toBeVisible()
})

it('the films keep the tapped poster', async () => {
  await visit('/pages/movie/index?cinemaId=8101&id=8002', { signedIn: true })
  await doubleTap(button('猫咪侦探社'))
  await settled()
  // Fails if the second tap unselects the poster or selects another instead.
  await expect.element(page.getByRole('button', { name: '猫咪侦探社', pressed: true })).toBeVisible()
})

it('a toast lets taps through, a loading indicator with a mask doesn\'t', async () => {
  await visit()
  // Hit-tests the centre of the window: an overlay outside the screen's element that catches taps
  // makes this false.
  const isReached = () => screen().element().contains(document.elementFromPoint(innerWidth / 2, innerHeight / 2))
  toast('金额计算中')
  await expect.element(page.getByText('金额计算中')).toBeVisible()
  expect(isReached()).toBe(true)
  showLoading('', { mask: true })
  await expect.poll(isReached).toBe(false)
  hideLoading()
  await expect.poll(isReached).toBe(true)
})
