/*
 * Checks the sign-in screen against a sandbox world: one sign-in a day, and a reward for a
 * finished video. Replies are delayed or lost on purpose, so the tests compare the marks on the
 * screen with what the world has stored.
 */
import { createWorld } from '@sandbox/world'
import { screen, visit } from '@tests/app'
import { button, dialog, expectMessage, me } from '@tests/person'
import { expect, it } from 'vitest'

const WEEK = '/app/data/appUserSign/selectList'

const signed = () => screen().getByAltText('已签到').elements().length

it('signs in once a day and ignores a stale reply', async () => {
  const world = createWorld()
  let releaseReply!: () => void
  // The promise's executor runs at once, so `releaseReply` is set before the screen opens. The
  // held week says that nothing is signed, and it arrives after the sign-in, whose mark it must
  // not remove.
  world.fault(WEEK, { carriedOut: true, data: { days: 0, signList: [{ isSign: 2, week: '周一' }] }, delay: new Promise<void>(done => releaseReply = done) })
  await visit('/pages/signIn/index', { world, signedIn: true })
  await button('立即签到').click()
  await expect.poll(() => world.signIns).toHaveLength(1)
  releaseReply()
  await expect.poll(signed).toBe(1)
  await expect.element(screen().getByText('已连续签到1天')).toBeVisible()

  await button('立即签到').click()
  await expect.element(dialog).toHaveTextContent('今天已经签到过了')
  expect(signed()).toBe(1)
  expect(world.signIns).toHaveLength(1)
})

it('shows the day as signed after a lost reply', async () => {
  const world = await visit('/pages/signIn/index', { signedIn: true })
  await expect.element(screen().getByText('周一')).toBeVisible()
  // The world saves the sign-in but its reply is lost, so the screen must still end up showing the
  // day as signed.
  world.fault('/app/data/appUserSign/save', { lost: true, carriedOut: true })
  await button('立即签到').click()
  await expect.poll(signed).toBe(1)
})

it('rewards only a video that is watched to its end', async () => {
  const world = await visit('/pages/signIn/index', { signedIn: true })
  const before = me(world).wallet.use
  const watch = async (outcome: 'success' | 'cancel') => {
    world.outcomes.ad = outcome
    await button('看视频领奖励').click()
  }
  await watch('cancel')
  await watch('success')
  await expectMessage('奖励已发放')
  // Two videos were started, but a rise of exactly 50 leaves room for one reward.
  await expect.poll(() => me(world).wallet.use).toBe(before + 50)
})
