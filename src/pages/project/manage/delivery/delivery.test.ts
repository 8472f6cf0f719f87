/*
 * Tests the delivery settings of a project seller: the venue with its opening hours, the address
 * that goods are sent from, and the freight templates. The first test stays on the settings pages
 * and saves several times, also after failures and after a colleague's change. The second starts
 * in the project editor, goes to the templates and returns with one selected. Both compare what
 * the page shows with the sandbox's records or with the requests it received.
 */
import { createWorld } from '@sandbox/world'
import { route, screen, visit } from '@tests/app'
import { button, drag, expectMessage, field, row, sheet, tab } from '@tests/person'
import { expect, it } from 'vitest'

const BASE = '/app/project/projectSquareInfo'
const DIR = 'pages/project/manage/delivery'
const PARTY = 8505
const expectRoute = (to: string) => expect.poll(route).toBe(`${DIR}/${to}`)

/** Swipes a column of a picker upwards. */
const swipeUp = (column: Element) => drag(column, [0, 300], [0, 290], [0, 200])

it('saves the venue only after it has loaded, then its hours and address', async () => {
  const world = createWorld()
  // Gives the venue a period with blank times. The first save must leave it out, which the empty
  // runTims below confirms.
  world.shops.find(({ id }) => id === PARTY)!.hours = [{ start: '', end: '' }]
  world.fault(`${BASE}/runShop`, { lost: true })
  await visit(`/${DIR}/index`, { world, signedIn: true })
  await expect.element(button('重新加载')).toBeVisible()
  // Saving before the load would overwrite the venue with an empty form, so the button must not
  // exist yet.
  await expect.element(button('到店体验保存')).not.toBeInTheDocument()
  await button('重新加载').click()
  await button('到店体验保存').click()
  await expectMessage('到店体验信息已更新')
  // Reads the requests anew on each call, so the number of saves can be polled.
  const updates = () => world.requestInputs(`${BASE}/runShopUpdate`)
  expect(updates()).toMatchObject([{ runTims: [] }])

  await row('营业时段').click()
  await expectRoute('time')
  await row('添加时间段').click()
  await expect.element(sheet()).toBeVisible()
  // The user confirms while the column is still moving.
  swipeUp(document.querySelectorAll('.van-picker-column')[3])
  ;(sheet().getByRole('button', { name: '确定' }).element() as HTMLElement).click()
  await expect.element(screen().getByText(/00:00-\d\d:00/)).toBeVisible()
  // Where the column comes to rest isn't fixed, so the test reads the end time from the page and
  // later expects the same value in the request.
  const [, end] = screen().getByText(/00:00-\d\d:00/).element().textContent.trim().split('-')
  // Confirming during the movement must take over the new hour rather than the initial one.
  expect(end).not.toBe('00:00')
  await button('保存').click()
  await expectRoute('index')
  await button('到店体验保存').click()
  await expect.poll(updates).toHaveLength(2)
  expect(updates()[1]).toMatchObject({ runTims: [{ start: '00:00', end }], runAddr: updates()[0].runAddr })

  await tab('物流发货').click()
  await row('发货地址').click()
  for (const name of ['浙江省', '杭州市', '桐庐县', '确定'])
    await button(name).click()
  await field('请输入详细地址').fill('富春江镇 1 号')
  // The first save is lost before it takes effect. The second press must send the same input
  // again.
  world.fault(`${BASE}/runShopSendAddrUpdate`, { lost: true })
  await button('物流发货保存').click()
  await expectMessage('服务器维护中，无法请求')
  await button('物流发货保存').click()
  await expectMessage('物流配送地址已更新')
  const party = world.shops.find(({ id }) => id === PARTY)!
  expect(party).toMatchObject({ sendAddress: '浙江 杭州', addresses: [{ districtId: 330_122, address: '富春江镇 1 号' }] })

  // Meanwhile, a colleague moves to another district.
  Object.assign(party.addresses![0], { districtId: 330_106, address: '文三路 2 号' })
  // The user changes only the detail, but the save must also send the district of their form.
  // Otherwise the new detail would be joined to the colleague's district 330106.
  await field('请输入详细地址').fill('富春江镇 3 号')
  await button('物流发货保存').click()
  await expect.poll(() => party.addresses).toMatchObject([{ districtId: 330_122, address: '富春江镇 3 号' }])

  // A save without changes keeps the colleague's address.
  await expect.element(button('物流发货保存')).toBeEnabled()
  Object.assign(party.addresses![0], { districtId: 330_106, address: '文三路 2 号' })
  await button('物流发货保存').click()
  // With nothing edited, the save gives way to the server's address, and the field shows the
  // colleague's text.
  await expect.element(field('请输入详细地址')).toHaveValue('文三路 2 号')
  await expect.element(button('物流发货保存')).toBeEnabled()
  expect(party.addresses).toMatchObject([{ districtId: 330_106, address: '文三路 2 号' }])
})

it('creates a freight template from the project editor, and keeps unknown cities', async () => {
  const world = createWorld()
  const partyFreights = () => world.freights.filter(({ shopId }) => shopId === PARTY)
  // This code isn't among the cities offered for selection. Choosing another city must not drop
  // it.
  partyFreights()[0].cityIds = [999_999]
  await visit('/pages/project/manage/goods/editGoods/index?id=', { world, signedIn: true })
  await tab('2.交付方式').click()
  const sent = screen().getByRole('checkbox', { name: '物流配送' })
  await sent.click()
  // The box is cleared here so that its return at the end can only come from choosing a template.
  await expect.element(sent).not.toBeChecked()
  await row('运费模板').click()
  await expectRoute('choose')

  await button('编辑').click()
  await expectRoute('edit')
  // If the cities fail to load, the user can't replace the selection.
  world.fault('/app/sys/sysCity/selectByCityInitial', { lost: true })
  await row('设置限售区域').click()
  await expectRoute('city')
  await expect.element(button('重新加载')).toBeVisible()
  // Confirming an empty list would wipe the stored cities, so it is blocked until the cities are
  // there.
  await expect.element(button('确定选择')).toBeDisabled()
  await button('重新加载').click()
  await row('安阳').click()
  await button('确定选择').click()
  await expectRoute('edit')
  await button('保存').click()
  await expectMessage('保存成功')
  await expectRoute('choose')
  // The unknown code is kept, and 安阳 is added behind it as 410500.
  expect(partyFreights()).toMatchObject([{ cityIds: [999_999, 410_500] }])

  await button('添加运费模板').click()
  await expectRoute('edit')
  await field('请输入模板名称').fill('新的')
  // Takes the element itself, because clicks on it fire at once and don't wait for the button to
  // be ready. The presses at 0, 150 and 400 milliseconds must together create a single template.
  const save = button('保存').element() as HTMLElement
  save.click()
  setTimeout(() => save.click(), 150)
  setTimeout(() => save.click(), 400)
  await expectMessage('保存成功')
  await expectRoute('choose')
  await button('新的').click()
  await expect.element(row('运费模板：新的')).toBeVisible()
  await expect.element(sent).toBeChecked()
  // Skips the template that existed before. The match compares lengths, so a second new one would
  // fail it; the other values are the defaults of an untouched form.
  expect(partyFreights().slice(1)).toMatchObject([{ name: '新的', rule: '1-0', numbers: [0, 0, 0], cityIds: [] }])
})
