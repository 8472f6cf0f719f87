/*
 * Edits goods through the back office screens and compares the result with the simulated server's
 * data in `world`. The tests change that data directly to play a buyer or to take away the
 * delivery rules.
 */
import { createWorld } from '@sandbox/world'
import { route, screen } from '@tests/app'
import { answer, button, dialog, expectMessage, row, tab } from '@tests/person'
import { STORE, visitBackOffice } from '@tests/shopkeeper'
import { expect, it } from 'vitest'

const EDIT = '/app/region/appRegionGoods/shopUpdateGoods'
const figure = (name: string) => screen().getByRole('textbox', { name }).first()

it('saves the new price and keeps the stock that a sale has lowered meanwhile', async () => {
  const world = createWorld()
  const goods = world.goods.find(({ shopId }) => shopId === STORE)!
  // A deep copy, because the test itself lowers the stock in `goods` later.
  const before = structuredClone(goods)
  await visitBackOffice('supermarket/goods/list', { shopId: STORE, world })
  await button(goods.name).click()
  await expect.poll(route).toBe('pages/sellerManage/supermarket/goods/editGoods/index')
  await tab('2.规格价格').click()
  await figure('供应结算价').fill('10')
  // 105% of 10 is 10.5, so 10.49 is one cent short and 10.5 is just enough.
  await figure('售价').fill('10.49')
  await button('保存').click()
  await expect.element(dialog).toHaveTextContent('售价必须 大于等于 供应结算价的105%（10.5）')
  await answer()
  await figure('售价').fill('10.5')
  // A buyer orders one piece.
  goods.specs[0].stock--
  await button('保存').click()
  await expectMessage('保存成功')
  await expect.poll(route).toBe('pages/sellerManage/supermarket/goods/list')
  // The refused price must not have reached the server, so two taps on save make one request.
  expect(world.requestInputs(EDIT)).toHaveLength(1)
  const saved = world.goods.find(({ id }) => id === goods.id)!
  // 10.5 yuan is stored as 1050 cents. The stock must be one below the copy: sending back the
  // number loaded before the sale would undo it.
  expect(saved).toMatchObject({ name: before.name, media: before.media, storeCategoryId: before.storeCategoryId, specs: [{ id: before.specs[0].id, stock: before.specs[0].stock - 1, price: 1050 }] })
})

it('names the administrator if the user may not set delivery rules', async () => {
  const world = createWorld()
  world.storeRules = []
  // Without rights the row shows a message and the editor stays open.
  await visitBackOffice('supermarket/goods/editGoods/index', { shopId: STORE, world, rights: [] })
  await tab('3.商品详情').click()
  await row('配送管理').click()
  await expectMessage('请联系管理员完善配送管理')
  expect(route()).toBe('pages/sellerManage/supermarket/goods/editGoods/index')
})
