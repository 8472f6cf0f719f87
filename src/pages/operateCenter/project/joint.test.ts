/*
 * Runs the pages for business units against a sandbox world, from the home page through editing,
 * invitations, members and signatures to the dividend page. The tests act through the visible page
 * and compare the result with the world's units, seats and agreements. Faults replace single
 * replies with an error, a loss or empty data, to show that the pages stay usable. The steps
 * within a test build on each other: the member who is removed, for example, must first have
 * accepted the invitation.
 */
import { createWorld } from '@sandbox/world'
import { route, screen, visit } from '@tests/app'
import { answer, button, expectMessage, field, me, person } from '@tests/person'
import { expect, it } from 'vitest'
import { page } from 'vitest/browser'

const expectRoute = (name: string) => expect.poll(route).toBe(`pages/operateCenter/project/mineBU/${name}`)
const HOME = '/pages/operateCenter/project/index'

it('renames a unit, adds an invited member once and removes them', async () => {
  const world = createWorld()
  // Keeps only the first unit, so that buttons such as '编辑' can't belong to another one.
  world.units.splice(1)
  const [unit] = world.units
  await visit(HOME, { world, signedIn: true })
  await button('出示二维码').click()
  await expect.element(page.getByAltText('事业部二维码')).toBeVisible()
  // Going back must close only the QR code. The next step presses a button on the page below it.
  history.back()
  await expect.element(page.getByAltText('事业部二维码')).not.toBeInTheDocument()
  await button('编辑').click()
  await field('请输入事业部名称').fill('新名字')
  // The first save is refused and its message confirmed. The second save sends the name without
  // typing it again.
  world.fault('/app/projectRun/careerCreate', { code: 500, msg: '名称已被使用' })
  await page.getByRole('button', { name: '保存' }).click()
  await page.getByRole('button', { name: '确认' }).click()
  // The typed name is still there after the failure.
  await page.getByRole('button', { name: '保存' }).click()
  await expect.element(screen().getByRole('heading', { name: '新名字' })).toBeVisible()
  expect(unit.name).toBe('新名字')

  const guest = person(world, '糖不甩')
  const query = `groupId=${unit.id}&selfId=${me(world).id}&role=2`
  // Accepts the invitation as the guest by posting the form straight to the sandbox, because the
  // browser is signed in as the manager. The query holds the unit, the inviter and the offered
  // role.
  const accept = () => world.fetch(new Request(`http://sandbox.test/h5/share_career?${query}`, { method: 'POST', body: new URLSearchParams({ mobile: guest.mobile! }) }))
  await accept()
  await accept()
  // Accepting twice must leave one seat. The match also compares the length of the array, so a
  // duplicate would fail it.
  expect(unit.seats.filter(({ userId }) => userId === guest.id)).toMatchObject([{ role: 2 }])

  // Opens the home page afresh, since the seat was added behind the page's back.
  await visit(HOME, { world, signedIn: true })
  await button(/更多项目/).click()
  await expectRoute('more')
  await screen().getByRole('button', { name: /服务/ }).click()
  await expectRoute('member')
  await expect.element(screen()).toHaveTextContent('加入事业部')
  await button('踢出该成员').click()
  await answer('踢出')
  await expectMessage('成员已踢出')
  expect(unit.seats.some(({ userId }) => userId === guest.id)).toBe(false)
  await expectRoute('more')
  await expect.element(button('邀请服务')).toBeVisible()
})

it('creates a unit with a region and a signature', async () => {
  const world = createWorld()
  // The world starts with units of its own, so the test compares with this count rather than with
  // a fixed number.
  const count = world.units.length
  await visit('/pages/operateCenter/project/mineBU/edit', { world, signedIn: true })
  await expect.element(button('立即创建')).toBeDisabled()
  await screen().getByPlaceholder('请输入事业部名称').fill('桥西事业部')
  await screen().getByPlaceholder('选择所属区域').click()
  await expectRoute('cityArea')
  await screen().getByRole('button', { name: '浙江省' }).click()
  await screen().getByRole('radio', { name: '选择杭州市' }).click()
  await button('确认选择').click()
  await expectRoute('edit')
  // The chosen region is visible when the list opens again.
  await screen().getByPlaceholder('选择所属区域').click()
  await expectRoute('cityArea')
  await expect.element(screen().getByRole('radio', { name: '选择杭州市' })).toBeChecked()
  await button('确认选择').click()
  await expectRoute('edit')

  await button('组建事业部需要签署《灵活就业协议》').click()
  await expectRoute('signature')
  // Confirming an empty pad must ask for a signature instead of saving a blank picture.
  await button('确认').click()
  await expectMessage('请签名')
  const pad = screen().getByLabelText('签名').element()
  const { left, top } = pad.getBoundingClientRect()
  // Pointer events use window coordinates, so the pad's own position is added to each point. The
  // stroke presses at 20, moves from 30 to 110 in steps of 10 and lifts at 120, all at a height of
  // 40.
  const draw = (type: string, x: number) => pad.dispatchEvent(new PointerEvent(type, { clientX: left + x, clientY: top + 40, button: 0, buttons: 1, pressure: 0.5, bubbles: true, isPrimary: true, pointerId: 1 }))
  draw('pointerdown', 20)
  for (let x = 30; x < 120; x += 10)
    draw('pointermove', x)
  draw('pointerup', 120)
  await button('确认').click()
  await expectMessage('保存成功')
  history.back()
  await expectRoute('edit')
  await expect.element(button('已签署《灵活就业协议》')).toBeVisible()
  await new Promise(done => setTimeout(done, 1500))

  await button('立即创建').click()
  await expectMessage('创建成功')
  expect(world.units).toHaveLength(count + 1)
  // A new unit is placed at the front of the list, so index 0 is the one just created. Its cityId
  // belongs to the city chosen above.
  expect(world.units[0]).toMatchObject({ name: '桥西事业部', cityId: 330100 })
  // The drawing is stored as a data URL, not as the address of an uploaded file.
  expect(world.signedAgreements[0].url).toMatch(/^data:image/)
})

it('can be closed after a failed load', async () => {
  const world = createWorld()
  world.fault('/app/projectRun/projectRunIndex', { lost: true })
  await visit(HOME, { world, signedIn: true })
  await expect.element(button('重新加载')).toBeVisible()
  await button('关闭').click()
  // The home page was opened directly, so there is no earlier page to return to, and closing leads
  // to the user's own tab.
  await expect.poll(route).toBe('pages/tabbar/mine')
})

it('shows a member\'s figures although the member failed to load', async () => {
  const world = createWorld()
  const [{ id, seats }] = world.units
  // The first seat belongs to the manager and the second to the member whose page is opened.
  const [manager, { userId, role }] = seats
  world.fault('/app/projectRun/careerUserInfo', { code: 500, msg: '系统繁忙' })
  // The two requests go wrong in different ways: the member's details fail, while the figures
  // succeed with null, which has to be shown as zeros.
  world.fault('/app/projectRun/careerUserData', { data: null })
  await visit(`/pages/operateCenter/project/mineBU/member?careerId=${id}&userid=${userId}&role=${role}&manageUserId=${manager.userId}`, { world, signedIn: true })
  await expect.element(screen()).toHaveTextContent('分享次数0浏览次数0')
  // The page must not offer to remove a member it could not load. The button appears after the
  // retry.
  expect(button('踢出该成员').query()).toBeNull()
  await page.getByRole('button', { name: '确认' }).click()
  await button('加载失败，点击重试').click()
  await expect.element(button('踢出该成员')).toBeVisible()
})

it('shows zeros for a month without a dividend', async () => {
  const world = createWorld()
  // The reply succeeds but has no data. The heading must still name the month, which is taken from
  // the URL.
  world.fault('/app/joint/joinBonusInfo', { data: null })
  await visit('/pages/operateCenter/project/profit/dividend?y=2026&m=03', { world, signedIn: true })
  await expect.element(screen()).toHaveTextContent('2026年03月份分红')
  await expect.element(screen()).toHaveTextContent('总分红0')
})
