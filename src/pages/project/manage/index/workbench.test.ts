/*
 * Checks the workbench of a project party: what a staff member may use, how it copes with a lost
 * reply, and whether its tabs refresh. Each test prepares its own world before the visit, and the
 * last one also changes it while another screen is open.
 */
import { PARTY_MENU } from '@sandbox/projects/menu.seed'
import { notifyParty } from '@sandbox/projects/party'
import { createWorld } from '@sandbox/world'
import { route, screen, visit } from '@tests/app'
import { button, dialog, expectMessage, field, person } from '@tests/person'
import { expect, it } from 'vitest'

const HOME = 'pages/project/manage/index/index'
/**
 * Staff are kept with the subject of this id, while orders and messages belong to the party's id
 * below.
 */
const COMPANY = 9505
const PARTY = 8505

it('shows only redeeming to a staff member with that single permission', async () => {
  const world = createWorld()
  const { mobile, realName: name } = person(world, '一只咖啡豆')
  // Looks up the ids by permission code, so the test needs no fixed menu ids.
  const menuIds = PARTY_MENU.tools.flatMap(({ permissions }) => permissions).filter(({ code }) => code === 'tabbar:code').map(({ id }) => id)
  world.subjects.find(({ id }) => id === COMPANY)!.staff.push({ id: 1, mobile: mobile!, name, menuIds })
  await visit(`/${HOME}`, { world, signedIn: mobile })
  await button('待发货订单').click()
  await expectMessage('您没有订单权限')
  // These checks don't wait, so they come after the awaited message, when the page has surely been
  // drawn.
  expect(dialog.elements()).toEqual([])
  expect([screen().getByText('数据概况').elements(), button('消息').elements()]).toEqual([[], []])
  await button(/扫一扫/).click()
  await expect.poll(route).toBe('pages/project/manage/verification/index')
})

it('opens a tool although the party failed to load at first', async () => {
  const world = createWorld()
  // Tools add the party's `projectSquareId` to the screen they open, so losing this reply leaves
  // the tap without a loaded party.
  world.fault('/app/project/projectSquareInfo/projectMineIndex', { lost: true })
  await visit(`/${HOME}`, { world, signedIn: true })
  await expectMessage('服务器维护中，无法请求')
  await button('员工管理').click()
  await expect.poll(route).toBe('pages/project/manage/staff/index')
})

it('reloads the party\'s name, messages and figures after returning', async () => {
  const world = createWorld()
  await visit(`/${HOME}`, { world, signedIn: true })
  await button('消息').click()
  await expect.element(screen().getByText('欢迎入驻')).toBeVisible()
  await button('我的').click()
  await button(/^慢慢来工坊/).click()
  await field('请输入项目方名称').fill('再慢一点')
  // The message list was already shown once, so this new message appears only if returning loads
  // it again.
  notifyParty(world, PARTY, '项目已上架', '')
  // Moves the party's orders far into the past, so that the figure checked at the end drops to 0.
  world.orders.filter(({ shopId }) => shopId === PARTY).forEach(order => order.createTime = 0)
  await button('保存').click()
  await expectMessage('项目方信息已更新')
  await button('返回').click()
  await expect.element(button(/^再慢一点/)).toBeVisible()
  await button('消息').click()
  await expect.element(screen().getByText('项目已上架')).toBeVisible()
  await button('工作台').click()
  await expect.element(screen().getByText('再慢一点')).toBeVisible()
  await expect.element(screen().getByRole('definition').nth(2)).toHaveTextContent(/^0$/)
})
