/*
 * Covers the settings screen and the pages behind its rows: account deletion, sign-out, switches
 * and feedback. The tests drive the rows like a user and compare the screen with the world's
 * records, the session token and local storage. Faults set on single request paths show what stays
 * possible when the server fails or refuses.
 */
import { createWorld } from '@sandbox/world'
import { route, screen, settled, visit } from '@tests/app'
import { answer, dialog, expectMessage, field, me, row } from '@tests/person'
import { expect, it } from 'vitest'
import { pressBack } from '@/shell/backPress'

const SETTINGS = 'pages/mine/set/index'

it('deletes the account after a confirmation, and restores it at the next sign-in', async () => {
  const world = await visit(`/${SETTINGS}`, { signedIn: true })
  await row('账号注销').click()
  await expect.element(dialog).toHaveTextContent(/1\. 注销后.*2\. 注销后，15天内.*3\. 15天后/)
  // Back closes the dialog without deleting anything, so the row can be tapped again below.
  pressBack()
  await expect.element(dialog).not.toBeInTheDocument()

  world.fault('/app/user/userCancel', { lost: true })
  // The list is built before the first pass. That pass loses its request, so the old token must
  // survive; the second succeeds and must empty it.
  for (const token of [$token(), '']) {
    await row('账号注销').click()
    await answer('注销')
    await expect.poll($token).toBe(token)
  }
  await expect.poll(route).toBe('pages/tabbar/local')
  const { id } = me(world)
  // Signing in again finds the same account, and the mark of its deletion is gone.
  expect(world.signIn().user.id).toBe(id)
  expect(me(world).cancelledTime).toBeUndefined()
})

it('hides the identity check for verified users', async () => {
  await visit(`/${SETTINGS}`, { signedIn: true })
  await expect.element(screen().getByText('330106********0027（林小满）')).toBeVisible()
  expect(row('实名认证').elements()).toEqual([])
  await row('关于我们').click()
  await expect.poll(route).toBe('pages/mine/set/about/index')
})

it('retries a failed user record, and lets the user sign out without it', async () => {
  const world = createWorld()
  const endFault = world.fault('/app/user/userinfo', { lost: true }, 9)
  await visit(`/${SETTINGS}`, { world, signedIn: true })
  // The user record fails until `endFault` runs, so this proves that signing out doesn't wait for
  // it.
  await expect.element(row('退出登录')).toBeEnabled()
  endFault()
  await row('重新加载').click()
  await expect.element(row('手机号')).toHaveTextContent('138****0001')
  await row('退出登录').click()
  await expect.poll(route).toBe('pages/tabbar/local')
  expect($token()).toBe('')
})

it('stores the state of a switch', async () => {
  await visit('/pages/mine/set/otherSet/index?title=消息设置&type=1', { signedIn: true, stored: { dotAndNum: true } })
  const state = () => screen().getByRole('switch').elements().map(element => element.getAttribute('aria-checked'))
  // The second switch starts on because of the stored `dotAndNum`; the first has no stored value
  // and starts off.
  await expect.poll(state).toEqual(['false', 'true'])
  await screen().getByRole('switch', { name: '接收消息推送' }).click()
  expect(localStorage.getItem('receiveMsg')).toBe('true')
})

it('confirms feedback only after the server has accepted it', async () => {
  const world = await visit('/pages/mine/set/opinion/index', { signedIn: true })
  await row('提交').click()
  await expectMessage('请描述您的问题')
  await field('请描述您的意见').fill('字太小')
  world.fault('/app/sysFeedback/add', { code: 500, msg: '请稍后再试' })
  await row('提交').click()
  await answer('确认')
  await row('提交').click()
  await expectMessage('意见已提交')
  // The refused text stays in the field, so the second submission sends the same content without
  // retyping.
  expect(world.requestInputs('/app/sysFeedback/add')).toEqual([{ type: 2, content: '字太小' }, { type: 2, content: '字太小' }])

  // Unsent text makes Back ask first, and the chosen answer keeps the editor open.
  await field('请描述您的意见').fill('字太小，看不清')
  pressBack()
  await answer('继续编辑')
  await row('提交').click()
  await expect.poll(() => world.requestInputs('/app/sysFeedback/add')).toHaveLength(3)
  // "Back" does nothing until the reply has arrived.
  await settled()
  pressBack()
  await expect.poll(route).not.toBe('pages/mine/set/opinion/index')
})
