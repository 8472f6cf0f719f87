/*
 * Drives three community screens through the rendered app: applying as a service provider, asking
 * about an errand and sending feedback. The tests act through visible controls and then compare
 * the screen with the records and requests in the world. Two of them lose the reply to a request
 * that the server has carried out, and check that the user still ends in the right state.
 */
import { createWorld } from '@sandbox/world'
import { route, screen, visit } from '@tests/app'
import { button, expectMessage, field, me, row } from '@tests/person'
import { expect, it } from 'vitest'

/**
 * Makes the user a resident of community 7803 with role 3, opens that community from the home tab
 * and returns the world for further changes.
 */
async function openHome() {
  const world = createWorld()
  world.residents = [{ communityId: 7803, userId: me(world).id, role: 3 }]
  await visit('/pages/tabbar/local', { world, signedIn: true })
  $store.sysConfig.updateCurrentPosition({ lat: 30.2892, log: 120.1486, aois: '运河新村' })
  await expect.element(button('数字社区')).toBeVisible()
  // The button is always animated, so a real click would wait forever.
  button('数字社区').element().dispatchEvent(new MouseEvent('click', { bubbles: true }))
  await expect.element(screen().getByRole('heading', { name: '运河新村' })).toBeVisible()
  return world
}

it('lets a new joint member apply as provider, and shows them on the home tab', async () => {
  const world = await openHome()
  await row('申请成为社区服务商').click()
  await expect.element(button('立即申请(未满足服务商条件)')).toBeDisabled()
  await row('去升级').click()
  await expect.poll(route).toBe('pages/mine/vip/currVip')
  // The level changes in the world while the app shows the VIP screen. The application screen must
  // notice it on return, because its button was disabled before.
  me(world).vipCode = 'vip4'
  history.back()

  const path = '/app/community/communityJoin/add'
  // The server saves the application, but its reply is lost.
  world.fault(path, { lost: true, carriedOut: true })
  await button('立即申请').click()
  await expect.poll(() => world.requestInputs(path).length).toBe(1)
  await expect.element(button('立即申请')).toBeEnabled()
  // Holding the reply keeps the second request open while another click arrives. The final count
  // of 2 is the lost request plus this one, so the extra click must send nothing.
  const releaseReply = world.holdReply(path)
  await button('立即申请').click()
  button('立即申请').element().dispatchEvent(new MouseEvent('click', { bubbles: true }))
  releaseReply()
  await expect.poll(route).toBe('pages/tabbar/local')
  await expect.element(screen().getByText('林小满')).toBeVisible()
  expect(world.requestInputs(path)).toHaveLength(2)
  // The role changes from 3 to 1 in the same record. `toMatchObject` also compares the array
  // length, so a second record from the repeated application would fail here.
  expect(world.residents.filter(({ communityId }) => communityId === 7803)).toMatchObject([{ userId: 1001, role: 1 }])
})

it('marks an errand as requested although the reply was lost', async () => {
  const world = createWorld()
  await visit('/pages/tabbar/local', { world, signedIn: true })
  $store.community.updateChooseCommunityData({ id: 7802, communityName: '桂花苑' })
  $navigateToPage('/pages/community/client/waitDone/list')
  await expect.element(screen().getByText('陪老人去社区医院量血压、取药')).toBeVisible()
  await field('输入关键词搜索相关待办信息').fill('喂猫')
  await button('搜索').click()
  // Waiting for the other errand to disappear keeps the next tap from hitting the unfiltered list.
  await expect.element(screen().getByText('陪老人去社区医院量血压、取药')).not.toBeInTheDocument()
  const path = '/app/community/communityAgentConsult/add'
  world.fault(path, { lost: true, carriedOut: true })
  await button('意向咨询').click()
  await expect.element(screen().getByText('已咨询')).toBeVisible()
  await expect.element(button('意向咨询')).not.toBeInTheDocument()

  expect(world.consults[0]).toMatchObject({ agentId: 7882, userId: 1001, isContact: 1 })
  // One request means that the app has found out about the success without sending the question
  // again.
  expect(world.requestInputs(path)).toHaveLength(1)
})

it('reports a missing community and keeps the typed text', async () => {
  const world = await visit('/pages/community/client/opinion/index', { signedIn: true })
  await button('提交').click()
  await expectMessage('请描述您的问题')
  await field('请用简短的文字描述您遇到的问题').fill(' 西溪里 ')
  await button('提交').click()
  await expectMessage('反馈已提交')
  // The text is sent with its surrounding spaces, exactly as it was typed.
  expect(world.requestInputs('/app/sysFeedback/add')).toEqual([{ type: 1, content: ' 西溪里 ' }])
  await expect.element(field('请用简短的文字描述您遇到的问题')).toHaveValue(' 西溪里 ')
})
