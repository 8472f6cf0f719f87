/*
 * Tests the swiped cards of people in a community and the way to their contact details, against a
 * sandbox server whose state each test can read and change. open() signs in, chooses the community
 * and goes to the list. The tests then hold back or lose replies while the user filters, swipes or
 * pays, and compare the screen with the records in the world. That shows whether a late reply
 * lands on the right card and whether a number is paid for once.
 */
import type { World } from '@sandbox/world'
import { createWorld } from '@sandbox/world'
import { route, screen, settled, visit } from '@tests/app'
import { payButton, payCash } from '@tests/checkout'
import { answer, button, expectMessage, me, person, sheet } from '@tests/person'
import { beforeEach, expect, it } from 'vitest'

const CROWD = '/app/community/communitySingle'
const LIST = 'pages/community/client/activity/list'

let world: World
// A new world for each test, as they change its people and orders. `void` keeps the hook from
// returning the world.
beforeEach(() => void (world = createWorld()))

async function open(type: 1 | 2) {
  await visit('/pages/tabbar/local', { world, signedIn: true })
  $store.community.updateChooseCommunityData({ id: 7801, communityName: '文化路社区' })
  $navigateToPage(`/${LIST}?type=${type}`)
  await expect.poll(route).toBe(LIST)
}

/** Only the current card reacts to taps; its neighbours are rendered, too. */
const shownNames = () => [...document.querySelectorAll('.pages > :not([inert]) article b')].map(({ textContent }) => textContent)
/**
 * Counts empty slots, too, because cards far from the current one are not rendered.
 */
const slotCount = () => document.querySelectorAll('.pages > div:has(article), .pages > div:empty').length
const contactButton = () => [...document.querySelectorAll<HTMLElement>('.pages > :not([inert]) [aria-label*="获取联系方式"]')][0]

it('shows one card for each person, and ignores a late reply after filtering', async () => {
  await open(1)
  await expect.poll(shownNames).toEqual(['老周'])
  // A single request is enough for 16 slots; swiping on sends the second one.
  expect(slotCount()).toBe(16)
  expect(world.requestInputs(`${CROWD}/selectList`)).toHaveLength(1)

  // Held until after the filter has changed, so that this reply belongs to a list that is no
  // longer shown.
  const releaseReply = world.holdReply(`${CROWD}/selectList`)
  for (const name of ['海边的阿珍', '木木木匠', '一只咖啡豆', '跑步的大熊', '奶奶的菜园', '山野拾光']) {
    await button('下一位').click()
    await expect.poll(shownNames).toEqual([name])
  }
  await expect.poll(() => world.requestInputs(`${CROWD}/selectList`).length).toBe(2)
  await button('女').click()
  await expect.poll(shownNames).toEqual(['海边的阿珍'])
  const women = world.profiles.filter(({ communityId, type, userId }) => communityId === 7801 && type === 1 && world.users.find(({ id }) => id === userId)!.sex === 2)
  expect(slotCount()).toBe(women.length)
  // If the late reply were added to the filtered list, there would be more slots than women.
  releaseReply()
  await settled()
  expect(slotCount()).toBe(women.length)

  await button('女').click()
  await expect.poll(shownNames).toEqual(['老周'])
})

it('shows a phone number on the right card after the list has changed', async () => {
  await open(2)
  const requested = person(world, '一只咖啡豆')
  // Without a fee, the reply contains the number itself and no order is needed.
  world.profiles.find(({ type, userId }) => type === 2 && userId === requested.id)!.fee = 0
  const releaseReply = world.holdReply(`${CROWD}/isCheck`)
  const card = (name: string) => screen().getByRole('article').filter({ hasText: name })
  await card('一只咖啡豆').getByRole('button', { name: /手机号/ }).click()
  // The filter takes the requested card off the list and the next one brings it back as a new row,
  // so the reply has to find its row again instead of using the one that was tapped.
  await button('男').click()
  await expect.element(card('老周')).toBeVisible()
  await button('女').click()
  await expect.element(card('一只咖啡豆')).toBeVisible()
  releaseReply()
  await expect.element(card('一只咖啡豆').getByText(requested.mobile!)).toBeVisible()
  // Exactly one number on the screen means that no other card received it.
  expect(screen().getByText(/^138\d{8}$/).elements()).toHaveLength(1)
})

it('sells no phone number of a person whom the user has swiped away', async () => {
  await open(1)
  await expect.poll(shownNames).toEqual(['老周'])
  const releaseReply = world.holdReply(`${CROWD}/isCheck`)
  contactButton().click()
  // The person stays in the list but is no longer the current card, so useContactWay must not open
  // the order screen when the reply says that the number is for sale.
  await button('下一位').click()
  await expect.poll(shownNames).toEqual(['海边的阿珍'])
  releaseReply()
  await settled()
  expect(route()).toBe(LIST)
})

it('sells a phone number once although the first reply was lost', async () => {
  await open(1)
  await expect.poll(shownNames).toEqual(['老周'])
  contactButton().click()
  await expect.poll(route).toBe('pages/community/client/activity/contactWayOrder')
  await expect.element(screen().getByText('应付现金：¥9.9', { exact: true })).toBeVisible()

  const paidBefore = world.payments.length
  // The server creates the order, but the app never learns of it and has to let the user submit
  // again.
  world.fault(`${CROWD}Order/buyNowSubmitOrder`, { lost: true, carriedOut: true })
  await payButton().click()
  await expect.poll(() => world.unlocks.length).toBe(1)
  await expect.element(payButton()).toBeEnabled()
  await payButton().click()
  await answer('重新提交')
  await payCash()
  await expectMessage('支付成功')
  await expect.poll(route).toBe(LIST)
  // The unpaid order from the lost reply is cancelled, and the second one is paid.
  expect(world.unlocks.map(({ state }) => state)).toEqual(['cancelled', 'paid'])
  // Leaves out payments that the world already contained; 990 cents are the ¥9.9 shown above.
  expect(world.payments.slice(paidBefore)).toMatchObject([{ cents: 990, state: 'paid' }])

  // The list shows the number only after another request.
  expect(shownNames()).toEqual(['老周'])
  contactButton().click()
  await expect.element(screen().getByText(person(world, '老周').mobile!)).toBeVisible()
  await expect.element(button('复制微信号')).toBeVisible()
})

it('shows the membership levels if the user\'s limit is reached', async () => {
  Object.assign(me(world), { vipCode: 'vip1' })
  world.fault(`${CROWD}/isCheck`, { data: { payType: 3, vipValue: { 注册会员: 1, 联营会员: 0 } } })
  await open(1)
  await expect.poll(shownNames).toEqual(['老周'])
  contactButton().click()
  // The second tap comes while the first request may still be running. useContactWay passes the
  // person's id to oneAtATime, and the locator below expects a single sheet.
  contactButton().click()
  // The quota of 0 in the reply is shown as unlimited.
  await expect.element(sheet('温馨提示').getByRole('row', { name: '联营会员 无限制' })).toBeVisible()
  await sheet('温馨提示').getByRole('button', { name: '确认升级' }).click()
  await expect.poll(route).toBe('pages/mine/vip/currVip')
})
