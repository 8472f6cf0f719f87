/*
 * Drives the goods editor in a browser against a simulated server, using the labels a seller sees,
 * and then checks what that server holds. The first test creates goods step by step and saves them
 * despite a failed request; the others cover leaving with typed text and saving goods that
 * somebody else changes meanwhile. The latter change `world` directly after the page has loaded,
 * so the page's copy is out of date when it saves.
 */
import { createWorld } from '@sandbox/world'
import { route, screen, visit } from '@tests/app'
import { picture, willChoose } from '@tests/files'
import { answer, button, expectMessage, field, row, tab } from '@tests/person'
import { SHOP, visitBackOffice } from '@tests/shopkeeper'
import { expect, it } from 'vitest'
import { page } from 'vitest/browser'
import { pressBack } from '@/shell/backPress'

const EDITOR = 'pages/sellerManage/eCommerce/goods/editGoods/custom/index'
const ADD = '/app/region/appRegionGoods/addGoods'
const expectRoute = async (to: string) => await expect.poll(route).toBe(to.startsWith('pages') ? to : `pages/sellerManage/eCommerce/${to}`)
/**
 * A label can match several fields once the goods have more than one spec, so this settles on the
 * first.
 */
const figure = (name: string) => screen().getByRole('textbox', { name }).first()

/**
 * The values pass the price rules: the price must exceed 105% of the supply price, 80 × 1.05 = 84,
 * and 99 does.
 */
async function fillPrices() {
  for (const [name, value] of [['供应结算价', '80'], ['售价', '99'], ['划线价', '120'], ['库存数量', '5'], ['带货佣金', '3']])
    await figure(name).fill(value)
}

it('creates goods only once despite a lost reply and repeated taps', async () => {
  const world = await visitBackOffice('eCommerce/goods/list')
  await button('新增商品').click()
  await expectRoute('goods/editGoods/index')
  await row('上架商品').click()
  await expectRoute(EDITOR)
  await button('保存').click()
  await expectMessage('请选择商品图视')

  willChoose(await picture(), await picture(9))
  await button('添加图片或视频').click()
  await page.getByText('上传图片').click()
  await expect.element(button('查看大图：2')).toBeVisible()
  await field('商品名称').fill('手工竹篮')

  await row('经营分类').click()
  await expectRoute('goods/editGoods/custom/sysType')
  await button('确认选择').click()
  await expectMessage('请选择平台分类')
  await row('家居').click()
  await screen().getByRole('checkbox').first().click()
  await button('确认选择').click()
  await expectRoute(EDITOR)
  await row('本店分类').click()
  await expectRoute('goods/editGoods/custom/storeType')
  await button('收纳香氛').click()
  await screen().getByRole('radio', { name: '收纳香氛' }).click()
  await button('确认选择').click()
  await expectRoute(EDITOR)

  await tab('2.规格价格').click()
  await button('编辑规格').click()
  await expectRoute('goods/editGoods/custom/specName')
  await field('请输入规格名称').fill('尺寸')
  await field('请输入规格值').fill('大')
  await row('添加规格值').click()
  await field('请输入规格值').last().fill('小')
  await button('确定').click()
  await expectRoute(EDITOR)
  // The second spec is locked until the first one is complete.
  const barCode = field('请输入条码编码,选填可不填')
  await barCode.first().click()
  barCode.nth(1).element().scrollIntoView({ block: 'center' })
  // The field is locked, so `force` skips the wait for it to become usable. The click itself has
  // to bring up the message.
  await barCode.nth(1).click({ force: true })
  await expectMessage('请完善第一组规格值')
  await fillPrices()
  await screen().getByRole('heading', { name: /规格2/ }).click()
  // The second spec takes over the first one's prices.
  await expect.element(figure('售价').last()).toHaveValue('99')

  // Changed specs discard the channel's own price.
  await figure('带货佣金').fill('')
  await tab('3.销售渠道').click()
  // The low price is reported before the missing commission.
  await figure('售价').fill('83.99')
  // Clicking another field takes the focus off the price, and the message is expected after that.
  // 83.99 misses the limit of 84 by one cent.
  await figure('划线价').click()
  await expectMessage('售价必须大于供应结算价的105%（84）')
  await figure('售价').fill('130')
  await figure('划线价').click()
  await expectMessage('请填写带货佣金')
  await tab('2.规格价格').click()
  await button('编辑规格').click()
  await expectRoute('goods/editGoods/custom/specName')
  // Confirming unchanged specs asks no question and keeps the typed prices.
  await button('确定').click()
  await expectRoute(EDITOR)
  await expect.element(figure('售价')).toHaveValue('99')
  await button('编辑规格').click()
  await expectRoute('goods/editGoods/custom/specName')
  // Replacing 小 by 中 is a real change: it has to be confirmed, and the prices are filled in again
  // afterwards.
  await field('请输入规格值').last().fill('中')
  await button('确定').click()
  await answer('确认')
  await expectRoute(EDITOR)
  await fillPrices()
  await tab('3.销售渠道').click()
  // The 130 typed for the channel is gone, and the field follows the spec's own 99 again.
  await expect.element(figure('售价')).toHaveValue('99')
  // Channel prices are on for new goods, so this click turns them off.
  await screen().getByRole('switch', { name: '是否定义渠道价格' }).click()
  await tab('4.商品详情').click()
  await row('运费模板').click()
  await expectRoute('delivery/index')
  await button('两件包邮').click()
  await expectRoute(EDITOR)

  world.fault(ADD, { lost: true })
  await button('保存').click()
  await expectMessage('服务器维护中，无法请求')
  await expect.element(button('保存')).toBeEnabled()
  // The element's own `click` returns at once instead of waiting for the button to be ready. The
  // taps at 0, 150 and 400 ms must together create the goods once.
  const save = button('保存').element() as HTMLElement
  save.click()
  setTimeout(() => save.click(), 150)
  setTimeout(() => save.click(), 400)
  await answer('仍要提交')
  await expectMessage('保存成功')
  await expectRoute('goods/list')
  const created = world.goods.filter(({ name }) => name === '手工竹篮')
  expect(created).toHaveLength(1)
  // The simulated server counts in cents, so 99 is stored as 9900. Both specs have the same
  // figures although only one was filled in.
  expect(created[0]).toMatchObject({ shopId: SHOP, specs: [{ price: 9900, stock: 5 }, { price: 9900, stock: 5 }] })
  await button('收纳香氛').click()
  await expect.element(button('手工竹篮')).toBeVisible()

  await visit(`/pages/buyGoods/goods/detail?goodsId=${created[0].id}`, { world, signedIn: '13800000005' })
  await expect.element(screen().getByText('手工竹篮').first()).toBeVisible()
})

it('asks before typed text is lost', async () => {
  await visitBackOffice('eCommerce/goods/editGoods/custom/index')
  await field('商品名称').fill('竹')
  pressBack()
  await answer('继续编辑')
  await expect.element(field('商品名称')).toHaveValue('竹')
})

it('merges a colleague\'s changes spec by spec', async () => {
  const world = createWorld()
  const goods = world.goods.find(({ shopId, specs }) => shopId === SHOP && specs.length > 1)!
  const [first, second] = goods.specs
  await visitBackOffice(`eCommerce/goods/editGoods/custom/index?id=${goods.id}`, { world })
  await field('商品名称').fill('新名')
  await tab('2.规格价格').click()
  await figure('划线价').fill('999')
  // A colleague changes both prices, and one piece is sold.
  goods.specs.forEach(spec => Object.assign(spec, { price: spec.price + 1000 }))
  // Read after the colleague's raise, because the save must keep the raised prices.
  const [price, secondPrice] = [first.price, second.price]
  second.stock = 7
  goods.freightId = 93_102
  await button('保存').click()
  await expectMessage('保存成功')
  // The seller's name and line price are stored next to the colleague's prices, stock and freight
  // template. The typed 999 becomes 99,900 cents.
  expect(goods).toMatchObject({ name: '新名', freightId: 93_102, specs: [{ price, linePrice: 99_900 }, { price: secondPrice, stock: 7 }] })
})

it('validates the merged goods before saving', async () => {
  const world = createWorld()
  const goods = world.goods.find(({ shopId, specs }) => shopId === SHOP && specs.length > 1)!
  const { name } = goods
  await visitBackOffice(`eCommerce/goods/editGoods/custom/index?id=${goods.id}`, { world })
  await field('商品名称').fill('新名')
  // The page's own copy stays valid. Only the merge brings in this price of one cent, so the error
  // proves that the merged goods are checked, and the stored name must stay as it was.
  goods.specs[1].price = 1
  await button('保存').click()
  await expectMessage('规格价格模块错误')
  await answer()
  await expect.element(button('保存')).toBeEnabled()
  expect(goods.name).toBe(name)
})
