import { PARTY_MENU } from '@sandbox/projects/menu.seed'
import { createWorld } from '@sandbox/world'
import { route, screen, visit } from '@tests/app'
import { button, field, person, tells } from '@tests/person'
import { expect, it } from 'vitest'
import { page } from 'vitest/browser'

const HOME = 'pages/project/manage/index/index'
const COMPANY = 9505

it('who may only redeem finds that, is told so of the rest, and nothing else is asked for', async () => {
  const world = createWorld()
  const { mobile, realName: name } = person(world, '一只咖啡豆')
  const menuIds = PARTY_MENU.tools.flatMap(({ permissions }) => permissions).filter(({ code }) => code === 'tabbar:code').map(({ id }) => id)
  world.subjects.find(({ id }) => id === COMPANY)!.staff.push({ id: 1, mobile: mobile!, name, menuIds })
  await visit(`/${HOME}`, { world, signedIn: mobile })
  await button('待发货订单').click()
  await tells('您没有订单权限')
  expect(page.getByRole('alertdialog').elements()).toEqual([])
  expect([screen().getByText('数据概况').elements(), button('消息').elements()]).toEqual([[], []])
  await button(/扫一扫/).click()
  await expect.poll(route).toBe('pages/project/manage/verification/index')
})

it('whose workbench it is may come late: a tool opens all the same', async () => {
  const world = createWorld()
  world.fault('/app/project/projectSquareInfo/projectMineIndex', { lost: true })
  await visit(`/${HOME}`, { world, signedIn: true })
  await tells('服务器维护中，无法请求')
  await button('员工管理').click()
  await expect.poll(route).toBe('pages/project/manage/staff/index')
})

it('a party\'s new name stands on its workbench, where the same tab is still open', async () => {
  await visit(`/${HOME}`, { signedIn: true })
  await button('我的').click()
  await button(/^慢慢来工坊/).click()
  await field('请输入项目方名称').fill('再慢一点')
  await button('保存').click()
  await tells('项目方信息已更新')
  await button('返回').click()
  await expect.element(button(/^再慢一点/)).toBeVisible()
  await button('工作台').click()
  await expect.element(screen().getByText('再慢一点')).toBeVisible()
})
