/*
 * Walks through the identity check and the phone number change, each entered from the settings
 * screen by `openFromSettings`. Both tests submit bad input first, then good input, and end back
 * at settings with the masked value on show. The simulated world records face checks, requests and
 * sent codes, so the tests can also prove that nothing was sent too early.
 */
import { createWorld } from '@sandbox/world'
import { route, screen, visit } from '@tests/app'
import { answer, button, expectMessage, field, person, row } from '@tests/person'
import { passSlider } from '@tests/slider'
import { expect, it } from 'vitest'
import { pressBack } from '@/shell/backPress'

const SETTINGS = 'pages/mine/set/index'

async function openFromSettings(name: string, page: string) {
  await row(name).click()
  await expect.poll(route).toBe(`pages/mine/set/${page}/index`)
}

it('saves name and ID number after the face check', async () => {
  const world = createWorld()
  const { mobile } = person(world, '木木木匠')
  await visit(`/${SETTINGS}`, { world, signedIn: mobile })
  await openFromSettings('实名认证', 'realName')
  const start = () => button('去扫脸').click()

  // Seventeen characters, one short of a full ID number, so a name alone doesn't get the user to
  // the face check.
  await field('请输入身份证号').fill('33010619920315002')
  await start()
  await expectMessage('请输入姓名')
  await field('请输入姓名').fill('杨森')
  await start()
  await expectMessage('身份证号格式有误')
  expect(world.faceChecks).toEqual([])

  await field('请输入身份证号').fill('34100019880612001x')
  world.outcomes.face = 'fail'
  await start()
  await expect.element(button('去扫脸')).toBeEnabled()
  // A failed scan must not be reported to the server as finished.
  expect(world.requestInputs('/app/user/checkFaceFinish')).toEqual([])

  world.outcomes.face = 'success'
  const releaseReply = world.holdReply('/app/user/checkFaceFinish')
  await start()
  await expectMessage('正在认证')
  // Back must not leave the screen while the server's reply is held.
  pressBack()
  expect(route()).toContain('realName')
  releaseReply()
  await expect.poll(route).toBe(SETTINGS)
  await expect.element(screen().getByText('341000********001x（杨森）')).toBeVisible()
  // One failed and one successful scan. The two rejected forms started none.
  expect(world.faceChecks).toHaveLength(2)
})

it('changes the phone number with a code sent to the new one', async () => {
  const world = await visit(`/${SETTINGS}`, { signedIn: true })
  await openFromSettings('手机号', 'editMobile')
  await button('修改').click()
  await expectMessage('请输入手机号')
  await field('请输入手机号').fill('13911112222')
  await button('获取验证码').click()
  await passSlider()
  await expect.element(screen().getByText('s后重新获取')).toBeVisible()
  const [{ sysCode, code }] = world.smsCodes
  expect(sysCode).toBe(1003)

  // A wrong code must leave the stored number unchanged.
  await field('请输入验证码').fill('1')
  await button('修改').click()
  await answer()
  expect($userInfo().mobile).toBe('13800000001')
  await field('请输入验证码').fill(code)
  await button('修改').click()
  await expect.poll(() => $userInfo().mobile).toBe('13911112222')
  await expect.poll(route).toBe(SETTINGS)
  await expect.element(row('手机号')).toHaveTextContent('139****2222')
})
