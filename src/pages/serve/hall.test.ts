/*
 * Drives the publish form and the hall of service demands through the app, with a sandbox world
 * standing in for the server. The first test follows one demand from the form to the hall, past a
 * missing field, a lost reply and a double tap, then gives it an offer and reads it back. The
 * second lets time pass between choosing an hour and publishing. Both tests compare what the
 * screen says with the inputs that the world recorded for the publish path.
 */
import { createWorld } from '@sandbox/world'
import { route, screen, visit } from '@tests/app'
import { answer, button, expectMessage, field, row } from '@tests/person'
import { expect, it, vi } from 'vitest'

const PUBLISH = '/app/ShopSerC/serHall'
it('publishes a demand once and shows it with its offers in the hall', async () => {
  const world = createWorld()
  // Starts from an empty hall, so that the empty text shows first and the later count of one order
  // is exact.
  world.serviceOrders = []
  const [address] = world.addresses
  await visit('/pages/serve/robOrderHall/index', { world, signedIn: true, stored: { VLM_DEFAULT_RECEIVE_ADDRESS: address } })
  await expect.element(screen().getByText('没有相关数据')).toBeVisible()
  $navigateToPage('/pages/serve/publish/detail')
  await expect.poll(route).toBe('pages/serve/publish/detail')

  await row('预约时间').click()
  await screen().getByRole('tab').nth(1).click()
  await button('09:00-10:00').click()
  await button('确定').click()
  await field('请填写服务时长(小时)').fill('2小时')
  await button('搬家服务').click()
  await field('请输入服务内容').fill('搬一架钢琴')
  await button('发布服务大厅').click()
  await expectMessage('缺少必填信息')
  await field('请输入您的特殊需求').fill('琴凳也要搬')

  // The raw element is clicked without waiting, which lets two taps follow each other before the
  // app can react.
  const element = button('发布服务大厅').element() as HTMLElement
  world.fault(PUBLISH, { lost: true })
  element.click()
  await expectMessage('服务器维护中，无法请求')
  await expect.element(button('发布服务大厅')).toBeEnabled()
  element.click()
  element.click()
  await answer('仍要提交')
  await expectMessage('添加成功')
  // The unit typed in the form is dropped: "2小时" is sent as "2". The coordinates aren't typed
  // anywhere, so they must come from looking up the stored address.
  expect(world.requestInputs(PUBLISH).at(-1)).toEqual({
    preTimeStr: expect.stringMatching(/^\d{4}-\d\d-\d\d 09:00:00$/),
    wordDuration: '2',
    serCategoryId: 7,
    serInfo: '搬一架钢琴',
    serRemark: '琴凳也要搬',
    wordAddr: address.addressDetail,
    wordAddrLat: expect.stringMatching(/^30\./),
    wordAddrLon: expect.stringMatching(/^120\./),
  })
  // One order must exist after a lost request, a repeated one and a double tap.
  expect(world.serviceOrders).toHaveLength(1)

  world.merchant.advanceOrder(world.serviceOrders[0].id)
  await visit('/pages/serve/robOrderHall/index', { world, signedIn: true })
  await expect.element(screen().getByRole('article')).toHaveTextContent('林小满（138****0001）')
  await expect.element(screen().getByRole('article')).toHaveTextContent('当前报价数：1')
  await expect.element(screen().getByText('浙江省 杭州市 西湖区', { exact: true })).toBeVisible()
  await button('明细').click()
  await expect.element(screen().getByRole('dialog')).toHaveTextContent('报价金额：80元')
})

it('asks for a new time if the chosen hour is over', async () => {
  const world = createWorld()
  await visit('/pages/serve/publish/detail', { world, signedIn: true, stored: { VLM_DEFAULT_RECEIVE_ADDRESS: world.addresses[0] } })
  const choose = async () => {
    await row('预约时间').click()
    await screen().getByRole('tab').nth(1).click()
    await button('09:00-10:00').click()
    await button('确定').click()
  }
  await choose()
  for (const [hint, text] of [['请填写服务时长(小时)', '2'], ['请输入服务内容', '搬一架钢琴'], ['请输入您的特殊需求', '琴凳也要搬']])
    await field(hint).fill(text)
  // Fakes only `Date`, so that real timers still drive the polling. The jump of two days passes
  // the hour chosen on the second tab, and the world's clock has to move along with the browser's.
  vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + 2 * 86_400_000 })
  world.advanceClock(2 * 86_400_000)
  await button('发布服务大厅').click()
  await expectMessage('该时间已不能预约，请重新选择')
  await choose()
  await button('发布服务大厅').click()
  await expectMessage('添加成功')
  // The attempt with the expired hour must end before the publish request, which leaves the one
  // from the second attempt.
  expect(world.requestInputs(PUBLISH)).toHaveLength(1)
})
