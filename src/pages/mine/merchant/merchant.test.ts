/*
 * Checks how a person without a merchant role is guided from the management hub, and how a company
 * gets registered when its legal person does the face check on another phone. The sandbox world
 * plays the server: the tests hold its replies, set the outcome of the face check and call it
 * directly in place of the second phone.
 */
import { createWorld } from '@sandbox/world'
import { route, screen, visit } from '@tests/app'
import { answer, button, dialog, expectMessage, field, person, sheet } from '@tests/person'
import { expect, it, vi } from 'vitest'

/**
 * Has the leading slash that `visit` is given; `route()` returns paths without it, hence
 * `slice(1)` below.
 */
const HUB = '/pages/mine/manageCenter/index'

it.each([
  ['电商', '您还未入驻', '取消'],
  ['项目', '您还不是项目方', '确认'],
  ['地域公司', '您当前不是区域公司', '取消'],
])('explains a missing role: %s', async (name, words, way) => {
  const world = createWorld()
  world.subjects = []
  // Holds the role check, so that a second entry can be tapped while the first is pending. That
  // tap must not open its own screen: the route is still the hub after the dialog.
  const releaseReply = world.holdReply(/getCheckInfo|projectIndex|selectCoreInfo/)
  await visit(HUB, { world, signedIn: true })
  await button(name).first().click()
  ;(button('图文创作').element() as HTMLElement).click()
  releaseReply()
  await expect.element(dialog).toHaveTextContent(words)
  await answer(way)
  expect(route()).toBe(HUB.slice(1))
  await button('我的媒体').click()
  await expect.poll(route).toBe('pages/mine/issue/index')
})

it('registers a company after the face check on another phone', async () => {
  const world = createWorld()
  const { mobile } = person(world, '一只咖啡豆')
  await visit(HUB, { world, signedIn: mobile })
  await button('电商').click()
  await answer('去入驻')
  await expect.poll(route).toBe('pages/mine/merchant/welfare')
  await button('立即入驻').click()
  await expectMessage('请输入公司名称')
  await field('请填写公司名称').fill('普洱一颗豆咖啡有限公司')
  await button('立即入驻').click()
  await expect.poll(route).toBe('pages/mine/merchant/realAuth')

  // The birth date in this number has month 13, so it is refused before the face check.
  await field('请填写法人身份证').fill('530802199013010011')
  await button('法人人脸核验').click()
  await expectMessage('法人身份证有误')
  // Spaces and a small x are accepted.
  await field('请填写法人身份证').fill('530802 19900101 001x ')
  world.outcomes.face = 'fail'
  await button('法人人脸核验').click()
  await expect.element(button('法人人脸核验')).toBeEnabled()

  await button('法人不在身边，分享给他').click()
  // The browser refuses the clipboard. The invitation exists in the world all the same, and its
  // code is used below.
  const write = vi.spyOn(navigator.clipboard, 'writeText').mockRejectedValue(new DOMException('', 'NotAllowedError'))
  await sheet('分享').getByRole('button', { name: '复制链接' }).click()
  await expectMessage('复制失败')
  write.mockRestore()
  const { invitation } = world.applications[0]
  // Stands for the legal person finishing the check on another phone.
  await world.fetch(new Request(`http://sandbox.test/h5/legalPerson/${invitation!.code}`, { method: 'POST' }))

  await visit(HUB, { world, signedIn: mobile })
  await button('电商').click()
  await button(/普洱一颗豆/).click()
  await expect.poll(route).toBe('pages/sellerManage/subject/detail')
  await expect.element(screen().getByText('商家工具')).toBeVisible()
  // The company handed over between the screens must not stay in storage after the registration.
  expect(localStorage.getItem('preBindCompanyInfo')).toBeNull()
})
