/*
 * Runs dialogs in the real app, from opening to the settled promise, and checks what becomes of
 * them when their screen closes. The last test does the same for a request that is still pending.
 */
import { createWorld } from '@sandbox/world'
import { route, screen, settled, visit } from '@tests/app'
import { asSoonAs, dialog, expectMessage } from '@tests/person'
import { expect, it } from 'vitest'
import { page } from 'vitest/browser'
import { back } from '@/shell/stack'

const HOME = 'pages/tabbar/local'

it('closes a screen\'s dialogs with the screen, except those about money', async () => {
  await visit('/pages/search/index')
  // Closing the screen rejects this promise, so the catch turns the rejection into its `types`
  // value.
  const question = $toolTipBox({ content: '全部删除？' }).catch(({ types }) => types)
  const news = $toolTipBox({ content: '订单已生成', stays: true })
  await expectMessage('全部删除？')
  back()
  expect(await question).toBe('close')
  // Only the dialog with `stays` is left, so just one confirm button matches.
  await page.getByRole('button', { name: '确认' }).click()
  expect(await news).toMatchObject({ res: true })
})

it('takes no answer before the user can read the question', async () => {
  await visit('/pages/search/index')
  const question = $toolTipBox({ content: '是否再支付一次？' })
  await asSoonAs(() => !!dialog.query())
  const confirm = dialog.getByRole('button', { name: '确认' }).element()
  const { x, y, width, height } = confirm.getBoundingClientRect()
  // Asks the browser which element is at the button's centre. While something else lies there, a
  // tap can't reach the button.
  const isCovered = () => document.elementFromPoint(x + width / 2, y + height / 2) !== confirm
  expect(isCovered()).toBe(true)
  await expect.poll(isCovered).toBe(false)
  await page.getByRole('button', { name: '确认' }).click()
  expect(await question).toMatchObject({ res: true })
})

it('doesn\'t open a poster after the user has left its screen', async () => {
  const world = createWorld()
  // Holds the reply back so that the user leaves while the request is still pending.
  const releaseReply = world.holdReply('/app/h5/share')
  await visit('/pages/mine/connection/index', { world, signedIn: true })
  await screen().getByRole('button', { name: '我要邀请' }).click()
  back()
  releaseReply()
  await settled()
  expect(route()).toBe(HOME)
})
