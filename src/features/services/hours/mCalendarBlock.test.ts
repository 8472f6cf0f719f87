/*
 * Mounts the calendar alone and uses it as a person would, through tabs and buttons. The first
 * test fixes the clock and follows one chosen hour across three days. The second makes the request
 * for the days go wrong twice and recovers by tapping the message shown each time.
 */
import { createWorld } from '@sandbox/world'
import { screen } from '@tests/app'
import { visitHost } from '@tests/host'
import { button } from '@tests/person'
import { beforeEach, expect, it, vi } from 'vitest'
import { h } from 'vue'
import MCalendarBlock from './mCalendarBlock.vue'

// Tuesday, 5 March 2024, 14:20, as months count from 0. Only `Date` is faked, so real timers keep
// running and polling still works.
beforeEach(() => void vi.useFakeTimers({ toFake: ['Date'], now: new Date(2024, 2, 5, 14, 20) }))
/**
 * Finds the hour buttons by the part that their names share, as in `14:00-15:00`.
 */
const slots = () => screen().getByRole('button', { name: ':00-' }).elements().map(slot => slot.textContent.trim())

it('offers only future hours today, also after choosing an earlier hour for another day', async () => {
  const sure = vi.fn()
  await visitHost(() => h(MCalendarBlock, { state: true, onSure: sure }))
  // A day has 14 slots, from 08:00 to 22:00. At 14:20 those starting at 14 to 21 remain, which
  // makes 8, as the running hour still counts.
  await expect.poll(slots).toHaveLength(8)
  expect(slots()[0]).toBe('14:00-15:00')
  await expect.element(button('确定')).toBeDisabled()

  await screen().getByRole('tab', { name: '明天 3月06日' }).click()
  expect(slots()).toHaveLength(14)
  await button('08:00-09:00').click()
  // The chosen 08:00 has passed today, so confirming must be blocked. The choice itself is kept,
  // and Friday below accepts it without another tap on the hour.
  await screen().getByRole('tab', { name: '今天' }).click()
  await expect.element(button('确定')).toBeDisabled()
  await screen().getByRole('tab', { name: '周五 3月08日' }).click()
  await button('确定').click()
  expect(sure).toHaveBeenCalledExactlyOnceWith('2024-03-08 08:00:00')
})

it('lets the user reload days that failed or are empty', async () => {
  const world = createWorld()
  // The fault registered last is expected first: the lost reply shows the failure message, then
  // the empty list shows the other one. The third request gets the normal days.
  world.fault('/app/ShopSerC/serCDate', { body: '{"code":200,"msg":"ok","data":[]}' })
  world.fault('/app/ShopSerC/serCDate', { lost: true })
  await visitHost(() => h(MCalendarBlock, { state: true }), { world })
  await button('加载失败，点击重试').click()
  await button('暂无可预约的日期，点击刷新').click()
  await expect.element(screen().getByRole('tab', { name: '今天' })).toBeVisible()
})
