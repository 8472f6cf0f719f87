/*
 * Checks the screen where a user names a recommender and sees the people connected to them, with
 * input typed into the real dialog and results read from both the screen and the simulated server.
 */
import { createWorld } from '@sandbox/world'
import { route, screen, visit } from '@tests/app'
import { button, expectMessage, me, person, row, tab } from '@tests/person'
import { expect, it } from 'vitest'

async function bindReferrer(mobile: string) {
  await row('添加绑定').click()
  const sheet = screen().getByRole('dialog', { name: '推荐人手机号' })
  await sheet.getByRole('textbox').fill(mobile)
  await sheet.getByRole('button', { name: '保存' }).click()
}

it('sets a recommender by phone number', async () => {
  const world = await visit('/pages/mine/connection/index', { signedIn: true })
  // Twelve digits are refused on the screen, before any lookup is sent. The later input with +86,
  // a space and hyphens is accepted, so it must be reduced to the plain number first.
  await bindReferrer('138000000021')
  await expectMessage('手机号格式不对')
  expect(world.requestInputs('/app/userRef/userByMobile')).toEqual([])
  await bindReferrer('13999999999')
  await expectMessage('没有该推荐人')
  await bindReferrer('+86 138-0000-0015')
  await expect.element(button(/ID:881015 老顾的相机（联营会员）/)).toBeVisible()
  await expect.element(row('添加绑定')).not.toBeInTheDocument()
  expect(me(world).referrerId).toBe(1015)
})

it('opens the requested tab, and leaves a missing date blank', async () => {
  const world = createWorld()
  person(world, '海边的阿珍').referredTime = undefined
  await visit('/pages/mine/connection/index?type=2', { world, signedIn: true })
  await expect.element(tab('我的客户')).toHaveAttribute('aria-selected', 'true')
  // The $ in the pattern proves that nothing, such as an invalid date, follows the colon.
  await expect.element(button(/海边的阿珍（福利会员） 绑定时间:$/)).toBeVisible()
  await tab('我的粉丝').click()
  await expect.element(button(/老周/)).toBeVisible()
  expect(button(/海边的阿珍/).elements()).toEqual([])

  await button('我要邀请').click()
  await expect.poll(route).toBe('pages/commonUse/share/share')
  expect($getShareParams().qrCode?.qrCodeText).toMatch(/\?refId=1001&refName=%E6%9E%97%E5%B0%8F%E6%BB%A1$/)
})
