/*
 * Drives the project list and its editor in a browser against a simulated server, from creating a
 * project to saving over other people's changes. The world holds the server's data, so the tests
 * compare what the screen shows with what was stored. `world.fault` loses the reply to an action,
 * and has to be set before that action starts. `createSpecs` begins and ends in the editor, after
 * which `figure` fills in the first spec's numbers.
 */
import { createWorld } from '@sandbox/world'
import { route, screen, visit } from '@tests/app'
import { payButton, payCash } from '@tests/checkout'
import { picture, willChoose } from '@tests/files'
import { answer, button, dialog, expectMessage, field, row, sheet, tab } from '@tests/person'
import { expect, it } from 'vitest'
import { page } from 'vitest/browser'

const LIST = 'pages/project/manage/goods/list'
const EDITOR = 'pages/project/manage/goods/editGoods/index'
/**
 * With several specs, one name matches a field in each of them, so this takes the first spec's.
 */
const figure = (name: string | RegExp) => screen().getByRole('textbox', { name }).first()

/**
 * Needs the open editor and at least one value. The spec screen already has a field for the first
 * value, while each further one adds a row whose field is then the last. Waiting for the editor's
 * route at the end lets callers fill in prices straight away.
 */
async function createSpecs(...values: string[]) {
  await tab('3.规格价格').click()
  await button('编辑规格').click()
  await expect.poll(route).toBe('pages/project/manage/goods/editGoods/specName')
  await field('请输入规格名称').fill('规模')
  await field('请输入规格值').fill(values[0])
  for (const value of values.slice(1)) {
    await row('添加规格值').click()
    await field('请输入规格值').last().fill(value)
  }
  await button('确定').click()
  await expect.poll(route).toBe(EDITOR)
}

it('creates one project with a deposit after a lost reply, and a buyer orders it', async () => {
  const world = createWorld()
  await visit(`/${LIST}`, { world, signedIn: true })
  await button('新增项目').click()
  await expect.poll(route).toBe(EDITOR)
  // The file has to be ready before the taps that ask for one.
  willChoose(await picture())
  await button('添加图片或视频').click()
  await page.getByText('上传图片').click()
  await expect.element(button('查看大图：1')).toBeVisible()
  await field('最多可输入16个字符').fill('木工小店\n联营')
  await row('项目分类').click()
  await sheet().getByRole('button', { name: '确定' }).click()
  await row('项目标签').click()
  await screen().getByRole('checkbox', { name: '可联营' }).click()
  await button('确认选择').click()
  await expect.element(row('项目标签：可联营')).toBeVisible()
  await field('项目简介').fill('一间教人做凳子的店')

  await tab('2.交付方式').click()
  await row('核销期限').click()
  // The 5th of next month lies in the future on whatever day the test runs.
  await sheet().getByRole('button', { name: '下一月' }).click()
  await sheet().getByRole('button', { name: '5', exact: true }).click()
  await sheet().getByRole('tab', { name: /结束时间/ }).click()
  await sheet().getByRole('button', { name: '20', exact: true }).click()
  await sheet().getByRole('button', { name: '确定' }).click()
  await row('核销地址').click()
  for (const name of ['浙江省', '杭州市', '桐庐县'])
    await sheet().getByRole('button', { name, exact: true }).click()
  await sheet().getByRole('button', { name: '确定' }).click()
  await field('请输入详细地址').fill('富春江镇 1 号')

  await createSpecs('一间店', '两间店')
  // The price is above the limit of 20000 yuan per payment, so the deposit must be at least 30000
  // - 20000 = 10000. 9999.99 is one cent short.
  for (const [name, value] of [['供应结算价', '20000'], ['售价', '30000'], ['库存数量', '3'], ['预付定金', '9999.99']])
    await figure(name).fill(value)
  await button('保存至待上架').click()
  await expect.element(dialog).toHaveTextContent('规模:一间店（预付定金最小为10000.00元）')
  await answer()
  await figure('预付定金').fill('10000')
  await screen().getByRole('heading', { name: /规格2/ }).click()
  // The second spec takes over the first one's prices.
  await expect.element(screen().getByRole('textbox', { name: '预付定金' }).last()).toHaveValue('10000')

  // Without `carriedOut` the server stores nothing, so the single project found below comes from
  // the second attempt.
  world.fault('/app/project/projectInfo/projectInfoAdd', { lost: true })
  await button('保存至待上架').click()
  await expectMessage('服务器维护中，无法请求')
  await expect.element(button('保存至待上架')).toBeEnabled()
  // The element's own `click` fires at once, while a locator would first wait until the button can
  // be clicked. The second tap follows after 150 ms and must not create another project.
  const save = button('保存至待上架').element() as HTMLElement
  save.click()
  setTimeout(() => save.click(), 150)
  // The first request may have created the project.
  await answer('仍要提交')
  await expectMessage('保存成功')
  await expect.poll(route).toBe(LIST)
  // The line break typed into the name has become a space.
  const created = world.offSale.filter(({ name }) => name === '木工小店 联营')
  expect(created).toHaveLength(1)
  await tab('待上架').click()
  await expect.element(screen().getByText('木工小店 联营')).toBeVisible()

  // The project is still among those off sale here, so this request must come before the buyer
  // opens it.
  await world.fetch(new Request('http://app/sandbox/merchant', { method: 'POST', headers: { 'Content-Type': 'application/json' }, body: JSON.stringify({ listing: created[0].id }) }))
  await visit(`/pages/project/client/goods/detail?id=${created[0].id}`, { world, signedIn: '13800000005' })
  await button('立即购买').click()
  await sheet().getByRole('button', { name: '立即购买' }).click()
  await expect.poll(route).toBe('pages/project/client/goods/order')
  await payButton().click()
  await payCash()
  await expectMessage('支付成功')
  // The server counts in cents, so the deposit of 10000 yuan is 1,000,000. The address joins the
  // three chosen regions and the typed street with spaces.
  expect(world.orders.at(-1)).toMatchObject({ status: 20, deposit: 1_000_000, isNonRefundable: true, receiver: { address: '浙江省 杭州市 桐庐县 富春江镇 1 号' } })
  // Both specs started with 3 pieces, as the second took over the first one's stock. The order
  // takes one piece of the first.
  expect(created[0].specs.map(({ stock }) => stock)).toEqual([2, 3])
})

it('copies the first spec\'s deposit and shares to the others', async () => {
  await visit(`/${EDITOR}`, { signedIn: true })
  willChoose(await picture())
  await button('添加图片或视频').click()
  await page.getByText('上传图片').click()
  await expect.element(button('查看大图：1')).toBeVisible()
  await createSpecs('一间店', '两间店')
  // Leaving the field for the second spec's heading gives the editor the chance to copy the value.
  // The result lists the field's value in each spec, so `['40', '30']` means that the second spec
  // kept its own.
  const fill = async (name: string | RegExp, first: string, second?: string) => {
    const fields = screen().getByRole('textbox', { name })
    await fields.first().fill(first)
    if (second)
      await fields.last().fill(second)
    await screen().getByRole('heading', { name: /规格2/ }).click()
    return fields.elements().map(input => (input as HTMLInputElement).value)
  }
  await fill('供应结算价', '100')
  await fill('售价', '150')
  expect(await fill('库存数量', '5')).toEqual(['5', '5'])
  // A deposit above the price would stay in the other specs when it is corrected.
  expect(await fill('预付定金', '300')).toEqual(['300', ''])
  // 30 is below the price of 150 and the second deposit is still empty, so now it is copied.
  expect(await fill('预付定金', '30')).toEqual(['30', '30'])
  expect(await fill(/孵化团队/, '2')).toEqual(['2', '2'])
  // A spec that already has a value keeps it: the second stays at 30 here, and its stock stays at
  // 5 below.
  expect(await fill('预付定金', '40')).toEqual(['40', '30'])
  expect(await fill('库存数量', '7')).toEqual(['7', '5'])

  // Confirming the specs without a change must not reset the prices entered before.
  await button('编辑规格').click()
  await expect.poll(route).toBe('pages/project/manage/goods/editGoods/specName')
  await button('确定').click()
  await expect.poll(route).toBe(EDITOR)
  await expect.element(figure('预付定金')).toHaveValue('40')
})

it('adds stock, takes a project off sale and merges a colleague\'s changes', async () => {
  const world = createWorld()
  const listing = world.goods.find(({ id }) => id === 8423)!
  // Keeps the number itself, because `listing` is the server's own object and its stock changes
  // during the test.
  const { stock } = listing.specs[0]
  await visit(`/${LIST}`, { world, signedIn: true })
  const card = () => screen().getByRole('article').filter({ hasText: listing.name })
  await expect.element(card()).toBeInTheDocument()
  card().element().scrollIntoView()
  await card().getByRole('button', { name: '补库存' }).first().click()
  // A fraction of a piece is refused, and the sheet stays open for the next try.
  await sheet().getByRole('textbox').fill('1.5')
  await sheet().getByRole('button', { name: '保存' }).click()
  await expectMessage('库存格式有误')
  await sheet().getByRole('textbox').fill('7')
  await sheet().getByRole('button', { name: '保存' }).click()
  await expect.element(card().getByText(`当前库存:${stock + 7}`)).toBeVisible()
  expect(listing.specs[0].stock).toBe(stock + 7)
  // After a lost reply, the list reloads and shows the new stock.
  world.fault('/app/project/projectInfo/projectInfoStockAdd', { lost: true, carriedOut: true })
  // The request is carried out although its reply is lost, so the total becomes 7 + 5 = 12 more
  // than at the start.
  await card().getByRole('button', { name: '补库存' }).first().click()
  await sheet().getByRole('textbox').fill('5')
  await sheet().getByRole('button', { name: '保存' }).click()
  await expect.element(card().getByText(`当前库存:${stock + 12}`)).toBeVisible()

  await card().getByRole('button', { name: '下架项目' }).click()
  await expectMessage('项目已下架')
  await expect.element(card()).not.toBeInTheDocument()
  expect(world.offSale).toContain(listing)
  await tab('已下架').click()
  await card().getByRole('button', { name: '编辑项目' }).click()
  await expect.poll(route).toBe(EDITOR)
  await field('最多可输入16个字符').fill('材料包')
  await tab('3.规格价格').click()
  await figure('库存数量').fill('50')
  // Meanwhile, a colleague changes a price and the subtitle, and a buyer orders one piece.
  Object.assign(listing, { subtitle: '两个周末' })
  Object.assign(listing.specs[0], { price: 13_800 })
  listing.specs[1].stock--
  await button('保存至待上架').click()
  await expect.poll(route).toBe(LIST)
  // Saving keeps both sides' changes: the name and the stock of 50 from the editor, the subtitle
  // and the price from the colleague. The second spec's stock was not edited, so it stays at the
  // 59 left by the buyer instead of going back to 60.
  expect(listing).toMatchObject({ name: '材料包', subtitle: '两个周末', project: { isInReview: true, ways: [1] }, specs: [{ id: 84230, price: 13_800, stock: 50 }, { id: 84231, stock: 59 }] })
})
